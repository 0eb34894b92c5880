namespace Marrowvale.Game.Foundation;

/// <summary>
/// A polygon with a smooth outline. Its vertices are three rings: the corners for the filling, the corners again, and
/// the corners pushed outward and made transparent.
/// </summary>
internal static class SoftEdge
{
    public const int Rings = 3;

    public static void PlaceVertices(Vec3[] corners, float width, bool counterClockwise, Span<Vec3> vertices)
    {
        var n = corners.Length;
        for (var i = 0; i < n; i++)
        {
            vertices[i] = vertices[n + i] = corners[i];
            vertices[2 * n + i] =
                corners[i]
                + Outward(corners[(i + n - 1) % n], corners[i], corners[(i + 1) % n])
                    * (counterClockwise ? -width : width);
        }
    }

    public static void Colour(int corner, Rgba colour, Span<Rgba> colours)
    {
        var n = colours.Length / Rings;
        colours[corner] = colours[n + corner] = colour.ToEightBits();
        colours[2 * n + corner] = colours[corner].WithAlpha(0);
    }

    public static int[] Triangles(Vec3[] corners)
    {
        var n = corners.Length;
        return [.. MeshShapes.Triangulate(corners), .. Enumerable.Range(0, n).SelectMany(i => Fringe(i, (i + 1) % n))];

        int[] Fringe(int i, int j) => [2 * n + i, n + i, n + j, 2 * n + i, n + j, 2 * n + j];
    }

    /// <summary>For a clockwise outline, the mitre at which both edges are one unit away. A spike has none.</summary>
    private static Vec3 Outward(Vec3 previous, Vec3 corner, Vec3 next)
    {
        var a = (next - corner).Normalized;
        var b = (previous - corner).Normalized;
        // On a straight stretch the two edges cancel out, and the mitre is simply the edge's normal.
        var bisector =
            (a + b).Normalized is var between && between != Vec3.Zero
                ? between * Maths.Sign(Vec2.Cross(a.XY, b.XY))
                : a.XY.Perpendicular;
        return bisector * Maths.DivideOrZero(1, MathF.Sqrt(MathF.Max(1 - Vec2.Dot(a.XY, b.XY), 0) / 2));
    }
}

/// <summary>Steps that the shapes made from child nodes have in common.</summary>
internal static class MeshShapes
{
    public static Vec3[] ChildPositions(Node node) => [.. node.Children.Select(child => child.LocalPosition)];

    public static int[] Triangulate(Vec3[] corners) => new PolygonTriangulator2D(corners).TriangulateCopy();

    /// <summary>Shows a generated mesh on a node, making the mesh first if there is none.</summary>
    public static Mesh Attach(Node node, ref Mesh? mesh, Material? material)
    {
        var view = node.GetOrAdd<MeshView>();
        view.Material = material;
        return view.Mesh = mesh ??= new() { Name = "Dynamic_generated_mesh " + node.Name };
    }

    /// <summary>Texture coordinates that stretch one picture over the points' bounding rectangle.</summary>
    public static Vec2[] PlanarUvs(Vec3[] points)
    {
        var area = Rect.Around(Array.ConvertAll(points, point => point.XY));
        return Array.ConvertAll(
            points,
            point => new Vec2(
                Maths.InverseLerp(area.Left, area.Right, point.X),
                Maths.InverseLerp(area.Bottom, area.Top, point.Y)
            )
        );
    }

    /// <summary>The unit vector to the left of the way from one point to another.</summary>
    public static Vec2 LeftOf(Vec3 from, Vec3 to) => (to - from).XY.Perpendicular.Normalized;

    /// <summary>How far along the way from one point to another a third lies, from 0 to 1.</summary>
    public static float Along(Vec3 point, Vec3 from, Vec3 to, float lengthSquared) =>
        Maths.Clamp01(Maths.DivideOrZero(Vec2.Dot((point - from).XY, (to - from).XY), lengthSquared));
}
