namespace Marrowvale.Game.Foundation;

/// <summary>A square of randomly bumpy, faceted ground.</summary>
public class LandscapeGenerate : Component
{
    private const float Spacing = 0.2f;
    private const float Jitter = 0.45f;
    private const float HighestBump = 0.5f;

    /// <summary>Points along each side.</summary>
    public int m_Count;

    public override void OnFirstFrame()
    {
        var n = m_Count;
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
        var cells = Enumerable
            .Range(0, Math.Max(n - 1, 0))
            .SelectMany(i => Enumerable.Range(0, n - 1).Select(j => i + j * n));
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
