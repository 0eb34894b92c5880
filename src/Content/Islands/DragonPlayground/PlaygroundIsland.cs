namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The dragons' island: ball game and puzzles below, and their roost and the toy shop above.</summary>
internal static class PlaygroundIsland
{
    public static void Build(Island island)
    {
        var shore = PlaygroundShore.AddTo(island);
        var pitch = shore.AddWing(PitchWing.Drawing);
        PitchWing.Furnish(pitch);
        PuzzlesWing.Furnish(pitch.AddWing(PuzzlesWing.Drawing));

        var roost = island.AddFloor(RoostWing.Drawing);
        RoostWing.Furnish(roost);
        ToyShopWing.Furnish(roost.AddWing(ToyShopWing.Drawing));
        roost.DrawsOn(Sheet("ToyShop/Beyond")["Sky"]);
    }

    public static ArtSheet Sheet(string name) => Art.Sheet($"Islands/DragonPlayground/{name}");
}
