/*
 * Checks the meshes and line points built from rows of child nodes: strips, a tapering tail,
 * closed bands, paths and lines along curves. WithCorners makes the nodes, a line component is
 * added to them, and MeshOf gives the mesh to measure. In the open strips the first and last nodes
 * only shape the curve, so the drawn part lies between the inner ones. Expected counts follow from
 * two vertices per row and six triangle indices per step.
 */
using static Marrowvale.Game.Tests.Foundation.PolygonMeshTests;

namespace Marrowvale.Game.Tests.Foundation;

public sealed class StripTests : IDisposable
{
    private static readonly Vec2[] Straight = [(0, 0), (1, 0), (2, 0), (3, 0)];

    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_strip_has_a_row_at_each_point_and_its_picture_can_be_locked_to_the_end()
    {
        var mesh = MeshOf(
            WithCorners(Straight)
                .Add(() =>
                    new LineOnTransformsEx
                    {
                        m_HermitePointsCount = 4,
                        m_Width = 0.5f,
                        m_UvLockEnd = true,
                    }
                )
        );

        // Four steps need five rows, so 5 x 2 = 10 vertices and 4 x 6 = 24 indices.
        Assert.Equal((10, 24), (mesh.Vertices.Length, mesh.Triangles.Length));
        // Only the span from x = 1 to x = 2 is drawn. m_Width reaches out to each side, so 0.5
        // gives a strip 1 high.
        Assert.Equal(Rect.FromCorners(new(1, -0.5f), new(2, 0.5f)), mesh.Bounds.XY);
        // With the end locked, the last u is exactly 0 and the start takes the remainder, -0.1.
        Assert.Equal((new Vec2(-0.1f, 0), new Vec2(0, 1)), (mesh.Uvs[0], mesh.Uvs[^1]));
    }

    [Theory]
    [InlineData(float.MaxValue, 1.4142f)]
    [InlineData(1, 1)]
    public void A_right_angle_is_mitred_up_to_the_limit(float limit, float reach)
    {
        var node = WithCorners((-1, 0), (0, 0), (1, 0), (1, 1), (1, 2));
        var mesh = MeshOf(
            node.Add(() =>
                new LineOnTransformsEx
                {
                    m_HermitePointsCount = 1,
                    m_Width = 1,
                    m_DeformationLimit = limit,
                }
            )
        );

        // Vertex 3 is the second of the row at the corner (1, 0). A right-angle mitre reaches 1 /
        // cos 45° = 1.4142 times the width, and a limit of 1 cuts it back to the plain width.
        Assert.Equal(reach, Vec3.Distance(mesh.Vertices[3], Vec3.Right), 3);
    }

    [Fact]
    public void Too_few_inputs_give_an_empty_strip() =>
        Assert.Empty(
            MeshOf(WithCorners(Straight[..2]).Add(() => new LineOnTransformsEx { m_HermitePointsCount = 4 })).Vertices
        );

    [Fact]
    public void A_dragons_tail_tapers_bends_after_its_nodes_and_carries_two_colours()
    {
        var node = WithCorners(Straight);
        var tail = node.Add(() =>
            new ColorDragonAdvancedLineOnTransforms
            {
                m_Sprite = Sprite.Of(new PixelTexture(4, 4)),
                m_Transforms = [.. node.Children],
                m_HermitePointsCount = 2,
                m_Width = 1,
                m_WidthChange = -1,
                m_InvertColors = true,
                m_DisableColoring2 = true,
                m_Color2 = Rgba.Green,
            }
        );
        // Width starts at 1 and changes by -1 over the length, giving 0.5 half way. The last row
        // keeps that 0.5 instead of shrinking to 0.
        Assert.Equal([-1, 1, -0.5f, 0.5f, -0.5f, 0.5f], MeshOf(tail).Vertices.Select(vertex => vertex.Y));
        // Two steps across x = 1 to 2 put the row before the end at 1.5.
        Assert.Equal(new Vec3(1.5f, 0), tail.GetPreEndPosition());

        tail.SetColors(Rgba.Red, Rgba.Blue);
        // The node is moved after the mesh was first built, so the higher bounds show that a step
        // rebuilds it.
        node.Children[2].LocalPosition = new(2, 9);
        _world.Step();

        // m_InvertColors swaps the pair, so the tail begins with blue, the second colour given.
        Assert.Equal((Rgba.Blue, new Vec2(0, 1)), (MeshOf(tail).Colours[0], MeshOf(tail).Uvs2[0]));
        Assert.True(MeshOf(tail).Bounds.Max.Y > 8);
    }

    [Fact]
    public void Authored_bands_and_paths_have_their_shapes()
    {
        var band = WithCorners((0, 0), (1, 0), (1, 1), (0, 1)).Add(() => new EdgeLinePolygon { m_Edge = 1 });
        var path = WithCorners([.. Straight, (4, 0)])
            .Add(() => new LineBuilder { m_HermitePointsCount = 10, m_Width = 1 });

        band.Build();
        path.Build();

        // A closed band repeats its first corner: 5 pairs make 10 vertices, and 4 sides of 6
        // indices make 24.
        Assert.Equal((10, 24), (MeshOf(band).Vertices.Length, MeshOf(band).Triangles.Length));
        Assert.InRange(Vec3.Distance(MeshOf(band).Vertices[5], new(1.7071f, 1.3571f)), 0, 0.001f);
        // Five nodes leave two inner spans of ten rows each, so 20 x 2 = 40 vertices.
        Assert.Equal((40, 1), (MeshOf(path).Vertices.Length, MeshOf(path).Uvs[^1].X));
        // Each span is sampled from 0 to 0.9 of its length, so the path stops at 2.9, one step
        // short of x = 3.
        Assert.Equal(2.9f, MeshOf(path).Bounds.Max.X, 3);
    }

    [Fact]
    public void Lines_follow_a_bezier_curve_a_stick_and_a_wire()
    {
        var worm = new Node { Position = Vec3.Up }.Add<BezierCurve>();
        var body = worm.Node.Add(() => new LineView { Count = 3 });
        worm.Node.Add(() => new LineRendererFollowBezier { m_Line = body, m_Curve = worm });
        var stick = new Node().Add<LineView>();
        stick.Node.Add(() => new LineRendererOfTransforms { m_LineRenderer = stick });
        stick.Node.Add<CreateVerletStick>().CreateVisualization();
        var wire = new Node().Add<LineView>();
        _ = new Node("Wire1", wire.Node) { Position = Vec3.Left };
        wire.Node.Add(() => new LineRendererFromPoints { m_EndPoint = worm.Node, m_Z = 2 });
        wire.Node.Add(() => new LineRendererGradient { m_LineRenderer = wire }).SetPosition(0.25f, inverted: false);
        _world.Step();

        // Changed after a first step, so the line has to follow the curve again and not keep its
        // earlier points.
        worm.SetLastPoint(new(4, 9));
        _world.Step();

        // The middle point agrees with a cubic Bezier whose control points have x of 1, 2, 3, 4
        // and y of 1, 1, 1, 9: x = (1 + 6 + 9 + 4) / 8 = 2.5 and y = (1 + 3 + 3 + 9) / 8 = 2.
        Assert.Equal([new(1, 1), new(2.5f, 2), new(4, 9)], body.Points);
        // The starting point of the last end stays at (4, 1) even though the end itself has moved
        // to (4, 9).
        Assert.Equal((new Vec3(4, 1), Vec3.Right), (worm.GetLastStartingPoint(), worm.GetDirection(0)));
        Assert.Equal(18, stick.Count);
        // The wire runs from its child to the end node, and m_Z replaces the depth of both points.
        Assert.Equal([new(-1, 0, 2), new(0, 1, 2)], wire.Points);
        // The gradient switches from clear to opaque in a narrow band around the chosen 0.25.
        Assert.Equal((0, 1), (wire.Gradient!.Evaluate(0.24f).A, wire.Gradient.Evaluate(0.27f).A));
    }
}
