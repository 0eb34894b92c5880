namespace Marrowvale.Content.Islands.SkySailorVillage.Hatchery;

internal static class HatcheryWing
{
    public static ArtSheet Drawing => VillageIsland.Sheet("Hatchery/Hatchery");

    public static void Furnish(Floor wing) { }
}
