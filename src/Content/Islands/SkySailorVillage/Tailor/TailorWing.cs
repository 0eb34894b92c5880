namespace Marrowvale.Content.Islands.SkySailorVillage.Tailor;

internal static class TailorWing
{
    public static ArtSheet Drawing => VillageIsland.Sheet("Tailor/Tailor");

    public static void Furnish(Floor wing) { }
}
