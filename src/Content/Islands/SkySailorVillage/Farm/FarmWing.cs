namespace Marrowvale.Content.Islands.SkySailorVillage.Farm;

internal static class FarmWing
{
    public static ArtSheet Drawing => VillageIsland.Sheet("Farm/Farm");

    public static void Furnish(Floor wing) { }
}
