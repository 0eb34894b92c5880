namespace Marrowvale.Game.Scene;

/// <summary>A packer that also thickens each piece a little, so that no cracks show, and welds its twin vertices.</summary>
public class SvgCombinerPacker : InstantSvgPolygonToMeshOptimization
{
    public static float NormalLength = 0.0085f;

    public static void Optimize(List<Vec3> vectors, List<Vec3> normals, List<Rgba> colors, List<int> triangles)
    {
        var kept = new List<(Vec3 Position, Rgba Colour)>();
        var newIndex = new int[vectors.Count];
        for (var i = 0; i < vectors.Count; i++)
        {
            var (position, colour) = (vectors[i] + normals[i] * NormalLength, colors[i]);
            newIndex[i] = kept.FindIndex(other => other.Position == position && other.Colour == colour);
            if (newIndex[i] < 0)
            {
                newIndex[i] = kept.Count;
                kept.Add((position, colour));
            }
        }

        for (var i = 0; i < triangles.Count; i++)
        {
            triangles[i] = newIndex[triangles[i]];
        }
        vectors.Clear();
        colors.Clear();
        normals.Clear();
        vectors.AddRange(kept.Select(vertex => vertex.Position));
        colors.AddRange(kept.Select(vertex => vertex.Colour));
    }

    public override void BeforeSetMesh(OptimizationMeshContainer container)
    {
        var (vertices, colours, triangles) = (
            container.Vectors.ToList(),
            container.Colors.ToList(),
            container.Triangles.ToList()
        );
        Optimize(vertices, [.. container.Normals ?? new Vec3[vertices.Count]], colours, triangles);
        (container.Vectors, container.Colors, container.Triangles, container.Normals) = (
            [.. vertices],
            [.. colours],
            [.. triangles],
            null
        );
    }
}
