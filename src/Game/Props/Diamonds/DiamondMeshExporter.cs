namespace Marrowvale.Game.Props;

/// <summary>For authoring: packs a diamond's facets, grown a hair so that no seam shows, with like vertices welded.</summary>
public class DiamondMeshExporter : InstantSvgPolygonToMeshOptimization
{
    private const float SamePlaceSquared = 1e-10f;

    public static readonly float NormalLength = 0.0085f;

    // Diamonds are drawn from their art, so there are no packed meshes to store or to load.
    public static bool LoadMesh() => false;

    public static void PrepareMeshRenderer() { }

    public void Pack() { }

    public override void BeforeSetMesh(OptimizationMeshContainer container)
    {
        var kept = new List<(Vec3 Position, Rgba Colour)>();
        var newIndex = new int[container.Vectors.Length];
        for (var i = 0; i < newIndex.Length; i++)
        {
            var position = container.Vectors[i] + (container.Normals?[i] ?? Vec3.Zero) * NormalLength;
            var colour = container.Colors[i].ToEightBits();
            newIndex[i] = kept.FindIndex(earlier =>
                (earlier.Position - position).LengthSquared < SamePlaceSquared && earlier.Colour == colour
            );
            if (newIndex[i] < 0)
            {
                newIndex[i] = kept.Count;
                kept.Add((position, colour));
            }
        }

        container.Vectors = [.. kept.Select(vertex => vertex.Position)];
        container.Colors = [.. kept.Select(vertex => vertex.Colour)];
        container.Triangles = Array.ConvertAll(container.Triangles, index => newIndex[index]);
        container.Normals = null;
    }
}
