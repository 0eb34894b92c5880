/*
 * Checks where GravityManager puts a thing that falls or hovers, and what ground, water, reserves
 * and sand do to that place. Most tests build ground out of colliders, hang a gravity component on
 * it and ask Fall or Hover for the final position, which comes back without running the fall.
 * ModelAt supplies a fresh ball for each question and sets the width that must find room. The last
 * two tests run frames instead, because they look at the pose a thing takes and at a load that
 * moves with its carrier.
 */
namespace Marrowvale.Game.Tests.Scene;

public sealed class GravityTests : IDisposable
{
    private readonly Sandbox _island = new();

    public void Dispose() => _island.Dispose();

    /// <summary>
    /// A thing needs half its width on either side. The left prong spans 0 to 2, so with width 1 a
    /// drop at 0.2 moves to 0.5 and one at 1.9 to 1.5. Width 3 fits on no prong and ends in the
    /// middle, at 1.
    /// </summary>
    [Theory]
    [InlineData(0.2, 1, 0.5)]
    [InlineData(1.9, 1, 1.5)]
    [InlineData(4.2, 1, 4.5)]
    [InlineData(1.9, 3, 1)]
    public void A_thing_is_shifted_onto_the_unbroken_stretch_it_lands_on(float x, float width, float landsAt)
    {
        // Two prongs of one outline.
        AddArea([(0, 1), (0, -1), (6, -1), (6, 1), (4, 1), (4, 0), (2, 0), (2, 1)]);
        Near.Equal(new(landsAt, 1), Fall(new(x, 3), width).Position, within: 0.02f);
    }

    /// <summary>
    /// Seen from y = 0, the nearest tolerated edge above is the ledge's at 2 and below the ground's
    /// at -3. The fall starts 0.001 beyond it, passing the two boxes in between. A start at 1.2 is
    /// above the reserve, which ends at 1, so it lands normally on the box at 0.5.
    /// </summary>
    [Theory]
    [InlineData(true, 0, 2.001)]
    [InlineData(false, 0, -3.001)]
    [InlineData(true, 1.2, 0.5)]
    public void A_fall_that_starts_in_a_reserve_starts_at_its_own_ground(bool up, float from, float landsAt)
    {
        var ledge = AddBox(new(-2, 2, 4, 0.1f));
        var ground = ColliderQuery.At(new(0, -4))!;
        AddBox(new(-2, 0.4f, 4, 0.1f));
        AddBox(new(-2, -1, 4, 0.1f));
        AddBox(new(-2, -0.5f, 4, 1.5f), GroundLayers.Reserve)
            .Node.Add(() => new GravityUpReserve { Up = up, Tolerance = [ledge, ground] });
        Assert.Equal(landsAt, Fall(new(0, from)).Position.Y, 0.0005f);
    }

    /// <summary>
    /// The slope is the line y = x - 2, and the left end of the thing, x - 0.5, comes to rest on
    /// it. With no steps the thing slides from 2 to 2.5. A count of 3 tries depths 0, 0.1 and 0.2
    /// and ends at 2.3. A count of 20 stops at 0.5, where no slide is left. A thing that starts on
    /// the slope does not sink.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 2.5, 0)]
    [InlineData(3, 3, 2.3, -0.2)]
    [InlineData(20, 3, 2, -0.5)]
    [InlineData(20, 0, 2.5, 0)]
    public void On_a_slope_a_falling_thing_sinks_as_far_as_it_may_instead_of_sliding(
        int count,
        float from,
        float x,
        float y
    )
    {
        AddArea([(0, -2), (10, -2), (10, 2), (4, 2)])
            .Node.Add(() => new GravityBetterFallPosition { Count = count, Step = 0.1f });
        Near.Equal(new(x, y), Fall(new(2, from), width: 1).Position, within: 0.02f);
    }

    /// <summary>
    /// The water spans x = 0 to 6. From 3 both shores are equally near and the left one wins. With
    /// the left one shut, even a thing at 2 goes to 6.
    /// </summary>
    [Theory]
    [InlineData(2, true, 0)]
    [InlineData(4, true, 6)]
    [InlineData(3, true, 0)]
    [InlineData(2, false, 6)]
    public void Water_sends_a_thing_to_the_nearest_shore_that_it_allows(float x, bool left, float shore)
    {
        AddPond().Add(() => new GravityOffshore { m_Left = left });
        Near.Equal(new(shore, 0), Fall(new(x, 3), width: 0).Position);
    }

    [Fact]
    public void Water_can_wash_things_up_along_a_line_and_says_so_when_there_is_no_shore()
    {
        var pond = AddPond();
        var line = new Node("Beach") { Position = new(-3, 0) }.Add<PhysicsCapsule>(capsule =>
        {
            capsule.m_AObject = capsule.Node;
            capsule.m_BObject = new() { Position = new(-1, 0) };
            capsule.m_Radius = 0.1f;
        });
        var water = pond.Add(() =>
            new GravityOffshoreToRandomLine { m_Capsule = line, m_DestinationCollider = ColliderQuery.At(new(-2, 0))! }
        );
        // The set drops equal points, so a count of five shows both that each landing is on the
        // line and that no two are the same.
        var landings = Enumerable.Range(0, 5).Select(_ => Fall(new(5, 3)).Position.XY).ToHashSet();
        Assert.Equal(5, landings.Count(line.Collides));

        // The first component must be gone at once, so that the next fall meets only the water
        // that allows no direction.
        water.DestroyNow();
        pond.Add(() =>
            new GravityOffshore
            {
                m_Left = false,
                m_Right = false,
                m_Up = false,
            }
        );
        Assert.Null(Fall(new(3, 3)).Collider);
        Assert.True(_island.HasLogged("Offshore pos count == 0"));
    }

    [Fact]
    public void A_hovering_thing_keeps_under_the_ceiling_and_looks_through_tagged_ground()
    {
        var deck = AddBox(new(-2, 0, 4, 1)).Node;
        // Moved back to z = 9 so that the result shows whose depth was taken: the fallen thing
        // gets the deck's, the hovering one -4.
        deck.Position = new(0, 0, 9);
        deck.Add<GroundNoLeviathanTag>();
        deck.Add(() => new GravityParentRedirect { m_RedirectTransform = deck });

        var falling = Fall(new(0, 4.9f));
        var hovering = Hover(new(0, 4.9f));
        Assert.Equal((new Vec3(0, 1, 9), deck), (falling.Position, falling.Parent));
        // The floor's area ends at y = 5 and the thing is 1 high, so it is lowered from 4.9 to
        // 3.8, where its top stays under that edge.
        Near.Equal(new(0, 3.8f, -4), hovering.Position);
        Assert.Equal(Sandbox.Things, hovering.Parent);
    }

    /// <summary>
    /// The shore is at 6, and half the width of 0.5 is added so that the thing stands fully on
    /// land: 6.25.
    /// </summary>
    [Theory]
    [InlineData(false, 5, 3)]
    [InlineData(true, 6.25, 0)]
    public void Only_water_that_asks_for_it_sends_a_hovering_thing_ashore(bool moves, float x, float y)
    {
        AddPond().Add(() => new GravityOffshore { m_MoveLeviathan = moves });
        Near.Equal(new(x, y, -4), Hover(new(5, 3)).Position);
    }

    [Fact]
    public void A_thing_with_a_pose_for_sand_takes_it_and_layers_know_what_is_below_them()
    {
        var sand = AddBox(new(-2, 0, 4, 1)).Node.Add<SandLayer>();
        var below = new Node().Add<GroundSubLayer>();
        sand.m_SublayerType = SubLayerType.Sand;
        new Node().Add(() => new GroundSubLayersHub { m_Layers = [sand, below] });
        var spade = _island.Put("Ball%1", new(0, 3));
        spade.Add(() =>
            new GroundSubLayerComponent
            {
                m_Transform = new("InSand", spade) { LocalPosition = new(0.5f, 0), LocalAngles = new(0, 0, 90) },
            }
        );
        spade.Get<BehaviourModelBase>()!.CreatePlacementModel(PlacementStates.PostDrag);
        _island.Run(1);

        // The thing lands on the sand at y = 1. Turned by 90 degrees, the pose's offset of 0.5 to
        // the right points up, so the thing sits at 1 - 0.5 and the pose's node is on the surface.
        Near.Equal(new(0, 0.5f), spade.Position);
        Assert.Equal(90, spade.LocalAngles.Z, 0.1f);
        Assert.Equal([below], sand.GetHub()!.GetPossibleDownTownLayers(sand));
        Assert.Empty(below.GetHub()!.GetPossibleDownTownLayers(below));
    }

    [Fact]
    public void A_boat_keeps_its_load_in_step_for_a_second_after_loading()
    {
        var boat = new Node("Boat");
        var carrier = boat.Add(() => new MovingColliderRefresh { m_Transform = boat, m_Hub = boat.Add<PositionHub>() });
        var load = _island.Put("Ball%1", new(1, 0), boat).Get<DynamicPosition>()!;
        carrier.PostLoad();
        // The load sits 1 to the right of the boat. The first move falls in the second after
        // loading and gives 3 + 1 = 4. By the second move that time is over, so the stored 4 stays
        // although the boat is at 8.
        foreach (var x in (float[])[3, 8])
        {
            boat.Position = new(x, 0);
            _island.Run(1.1f);
            Assert.Equal(4, load.GetGamePosition().X);
        }
        // Saving needs the true place, so the position is refreshed once more: 8 + 1 = 9.
        carrier.PreSave();
        Assert.Equal(9, load.GetGamePosition().X);
    }

    private static PolygonCollider AddArea(Vec2[] outline) =>
        new Node("Ground") { Layer = GroundLayers.Ground }.Add(() => new PolygonCollider { Points = outline });

    private static Collider AddBox(Rect box, int layer = GroundLayers.Ground)
    {
        var node = Sandbox.AddGround(Sandbox.Things, box);
        node.Layer = layer;
        return node.Get<Collider>()!;
    }

    /// <summary>
    /// Water from x = 0 to 6 with its surface at y = 0, between two banks that rise to y = 1.
    /// Returns the water's node, so a test can add the rule to try.
    /// </summary>
    private static Node AddPond()
    {
        AddBox(new(-4, -1, 4, 2));
        AddBox(new(6, -1, 4, 2));
        return AddBox(new(0, -1, 6, 1), GroundLayers.Offshore).Node;
    }

    private GravityManager.GravityFinalPosition Fall(Vec2 from, float width = 0.5f) =>
        GravityManager.Instance.GetGravityFallPosition(ModelAt(from, width), SemiDynamicObject.GroundAndOffshore);

    private GravityManager.GravityFinalPosition Hover(Vec2 at) =>
        GravityManager.Instance.GetLeviathationPosition(ModelAt(at, 0.5f), SemiDynamicObject.GroundAndOffshore);

    /// <summary>
    /// A new id each time lets one test drop several things. Width and height are set before the
    /// model is handed out, because the manager reads them when it looks for a place.
    /// </summary>
    private PlacementModelBase ModelAt(Vec2 point, float width)
    {
        var thing = _island.Put(RegistratorNamesAndIds.GenerateId("Ball"), point);
        var bottom = thing.Get<ObjectBottom>()!;
        bottom.m_Width = width;
        bottom.m_LeviathanHeight = 1;
        return thing.Get<BehaviourModelBase>()!.GetCurModel()!;
    }
}
