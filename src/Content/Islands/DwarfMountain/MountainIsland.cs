namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The dwarfs' mountain: the mine at its foot, the workshops on a terrace, and a playground on top.</summary>
internal static class MountainIsland
{
    public static void Build(Island island)
    {
        var shore = MountainShore.AddTo(island);
        MineWing.Furnish(shore.AddWing(MineWing.Drawing));

        TerraceWing.Furnish(island.AddFloor(TerraceWing.Drawing));

        SummitWing.Furnish(island.AddFloor(SummitWing.Drawing));
    }

    public static ArtSheet Sheet(string name) => Art.Sheet($"Islands/DwarfMountain/{name}");
}
