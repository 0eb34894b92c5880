namespace Marrowvale.Content.Islands.Harbour;

/// <summary>The lowest floor: a fishing quay, the giants' table and bath, and the band's stage.</summary>
internal static class GiantsHarbour
{
    public static void AddTo(Island island) => island.AddLanding("Quay", Soundscape.Harbour);
}
