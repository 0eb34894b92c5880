using System.Globalization;
using NetTopologySuite.Geometries;
using NetTopologySuite.Triangulate.Polygon;

namespace Marrowvale.Game.Foundation;

/// <summary>Fills an outline of nodes with well-shaped triangles, and can round its corners first.</summary>
public class PolygonBuilding : Component
{
    private const float CornerCut = 0.6f;
    private const float ContourBehind = 0.1f;
    private const int QuadVertices = 6;

    public List<Node> m_GroundVertexes = [];
    public List<Node> m_RoundedGroundVertexes = [];

    /// <summary>How far from a corner its rounding begins.</summary>
    public float m_Offset = 0.1f;

    private readonly List<Vec3> m_CachedVertices = [];

    public MeshView CheckComponents() => Node.GetOrAdd<MeshView>();

    public void CreateMesh(List<Node> points, bool useGlobalPosition)
    {
        OptimizedMeshCreation(points, useGlobalPosition);
        var mesh = CheckComponents().Mesh!;
        mesh.Uvs = MeshShapes.PlanarUvs(mesh.Vertices);
    }

    /// <summary>The filling alone, without texture coordinates. No triangle shares a vertex with another.</summary>
    public void OptimizedMeshCreation(List<Node> points, bool useGlobalPosition)
    {
        var corners = points
            .Select(point => useGlobalPosition ? point.Position : point.LocalPosition)
            .Select(at => new Coordinate(at.X, at.Y))
            .ToList();
        m_CachedVertices.Clear();
        if (corners.Count > 2)
        {
            var outline = new Polygon(new LinearRing([.. corners, corners[0]]));
            foreach (var triangle in new ConstrainedDelaunayTriangulator(outline).GetTriangles())
            {
                m_CachedVertices.AddRange(
                    Enumerable
                        .Range(0, 3)
                        .Select(triangle.GetCoordinate)
                        .Select(at => new Vec3((float)at.X, (float)at.Y))
                );
            }
        }
        CheckComponents().Mesh = new()
        {
            Vertices = [.. m_CachedVertices],
            Triangles = [.. Enumerable.Range(0, m_CachedVertices.Count)],
        };
    }

    public void CreateRoundCorners()
    {
        var corners = m_GroundVertexes.ConvertAll(corner => corner.Position);
        var outline = new List<Node>();
        foreach (var (k, corner) in corners.Index())
        {
            var before = Vec3.MoveTowards(corner, corners[(k + corners.Count - 1) % corners.Count], m_Offset);
            var after = Vec3.MoveTowards(corner, corners[(k + 1) % corners.Count], m_Offset);
            var a = Mark(3 * k, before);
            var b = Mark(3 * k + 1, after);
            var c = Mark(3 * k + 2, Vec3.Lerp(corner, (before + after) / 2, CornerCut));
            outline.AddRange(a, c, b);
        }
        m_RoundedGroundVertexes.AddRange([.. outline.Skip(1), .. outline.Take(1)]);
        CreateContour(m_RoundedGroundVertexes);

        Node Mark(int number, Vec3 at) => new(number.ToString(CultureInfo.InvariantCulture), Node) { Position = at };
    }

    public void CreateContour(List<Node> points)
    {
        var contour = new Node("Contour", Node)
        {
            LocalPosition = Vec3.Forward * ContourBehind,
        }.Add<LineRendererContours>();
        contour.SetVertices(points);
        contour.CreateContours();
    }

    /// <summary>Pulls the picture's corners onto those of a four-cornered filling.</summary>
    public void CubicUVMapping()
    {
        var mesh = CheckComponents().OwnMesh;
        if (mesh.Vertices.Length != QuadVertices)
        {
            EngineLog.Info($"Mesh must have 4 vertices! {mesh.Vertices.Length}");
            return;
        }
        SetUvs(mesh, Array.ConvertAll(mesh.Uvs, uv => new Vec2(MathF.Round(uv.X), MathF.Round(uv.Y))));
    }

    public void PlanarUVMapping()
    {
        var mesh = CheckComponents().OwnMesh;
        SetUvs(mesh, MeshShapes.PlanarUvs(mesh.Vertices));
    }

    private static void SetUvs(Mesh mesh, Vec2[] uvs)
    {
        mesh.Uvs = uvs;
        Array.ForEach(uvs, uv => EngineLog.Info(uv.ToString()));
    }
}
