namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The witch's island: her forest below, and her house above it.</summary>
internal static class WitchIsland
{
    public static void Build(Island island)
    {
        var shore = ForestShore.AddTo(island);
        ForestWing.Furnish(shore.AddWing(ForestWing.Drawing));

        var cottage = island.AddFloor(CottageWing.Drawing);
        CottageWing.Furnish(cottage);
        cottage.DrawsOn(Sheet("Cottage/Beyond")["Night"]);
    }

    public static ArtSheet Sheet(string name) => Art.Sheet($"Islands/WitchHouse/{name}");
}
