/*
 * Tests plane geometry and number helpers: splitting polygons, rounding outlines, angle
 * differences, segment intersections, the rounding of saved vectors, and random signals. Where no
 * fixed answer exists, the tests check a property instead, such as an area that must survive the
 * splitting or a limit on the change between two samples. RandomOutline supplies the polygons for
 * this.
 */
namespace Marrowvale.Game.Tests.Foundation;

public sealed class GeometryTests : IDisposable
{
    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    /// <summary>A random simple polygon, usually full of dents, of either winding.</summary>
    internal static Vec2[] RandomOutline(float size)
    {
        var corners = Rng.Range(4, 15);
        // The sign of the turn decides the winding. Corner i lies between i and i + 0.8 turns, so
        // the corners keep their order around the origin. Neighbours are at most 1.8 turns apart,
        // which with four corners is 162 degrees; staying below a half turn keeps the outline from
        // crossing itself.
        var turn = Rng.Value < 0.5f ? 360f / corners : -360f / corners;
        return
        [
            .. Enumerable
                .Range(0, corners)
                .Select(i => Vectors.Rotate(Vec2.Right * Rng.Range(0.2f, 1f) * size, (i + Rng.Range(0f, 0.8f)) * turn)),
        ];
    }

    [Fact]
    public void Triangles_and_convex_pieces_keep_the_area_of_random_polygons()
    {
        // A fixed shape with right angles and edges in line with each other, which random corners
        // hardly ever give. Its area is 5 for the bar plus 3 * 2 for the teeth, so 11.
        Vec2[] comb =
        [
            new(0, 0),
            new(5, 0),
            new(5, 3),
            new(4, 3),
            new(4, 1),
            new(3, 1),
            new(3, 3),
            new(2, 3),
            new(2, 1),
            new(1, 1),
            new(1, 3),
            new(0, 3),
        ];
        foreach (var outline in Enumerable.Range(0, 2000).Select(_ => RandomOutline(3)).Append(comb))
        {
            var area = Area(outline);
            var pieces = BayazitDecomposer.ConvexPartition([.. outline]);
            Assert.Equal(area, pieces.Sum(Area), 0.002f);
            Assert.All(pieces, piece => Assert.True(TurnsOnlyLeft(piece)));

            // This compares references, so just the comb is left out of the triangulation.
            if (outline != comb)
            {
                var triangles = new PolygonTriangulator2D([.. outline.Select(point => (Vec3)point)])
                    .TriangulateCopy()
                    .Chunk(3)
                    .ToArray();
                // A simple polygon with n corners always splits into n - 2 triangles.
                Assert.Equal(outline.Length - 2, triangles.Length);
                Assert.Equal(area, triangles.Sum(corners => Area(corners.Select(i => outline[i]))), 0.002f);
            }
        }

        // The signed area depends on the winding, and the outlines come in both.
        static float Area(IEnumerable<Vec2> points) => MathF.Abs(BayazitDecomposer.GetSignedArea([.. points]));

        // Zero is allowed, for corners on a straight line. Pieces of clockwise outlines must turn
        // left as well, so the partition returns them counter-clockwise.
        static bool TurnsOnlyLeft(List<Vec2> piece) =>
            piece
                .Select(
                    (point, i) =>
                        BayazitDecomposer.Area(point, piece[(i + 1) % piece.Count], piece[(i + 2) % piece.Count])
                )
                .All(turn => turn >= 0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Rounding_a_square_puts_a_curved_point_after_each_corner(bool fromLibrary)
    {
        var outline = new Node();
        foreach (var corner in new Vec2[] { new(0, 0), new(1, 0), new(1, 1), new(0, 1) })
        {
            new Node("corner", outline).Position = corner;
        }

        Action round = fromLibrary
            ? outline.Add<TransformPolygonRounderEx>().Round
            : outline.Add<TransformPolygonRounder>().Round;
        round();

        // Four corners become eight children, named by their position in the outline. Child 1
        // follows the corner at the origin and bulges 0.1188 below the bottom edge.
        Assert.Equal("01234567", string.Concat(outline.Children.Select(child => child.Name)));
        Near.Equal(new(0.4406f, -0.1188f), outline["1"].Position);
    }

    /// <summary>
    /// The last case covers the tie: 900 degrees are two full turns and a half, and the half turn
    /// comes out as -180, not 180.
    /// </summary>
    [Theory]
    [InlineData(350, 10, 20)]
    [InlineData(10, 350, -20)]
    [InlineData(-360, 540, -180)]
    public void Angles_differ_by_the_shortest_turn(float from, float to, float turn) =>
        Assert.Equal(turn, Vectors.GetAngleDifference(from, to));

    [Fact]
    public void Segments_meet_at_their_ends_but_not_along_one_line()
    {
        Assert.Equal(
            new(new(1, 0), true),
            Segments.SegmentToSegmentIntersection(new(0, 0), new(1, 0), new(1, 0), new(1, 1))
        );
        // These two overlap between x = 1 and x = 2, but parallel segments report no intersection.
        Assert.False(Segments.SegmentToSegmentIntersection(new(0, 0), new(2, 0), new(1, 0), new(3, 0)).Intersects);
        // The nearest point is held at the end (2, 0), which gives 1 + 1 = 2 as the squared
        // distance. The last value is not held to the segment: 3 / 2 = 1.5.
        Assert.Equal(new(new(2, 0), 2, 1.5f), Segments.PointDistanceToSegmentSqr(new(0, 0), new(2, 0), new(3, 1)));
    }

    /// <summary>
    /// These inputs are exact in binary, so they are true ties at the third decimal. Rounding away
    /// from zero would write 0.063 and -0.063.
    /// </summary>
    [Fact]
    public void Saved_vectors_round_halves_to_even() =>
        Assert.Equal(
            """{"x":0.062,"y":0.188,"z":-0.062}""",
            RecordJson.Write((float3)new Vec3(0.0625f, 0.1875f, -0.0625f))
        );

    [Fact]
    public void Random_signals_wander_without_jumps()
    {
        var sine = new RandomSinus(0, 1, 0.5f);
        var curve = new RandomHermite(1, 2);
        foreach (
            var (advance, read) in new (Action<float>, Func<float>)[]
            {
                (sine.AddTime, sine.GetPosition),
                (curve.AddTime, curve.GetPosition),
            }
        )
        {
            var values = new List<float>();
            for (var i = 0; i < 5000; i++)
            {
                advance(0.01f);
                values.Add(read());
            }

            // Over 50 simulated seconds the signal must use a good part of its range, and no step
            // of 0.01 seconds may move it by more than 0.03.
            Assert.InRange(values.Max() - values.Min(), 0.7f, 1.4f);
            Assert.InRange(values.Zip(values.Skip(1), (a, b) => MathF.Abs(a - b)).Max(), 0, 0.03f);
        }
    }
}
