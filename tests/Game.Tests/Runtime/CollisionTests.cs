/*
 * Compares the physics grid with distances measured apart from it, then checks how bodies are
 * switched, refreshed and tracked. RandomShape makes each shape twice, as a registered body and as
 * a plain point, segment or outline with a radius. Gap measures the plain forms, and AssertFinds
 * holds the result against the bodies the grid returned. The remaining tests place a few bodies by
 * hand, some with a Probe that notes contacts. Bodies that move after registration need a refresh
 * or a fresh query before they are found at their new place.
 */
using Marrowvale.Game.Tests.Foundation;

namespace Marrowvale.Game.Tests.Runtime;

public sealed class CollisionTests : IDisposable
{
    private const PhysicsBodyType Role = PhysicsBodyType.Others;

    // Shapes this close to touching may go either way.
    private const float Doubt = 0.005f;

    private readonly Sandbox _island = new();

    private static PhysicsBroadphase Grid => PhysicsBroadphase.Instance;

    public void Dispose() => _island.Dispose();

    [Fact]
    public void Queries_agree_with_measuring_every_shape_by_brute_force()
    {
        var shapes = Enumerable.Range(0, 150).Select(RandomShape).ToArray();
        _island.Step();
        // Every second shape moves after it was registered, so the grid is tried both with first
        // entries and with bodies it had to move between cells.
        foreach (var shape in shapes.Where((_, i) => i % 2 == 0))
        {
            shape.Body.Node.Position = RandomPlace();
            shape.Body.Refresh();
        }

        var overlaps = 0;
        foreach (var shape in shapes)
        {
            var others = shapes.Where(other => other != shape);
            overlaps += AssertFinds(
                Grid.GetCollisionsList(shape.Body, Role),
                others,
                other => Gap(shape.Core, other.Core) - shape.Radius - other.Radius
            );
        }

        var hits = 0;
        for (var i = 0; i < 1500; i++)
        {
            var point = RandomPlace();
            hits += AssertFinds(Grid.Ray(point, Role), shapes, shape => Gap([point], shape.Core) - shape.Radius);
        }

        // Without this, a grid that found nothing in a scene with hardly any overlaps would prove
        // little.
        Assert.True(overlaps > 100 && hits > 100);
        Assert.Empty(Grid.GetCollisionsList(shapes[0].Body, PhysicsBodyType.Lawn));
    }

    [Fact]
    public void Random_points_lie_in_their_shape_and_distances_are_to_its_edge()
    {
        var shapes = Enumerable.Range(0, 60).Select(RandomShape).ToArray();
        _island.Step();
        foreach (var shape in shapes)
        {
            for (var i = 0; i < 20; i++)
            {
                var point = RandomPlace();
                Assert.Equal(
                    MathF.Max(Gap([point], shape.Core) - shape.Radius, 0),
                    shape.Body.GetDistance(point),
                    Doubt
                );
                Assert.True(Gap([shape.Body.GetRandomPoint()], shape.Core) - shape.Radius < Doubt);
            }
        }
    }

    [Fact]
    public void A_body_is_on_only_while_no_owner_holds_it_off()
    {
        var body = Circle("Body", Vec2.Zero);
        // Two owners switch the body off, so both must let go. The first release returns false
        // because the selector still holds it; the second returns true.
        body.EnableBy(false, "home");
        body.EnableBy(false, "selector");
        _island.Step();

        Assert.False(body.EnableBy(true, "home"));
        Assert.Empty(Grid.Ray(Vec2.Zero, Role));
        Assert.True(body.EnableBy(true, "selector"));
        Assert.Single(Grid.Ray(Vec2.Zero, Role));

        body.Node.DestroyNow();
        Assert.Empty(Grid.GetAllRegisteredBodies());
    }

    [Fact]
    public void A_zone_finds_a_body_that_moved_a_little_but_not_one_from_afar()
    {
        var near = Circle("Near", new(-1, 0));
        var far = Circle("Far", new(-15, 0));
        _island.Step();
        // Neither body is refreshed, so the grid still has them at -1 and -15. Ray therefore finds
        // nothing, while FreshRay with 3 finds the one that moved by 2 and misses the one that
        // moved by 16.
        near.Node.Position = far.Node.Position = new(1, 0);

        Assert.Empty(Grid.Ray(new(1, 0), Role));
        Assert.Equal([near], Grid.FreshRay(new(1, 0), 3, Role));
    }

    [Theory]
    [InlineData("moves away")]
    [InlineData("is disabled")]
    [InlineData("is destroyed")]
    [InlineData("is disabled by the contact")]
    public void Both_sides_hear_one_enter_and_one_exit_when_the_tracker(string ending)
    {
        var sponge = Circle("Sponge", Vec2.Zero);
        var cheek = Circle("Cheek", new(0.5f, 0));
        var tool = sponge.Node.Add<Probe>();
        var face = new Node("Face").Add<Probe>();
        // With its root set to Face, the cheek's contacts are heard by the Probe there and not by
        // a part on its own node.
        cheek.SetRoot(face.Node);
        // Here the tracker is switched off from inside the enter call, while the contact is still
        // being reported; the exit must follow all the same, and only once.
        face.OnContact = ending == "is disabled by the contact" ? _ => sponge.EnableBy(false, "test") : null;
        sponge.StartCollisionTracking(Role);
        _island.Step(6);

        switch (ending)
        {
            case "moves away":
                sponge.Node.Position = new(5, 0);
                sponge.Refresh();
                break;
            case "is disabled":
                sponge.EnableBy(false, "test");
                // The sponge is on again at once and still overlaps the cheek, yet no second enter
                // may follow.
                sponge.EnableBy(true, "test");
                break;
            case "is destroyed":
                sponge.Node.Destroy();
                break;
        }

        _island.Step(6);
        Assert.Equal(["enter Cheek", "exit Cheek"], tool.Heard);
        Assert.Equal(["enter Sponge", "exit Sponge"], face.Heard);
    }

    [Fact]
    public void Nobody_hears_of_a_contact_that_is_gone()
    {
        var sponge = Circle("Sponge", Vec2.Zero);
        var cheek = Circle("Cheek", new(0.5f, 0));
        var tool = sponge.Node.Add<Probe>();
        sponge.StartCollisionTracking(Role);
        _island.Step(6);

        // The cheek goes first, so by the time the tracker is destroyed there is no partner left
        // and no exit is reported.
        cheek.Node.DestroyNow();
        sponge.Node.DestroyNow();

        Assert.Equal(["enter Cheek"], tool.Heard);
    }

    [Fact]
    public void Buttons_and_corner_bodies_follow_their_nodes_and_selection_bodies_ignore_keys()
    {
        var button = new Node("Button").Add(() => new PhysicsButton { m_BodyType = Role, m_Radius = 1 });
        var corners = new Node("Corners") { Position = new(0, 10) };
        Vec2[] square = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];
        var area = corners.Add(() =>
            new PhysicsSelectionMultiPointsBody
            {
                m_Transforms = [.. square.Select(at => new Node("c", corners) { LocalPosition = at })],
            }
        );
        var slot = new Node("Slot").Add(() => new PhysicsSelectionBody { m_Radius = 1 });
        _island.Step();

        button.Node.Position = new(12, 0);
        button.Node.LocalScale = Vec3.One * 2;
        PhysicsButtons.Instance.RefreshButtons();
        // The radius of 1 grows with the scale to 2, so the button at 12 reaches 14 and 13.9 is
        // just inside. Without the refresh it would still be small and at the origin.
        Assert.Equal([button], Grid.Ray(new(13.9f, 0), Role));

        corners.Children[2].Position = new(9, 19);
        area.Refresh();
        // The moved corner pulls the square into a spike. At Y 17 it spans X from 6.75 to about
        // 7.22, so 7 is inside, and the old square would be missed.
        Assert.Equal([area], Grid.Ray(new(7, 17), PhysicsBodyType.Click));

        Assert.False(slot.IsEnabled());
        // The keyed switch has no effect on this body: held off by the selector, it still comes on
        // through SetOwnEnable alone.
        slot.EnableBy(false, "selector");
        slot.SetOwnEnable(true);
        Assert.Equal([slot], Grid.Ray(Vec2.Zero, PhysicsBodyType.Click));
    }

    [Fact]
    public void An_animation_runs_only_while_the_camera_sees_it()
    {
        var camera = CameraControll.Instance;
        new Node("View").Add(() =>
            new CameraPhysicsBody { m_Camera = camera.m_Camera, m_BodyType = PhysicsBodyType.Camera }
        );
        var mill = new Node("Mill") { Position = new(15, 0) };
        var clip = mill.Add<ClipPlayer>();
        mill.Add<AnimationTracker>();
        Sandbox.AddBody(mill, PhysicsBodyType.Animation);

        // The mill stands at 15. From 0 and -3 it is out of view, 15 and 18 away; from 8 it is
        // only 7 away and must play. The last row checks that it stops again.
        foreach (var (x, playing) in new[] { (0, false), (8, true), (-3, false) })
        {
            camera.SetLocalPosition(new(x, 0));
            _island.Step(4);
            Assert.Equal(playing, clip.Enabled);
        }
    }

    private static PhysicsSingleCircle Circle(string name, Vec2 at) =>
        Sandbox.AddBody(new Node(name) { Position = at }, Role);

    // A little wider than the grid, so that its border cells are tried too.
    private static Vec2 RandomPlace() => new(Rng.Range(-24f, 24f), Rng.Range(-11f, 9f));

    private static Shape RandomShape(int index)
    {
        var node = new Node { Position = RandomPlace(), LocalAngles = new(0, 0, Rng.Range(0f, 360f)) };
        var radius = Rng.Range(0.2f, 2f);
        // The index picks the kind in turn, so circles, capsules and polygons come in equal
        // numbers.
        switch (index % 3)
        {
            case 0:
                return new(Sandbox.AddBody(node, Role, radius), [Vec2.Zero], radius);
            case 1:
                // The second end may lie almost on the first, which makes the capsule nearly a
                // circle.
                var end = new Node("b", node) { LocalPosition = new(Rng.Range(0f, 6f), 0) };
                var capsule = node.Add(() =>
                    new PhysicsCapsule
                    {
                        m_BodyType = Role,
                        m_AObject = node,
                        m_BObject = end,
                        m_Radius = radius / 2,
                    }
                );
                return new(capsule, [Vec2.Zero, end.LocalPosition.XY], radius / 2);
            default:
                // Half of the polygons are mirrored and stretched in X, which also reverses the
                // order of their corners. Only polygons are scaled, for the Radius kept in Shape
                // does not follow the node's scale.
                node.LocalScale = new(Rng.Value < 0.5f ? -1.5f : 1, 1, 1);
                var outline = node.Add(() => new PolygonCollider { Points = GeometryTests.RandomOutline(3) });
                return new(
                    node.Add(() => new PhysicsPolygon { m_BodyType = Role, m_Collider = outline }),
                    outline.Points,
                    0
                );
        }
    }

    private static int AssertFinds(List<PhysicsBody> found, IEnumerable<Shape> shapes, Func<Shape, float> gap)
    {
        // A body that covers several grid cells must still be returned once.
        Assert.Distinct(found);
        foreach (var shape in shapes)
        {
            var apart = gap(shape);
            // The comparison with 0 binds tighter than ==, so this reads as: found exactly when
            // apart is negative. Shapes within Doubt of touching pass either way.
            Assert.True(
                MathF.Abs(apart) < Doubt || found.Contains(shape.Body) == apart < 0,
                $"{shape.Body} is {apart} away."
            );
        }

        // Callers add up the counts to make sure that enough was found.
        return found.Count;
    }

    /// <summary>The distance between two points, segments or outlines, by the engine's own geometry; -1 when they meet.</summary>
    private static float Gap(Vec2[] a, Vec2[] b)
    {
        // Two edges cross when the ends of each lie on different sides of the other. A mere touch
        // gives a product of 0 and doesn't count, which Doubt makes up for.
        var crossing = Edges(a).Any(p => Edges(b).Any(q => Straddles(p, q) && Straddles(q, p)));
        // Without a crossing, one shape is wholly inside the other or wholly outside, so testing a
        // single corner of each is enough. The shortest way between separate shapes always starts
        // at a corner of one of them, hence both directions of Reach.
        return crossing || Holds(a, b[0]) || Holds(b, a[0]) ? -1 : MathF.Min(Reach(a, b), Reach(b, a));

        static IEnumerable<(Vec2 From, Vec2 To)> Edges(Vec2[] points) =>
            points.Select((from, i) => (from, points[(i + 1) % points.Length]));

        // The cross product: its sign tells the side of the edge on which the point lies, and 0
        // means on its line.
        static float Side((Vec2 From, Vec2 To) edge, Vec2 p) =>
            (edge.To.X - edge.From.X) * (p.Y - edge.From.Y) - (edge.To.Y - edge.From.Y) * (p.X - edge.From.X);

        static bool Straddles((Vec2 From, Vec2 To) edge, (Vec2 From, Vec2 To) other) =>
            Side(edge, other.From) * Side(edge, other.To) < 0;

        // Points and segments enclose nothing, so only outlines of three or more corners are
        // asked.
        static bool Holds(Vec2[] outline, Vec2 point) => outline.Length > 2 && Outlines.Contains(outline, 0, point);

        static float Reach(Vec2[] outline, Vec2[] points) =>
            points.Min(point => Vec2.Distance(point, Outlines.NearestOnEdge(outline, point)));
    }

    /// <summary>A body as a point, a segment or an outline, widened by a radius.</summary>
    private sealed record Shape(PhysicsBody Body, Vec2[] LocalCore, float Radius)
    {
        /// <summary>
        /// Worked out at the first read and kept, so a node must be at its final place before then;
        /// moving it later would leave the old core in use.
        /// </summary>
        public Vec2[] Core => field ??= [.. LocalCore.Select(point => Body.Node.ToWorld(point).XY)];
    }
}
