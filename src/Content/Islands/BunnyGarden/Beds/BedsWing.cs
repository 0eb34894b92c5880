namespace Marrowvale.Content.Islands.BunnyGarden.Beds;

internal static class BedsWing
{
    public static ArtSheet Drawing => GardenIsland.Sheet("Beds/Beds");

    public static void Furnish(Floor wing) { }
}
