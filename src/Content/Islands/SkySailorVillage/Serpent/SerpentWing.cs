namespace Marrowvale.Content.Islands.SkySailorVillage.Serpent;

internal static class SerpentWing
{
    public static ArtSheet Drawing => VillageIsland.Sheet("Serpent/Serpent");

    public static void Furnish(Floor wing) { }
}
