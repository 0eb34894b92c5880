/*
 * Tries the corners of the garden: scarecrow, stone, flies, bin, sandpit and potting table. Most
 * tests open the real garden through Gardener.Start; the one about worms and birds builds a small
 * practice floor instead. Many act, leave the island and come back, which shows what is saved and
 * what is not. Nodes are looked up again by name after the return.
 */
using Marrowvale.Content.Islands.BunnyGarden;
using Marrowvale.Game.Islands.BunnyGarden;
using static Marrowvale.Playthroughs.Islands.BunnyGarden.Beds.Gardener;

namespace Marrowvale.Playthroughs.Islands.BunnyGarden.Beds;

public sealed class CornerTests
{
    [Fact]
    public void The_scarecrow_wears_a_hat_also_next_time()
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden);
        // Kept as a plain position, so it still serves after the reload to pull the hat off again.
        var scarecrow = play.Find("Scarecrow/HatTrigger").Position.XY;
        play.Drag(play.Put(Hats.StrawHat, scarecrow - new Vec2(2, 3.6f)), onto: scarecrow);
        play.LeaveAndComeBack();
        Assert.True(play.Find("StrawHat").IsInside("Scarecrow"));
        play.Drag("StrawHat", onto: scarecrow - new Vec2(2, 3.6f));
        Assert.False(play.Find("StrawHat").IsInside("Scarecrow"));
    }

    [Fact]
    public void A_rested_stone_hides_two_worms_which_go_to_one_bird_each_and_never_stay()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor[floor.Mark(1, -2.6f)].Add<StonesLayer>();
            floor.Put(GardenTools.GardenStone, floor.Mark(6, -4));
        });
        // The stone has only just been laid, so touching it must not uncover anything yet.
        play.Tap("GardenStone");
        Assert.Equal(0, play.Count("StoneHole"));
        play.Run(10.1f);
        play.Drag("GardenStone", onto: new Vec2(9, -4));
        // The stone is newly laid at its second place, so this tap must add no hole or worm to
        // those from the first.
        play.Tap("GardenStone");
        Assert.Equal((1, 2), (play.Count("StoneHole"), play.Count("StoneWorm")));

        var worms = RegisterManager.Find<WormRegistrator>()!;
        // The worms are near x = 6; a bird at 30 is about 24 away, beyond the 20 it passes, and
        // gets none.
        Assert.Null(worms.RegisterBird("far", 30, -4, 20));
        var first = worms.RegisterBird("a", 6, 0, 20)!;
        var second = worms.RegisterBird("b", 6, 0, 20)!;
        Assert.NotSame(first, second);
        // Bird a already has its worm and keeps it, even when it asks from far away at 99.
        Assert.Same(first, worms.RegisterBird("a", 99, 0, 20));
        // Both worms are taken, so a third bird within reach still gets null.
        Assert.Null(worms.RegisterBird("c", 6, 0, 20));

        play.Grab("StoneWorm");
        play.Run(23);
        // In 23 s the hole and the free worm vanish, while the worm under the finger stays until
        // it is let go.
        Assert.Equal((0, 1), (play.Count("StoneHole"), play.Count("StoneWorm")));
        play.Lift();
        play.RunUntil(() => play.Count("StoneWorm") == 0);
        Assert.Empty(worms.GetObjects());
    }

    [Fact]
    public void No_worms_are_found_under_a_stone_in_somebodys_arms()
    {
        using var play = Start();
        var stone = play.Find("GardenStone");
        var boy = play.Put(People.Boy, stone.Position.XY + Vec2.Left * 2);
        play.Drag(stone, onto: boy.Middle);
        Assert.True(stone.IsWithin(boy));
        // Longer than the 10.1 s that suffice on the ground, so it is being carried that keeps the
        // worms away.
        play.Run(10.5f);
        play.Drag(stone, onto: boy.Position.XY + Vec2.Left * 2);
        Assert.Equal(0, play.Count("StoneWorm"));
    }

    [Fact]
    public void Worms_and_their_hole_are_not_saved()
    {
        using var play = Start();
        play.Run(10.1f);
        var stone = play.Find("GardenStone");
        play.Drag(stone, onto: stone.Position.XY + Vec2.Left * 1.5f);
        play.SaveAndGoUpstairs();
        // A change of floor keeps the hole; only leaving the island, which loads the saved state,
        // removes it.
        Assert.Equal(1, play.Count("StoneHole"));
        play.LeaveAndComeBack();
        Assert.Equal(0, play.Count("StoneHole") + play.Count("StoneWorm"));
    }

    [Fact]
    public void The_flies_follow_a_finger_at_the_depth_of_the_ground_and_stay_there()
    {
        using var play = Start();
        var swarm = play.Find("CompostFlies");
        var from = swarm.Get<PositionBase>()!.GetGamePosition();
        var step = new Vec2(-5, -1);
        play.Press(swarm["Touch"]);
        play.FingerMove(play.OnScreen(swarm["Touch"].Position.XY + step));
        play.Run(0.3f);
        // Saved and taken upstairs while the finger still holds the swarm, so the new place has to
        // survive that too.
        play.SaveAndGoUpstairs();
        play.Lift();
        play.LeaveAndComeBack();
        play.Run(0.5f);

        swarm = play.Find("CompostFlies");
        var moved = swarm.Get<PositionBase>()!.GetGamePosition() - from;
        // The step goes down by 1, so the depth must change by one GroundSlope as well: (-5, -1)
        // becomes (-5, -1, -GroundSlope).
        Assert.InRange(Vec3.Distance(moved, step.WithZ(-Depths.GroundSlope)), 0, 0.1f);
        Assert.All(
            swarm.GetAllBelow<RandomZigZagEntity>(),
            fly => Assert.InRange(Vec2.Distance(fly.Node.Position.XY, swarm["Touch"].Position.XY), 0, 1.6f)
        );
    }

    [Fact]
    public void The_bin_stays_shut_for_a_tool_and_full_seeds_opens_to_a_tap_and_is_open_next_time()
    {
        using var play = Start();
        play.Drag("GardenSpade", onto: "GardenBin/Reach");
        Assert.False(play.Find("GardenBin").Get<GardenTrashBin>()!.m_Open);
        // The spade is cleared away first, so that the seeds are tested on their own.
        play.Drag("GardenSpade", onto: play.FreeGround());
        var seeds = play.Packs(kind: 0)[0].Node;
        play.Drag(seeds, onto: "GardenBin/Reach");
        play.Run(1);
        Assert.True(seeds != null, "A full pack of seeds was thrown away.");
        Assert.False(play.Find("GardenBin").Get<GardenTrashBin>()!.m_Open);
        play.Drag(seeds, onto: play.FreeGround());
        play.Tap("GardenBin");
        play.LeaveAndComeBack();
        play.Run(0.6f);
        // The lid is read 0.6 s after the return; 330 degrees is its open position.
        Assert.Equal(330, play.Find("GardenBin/Lid").LocalAngles.Z, 0.1f);
    }

    [Fact]
    public void The_sandpit_gives_a_diamond_only_while_open_and_another_five_seconds_after_it_is_taken()
    {
        using var play = Start();
        var sand = play.Find("TurtleSandpit/Sand").Get<SnapperHolder>()!;
        // With the shell closed, over five seconds pass without a diamond.
        play.Run(5.2f);
        Assert.Equal(0, sand.GetSnappedCount());
        play.Tap("TurtleSandpit/Shell");
        play.Run(1.2f);
        play.Drag(sand.GetAnySnappedSnapper()!.Node, onto: play.Over(Closed));
        play.Run(2);
        // Two seconds after the first was taken the sand is still empty; the next one comes later.
        Assert.Equal(0, sand.GetSnappedCount());
        play.RunUntil(() => sand.GetSnappedCount() == 1);
        play.LeaveAndComeBack();
        // The diamond that was carried off and the new one in the sand are both saved.
        Assert.Equal(2, play.Count("CutDiamond"));
    }

    [Fact]
    public void The_potting_table_takes_small_things_only_and_the_pinwheel_turns()
    {
        using var play = Start();
        var wheel = play.Find("Pinwheel/Wheel");
        var angle = wheel.LocalAngles.Z;
        play.Run(0.25f);
        // Adding 360 before the remainder handles the wrap: from 350 to 20 gives 30. A turn of 30
        // the other way would give 330 and fail.
        Assert.InRange((wheel.LocalAngles.Z - angle + 360) % 360, 10, 120);

        var top = play.Find("PottingTable/Spot2").Position.XY + Vec2.Up * 0.3f;
        play.LookAt(top.X);
        play.Drag("TulipPot", onto: top + new Vec2(0, -3));
        play.Drag("WateringCan", onto: top);
        Assert.Equal(2, play.Find("PottingTable").Get<SnapperHolder>()!.GetSnappedCount());
        var hamper = play.Put(Household.Hamper, at: top + new Vec2(-2, -3));
        play.Drag(hamper, onto: top);
        Assert.False(hamper.IsInside("PottingTable"));
    }
}
