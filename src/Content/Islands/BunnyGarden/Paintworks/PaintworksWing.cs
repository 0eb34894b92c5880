namespace Marrowvale.Content.Islands.BunnyGarden.Paintworks;

internal static class PaintworksWing
{
    public static ArtSheet Drawing => GardenIsland.Sheet("Paintworks/Paintworks");

    public static void Furnish(Floor wing) { }
}
