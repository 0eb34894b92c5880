namespace Marrowvale.Content.Islands.WitchHouse.Forest;

internal static class ForestWing
{
    public static ArtSheet Drawing => WitchIsland.Sheet("Forest/Forest");

    public static void Furnish(Floor wing) { }
}
