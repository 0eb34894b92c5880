/*
 * Plays through the life of a moored ship: gliding in, short and far pulls, taps, deck cargo and
 * its airship form on an upper floor. Each test starts from AtPort, which registers two islands,
 * visits the first and waits for the ship to rest. From there a test acts through its Playtest and
 * reads the ship through static properties that search the stage anew, so they still work after a
 * voyage. Cargo is compared by its offset from the ship, because the two islands moor the ship at
 * different places.
 */
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Playthroughs.Islands.Shores;

public sealed class ShipTests
{
    private const string Port = "Port";
    private const string Mirrored = "MirroredPort";

    /// <summary>
    /// Searched for on each read, so a read after a visit gives the ship that is on the stage now.
    /// There must be one: with no ship on the stage the next member access throws.
    /// </summary>
    private static ShipMoving Ship => Stage.Find<ShipMoving>()!;

    /// <summary>
    /// Resting means that the behaviour model has no current model. Tests wait for this before they
    /// pull or measure, as a moving ship would give a passing position.
    /// </summary>
    private static bool IsResting => Ship.Get<BehaviourModelBase>()!.GetCurModel() is null;

    private static bool IsOnIsland => StateManager.Instance.GetState() is GamePlayState;

    [Fact]
    public void The_ship_glides_in_springs_back_from_a_short_pull_and_answers_taps()
    {
        using var play = AtPort();
        // The ship already rests after AtPort, so waiting for rest alone could succeed at once.
        // Waiting first for x below -2 proves that it starts far left and then glides to its
        // mooring at 5.
        StateManager.Instance.SetState(new GamePlayState(Port, 0, 9, ship: true));
        play.RunUntil(() => Stage.Find<ShipMoving>() is { Node.Position.X: < -2 });
        play.RunUntil(() => IsResting);
        Assert.Equal(5, Ship.Node.Position.X, 1);
        Assert.Equal((true, false), (Ship.m_Anchor!.GetLastState(), Ship.m_Sails!.GetLastState()));

        Pull(play, by: -1.2f);
        Assert.True(Ship.m_Sails.GetLastState());
        play.RunUntil(() => IsResting);
        // The pull to the right is checked without a wait: the ship must still read 5 to one
        // decimal as soon as the finger is up.
        Pull(play, by: 2);
        Assert.Equal(5, Ship.Node.Position.X, 1);

        play.RunUntil(() => IsResting);
        play.Tap("Anchor");
        play.Tap("Sail");
        Assert.Equal((false, true), (Ship.m_Anchor.GetLastState(), Ship.m_Sails.GetLastState()));
    }

    /// <summary>
    /// The finger pulls 2 units, so the two distances lie on either side of the pull: 1.6 is less
    /// than it and 8 well beyond. Both must end in one departure, which the single log entry
    /// proves; a second trigger would log twice.
    /// </summary>
    [Theory]
    [InlineData(8)]
    [InlineData(1.6f)]
    public void Pulled_far_it_leaves_for_the_map_once_even_if_it_is_out_of_sight_early(float outDistance)
    {
        using var play = AtPort();
        Ship.Get<ShipDynamicBehaviourModel>()!.m_OutDistance = outDistance;

        Pull(play, by: -2);
        play.RunUntil(() => !IsOnIsland, withinSeconds: 4);

        Assert.Single(play.Logged, entry => entry.Message == "Ship move to Map");
    }

    [Fact]
    public void Cargo_keeps_its_place_on_deck_whichever_way_the_ship_faces()
    {
        using var play = AtPort();
        play.Drag(play.Put(PracticeToys.Skittle, new Vec2(11, -3.5f)), onto: new Vec2(6.5f, -1));
        // The offset is signed. With the ship at 5 and the skittle let go at 6.5 it is roughly
        // 1.5, and on the mirrored island the same place on deck must read roughly -1.5.
        var fromMast = FromMast();

        play.Visit(Mirrored);
        Assert.Equal(-fromMast, FromMast(), 1);
        // Saving must leave the live cargo alone, so the offset is read again one step later.
        play.SaveNow();
        play.Step();
        Assert.Equal(-fromMast, FromMast(), 1);

        play.Tap("Board");
        play.RunUntil(() => !IsOnIsland, withinSeconds: 4);
        play.Visit(Port);
        Assert.Equal(fromMast, FromMast(), 1);

        // Single also fails if the cargo was lost or doubled on the way.
        float FromMast() => Assert.Single(Ship.GetAllBelow<DynamicObject>()).Node.Position.X - Ship.Node.Position.X;
    }

    [Theory]
    [InlineData(Port)]
    [InlineData(Mirrored)]
    public void Who_stands_in_front_on_deck_does_so_after_every_voyage(string port)
    {
        using var play = AtPort();
        play.Visit(port);
        play.RunUntil(() => IsResting);
        // Boarding runs in order, at -1, 0 and 1 beside the ship's centre, and each skittle gets
        // two seconds to land. The first aboard is therefore expected at the back.
        string[] fromTheBack = [.. Enumerable.Range(0, 3).Select(Board)];
        Assert.Equal(fromTheBack, FromTheBack());

        for (var voyage = 0; voyage < 3; voyage++)
        {
            play.LeaveAndComeBack();
            play.Step();
            Assert.Equal(fromTheBack, FromTheBack());
        }

        string Board(int place)
        {
            var skittle = play.Put(PracticeToys.Skittle, Ship.Node.Position.XY + new Vec2(place - 1, 3));
            play.Run(2);
            return skittle.Name;
        }

        // A larger Z lies further from the viewer, so descending Z lists the deck from back to
        // front.
        static IEnumerable<string> FromTheBack() =>
            Ship.GetAllBelow<DynamicObject>()
                .OrderByDescending(thing => thing.Node.Position.Z)
                .Select(thing => thing.Name);
    }

    [Fact]
    public void Cargo_that_is_still_falling_in_a_save_lands_where_it_was_dropped()
    {
        using var play = AtPort();
        play.Visit(Mirrored);
        play.RunUntil(() => IsResting);
        var skittle = play.Put(PracticeToys.Skittle, Ship.Node.Position.XY + new Vec2(-4, 0));
        var deck = Ship.Node.Position.XY + new Vec2(1.5f, 3);

        play.Carry(skittle, to: deck);
        play.Lift();
        // Five steps are few enough that the skittle is still in the air when the save comes. It
        // must already belong to the ship then, at the x where it was let go.
        play.Step(5);
        play.SaveNow();
        Assert.Equal(deck.X, play.Find("Ship/Skittle").Position.X, 1);

        play.LeaveAndComeBack();
        Assert.Equal(deck.X, play.Find("Ship/Skittle").Position.X, 1);
    }

    [Fact]
    public void On_an_island_with_moorings_in_the_air_the_ship_follows_as_an_airship_with_its_cargo()
    {
        using var play = AtPort();
        var skittle = play.Put(PracticeToys.Skittle, new Vec2(11, -3.5f));
        play.Drag(skittle, onto: new Vec2(5, -1));
        Assert.False(Shows("Airship/Balloon"));

        play.RideToFloor(1);
        play.Run(3);
        // Balloon and mast swap with the floor, while the skittle must stay touchable in both
        // forms.
        Assert.Equal((true, false, true), (Shows("Airship/Balloon"), Shows("Mast"), play.CanTouch(skittle)));

        play.RideToFloor(0);
        play.Run(3);
        Assert.Equal((false, true, true), (Shows("Airship/Balloon"), Shows("Mast"), play.CanTouch(skittle)));

        static bool Shows(string part) => Ship.Node[part].Get<Drawable>()!.IsRunning;
    }

    /// <summary>
    /// The points are offsets from the ship's position, two for each form. Any new sound counts as
    /// the answer, so the number played is taken just before the tap.
    /// </summary>
    [Theory]
    [InlineData(0, -1.4f, 4)]
    [InlineData(0, 2.1f, 3)]
    [InlineData(1, -2.2f, 3)]
    [InlineData(1, 1.15f, 3)]
    public void The_ropes_answer_a_tap_like_the_hull(int floor, float x, float y)
    {
        using var play = AtPort();
        play.RideToFloor(floor);
        play.Run(3);
        var before = play.Sounds.Played.Count();
        play.Tap(Ship.Node.Position.XY + new Vec2(x, y));
        Assert.NotEqual(before, play.Sounds.Played.Count());
    }

    /// <summary>
    /// Drags the hull sideways, to the left for a negative distance. Both ends are turned into
    /// screen points before the drag begins, so the finger's path stays fixed even if the view
    /// moves.
    /// </summary>
    private static void Pull(Playtest play, float by)
    {
        var hull = Ship.Node.Position.XY + new Vec2(-0.6f, 0.4f);
        play.Drag(play.OnScreen(hull), play.OnScreen(hull + Vec2.Right * by), seconds: 0.4f);
    }

    private static Playtest AtPort()
    {
        var play = Playtest.OnPractice();
        Island.Register(Port, island => Build(island, floors: 2, x: 5));
        Island.Register(Mirrored, island => Build(island, floors: 1, x: null));
        play.Visit(Port);
        play.RunUntil(() => IsResting);
        return play;
    }

    /// <summary>
    /// Gives each floor a mooring, so the ship can follow a ride between them. Without an x the
    /// mooring lies 5 from the right edge: an edge at 20 would give 15.
    /// </summary>
    private static void Build(Island island, int floors, float? x)
    {
        for (var i = 0; i < floors; i++)
        {
            var floor = island.AddFloor(PracticeIsland.Sheet("Practice/Summit"));
            floor.MoorsShip(
                floor.Mark(x ?? floor.Area.Right - 5, -2.4f, stands: false),
                signpost: floor.Mark(9.5f, -3)
            );
        }
    }
}
