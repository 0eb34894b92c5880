/*
 * Builds the lower level as a chain: each wing is added to the floor before it, so the order
 * shore, beds, woods, orchard is fixed. The paintworks hangs on the island itself, and the walking
 * area comes last because it takes all five floors.
 */
namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The bunnies' island: beds, woods and orchard below, and the paint mill and the poster above.</summary>
internal static class GardenIsland
{
    public static void Build(Island island)
    {
        var shore = GardenShore.AddTo(island);
        var beds = shore.AddWing(BedsWing.Drawing);
        BedsWing.Furnish(beds);
        var woods = beds.AddWing(WoodsWing.Drawing);
        WoodsWing.Furnish(woods);
        var orchard = woods.AddWing(OrchardWing.Drawing);
        OrchardWing.Furnish(orchard);

        var paintworks = island.AddFloor(PaintworksWing.Drawing);
        PaintworksWing.Furnish(paintworks);
        paintworks.DrawsOn(PaintworksWing.Sheet("Beyond")["Meadow"]);

        shore.FeedsAnimals();
        island.AddWalkingArea(shore, beds, woods, orchard, paintworks);
    }

    public static ArtSheet Sheet(string name) => Art.Sheet($"Islands/BunnyGarden/{name}");
}
