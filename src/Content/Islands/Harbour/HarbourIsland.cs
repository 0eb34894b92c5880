namespace Marrowvale.Content.Islands.Harbour;

/// <summary>Three islands of the map as the floors of one scene: the harbour, and two that float above it.</summary>
internal static class HarbourIsland
{
    public static void Build(Island island)
    {
        island.InTray(People.Girl, People.Boy, People.Princess, People.Knight, People.Toddler, People.Grandpa);
        GiantsHarbour.AddTo(island);
        HalloweenMarket.AddTo(island);
        SantasWorkshop.AddTo(island);
    }

    public static ArtSheet Sheet(string name) => Art.Sheet($"Islands/Harbour/{name}");

    /// <summary>The next floor, with the ship's mooring at its left end.</summary>
    public static Floor AddLanding(this Island island, string drawing, Soundscape sounds)
    {
        var landing = island.AddFloor(Sheet(drawing));
        landing.MoorsShip(at: "Mooring", signpost: "SignpostSpot");
        landing.Sounds(sounds);
        return landing;
    }
}
