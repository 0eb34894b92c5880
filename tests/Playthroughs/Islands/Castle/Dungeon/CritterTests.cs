/*
 * Plays through the dungeon's creatures: the spider on its thread, the bat behind the wall, and
 * the ghost in its barrel, with the teddy in the web. Each test opens the castle's lowest floor.
 * The bat and the ghost come and go in their own time, so their tests wait for a state through
 * OpenZones or WaitForGhost before they touch anything.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Playthroughs.Islands.Castle.Dungeon;

public class CritterTests
{
    [Fact]
    public void A_spider_stretches_its_thread_springs_back_and_watches_what_is_dragged()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        var spider = play.Find("CellAnchor/Spider");
        // Taken before the spider is moved, so that it can be compared with its parent after the
        // return.
        var anchor = spider.Parent!;
        play.Carry(spider, to: anchor.Position + Vec3.Down * 3);
        play.FingerMove(play.OnScreen(anchor.Position + Vec3.Down * 6));
        play.Run(0.5f);
        // The finger is 6 below the anchor but the spider hangs at 4, where the thread ends.
        Assert.Equal(4, Vec2.Distance(spider.Position.XY, anchor.Position.XY), 0.05f);
        play.Lift();
        play.RunUntil(() => spider.State == PlacementStates.IdleGround, withinSeconds: 1.8f);
        Assert.Single(play.Sounds.Played, CastleSounds.Floor1.SpiderRelease);

        play.Carry(spider, to: anchor.Position + Vec3.Down * 3);
        play.SaveNow();
        play.Lift();
        // No time runs after letting go: following a save, the spider has to be home at once and
        // not spring back slowly.
        Assert.Equal((anchor, PlacementStates.IdleGround), (spider.Parent, spider.State));

        var states = spider.Get<SpiderDynamicBehaviourModel>()!;
        states.CreatePlacementModel(SpiderDynamicBehaviourModel.Animation);
        play.Run(0.5f);
        // While the animation state is locked, a request for another state gives null. After the
        // unlocking, asking for PostDrag leads back to rest.
        Assert.Null(states.CreatePlacementModel(PlacementStates.IdleGround));
        states.UnLockForced();
        states.CreatePlacementModel(PlacementStates.PostDrag);
        Assert.Equal(PlacementStates.IdleGround, spider.State);

        play.Carry("ScrubbingBrush", to: (anchor.Position.X, -2));
        // The brush is held straight below the anchor, and an angle near 90 degrees shows the eye
        // turned to it.
        Assert.InRange(spider["Eyes/LeftOpen"].LocalAngles.Z, 80, 100);
    }

    [Fact]
    public void The_bat_comes_out_where_its_eyes_show_and_goes_back_through_its_hole()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        play.LookAt(11);
        play.RunUntil(() => OpenZones(play).Length == 1);
        play.Run(1.6f);
        Assert.Contains(CastleSounds.Floor1.BatBlink, play.Sounds.Played);
        // A zone with no radius is shut, and a tap there must not bring out the bat.
        play.Tap(Wall(play).m_Collider.First(zone => zone.GetRadius() == 0).Node.Position);
        Assert.Equal(0, play.Count("Bat"));

        play.Tap(OpenZones(play)[0].Node.Position);
        play.Run(1);
        play.Drag("Bat", onto: (7, 2));
        play.LeaveAndComeBack();
        play.Run(3.5f);
        // While the bat is out, no zone may open, even after several seconds.
        Assert.Equal((1, 0), (play.Count("Bat"), OpenZones(play).Length));

        play.Carry("Bat", to: "BatWall/Hole/Spot");
        play.Lift();
        play.LeaveAndComeBack();
        Assert.Equal(0, play.Count("Bat"));
        // The eyes show again once the bat is back in its hole.
        play.RunUntil(() => OpenZones(play).Length == 1);
    }

    [Fact]
    public void The_ghost_is_caught_only_while_it_is_up_and_the_web_holds_the_teddy_once()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        play.LookAt(0);
        // Waits for the ghost to be down first, so the test does not depend on where it starts.
        WaitForGhost(play, up: false);
        Assert.False(play.CanTouch("BarrelGhost"));
        WaitForGhost(play, up: true);
        play.Drag("BarrelGhost", onto: (6, 2.5));
        Assert.False(play.Find("BarrelGhost").IsInside("GhostBarrel"));
        // The ghost also has to come back out of the tray before it is returned to the barrel.
        play.PutInTray("BarrelGhost");
        play.Drag("BarrelGhost", onto: (6, 2.5));
        play.Drag("BarrelGhost", onto: "GhostBarrel/Mouth");
        play.LeaveAndComeBack();
        Assert.True(play.Find("BarrelGhost").IsInside("GhostBarrel"));
        // Back in its barrel, the ghost must take up its rising and sinking again.
        WaitForGhost(play, up: false);

        var teddy = play.Find("Cobweb/Teddy");
        play.Drag(teddy, onto: (5, -4.5));
        // The web held the teddy at the start but must not take it back.
        play.Drag(teddy, onto: "Cobweb/Spot");
        Assert.False(teddy.IsInside("Cobweb"));
    }

    private static void WaitForGhost(Playtest play, bool up)
    {
        var holder = play.Find("GhostBarrel/Rider");
        // The rider's height tells where the ghost is: -0.5 when up, -2.5 when down, with 0.05 to
        // spare.
        play.RunUntil(() => MathF.Abs(holder.LocalPosition.Y - (up ? -0.5f : -2.5f)) < 0.05f);
    }

    private static HidingBat Wall(Playtest play) => play.Find("BatWall").Get<HidingBat>()!;

    /// <summary>
    /// A zone counts as open while its radius is above zero. The array is made anew on each call,
    /// so it must be asked for again after time has run.
    /// </summary>
    private static PhysicsSingleCircle[] OpenZones(Playtest play) =>
        Array.FindAll(Wall(play).m_Collider, zone => zone.GetRadius() > 0);
}
