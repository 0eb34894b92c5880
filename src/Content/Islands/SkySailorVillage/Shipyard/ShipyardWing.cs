namespace Marrowvale.Content.Islands.SkySailorVillage.Shipyard;

internal static class ShipyardWing
{
    public static ArtSheet Drawing => VillageIsland.Sheet("Shipyard/Shipyard");

    public static void Furnish(Floor wing) { }
}
