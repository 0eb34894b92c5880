/*
 * Searches the islands for places where a toy could be lost: out of sight, out of reach, or stuck
 * in a holder. The two sweeps return only the bad cases to AssertNoneLost, which visits each floor
 * and reports them together. A further theory checks single spots beside props that were tapped.
 */
namespace Marrowvale.Playthroughs.Islands.Everywhere;

public sealed class LostToyTests
{
    /// <summary>
    /// The distance between the sweep's tries. A smaller one finds more but takes longer.
    /// </summary>
    private const float Step = 4;
    private const int ToysEach = 2;

    public static TheoryData<string> Islands =>
        [
            Worlds.Oakhollow,
            Worlds.DwarfMountain,
            Worlds.WitchHouse,
            Worlds.SkySailorVillage,
            Worlds.DragonPlayground,
            Worlds.BunnyGarden,
            Worlds.GiantsHarbour,
        ];

    /// <summary>A coarse run of the workbench's sweep.</summary>
    [Theory]
    [MemberData(nameof(Islands))]
    public void What_is_let_go_anywhere_can_be_seen_and_taken_again(string world) =>
        AssertNoneLost(world, play => Sweep.Over(play, Step, 0, -3.2f).Where(it => !it.IsInReach || it.IsOutOfSight));

    [Theory]
    [MemberData(nameof(Islands))]
    public void What_a_holder_has_taken_can_be_taken_back_where_it_is_seen(string world) =>
        AssertNoneLost(world, play => HolderSweep.Over(play, ToysEach).Where(it => !it.IsTaken));

    [Theory]
    [InlineData(Worlds.DwarfMountain, 2, "BerryBush", 22, 21.6f)]
    [InlineData(Worlds.DwarfMountain, 2, "RoseBush", 35.6f, 22)]
    [InlineData(Worlds.WitchHouse, 0, "HiddenBush3", 40.6f, -2.8f)]
    [InlineData(Worlds.BunnyGarden, 0, "TurtleSandpit", 31.6f, -4)]
    public void What_lies_beside_a_prop_is_in_sight_and_reach_once_that_was_tapped(
        string world,
        int floor,
        string prop,
        float x,
        float y
    )
    {
        using var play = Playtest.OnIsland(world, floor);
        play.ScrollTo(prop);
        var toy = play.LetFall("Snowball", (x, y));
        // The toy must lie still before the tap, so that the prop reacts with the toy already
        // beside it.
        play.Settle(toy);
        play.Tap(prop);
        play.Run(1);
        Assert.True(play.CanTouch(toy));
        // Looks at a square of 2 by 2 units round the toy, of which at least 60 percent must show.
        Assert.InRange(new Sight(Rect.FromCenter(toy.Middle, new(2, 2)), [toy]).ShareSeen(toy), 0.6f, 1);
    }

    /// <summary>
    /// The sweep must yield only the toys that fail, since whatever it returns counts as lost.
    /// </summary>
    private static void AssertNoneLost(string world, Func<Playtest, IEnumerable<object>> sweep)
    {
        using var play = Playtest.OnIsland(world);
        var lost = new List<string>();
        for (var floor = 0; floor < Playtest.View.Floorer.m_FloorRects.Count; floor++)
        {
            play.JumpToFloor(floor);
            // AddRange runs the lazy sweep at once, while the game is still on this floor.
            lost.AddRange(sweep(play).Select(it => $"Floor {floor}: {it}"));
        }
        Assert.True(lost.Count == 0, string.Join('\n', lost));
    }
}
