namespace Marrowvale.Content.Islands.Harbour;

/// <summary>Three islands of the map as the floors of one scene: the harbour, and two that float above it.</summary>
internal static class HarbourIsland
{
    public static void Build(Island island)
    {
        island.InTray(People.Girl, People.Prince, People.Princess, People.Knight, People.Toddler, People.Grandpa);
        GiantsHarbour.AddTo(island);
        HalloweenMarket.AddTo(island);
        SantasWorkshop.AddTo(island);
        JoinSkies(island);
    }

    public static ArtSheet Sheet(string name) => Art.Sheet($"Islands/Harbour/{name}");

    /// <summary>Adds the next floor, with the ship's mooring at its left end.</summary>
    public static Floor AddLanding(this Island island, string drawing, Soundscape sounds)
    {
        var landing = Enliven(island.AddFloor(Sheet(drawing)));
        landing.MoorsShip(at: "Mooring", signpost: "SignpostSpot");
        landing.Sounds(sounds);
        return landing;
    }

    public static Floor Continue(this Floor floor, string drawing) => Enliven(floor.AddWing(Sheet(drawing)));

    private static Floor Enliven(Floor floor)
    {
        foreach (var part in floor.Art.Descendants())
        {
            Liveliness.SetMoving(floor.NodeOf(part), part);
            if (part.HasClass("smokes"))
            {
                floor.NodeOf(part).Steam().Stream(2.5).Full();
            }
        }
        return floor;
    }

    /// <summary>Puts clouds between the floors, and sky beside the market, where the workshop is longer.</summary>
    private static void JoinSkies(Island island)
    {
        const float InFrontOfAll = Depths.Foreground - 5;
        var skies = Sheet("Skies");
        foreach (var floor in island.Floors.SkipLast(1))
        {
            var above = new Node("Above", floor.Root);
            var gap = floor.Area.Top + Floor.Bleed;
            skies["CloudBank"].Show(above).Position = new(0, gap, InFrontOfAll);
        }

        island.Floors[1].DrawsOn(skies["BeyondTheMarket"]);
    }
}
