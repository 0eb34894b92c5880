namespace Marrowvale.Content.Islands.DwarfMountain.Mine;

internal static class MineWing
{
    public static ArtSheet Drawing => MountainIsland.Sheet("Mine/Mine");

    public static void Furnish(Floor wing) { }
}
