namespace Marrowvale.Playthroughs.Islands.Everywhere;

public sealed class LostToyTests
{
    private const float Step = 4;

    /// <summary>A coarse run of the workbench's sweep.</summary>
    [Theory]
    [InlineData(Worlds.Oakhollow)]
    [InlineData(Worlds.DwarfMountain)]
    [InlineData(Worlds.WitchHouse)]
    [InlineData(Worlds.SkySailorVillage)]
    [InlineData(Worlds.DragonPlayground)]
    [InlineData(Worlds.BunnyGarden)]
    [InlineData(Worlds.GiantsHarbour)]
    public void What_is_let_go_anywhere_can_be_seen_and_taken_again(string world)
    {
        using var play = Playtest.OnIsland(world);
        var lost = new List<string>();
        for (var floor = 0; floor < Playtest.View.Floorer.m_FloorRects.Count; floor++)
        {
            play.JumpToFloor(floor);
            var landings = Sweep.Over(play, Step, 0, -3.2f);
            lost.AddRange(landings.Where(it => !it.IsInReach || it.IsOutOfSight).Select(it => $"Floor {floor}: {it}"));
        }
        Assert.Equal([], lost);
    }
}
