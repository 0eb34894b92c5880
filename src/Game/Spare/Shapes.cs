namespace Marrowvale.Game.Foundation;

// Shapes drawn from nodes; the islands' drawings have theirs ready.

/// <summary>Draws a closed outline through some nodes.</summary>
public class LineRendererContours : Component
{
    private const float Width = 0.1f;

    public List<Node> m_Vertices = [];

    private LineView? m_Contour;

    public void SetVertices(IEnumerable<Node> list) => m_Vertices = [.. list];

    public void ClearPoints()
    {
        m_Vertices.Clear();
        m_Contour?.Count = 0;
    }

    public LineView CheckComponents() => m_Contour ??= Node.GetOrAdd<LineView>();

    public void CreateContours()
    {
        var line = CheckComponents();
        line.UsesWorldSpace = false;
        line.StartWidth = Width;
        line.SetPoints([
            .. m_Vertices.Concat(m_Vertices.Take(1)).Select(vertex => (vertex.Position - Node.Position).WithZ(0)),
        ]);
    }
}

/// <summary>A polygon that runs from its first colour at the height of one node down to its second at that of another.</summary>
public class GradientColorPolygon : ColorPolygon
{
    public Node? m_From;
    public Node? m_To;

    public override Rgba GetColor(Vec3 position)
    {
        if (m_From == null || m_To == null)
        {
            return Rgba.White;
        }
        var top = m_From.Position.Y;
        var bottom = m_To.Position.Y;
        return Blend(top > bottom ? Maths.InverseLerp(top, bottom, position.Y) : 1);
    }
}

/// <summary>For authoring: a plain polygon in one colour through its children.</summary>
public class StaticIslandColorPolygon : AdvancedBehaviour_Old
{
    public Material? m_Material;
    public Rgba m_Color;

    private Mesh? m_Mesh;

    public void Build()
    {
        var mesh = MeshShapes.Attach(Node, ref m_Mesh, m_Material);
        if (MeshShapes.ChildPositions(Node) is { Length: > 2 } corners)
        {
            mesh.Vertices = corners;
            mesh.Triangles = MeshShapes.Triangulate(corners);
            mesh.Colours = [.. corners.Select(_ => m_Color)];
        }
    }
}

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
        m_AllDistances = [.. points.Zip(points.Skip(1), (a, b) => Vec2.Distance(a.XY, b.XY))];
        return m_AllDistances.Sum();
    }

    public void BuildMesh(List<Vec3> points, Vec2 minUv, Vec2 maxUv)
    {
        var mesh = PrepareMesh();
        if (points.Count < 2)
        {
            return;
        }

        CalcDistances(points);
        var vertices = new List<Vec3>();
        var uvs = new List<Vec2>();
        var u = m_UvPositionX;
        foreach (var (k, point) in points.Index())
        {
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
        return bisector * MathF.Sqrt(MathF.Min(m_AllDistances[k] * m_AllDistances[k] + 1, 4));
    }
}

/// <summary>A wire through the children "Wire1", "Wire2" and so on to an end point, all at that point's depth.</summary>
public class LineRendererFromPoints : Component
{
    public Node m_EndPoint = null!;
    public float m_Z;
    public List<Node> Points = [];

    private LineView m_Renderer = null!;

    public override void OnFirstFrame()
    {
        m_Renderer = Get<LineView>()!;
        Points.AddRange(Enumerable.Range(1, Node.Children.Count).Select(i => Node.Find($"Wire{i}")).OfType<Node>());
    }

    public override void OnFrame()
    {
        m_Renderer.Count = Points.Count + 1;
        for (var i = 0; i <= Points.Count; i++)
        {
            m_Renderer.Points[i] = (i < Points.Count ? Points[i] : m_EndPoint).Position.WithZ(
                m_EndPoint.Position.Z + m_Z
            );
        }
    }
}

/// <summary>A red line that is eaten away from its start, or from its end, like a burning fuse.</summary>
public class LineRendererGradient : Component
{
    private const float EdgeLength = 0.01f;

    public LineView? m_LineRenderer;

    /// <param name="time">How much is gone, from 0 to 1.</param>
    /// <param name="inverted">Whether it goes from the end.</param>
    public void SetPosition(float time, bool inverted)
    {
        var edge = inverted ? 1 - time : time;
        var before = Rgba.Red.WithAlpha(inverted ? 1 : 0);
        var after = Rgba.Red.WithAlpha(inverted ? 0 : 1);
        m_LineRenderer?.Gradient = new(
            (0, before),
            (edge, before),
            (edge + EdgeLength, after),
            (MathF.Max(1, edge + EdgeLength), after)
        );
    }
}
