using Marrowvale.Content.Islands.BunnyGarden.Beds;
using Marrowvale.Content.Islands.BunnyGarden.Orchard;
using Marrowvale.Content.Islands.BunnyGarden.Paintworks;
using Marrowvale.Content.Islands.BunnyGarden.Woods;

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
        OrchardWing.Furnish(woods.AddWing(OrchardWing.Drawing));

        PaintworksWing.Furnish(island.AddFloor(PaintworksWing.Drawing));
    }

    public static ArtSheet Sheet(string name) => Art.Sheet($"Islands/BunnyGarden/{name}");
}
