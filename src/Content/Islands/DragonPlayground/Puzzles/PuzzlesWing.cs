namespace Marrowvale.Content.Islands.DragonPlayground.Puzzles;

internal static class PuzzlesWing
{
    public static ArtSheet Drawing => PlaygroundIsland.Sheet("Puzzles/Puzzles");

    public static void Furnish(Floor wing) { }
}
