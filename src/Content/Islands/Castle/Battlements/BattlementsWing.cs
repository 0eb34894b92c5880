namespace Marrowvale.Content.Islands.Castle;

/// <summary>The right half of the top floor: the clock room, the smithy, and the open wall above the sea.</summary>
internal static class BattlementsWing
{
    public static ArtSheet Drawing => Sheet("Battlements");

    public static ArtSheet Sheet(string name) => Oakhollow.Sheet($"Battlements/{name}");

    public static void Furnish(Floor wing)
    {
        ClockRoom.Furnish(wing);
        Smithy.Furnish(wing);
        Ramparts.Furnish(wing);
        Enliven(wing);
    }

    private static void Enliven(Floor wing)
    {
        wing.SetMoving(wing.Art.Children);
        wing["BigCog"].Spins(12);
        wing["SmallCog"].Spins(-16);
        wing["TinyCog"].Spins(24);
        wing["Ribbon"].Flutters();

        // The clouds turn back behind the smithy, or they would sail on through the bathroom.
        wing["Clouds"].Get<CloudsMover>()!.m_L.Position = wing["GrindstoneSpot"].Position;
    }
}
