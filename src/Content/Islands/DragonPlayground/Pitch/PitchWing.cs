namespace Marrowvale.Content.Islands.DragonPlayground.Pitch;

internal static class PitchWing
{
    public static ArtSheet Drawing => PlaygroundIsland.Sheet("Pitch/Pitch");

    public static void Furnish(Floor wing) { }
}
