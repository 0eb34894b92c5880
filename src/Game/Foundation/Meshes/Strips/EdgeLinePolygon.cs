namespace Marrowvale.Game.Foundation;

/// <summary>For authoring: a textured band round a counter-clockwise outline of children, thinner along its top.</summary>
public class EdgeLinePolygon : AdvancedBehaviour_Old
{
    private const float ReachOnTop = 0.3f;
    private const float InnerV = 0.95f;
    private const float OuterV = 0.05f;

    public Material? m_Material;

    /// <summary>Repeats of the picture for each unit of outline.</summary>
    public float m_Mul;
    public float m_Edge;

    /// <summary>How much deeper the band's outer side lies.</summary>
    public float m_Height;
    public float m_InitialUvPos;

    private Mesh? m_Mesh;

    public void Build()
    {
        var mesh = MeshShapes.Attach(Node, ref m_Mesh, m_Material);
        var corners = MeshShapes.ChildPositions(Node);
        var n = corners.Length;
        if (n < 3)
        {
            return;
        }

        var vertices = new List<Vec3>();
        var uvs = new List<Vec2>();
        var u = m_InitialUvPos;
        // The first corner comes twice, since the picture has moved on when the band gets back to it.
        for (var i = 0; i <= n; i++)
        {
            var previous = corners[(i + n - 1) % n];
            var corner = corners[i % n];
            var next = corners[(i + 1) % n];
            var outward = -(MeshShapes.LeftOf(previous, corner) + MeshShapes.LeftOf(corner, next)).Normalized;
            var reach = new Vec2(1, Maths.Lerp(1, ReachOnTop, outward.Y)) * m_Edge;
            vertices.AddRange(corner, corner + (outward * reach).WithZ(m_Height));
            uvs.AddRange(new(u, InnerV), new(u, OuterV));
            u += Vec3.Distance(corner, next) * m_Mul;
        }
        mesh.Vertices = [.. vertices];
        mesh.Uvs = [.. uvs];
        mesh.Triangles =
        [
            .. Enumerable
                .Range(0, n)
                .SelectMany(q => new[] { 2 * q, 2 * q + 2, 2 * q + 1, 2 * q + 1, 2 * q + 2, 2 * q + 3 }),
        ];
        EngineLog.Info(FormattableString.Invariant($"{vertices.Count} {mesh.Triangles.Length} {u}"));
    }
}
