/*
 * Build samples a Hermite curve from the children, and BuildMesh lays two vertices across each
 * sample and joins neighbouring pairs with triangles. BuildMesh also accepts a list of points
 * directly. CalcDistances has to fill m_AllDistances first, since both the texture coordinates and
 * the widths from SideAt are worked out from it.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>For authoring: a flat textured strip, such as a path, along a curve through its children.</summary>
public class LineBuilder : AdvancedBehaviour_Old
{
    private const int FewestForACurve = 5;

    public float m_Tension;
    public float m_Bias;
    public int m_HermitePointsCount;
    public float m_UvPositionX;
    public float m_UvStepXMul;
    public Rgba m_Color;
    public Material? m_Material;

    /// <summary>From the curve to either side. Where the points are far apart the strip gets up to twice as wide.</summary>
    public float m_Width;

    private Mesh? m_Mesh;
    private float[] m_AllDistances = [];

    public void Build() => BuildMesh(BuildHermite(), Vec2.Zero, Vec2.One);

    public List<Vec3> BuildHermite()
    {
        var corners = MeshShapes.ChildPositions(Node);
        var count = m_HermitePointsCount;
        // With 6 children and a count of 4 there are 12 samples, and sample 7 lies on span 1 at
        // 0.75. Fewer than five children are joined as they stand.
        return corners.Length < FewestForACurve
            ? [.. corners]
            :
            [
                .. Enumerable
                    .Range(0, count * (corners.Length - 3))
                    .Select(i => Hermite.Hermite3D(corners, i / count, (float)(i % count) / count, m_Tension, m_Bias)),
            ];
    }

    /// <returns>The whole length.</returns>
    public float CalcDistances(List<Vec3> points)
    {
        // Entry k runs from point k to k + 1, ignoring depth, so there is one entry fewer than
        // there are points.
        m_AllDistances = [.. points.Zip(points.Skip(1), (a, b) => Vec2.Distance(a.XY, b.XY))];
        return m_AllDistances.Sum();
    }

    public void BuildMesh(List<Vec3> points, Vec2 minUv, Vec2 maxUv)
    {
        var mesh = PrepareMesh();
        if (points.Count < 2)
        {
            // A lone point has no direction to set a side by, so the mesh keeps its earlier
            // geometry.
            return;
        }

        CalcDistances(points);
        var vertices = new List<Vec3>();
        var uvs = new List<Vec2>();
        var u = m_UvPositionX;
        foreach (var (k, point) in points.Index())
        {
            // The last row takes maxUv.X whatever the length before it.
            u =
                k == 0 ? u
                : k == points.Count - 1 ? maxUv.X
                : u + m_AllDistances[k - 1] * m_UvStepXMul;
            var side = SideAt(points, k) * m_Width;
            vertices.AddRange(point - side, point + side);
            uvs.AddRange(new(u, minUv.Y), new(u, maxUv.Y));
        }
        mesh.Vertices = [.. vertices];
        mesh.Uvs = [.. uvs];
        mesh.Colours = [.. vertices.Select(_ => m_Color)];
        mesh.Triangles =
        [
            .. Enumerable
                .Range(0, points.Count - 1)
                .SelectMany(s => new[] { 2 * s, 2 * s + 1, 2 * s + 2, 2 * s + 1, 2 * s + 3, 2 * s + 2 }),
        ];
    }

    private Mesh PrepareMesh() => MeshShapes.Attach(Node, ref m_Mesh, m_Material);

    private Vec2 SideAt(List<Vec3> points, int k)
    {
        if (k == 0 || k == points.Count - 1)
        {
            return k == 0 ? MeshShapes.LeftOf(points[0], points[1]) : MeshShapes.LeftOf(points[^2], points[^1]);
        }
        var bisector = (
            MeshShapes.LeftOf(points[k - 1], points[k]) + MeshShapes.LeftOf(points[k], points[k + 1])
        ).Normalized;
        // A distance of 1 to the next point gives a factor of about 1.41; from about 1.73 upward
        // it stays at 2.
        return bisector * MathF.Sqrt(MathF.Min(m_AllDistances[k] * m_AllDistances[k] + 1, 4));
    }
}
