/*
 * Flies the moored whale ship, and in one test a newly dropped ship on another island, to check
 * flight, gliding, floor changes and saving. Fly holds the ship still at its target, so a plain
 * Lift lets go without a throw; the flick test adds a quick finger move to give it speed. Ride
 * taps a floor arrow and waits for ship and view to arrive, with the PostDrag state marking the
 * end of the ship's journey.
 */
using Marrowvale.Game.Kits;

namespace Marrowvale.Playthroughs.Islands.SkySailorVillage;

public sealed class SkyShipTests
{
    [Fact]
    public void A_ship_takes_its_passengers_to_the_shore_and_back_to_its_mooring()
    {
        using var play = Shipyard.Arrive();
        // The skipper has this seat, so he gets the other.
        play.Drag("Shipwright", onto: "ShipWhale/Fore/Spot", by: Rig.SeatMark);
        var ship = play.Whale;
        var mooring = ship.Position.XY;
        Assert.False(play.CanTouch(ship["Buttons/Block1"]));

        play.Fly(ship, mooring + new Vec2(-3, 1));
        play.Lift();
        play.Run(1);
        Assert.False(ship.Get<FlipObjectDragger>()!.GetFlip());
        Assert.True(play.Sounds.IsAudible(VikingSounds.ShipWings1));
        // From floor 1 the first arrow already covers the ride down to floor 0, so the second
        // one's body must be disabled here.
        Assert.False(ship["Buttons/Block2"].GetBelow<PhysicsBody>(includeInactive: true)!.IsEnabled());

        Ride(play, ship, to: 0);
        play.LeaveAndComeBack();
        ship = play.Whale;
        play.Run(1);
        Assert.True(play.Sounds.IsAudible(VikingSounds.ShipWings1));
        Assert.True(play.Find("Skipper").IsWithin(ship) && play.Find("Shipwright").IsWithin(ship));

        Ride(play, ship, to: 1);
        play.Fly(ship, mooring);
        play.Drop();
        play.Run(2);
        Assert.True(ship.IsInside("ShipMooring"));
        // Flip is false in flight and true at the mooring, where the wing sound and the screw's
        // particles must have stopped too.
        Assert.True(ship.Get<FlipObjectDragger>()!.GetFlip());
        Assert.False(play.Sounds.IsAudible(VikingSounds.ShipWings1));
        Assert.False(play.Find("ShipScrew").GetBelow<ParticleEmitter>()!.Emitting);
        Assert.Equal(1, ShipLimitBoard.GetCurrentShipCount());
    }

    [Fact]
    public void A_flicked_ship_glides_on_and_is_drawn_back_into_its_zone()
    {
        using var play = Shipyard.Arrive();
        var ship = play.Whale;
        play.ScrollTo(ship);
        play.Fly(ship, ship.Position.XY + new Vec2(-3, 2));
        // A fast diagonal move with Lift right behind it, so that the ship leaves the finger with
        // speed.
        play.FingerMove(play.FingerPosition() + new Vec2(-150, 150), 0.05f);
        play.Lift();
        var released = ship.Position;
        play.Run(0.3f);
        Assert.True(ship.Position.X < released.X - 1);
        // A non-zero limiter direction means that the ship is outside its zone; after the longer
        // run its length must have shrunk to 0.05 or less.
        Assert.NotEqual(Vec2.Zero, ship.Get<ConstructableShipBehaviourModel>()!.GetLimiterDirection());

        play.Run(5);
        Assert.InRange(ship.Get<ConstructableShipBehaviourModel>()!.GetLimiterDirection().Length, 0, 0.05f);
        Assert.True(play.CanTouch(ship));
    }

    [Theory]
    [InlineData("ShipWasher/Face", -1)]
    [InlineData("ShipWasher/Face", 3)]
    [InlineData("ShipwrightsDrill", 0)]
    public void A_ship_let_go_before_a_workshop_stays_near_it(string workshop, double above)
    {
        using var play = Shipyard.Arrive();
        var ship = play.Whale;
        var place = play.Find(workshop).Middle;
        play.ScrollTo(ship);
        play.Fly(ship, place + new Vec2(0, (float)above));
        var released = ship.Position;
        play.Lift();
        play.Run(3);
        Assert.InRange(Vec2.Distance(ship.Position.XY, released.XY), 0, 2.5f);
        Assert.True(play.CanTouch(ship));
    }

    [Fact]
    public void A_ship_saved_between_floors_comes_after_the_child()
    {
        using var play = Shipyard.Arrive();
        var ship = play.Whale;
        play.ScrollTo(ship);
        play.Fly(ship, ship.Position.XY + new Vec2(-3, 1));
        play.Lift();
        play.Run(0.5f);
        play.Tap(ship["Buttons/Block1"]);
        // Short enough for the restart to fall in the middle of the ride; the ship must still end
        // on floor 0.
        play.Run(0.2f);
        play.StartAgain();

        play.RunUntil(() => play.Whale.State == PlacementStates.PostDrag);
        Assert.Equal(0, Playtest.View.Floorer.GetFloorByPosition(play.Whale.Position));
    }

    [Fact]
    public void Between_two_floors_a_ship_has_an_arrow_for_each()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 1);
        var ship = play.LetFall(Shipyard.Ship, play.ViewCentre);
        play.Run(1);
        // The order matters: Block2 is the second arrow, so tapping it leads to floor 0.
        Assert.Equal([2, 0], ship.GetAllBelow<ShipCompositorFloorButton>().Select(button => button.m_Floor));

        play.Tap(ship["Buttons/Block2"]);
        play.Step();
        Assert.Equal(0, play.Floor);
    }

    private static void Ride(Playtest play, Node ship, int to)
    {
        // The first arrow shows its up face exactly when the ride goes to floor 1.
        Assert.Equal(to == 1, ship["Buttons/Block1/Face1/Up"].IsActive);
        play.Tap(ship["Buttons/Block1"]);
        play.Step();
        Assert.Equal(ConstructableShipBehaviourModel.ChangeFloor, ship.State);
        // Waits for the view to have its CameraUserMover as well as for the ship to settle, so
        // that both floors are read after the move.
        play.RunUntil(() => ship.State == PlacementStates.PostDrag && Playtest.View.Node.Has<CameraUserMover>());
        Assert.Equal((to, to), (play.Floor, Playtest.View.Floorer.GetFloorByPosition(ship.Position)));
    }
}
