namespace Marrowvale.Game.Foundation;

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

    public void AddPoint(List<Node> list, Vec3 position) =>
        list.Add(new($"{list.Count + 1}", Node) { LocalPosition = position });

    /// <summary>Only the first four corners count.</summary>
    public void CreateMesh()
    {
        (int A, int B, int C)[] halves = m_MiroredTriangle ? [(0, 2, 1), (0, 3, 2)] : [(3, 1, 0), (3, 2, 1)];
        var corners = m_GroundVertexes.ConvertAll(corner => corner.Position - Node.Position);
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
                Vec2[] inverted = i + j < CutsPerEdge - 1 ? [(i + 1, j), (i + 1, j + 1), (i, j + 1)] : [];
                foreach (var corner in upright.Concat(inverted))
                {
                    yield return corner / CutsPerEdge;
                }
            }
        }
    }
}
