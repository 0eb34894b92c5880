namespace Marrowvale.Content.Islands.DragonPlayground.Roost;

internal static class RoostWing
{
    public static ArtSheet Drawing => PlaygroundIsland.Sheet("Roost/Roost");

    public static void Furnish(Floor wing) { }
}
