/*
 * Builds content from editable nodes: rings of corners, a four-cornered picture, a hanging chain,
 * bumpy ground and filled outlines. The types work independently, some at their first frame and
 * others when their public methods are called. The mesh makers put their result into the node's
 * MeshView and share no vertex between triangles, so their index lists simply count up from 0. In
 * PolygonBuilding the steps build on each other: CreateRoundCorners yields an outline that
 * CreateMesh can fill, and the UV methods rework the mesh that is there.
 */
using System.Globalization;
using NetTopologySuite.Geometries;
using NetTopologySuite.Triangulate.Polygon;

namespace Marrowvale.Game.Foundation;

// Helpers for making content, which is drawn and written by now.

/// <summary>Authoring: smooths the closed outline that a node's children trace, by doubling its corners.</summary>
public class TransformPolygonRounder : AdvancedBehaviour_Old
{
    public void Round() => TransformPolygonRounderEx.Round(Node);
}

/// <summary>Lays out the corners of a regular polygon as children, counter-clockwise round the unit circle.</summary>
public class CircleGeneration : Component
{
    public int m_Count;

    public void Generate()
    {
        for (var i = 0; i < m_Count; i++)
        {
            // Multiplying by 360f first keeps the division in floating point: a count of 4 gives
            // 0, 90, 180 and 270 degrees. A count of 0 never gets here.
            _ = new Node($"{i}", Node) { LocalPosition = Vec2.FromAngle(360f * i / m_Count) };
        }
    }
}

/// <summary>A picture stretched over four movable corners, cut finely so that it hardly kinks along the diagonal.</summary>
public class CreateCube : Component
{
    private const int CutsPerEdge = 6;

    private static readonly Vec3[] FirstCorners = [(0, 0, 0), (2, 0, 0), (1, 1, 0), (0, 1, 0)];
    private static readonly Vec2[] CornerUvs = [(0, 0), (1, 0), (1, 1), (0, 1)];

    public List<Node> m_GroundVertexes = [];

    /// <summary>Takes the other diagonal.</summary>
    public bool m_MiroredTriangle;

    public static Vec3 GetPointOnLineWithFactor(Vec3 A, Vec3 B, float f) => Vec3.LerpUnclamped(A, B, f);

    public override void OnFirstFrame() => Array.ForEach(FirstCorners, corner => AddPoint(m_GroundVertexes, corner));

    /// <summary>
    /// Names count from 1, while CreateMesh refers to the corners from 0.
    /// </summary>
    public void AddPoint(List<Node> list, Vec3 position) =>
        list.Add(new($"{list.Count + 1}", Node) { LocalPosition = position });

    /// <summary>Only the first four corners count.</summary>
    public void CreateMesh()
    {
        (int A, int B, int C)[] halves = m_MiroredTriangle ? [(0, 2, 1), (0, 3, 2)] : [(3, 1, 0), (3, 2, 1)];
        // Vertices are relative to the node's position. At least four corners must exist, since
        // the halves below refer to indexes 0 to 3.
        var corners = m_GroundVertexes.ConvertAll(corner => corner.Position - Node.Position);
        // Mirrored halves meet along corners 0 and 2, the others along 1 and 3. With the first
        // corners all four index triples wind clockwise, which a change must keep or one half
        // faces the other way. Vertices and texture coordinates are both read from this list, so
        // their order matches. Each half yields 36 small triangles, which makes 216 vertices.
        var cuts = halves.SelectMany(half => Subdivided().Select(share => (half, share))).ToList();
        Node.GetOrAdd<MeshView>().Mesh = new()
        {
            Vertices =
            [
                .. cuts.Select(cut => Inside(corners[cut.half.A], corners[cut.half.B], corners[cut.half.C], cut.share)),
            ],
            Uvs =
            [
                .. cuts.Select(cut =>
                    Inside(CornerUvs[cut.half.A], CornerUvs[cut.half.B], CornerUvs[cut.half.C], cut.share).XY
                ),
            ],
            Triangles = [.. Enumerable.Range(0, cuts.Count)],
        };
    }

    /// <summary>
    /// A share of (0, 0) gives a, (1, 0) gives b and (0, 1) gives c; shares that add up to 1 lie on
    /// the edge from b to c.
    /// </summary>
    private static Vec3 Inside(Vec3 a, Vec3 b, Vec3 c, Vec2 share) =>
        GetPointOnLineWithFactor(a, b, share.X) + (c - a) * share.Y;

    /// <summary>The corners of equal small triangles, as shares of a large one's two edges.</summary>
    private static IEnumerable<Vec2> Subdivided()
    {
        for (var i = 0; i < CutsPerEdge; i++)
        {
            for (var j = 0; i + j < CutsPerEdge; j++)
            {
                Vec2[] upright = [(i, j), (i + 1, j), (i, j + 1)];
                // Fills the gap between upright triangles and winds the same way. Cells on the
                // long edge have none, because its corner (i + 1, j + 1) would fall outside: with
                // six cuts there are 21 upright and 15 inverted.
                Vec2[] inverted = i + j < CutsPerEdge - 1 ? [(i + 1, j), (i + 1, j + 1), (i, j + 1)] : [];
                foreach (var corner in upright.Concat(inverted))
                {
                    yield return corner / CutsPerEdge;
                }
            }
        }
    }
}

/// <summary>Hangs a standard chain of atoms under its node, and lets the node's line follow them.</summary>
public class CreateVerletStick : Component
{
    private const int Atoms = 18;
    private const float LinkLength = 0.15f;
    private const float Inertia = 0.85f;
    private const float Tensile = 0.9f;

    public List<Node> m_Objects = [];

    public void CreateVisualization()
    {
        m_Objects.Clear();
        for (var i = 0; i < Atoms; i++)
        {
            // Eighteen atoms make 17 links, so the chain hangs 2.55 units down from its first
            // atom, the stable one.
            var node = new Node($"{i}", Node) { LocalPosition = Vec3.Down * (LinkLength * i) };
            node.Add(() => new VerletAtom { m_Inertion = Inertia, Stable = i == 0 });
            // The list does not hold the new node yet, so its last entry is the atom above. For
            // the first atom it is empty, and no link is made.
            if (m_Objects is [.., var above])
            {
                node.Add(() =>
                    new VerletDistanceConstrain
                    {
                        m_TA = above,
                        m_TB = node,
                        m_Tensile = Tensile,
                    }
                );
            }
            m_Objects.Add(node);
        }
        // The node must already carry a LineRendererOfTransforms; without one this throws.
        Get<LineRendererOfTransforms>()!.m_Points = [.. m_Objects];
    }
}

/// <summary>A square of randomly bumpy, faceted ground.</summary>
public class LandscapeGenerate : Component
{
    private const float Spacing = 0.2f;
    /// <summary>
    /// Below half a step, so neighbours along a row or column cannot change places: two opposite
    /// shifts of 0.45 still leave a tenth of a step between them.
    /// </summary>
    private const float Jitter = 0.45f;
    private const float HighestBump = 0.5f;

    /// <summary>Points along each side.</summary>
    public int m_Count;

    public override void OnFirstFrame()
    {
        var n = m_Count;
        // Point i stands in column i / n and row i % n, so i + 1 is its neighbour in y and i + n
        // its neighbour in x. The list fixes the random values once, so triangles that meet at a
        // point agree on where it is.
        var grid = Enumerable
            .Range(0, n * n)
            .Select(i =>
                Spacing
                * new Vec3(
                    i / n + Rng.Range(-Jitter, Jitter),
                    i % n + Rng.Range(-Jitter, Jitter),
                    -Rng.Range(0, HighestBump)
                )
            )
            .ToList();
        // Lower corners of the cells; the last row and column start none. For n = 3 they are 0, 3,
        // 1 and 4, which gives 24 vertices. The Max is needed for n = 0, where Range would throw
        // on a negative count.
        var cells = Enumerable
            .Range(0, Math.Max(n - 1, 0))
            .SelectMany(i => Enumerable.Range(0, n - 1).Select(j => i + j * n));
        // Two triangles for each cell, split along c to c + n + 1. On an unshifted grid both wind
        // the same way, so their normals point to the same side.
        Vec3[] vertices =
        [
            .. cells.SelectMany(c => new[] { c, c + 1, c + n + 1, c, c + n + 1, c + n }).Select(i => grid[i]),
        ];
        Node.GetOrAdd<MeshView>().Mesh = new()
        {
            Vertices = vertices,
            Triangles = [.. Enumerable.Range(0, vertices.Length)],
            Normals =
            [
                .. vertices
                    .Chunk(3)
                    .SelectMany(face =>
                        Enumerable.Repeat(Vec3.Cross(face[1] - face[0], face[2] - face[0]).Normalized, 3)
                    ),
            ],
        };
    }
}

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
        // Fetched only now, because the call above replaces the mesh.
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
        // Two corners or fewer enclose nothing and leave an empty mesh in place of the previous
        // one.
        if (corners.Count > 2)
        {
            // A LinearRing must end where it begins, hence the first corner again at the end.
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
            // Adding the count before taking the remainder keeps the index from going negative at
            // corner 0. MoveTowards stops at the neighbour, so an offset longer than the edge
            // cannot overshoot it.
            var before = Vec3.MoveTowards(corner, corners[(k + corners.Count - 1) % corners.Count], m_Offset);
            var after = Vec3.MoveTowards(corner, corners[(k + 1) % corners.Count], m_Offset);
            var a = Mark(3 * k, before);
            var b = Mark(3 * k + 1, after);
            // Pulls the middle point 0.6 of the way in from the corner. For a corner at (0, 0)
            // with neighbours (0, 1) and (1, 0) and an offset of 0.1, the three points are (0,
            // 0.1), (0.03, 0.03) and (0.1, 0).
            var c = Mark(3 * k + 2, Vec3.Lerp(corner, (before + after) / 2, CornerCut));
            // The outline runs a, c, b, although the nodes are numbered a, b, c; follow the list
            // and not the names.
            outline.AddRange(a, c, b);
        }
        // Shifts the start by one, so the outline begins at the first corner's middle point and
        // closes with the point before it.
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
        // A four-cornered outline is filled by two triangles that share no vertices, hence six.
        if (mesh.Vertices.Length != QuadVertices)
        {
            EngineLog.Info($"Mesh must have 4 vertices! {mesh.Vertices.Length}");
            return;
        }
        // Rounds each coordinate to a whole number, so (0.8, 0.3) becomes (1, 0). It needs the
        // coordinates CreateMesh adds; PlanarUVMapping brings the unrounded ones back, as it works
        // from the vertices.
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

/// <summary>Makes each direct child a part of the GUI, by giving it the rectangle in which the GUI draws it.</summary>
public class AddComponent : Component
{
    public override void OnFirstFrame()
    {
        foreach (var child in Node.ChildrenSnapshot())
        {
            // A child that already has a rectangle keeps it.
            child.GetOrAdd<UiRect>();
        }
    }
}

/// <summary>Marks a polygon collider whose outline authors want to see; it does nothing in play.</summary>
public class DrawPolyCollider : Component;
