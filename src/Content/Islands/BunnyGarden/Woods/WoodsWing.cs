namespace Marrowvale.Content.Islands.BunnyGarden.Woods;

internal static class WoodsWing
{
    public static ArtSheet Drawing => GardenIsland.Sheet("Woods/Woods");

    public static void Furnish(Floor wing) { }
}
