namespace Marrowvale.Content.Islands.DwarfMountain.Terrace;

internal static class TerraceWing
{
    public static ArtSheet Drawing => MountainIsland.Sheet("Terrace/Terrace");

    public static void Furnish(Floor wing) { }
}
