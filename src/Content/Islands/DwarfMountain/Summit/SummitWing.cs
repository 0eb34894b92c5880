namespace Marrowvale.Content.Islands.DwarfMountain.Summit;

internal static class SummitWing
{
    public static ArtSheet Drawing => MountainIsland.Sheet("Summit/Summit");

    public static void Furnish(Floor wing) { }
}
