/*
 * Tests components that turn corner nodes into meshes: coloured polygons with soft edges or
 * gradients, a filled building outline, rounded corners, and a few generators. WithCorners makes
 * the input, a parent with one child per corner, and MeshOf fetches the mesh that a component has
 * produced. Results are checked through single vertices and colours, or through AreaOf, which
 * holds however the surface is cut into triangles. One test also reads a rendered pixel.
 */
using CsCheck;

namespace Marrowvale.Game.Tests.Foundation;

public sealed class PolygonMeshTests : IDisposable
{
    /// <summary>
    /// Runs counter-clockwise from the origin. Tests rely on this order when they pick corners and
    /// expected colours by index.
    /// </summary>
    private static readonly Vec2[] Square = [(0, 0), (2, 0), (2, 2), (0, 2)];

    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    internal static Node WithCorners(params Vec2[] corners)
    {
        var node = new Node();
        // A node joins its parent in the constructor, so the new object itself can be dropped.
        Array.ForEach(corners, corner => _ = new Node("Corner", node) { LocalPosition = corner });
        return node;
    }

    /// <summary>
    /// Throws when the component has not built a mesh yet, so build the shape or step the world
    /// first.
    /// </summary>
    internal static Mesh MeshOf(Component shape) => shape.Get<MeshView>()!.Mesh!;

    [Theory]
    [InlineData(true, -0.1f)]
    [InlineData(false, 0.1f)]
    public void The_soft_edge_lies_outside_when_the_winding_is_told_truly_also_along_a_straight_stretch(
        bool ccw,
        float offset
    )
    {
        var polygon = WithCorners([Square[0], (1, 0), .. Square[1..]])
            .Add(() =>
                new ColorPolygonEx
                {
                    m_CCW = ccw,
                    m_Width = 0.1f,
                    m_Color = Rgba.Red,
                }
            );
        var mesh = MeshOf(polygon);

        // With five corners, vertices 10 to 14 form the transparent outer ring. A true winding
        // pushes it outside, to -0.1, and a false one inside. Vertex 11 belongs to the corner in
        // the middle of the bottom edge and must move straight down by the full width, although
        // its two edges do not bend.
        Assert.True(mesh.Vertices[10] == new Vec3(offset, offset) && mesh.Vertices[11] == new Vec3(1, offset));
        Assert.Equal([Rgba.Red, Rgba.Red, Rgba.Red.WithAlpha(0)], [mesh.Colours[0], mesh.Colours[5], mesh.Colours[10]]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_live_polygon_follows_only_what_its_list_names(bool follows)
    {
        var node = WithCorners(Square);
        var polygon = node.Add(() =>
            new ColorPolygonEx
            {
                m_AutoRebuilding = follows
                    ? [AutoRebuildType.InputVertexPositionsUpdate, AutoRebuildType.ColorUpdate]
                    : [],
                m_UseGradient = true,
                m_From = node.Children[0],
                m_To = node.Children[2],
                m_Color = Rgba.Red,
                m_ColorTo = Rgba.Blue,
            }
        );
        // Lets the first mesh be built with the original corners and colours, so that the test
        // sees updates and not the first build.
        _world.Step();

        node.Children[1].LocalPosition = new(5, 0);
        polygon.SetColors(Rgba.Blue, Rgba.Red);

        // No step lies between the changes and this check. With an empty list both the moved
        // corner and the new colours are ignored, and the mesh keeps its right edge at 2.
        Assert.Equal(follows ? 5 : 2, MeshOf(polygon).Bounds.Max.X);
        // Corners 0 and 2 are the ends of the gradient, so they carry the two colours unmixed.
        Assert.Equal(
            follows ? (Rgba.Blue, Rgba.Red) : (Rgba.Red, Rgba.Blue),
            (MeshOf(polygon).Colours[0], MeshOf(polygon).Colours[2])
        );
    }

    [Fact]
    public void The_older_gradients_run_by_height_or_along_their_axis_and_are_drawn()
    {
        var flat = WithCorners(Square);
        var soft = WithCorners(Square);
        var byHeight = flat.Add(() =>
            new GradientColorPolygon
            {
                m_Colors = [Rgba.Red, Rgba.Blue],
                m_From = flat.Children[2],
                m_To = flat.Children[0],
            }
        );
        var byAxis = soft.Add(() =>
            new GradientColorPolygonAntialiased
            {
                m_Colors = [Rgba.Red, Rgba.Blue],
                m_From = soft.Children[0],
                m_To = soft.Children[1],
            }
        );

        // The gradient nodes are opposite corners. Corners 1 and 3 would be mixed along the
        // diagonal, but by height they are pure: the lower two blue, the upper two red.
        Assert.Equal([Rgba.Blue, Rgba.Blue, Rgba.Red, Rgba.Red], byHeight.BuildData().Colors);
        // The soft version adds vertices for its edge, so only the first four, the corners, are
        // compared. Here the axis runs along X.
        Assert.Equal([Rgba.Red, Rgba.Blue, Rgba.Blue, Rgba.Red], byAxis.BuildData().Colors[..4]);

        // BuildData only returns the data; without this call there would be nothing to draw.
        byHeight.PassDataToMesh(byHeight.BuildData());
        var camera = new Node { Position = new(1, 1, -10) }.Add(() => new Camera { Size = 1 });
        // At height 1.9 of 2 the colour is 95 percent red, which lies within the limits below.
        var high = _world.ColourAt(camera.WorldToScreen(new(1, 1.9f)).XY);
        Assert.True(high is { R: > 0.9f, B: < 0.1f });
    }

    [Fact]
    public void Colours_pack_with_alpha_on_top_and_halves_rounded_to_even()
    {
        // Channels are first held to 0..1, so 2 becomes FF and -1 becomes 00. Half of 255 is
        // 127.5, which rounds to the even 128, or 80 in hex. Alpha is not given and comes out as
        // FF.
        Assert.Equal(0xFFFF8000, ColorConverter.Convert(new Rgba(2, 0.5f, -1)));
        Assert.Equal(Rgba.Red, ColorConverter.Convert(0xFFFF0000));
    }

    /// <summary>
    /// CsCheck draws 3 to 24 radii, and the corners stand at equal angles, so the outline never
    /// crosses itself however uneven the radii are. The samples run on one thread because they
    /// create their nodes in the one shared world.
    /// </summary>
    [Fact]
    public void The_delaunay_filling_keeps_the_area_of_random_polygons() =>
        Gen.Float[0.5f, 5]
            .Array[3, 24]
            .Sample(
                radii =>
                {
                    var corners = radii
                        .Select((radius, i) => Vec2.FromAngle(360f * i / radii.Length) * radius)
                        .ToArray();
                    var node = WithCorners(corners);
                    var polygon = node.Add<PolygonBuilding>();

                    polygon.CreateMesh([.. node.Children], useGlobalPosition: false);

                    // Each corner is crossed with the next, the last with the first. The corners
                    // run counter-clockwise, so half the sum is the positive area.
                    var area = corners.Zip([.. corners[1..], corners[0]], Vec2.Cross).Sum() / 2;
                    Assert.Equal(area, AreaOf(MeshOf(polygon)), 0.001f);
                },
                iter: 200,
                threads: 1
            );

    [Fact]
    public void Rounding_replaces_each_corner_by_three_and_outlines_them()
    {
        var node = WithCorners(Square);
        var polygon = node.Add(() => new PolygonBuilding { m_GroundVertexes = [.. node.Children] });

        polygon.CreateRoundCorners();

        // Each corner gives three nodes. Group k, counted from 0, is named 3k+2, 3k+1, 3k+3, and
        // the final 12 wraps round to 0.
        Assert.Equal(
            "2 1 3 5 4 6 8 7 9 11 10 0",
            string.Join(' ', polygon.m_RoundedGroundVertexes.Select(corner => corner.Name))
        );
        Assert.True(node["2"].Position == new Vec3(0.03f, 0.03f));
        // Twelve corners and one more point, as a closed outline needs.
        Assert.Equal(13, node.GetBelow<LineView>()!.Count);
    }

    [Fact]
    public void The_small_generators_make_what_they_promise()
    {
        var quad = new Node().Add<CreateCube>();
        var land = new Node().Add(() => new LandscapeGenerate { m_Count = 3 });
        var diamond = new Node().Add<StaticIslandColorPolygon>();
        // The four corners must exist before Build is called on the polygon below.
        diamond.Node.Add(() => new CircleGeneration { m_Count = 4 }).Generate();
        // The landscape is never built by a call in this test; it gets its mesh by the time this
        // step is over.
        _world.Step();

        quad.CreateMesh();
        diamond.Build();
        new Circle(Vec2.Zero, 1).GetIntersectionPoints(new(Vec2.Right, 1), out var left, out _);

        Assert.Equal((72 * 3, 24), (MeshOf(quad).Triangles.Length, MeshOf(land).Vertices.Length));
        Assert.Equal(1.5f, AreaOf(MeshOf(quad)), 0.001f);
        // Four points on a circle of radius 1 make a square with diagonals of 2, so its area is 2
        // * 2 / 2 = 2.
        Assert.Equal(2, AreaOf(MeshOf(diamond)), 0.001f);
        // Two unit circles whose centres are 1 apart meet at x = 0.5, which is 60 degrees on the
        // first circle.
        Assert.True(left == Vec2.FromAngle(60));
    }

    /// <summary>
    /// Adds half the cross product of two edges per triangle. The absolute value makes the winding
    /// irrelevant, and it also means that overlapping triangles add up instead of cancelling out.
    /// </summary>
    private static float AreaOf(Mesh mesh) =>
        mesh
            .Triangles.Select(index => mesh.Vertices[index].XY)
            .Chunk(3)
            .Sum(corners => MathF.Abs(Vec2.Cross(corners[1] - corners[0], corners[2] - corners[0])) / 2);
}
