namespace Marrowvale.Content.Islands.SkySailorVillage.Lagoon;

internal static class LagoonWing
{
    public static ArtSheet Drawing => VillageIsland.Sheet("Lagoon/Lagoon");

    public static void Furnish(Floor wing) { }
}
