/*
 * Checks the placement models that decide how a thing rests, falls, flies, floats, bobs or is
 * eaten, and the session lock that guards the change from one to the next. Tests put toys into a
 * sandbox island, start a model either through the state given to Put or through
 * CreatePlacementModel, and let frames pass. They then read the state, the lock and the position,
 * or the whole path that Trace collected. Some also save, to see that an unfinished movement is
 * stored as a finished one.
 */
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Game.Tests.Objects;

public sealed class PlacementTests : IDisposable
{
    private readonly Sandbox _island = new(_ =>
    {
        Sandbox.AddToy<StandardLeviathanBehaviourModel>("Kite");
        Sandbox.AddToy<CloudBehaviourModel>("Cloud");
    });

    public void Dispose() => _island.Dispose();

    [Fact]
    public void A_lock_refuses_other_sessions_and_added_rows_stay_with_their_object()
    {
        var kite = Behaviour("Kite%1", Vec3.Zero);
        var ball = Behaviour("Ball%1", Vec3.Zero);
        // Kite and ball stand in the same island but get different idle models, so the rows that
        // the kite's behaviour adds have not leaked into the ball's.
        Assert.IsType<StandardIdleLeviathatingPlacementModel>(kite.GetCurModel());
        var resting = Assert.IsType<StandardIdlePlacementModel>(ball.GetCurModel());

        Assert.True(ball.LockBySession("mine"));
        Assert.False(ball.UnLockBySession("yours"));
        // While the lock is held, a request without its session is refused before anything
        // changes, so the resting model survives.
        Assert.Null(ball.CreatePlacementModel(PlacementStates.PostDrag));
        Assert.False(resting.IsDestructed());

        // With the right session, even a state that has no model is entered: the call returns
        // null, but the old model is destructed and the new name is stored. ReleaseSM below must
        // get the ball out of that condition and let it fall.
        Assert.Null(ball.CreatePlacementModel("Unheard of", "mine"));
        Assert.Equal(("Unheard of", true), (ball.GetCurModelType(), resting.IsDestructed()));

        SceneObjectHelper.ReleaseSM(ball);
        Assert.IsType<StandardGravityPlacementModel>(ball.GetCurModel());
    }

    [Theory]
    [InlineData(SubLayerType.Pool, PlacementStates.IdlePool)]
    [InlineData(SubLayerType.Clouds, PlacementStates.IdleClouds)]
    public void A_thing_dropped_on_water_bobs_and_is_saved_at_rest(SubLayerType kind, string state)
    {
        Sandbox
            .AddGround(_island.Root, new(-2, -2, 4, 1))
            .Add(() => new GroundSubLayer { m_SublayerType = kind, m_DropSound = CastleSounds.Snap });
        var ball = _island.Put("Ball%1", new(0, 2), state: PlacementStates.PostDrag);
        _island.RunUntil(() => Sandbox.StateOf(ball) == state);

        var heights = Trace(ball, seconds: 7).Select(point => point.Y).ToArray();
        // The ground spans y from -2 to -1, so the water surface is at -1 and the ball bobs 0.05
        // to either side. The save must hold exactly -1, whatever point of the bobbing it catches.
        Assert.Equal((-1.05f, -0.95f), (MathF.Round(heights.Min(), 2), MathF.Round(heights.Max(), 2)));
        Assert.Equal([CastleSounds.Snap], _island.Sounds.Played);

        Sandbox.Save();
        Assert.Equal(-1, RecordJson.Read<SaveData>(Sandbox.Store.Load("Save_Meadow")).DynamicObjects[0].Position.y);
    }

    [Fact]
    public void A_thing_knocked_off_falls_from_where_it_is_to_below_where_it_was_held()
    {
        var ball = Behaviour("Ball%1", new(0, 2));
        // The parameters name a place at x = 5 while the ball is at x = 0. It must not jump there:
        // it starts from where it is and ends on the ground below the named place. The fall holds
        // a lock of its own, which is empty again at rest.
        ball.CreatePlacementModel(
            PlacementStates.UnMountForced,
            "",
            new StandardForcedUnmountPlacementModelParams(new(5, 2, -1))
        );

        Assert.StartsWith("Gravity_StandardForcedUnmountPlacementModel_", ball.GetLockSession());
        Near.Equal(new(0, 2), ball.Node.Position.XY);
        _island.Run(1.3f);
        Near.Equal(new(5, Sandbox.GroundTop), ball.Node.Position);
        Assert.Equal((PlacementStates.IdleGround, ""), (ball.GetCurModelType(), ball.GetLockSession()));
    }

    [Theory]
    [InlineData(3, 1)]
    [InlineData(0, 0)]
    public void A_thrown_thing_flies_its_arc_and_comes_to_rest(float x, float height)
    {
        var ball = Behaviour("Ball%1", new(0, -4));
        ball.CreatePlacementModel(PlacementStates.Drop, "", new ObjectDropPlacementModelParams(new(x, -4), height));

        var path = Trace(ball.Node, seconds: 1.5f);

        // The highest point is expected above the landing place, not halfway: with x = 3 and
        // height 1 it is (3, -3), and the ball then comes down to (3, -4). The row of zeros covers
        // a throw that goes nowhere.
        Near.Equal(new(x, height - 4), path.MaxBy(point => point.Y), within: 0.1f);
        Near.Equal(new(x, -4), path[^1]);
        Assert.Equal(PlacementStates.IdleGround, ball.GetCurModelType());
    }

    [Fact]
    public void Animals_look_through_ground_that_is_not_for_them()
    {
        var deck = Sandbox.AddGround(_island.Root, new(-2, -1, 4, 1));
        deck.Add<NoChickenGroundMarker>();
        var hen = Behaviour("Ball%1", new(0, 2));
        var model = (StandardDynamicPlacementModel)hen.GetCurModel()!;

        // The deck's top is at 0. The first search passes through the marked deck to the ground
        // below, while the second stops on it.
        Assert.Equal(
            Sandbox.GroundTop,
            StandardGravityPlacementModel.GetFallPositionNoShip(model, hen.Get<DynamicObject>(), false).Position.Y,
            0.01f
        );
        Assert.Equal(
            0,
            StandardGravityPlacementModel.GetFallPosition(model, hen.Get<DynamicObject>(), false).Position.Y,
            0.01f
        );
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_eaten_thing_is_gone_and_reported_once_even_if_a_save_cuts_in(bool saved)
    {
        var meals = 0;
        var mouth = new Node("Mouth") { Position = new(2, 2) };
        var ball = Behaviour("Ball%1", Vec3.Zero);
        ball.CreatePlacementModel(
            PlacementStates.ShrinkDestroy,
            "",
            new StandardMoveShrinkDestroyPlacementModelParams(
                mouth,
                Vec3.Zero,
                Vec3.Zero,
                0.1f,
                () => meals++,
                delay: 1
            )
        );
        // The lock is taken after the meal has begun, and the meal must finish in spite of it.
        // With a delay of 1 s, the ball is still among the things at 0.9 s and hangs under the
        // mouth at 1.15 s.
        ball.LockBySession("meal");
        _island.Run(0.9f);
        Assert.Same(Sandbox.Things, ball.Node.Parent);
        _island.Run(0.25f);
        Assert.Same(mouth, ball.Node.Parent);

        if (saved)
        {
            // Finishes the model at once, as a save in the middle of the meal needs. The ball must
            // be missing from the save, and the frames that follow must not count the meal again.
            ball.InstantFinalization();
            Sandbox.Save();
            Assert.DoesNotContain("Ball%1", Sandbox.Store.Load("Save_Meadow"));
        }

        _island.Run(0.5f);
        // The variable is never reassigned, so this comparison asks whether the object has been
        // destroyed. Assert.Null would look at the reference and fail.
        Assert.True(ball == null);
        Assert.Equal(1, meals);
    }

    [Fact]
    public void A_floating_thing_stays_up_and_a_cloud_drifts_about_its_place_until_touched()
    {
        var kite = _island.Put("Kite%1", new(-4, 2), state: PlacementStates.PostDrag);
        var cloud = _island.Put("Cloud%1", new(4, 2), state: PlacementStates.PostDrag);

        // The lower bound proves that the cloud moves at all, the upper one that it keeps to its
        // place.
        Assert.InRange(Trace(cloud, seconds: 5).Max(point => Vec2.Distance(point.XY, new(4, 2))), 0.05f, 0.6f);
        Near.Equal(new(-4, 2, -4), kite.Position);
        Assert.Equal(PlacementStates.IdleGround, Sandbox.StateOf(kite));

        _island.Carry(cloud, Vec2.Zero);
        Near.Equal(new(0, 0.6f), cloud.Position.XY, within: 0.01f);
        Assert.Empty(Stage.FindAll<PhysicsCapsule>());
    }

    [Fact]
    public void The_snake_dragon_knows_only_of_what_rests_on_its_ground()
    {
        var registry = RegisterManager.Instance.Node.Add<SnakeDragonRegistrator>();
        Sandbox.Things.Add<SnakeDragonMarker>();
        var ball = _island.Put("Ball%1", new(0, -4));
        Assert.Equal([ball], registry.GetObjectsArrayCopy());

        _island.Carry(ball, Vec2.Zero);
        Assert.Empty(registry.GetObjects());
    }

    [Fact]
    public void What_a_growing_object_holds_keeps_its_size_and_its_facing()
    {
        var body = new Node("Scaler", new Node("Giant"));
        var hand = new Node("Hand", body) { LocalScale = new(-1, 1, 1) };
        var scaler = body.Parent!.Add(() =>
            new DynamicScaler { m_ScaleTransform = body, m_PreserveScaleTransforms = [hand] }
        );
        _island.Step();

        scaler.SetScale(2, 0.3f);
        _island.Run(0.5f);

        // The hand is mirrored by its scale of -1. Its world scale must stay at -1 while the body
        // doubles, so the correction has to keep the sign as well as the size.
        Assert.Equal((new(2, 2, 1), new(-1, 1, 1)), (body.WorldScale, hand.WorldScale));
    }

    private BehaviourModelBase Behaviour(string id, Vec3 at) => _island.Put(id, at).Get<BehaviourModelBase>()!;

    private List<Vec3> Trace(Node thing, float seconds)
    {
        var path = new List<Vec3>();
        // The number of collected points serves as the clock. A point is taken after each step, so
        // the starting position itself is not in the path.
        while (path.Count * TestWorld.FrameSeconds < seconds)
        {
            _island.Step();
            path.Add(thing.Position);
        }

        return path;
    }
}
