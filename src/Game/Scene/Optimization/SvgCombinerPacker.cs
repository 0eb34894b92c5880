/*
 * Hooks into packing just before a piece is appended: BeforeSetMesh copies the piece into lists,
 * Optimize rewrites them in place, and the results go back into the container.
 */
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
            // The shift comes before the comparison, so twins whose normals differ end up apart
            // and are not welded.
            var position = vectors[i] + normals[i] * NormalLength;
            var colour = colors[i];
            // Position and colour must both match exactly, which keeps colour edges sharp. If
            // vertex 3 matches kept vertex 0, newIndex[3] is 0 and triangles that used 3 now use
            // 0.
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
        var vertices = container.Vectors.ToList();
        var colours = container.Colors.ToList();
        var triangles = container.Triangles.ToList();
        // A piece without normals gets zero vectors, so it is welded but not thickened.
        Optimize(vertices, [.. container.Normals ?? new Vec3[vertices.Count]], colours, triangles);
        container.Vectors = [.. vertices];
        container.Colors = [.. colours];
        container.Triangles = [.. triangles];
        // The old normals no longer match the welded vertices. Null here also makes Add drop
        // normals for the whole packed mesh.
        container.Normals = null;
    }
}
