namespace Marrowvale.Content.Islands.BunnyGarden.Orchard;

internal static class OrchardWing
{
    public static ArtSheet Drawing => GardenIsland.Sheet("Orchard/Orchard");

    public static void Furnish(Floor wing) { }
}
