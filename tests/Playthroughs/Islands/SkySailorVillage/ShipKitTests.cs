/*
 * Plays through the ship-building kit by touch: opening the station, swapping parts, flying the
 * finished ship out and docking it again. A test starts with Shipyard.Arrive, acts through the
 * Playtest and lets game time run before it checks things that settle slowly, such as snapping
 * parts and hooks. Ships are compared by the string that Parts builds, in which ghosts mark the
 * empty places. Nodes are looked up again after LeaveAndComeBack, while stored positions are
 * reused.
 */
using Marrowvale.Game.Kits;

namespace Marrowvale.Playthroughs.Islands.SkySailorVillage;

public sealed class ShipKitTests
{
    /// <summary>
    /// Parts sorts the names and drops their leading "Ship", so an expected list must be
    /// alphabetical: ShipTailGhost and ShipLongboat read as "Longboat TailGhost".
    /// </summary>
    private const string FirstShip = "BalloonGhost Longboat TailGhost WingsGhost";
    private const string AllGhosts = "BalloonGhost BodyGhost TailGhost WingsGhost";

    [Fact]
    public void A_ship_is_built_released_flown_away_and_docked_again()
    {
        using var play = Shipyard.Arrive();
        var station = play.OpenKit(Shipyard.Button);
        var done = station.GetBelow<CompositorBackButtonGraphics>()!;
        Assert.True(play.Sounds.IsAudible(VikingSounds.ConstructorMusic));
        Assert.False(play.Sounds.IsAudible(CastleSounds.GateLoop));
        // The button stays at half alpha until the hull that the dock starts with has both a
        // balloon and wings; the tail may still be a ghost when it reaches 1 below.
        Assert.Equal(0.5f, done.m_AlphaTarget);

        var balloon = play.FitPart("ShipZeppelin", "ShipDock/BalloonSlot");
        var wings = play.FitPart("ShipDragonWings", "ShipDock/WingsSlot");
        Assert.Equal(1, done.m_AlphaTarget);
        var hull = play.FitPart("ShipDuck", "ShipDock/BodySlot");
        play.Run(1.5f);
        var ship = play.Docked;
        Assert.Equal("DragonWings Duck TailGhost Zeppelin", ship.Parts());
        Assert.Null(wings.Find("Back"));
        Assert.NotNull(hull.Find("BackRoot/Back"));
        AssertAt(hull["W1"], balloon["W1"]);
        Assert.Equal(hull["W1"].Position.X, balloon["S1"].Position.X, 0.01f);
        AssertHooked(play, hull);

        play.CloseDock();
        Assert.Equal("DragonWings Duck Zeppelin", ship.Parts());
        Assert.Equal(0, play.Count("ShipTailGhost"));
        Assert.True(Hook(play)["Open"].IsActive);
        Assert.True(Hook(play).Position.Y > hull["Hook1"].Position.Y + 1);
        AssertAt(hull["Prop1"], play.Find("Props/Prop1"));
        Assert.False(play.Sounds.IsAudible(VikingSounds.ChainsRattle));
        Assert.Equal(1, ShipLimitBoard.GetCurrentShipCount());

        var berth = ship.Position.XY;
        // Taking the ship out makes the dock put up a new one made of ghosts, and the ship count
        // goes from 1 to 2; docking it again removes those ghosts and returns the count to 1.
        play.Fly(ship, berth + new Vec2(5, -1));
        play.Lift();
        play.Run(1);
        Assert.Equal(AllGhosts, play.Docked.Parts());
        Assert.Equal(2, ShipLimitBoard.GetCurrentShipCount());
        Assert.True(play.Find("ShipBoard/Lit2").IsActive);

        play.LeaveAndComeBack();
        // Found through its Duck hull, because the dock path now leads to the ghost ship that took
        // its place.
        ship = play.Find("ShipDuck").GetAbove<ShipCompositionRootSnapper>()!.Node;
        Assert.Equal("DragonWings Duck Zeppelin", ship.Parts());
        AssertAt(play.Find("ShipDuck")["W2"], play.Find("ShipZeppelin")["W2"]);
        play.Fly(ship, berth);
        play.Drop();
        play.Run(1);
        Assert.Equal(ship, play.Docked);
        Assert.Equal(0, play.Count("ShipBodyGhost"));
        Assert.Equal(1, ShipLimitBoard.GetCurrentShipCount());
    }

    [Fact]
    public void An_unfinished_ship_only_rattles_in_its_chains_even_after_arriving_on_another_floor()
    {
        using var play = Shipyard.Arrive();
        play.JumpToFloor(0);
        play.LeaveAndComeBack();
        play.ScrollTo("ShipDock/Berth");
        play.Run(2);
        var hull = play.Find("ShipLongboat");
        var home = play.Docked.Position.XY;
        AssertHooked(play, hull);

        play.Press(home + Vec2.Down / 2);
        // The finger went down at (0, -0.5) from the ship's origin and moves to (0.4, -0.5), so
        // the hull should follow by 0.4 sideways.
        play.FingerMove(play.OnScreen(home + new Vec2(0.4f, -0.5f)), 0.1f);
        Assert.Equal(home.X + 0.4f, hull.Position.X, 0.02f);
        AssertHooked(play, hull);
        play.Run(1);
        Assert.False(play.Sounds.IsAudible(VikingSounds.ChainsRattle));

        // A pull of 3 units breaks the grip while the finger is still down, which is why HeldBy is
        // checked before Lift.
        play.FingerMove(play.OnScreen(home + Vec2.Right * 3), 0.1f);
        Assert.Null(play.HeldBy());
        play.Lift();
        play.Run(1);
        Assert.Equal(home, hull.Position.XY);
        AssertHooked(play, hull);
        Assert.False(play.Sounds.IsAudible(VikingSounds.ChainsRattle));
    }

    [Fact]
    public void A_lifted_hull_leaves_a_ghost_that_keeps_its_parts_and_alone_is_outlined()
    {
        using var play = Shipyard.Arrive();
        play.OpenKit(Shipyard.Button);
        var tail = play.FitPart("ShipRocket", "ShipDock/TailSlot");
        // Pulling the hull out leaves a body ghost in its place, and the rocket goes under that
        // ghost instead of leaving with the hull.
        play.Drag("ShipLongboat", onto: play.ViewCentre + new Vec2(5, 2));
        play.Run(1.5f);
        Assert.Equal("BalloonGhost BodyGhost Rocket WingsGhost", play.Docked.Parts());
        Assert.True(tail.IsInside("ShipBodyGhost"));
        Assert.True(tail.GetBelow<ParticleEmitter>()!.Emitting);

        play.CloseDock();
        Assert.False(tail.GetBelow<ParticleEmitter>()!.Emitting);
        play.LeaveAndComeBack();
        play.Run(0.5f);
        Assert.Equal((1, 0), (Alpha("ShipBodyGhost"), Alpha("ShipWingsGhost")));
        Assert.False(play.Find("ShipDock").Get<ShipComposition>()!.IsCompleted());

        float Alpha(string ghost) => play.Find(ghost).GetBelow<LineView>()!.OwnMaterial.Colour.A;
    }

    /// <summary>
    /// Interrupts the dock at three moments. Half risen, it keeps the first ship; with the hull in
    /// the hand, it is left with four ghosts; a Puffer let go over the balloon slot counts as
    /// fitted, and with the Longboat it makes a ship whose other ghosts are cleared.
    /// </summary>
    [Theory]
    [InlineData("rising", FirstShip)]
    [InlineData("holding a part", "BalloonGhost BodyGhost TailGhost WingsGhost")]
    [InlineData("snapping", "Longboat Puffer")]
    public void A_save_and_a_floor_change_leave_a_whole_ship_in_a_dock_that_works(string moment, string parts)
    {
        using var play = Shipyard.Arrive();
        if (moment == "rising")
        {
            play.Tap(Shipyard.Button);
            play.Run(0.8f);
        }
        else if (moment == "snapping")
        {
            play.OpenKit(Shipyard.Button);
            play.PullPart("ShipPuffer");
            play.MoveTo("ShipDock/BalloonSlot", by: "BalloonPlug");
            play.Lift();
        }
        else
        {
            play.OpenKit(Shipyard.Button);
            play.Grab("ShipLongboat");
        }

        // Saved before the finger lifts, so in the holding case the hull is still in the hand at
        // that moment.
        play.SaveNow();
        play.Lift();
        play.JumpToFloor(0);
        play.JumpToFloor(1);
        play.Run(1);
        Assert.Equal(parts, play.Docked.Parts());
        Assert.False(play.Sounds.IsAudible(CastleSounds.GateLoop));
        Assert.DoesNotContain(play.Docked.GetAllBelow<PhysicsBody>(), body => body.IsShipShape() && !body.IsEnabled());

        play.StartAgain(killed: true);
        play.Run(1);
        Assert.Equal(parts, play.Docked.Parts());
        Assert.All(Stage.FindAll<ShipObjectType>(true), part => Assert.True(part.Node.IsInside(Shipyard.Ship)));
    }

    [Fact]
    public void The_station_opens_with_six_ships_about_but_not_with_seven()
    {
        using var play = Shipyard.Arrive();
        var spares = Enumerable.Range(0, 6).Select(_ => play.LetFall(Shipyard.Ship, new Vec2(30, 11))).ToList();
        play.JumpToFloor(0);
        // Registered in list order, the first three lie at depths -30, -60 and -90; once spares[0]
        // is destroyed, the next two move up to -30 and -60.
        spares.ForEach(ship => ship.Get<ShipCompositionRootSnapper>()!.RegisterShip(null));
        Assert.Equal([-30, -60, -90], spares[..3].Select(ship => ship.Position.Z));

        play.Tap(Shipyard.Button);
        play.Run(0.6f);
        // Six spares on top of the count of 1 seen in the first test make seven, which fills the
        // board and keeps the station shut.
        Assert.Null(play.OpenStation);
        Assert.True(play.Find("ShipBoard/Full").IsActive && play.Find("ShipBoard/Lit7").IsActive);

        SceneObjectHelper.SafeDestroyObject(spares[0]);
        play.Run(0.6f);
        Assert.Equal([-30, -60], spares[1..3].Select(ship => ship.Position.Z));
        Assert.False(play.Find("ShipBoard/Full").IsActive || play.Find("ShipBoard/Lit7").IsActive);
        play.Tap(Shipyard.Button);
        Assert.NotNull(play.OpenStation);
    }

    private static Node Hook(Playtest play) => play.Find("Hooks/Hook1");

    private static void AssertHooked(Playtest play, Node hull)
    {
        AssertAt(hull["Hook1"], Hook(play));
        Assert.True(Hook(play)["Closed"].IsActive);
    }

    /// <summary>
    /// Compares X and Y within 0.02 and ignores depth, so a part may lie before or behind its
    /// anchor.
    /// </summary>
    private static void AssertAt(Node place, Node node) =>
        Assert.InRange(Vec2.Distance(place.Position.XY, node.Position.XY), 0, 0.02f);
}
