namespace Marrowvale.Content.Islands.Castle;

/// <summary>The right wing of the castle's middle floor: dining hall, kitchen and bakery.</summary>
internal static class KitchenWing
{
    public static ArtSheet Drawing => Oakhollow.Sheet("Kitchen/Kitchen");

    public static void Furnish(Floor wing)
    {
        wing.Stirring();
        DiningHall.Furnish(wing);
        Cookhouse.Furnish(wing);
        Bakehouse.Furnish(wing);
    }
}
