namespace Marrowvale.Content.Islands.Castle;

/// <summary>The left wing of the top floor: the lift's landing, the royal bedroom and the bathroom.</summary>
internal static class RoyalChambers
{
    public static ArtSheet Sheet(string name) => Oakhollow.Sheet($"Chambers/{name}");

    public static void Furnish(Floor floor)
    {
        floor.SetMoving(floor.Art.Children);

        Bedroom.Furnish(floor);
        Hideaways.Furnish(floor);
        Bathroom.Furnish(floor);
        ToiletStall.Furnish(floor);
    }

    /// <summary>A lid or door stands open on the first visit.</summary>
    public static void StartsOpen(this Floor floor, InteractableObject part) =>
        floor.Island.FirstState.Set(part, new BoolMicroSaveData { ValueB = true });
}
