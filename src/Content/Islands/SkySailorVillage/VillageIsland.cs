namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The sky sailors' island: farm, lagoon and the snake dragon's rock below, and the building kits above.</summary>
internal static class VillageIsland
{
    public static void Build(Island island)
    {
        // The kits take the camera above the top of the drawings.
        island.Sky("#9ad8f2");
        var shore = VillageShore.AddTo(island);
        var farm = shore.AddWing(FarmWing.Drawing);
        FarmWing.Furnish(farm);
        var lagoon = farm.AddWing(LagoonWing.Drawing);
        LagoonWing.Furnish(lagoon);
        SerpentWing.Furnish(lagoon.AddWing(SerpentWing.Drawing));

        var shipyard = island.AddFloor(ShipyardWing.Drawing);
        ShipyardWing.Furnish(shipyard);
        var housewright = shipyard.AddWing(HousewrightWing.Drawing);
        HousewrightWing.Furnish(housewright);
        var hatchery = housewright.AddWing(HatcheryWing.Drawing);
        HatcheryWing.Furnish(hatchery);
        TailorWing.Furnish(hatchery.AddWing(TailorWing.Drawing));
    }

    public static ArtSheet Sheet(string name) => Art.Sheet($"Islands/SkySailorVillage/{name}");
}
