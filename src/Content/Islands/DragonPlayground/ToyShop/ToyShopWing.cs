namespace Marrowvale.Content.Islands.DragonPlayground.ToyShop;

internal static class ToyShopWing
{
    public static ArtSheet Drawing => PlaygroundIsland.Sheet("ToyShop/ToyShop");

    public static void Furnish(Floor wing) { }
}
