/*
 * Joins the meshes below the chosen groups into one: Optimize appends the triangles, tinted
 * colours and moved vertices of each view to shared lists, destroys the view, and hands the result
 * to m_OptimizeMeshFilter.
 */
namespace Marrowvale.Game.Characters;

// The parts that never move against each other become one mesh, with their colours baked in.
public partial class MagicAnimalCharacter
{
    public Node[] m_OptimizeMerge = [];

    /// <summary>Receives the merged mesh.</summary>
    public MeshView m_OptimizeMeshFilter = null!;

    /// <summary>Whether <see cref="m_OptimizeMergeMoving"/> is merged as well.</summary>
    public bool m_OptimizeMeshFilterFlag;
    public Node[] m_OptimizeMergeMoving = [];

    public void Optimize()
    {
        // Larger Z comes first, because triangles within a mesh are drawn in index order and later
        // ones cover earlier ones where depth does not decide.
        var parts = (m_OptimizeMeshFilterFlag ? m_OptimizeMerge.Concat(m_OptimizeMergeMoving) : m_OptimizeMerge)
            .SelectMany(group => group.GetAllBelow<MeshView>(includeInactive: true))
            .Where(view => view.Mesh is not null && view != m_OptimizeMeshFilter)
            .OrderByDescending(view => view.Node.Position.Z);

        var vertices = new List<Vec3>();
        var colours = new List<Rgba>();
        var triangles = new List<int>();
        foreach (var part in parts)
        {
            var mesh = part.Mesh!;
            var tint = part.Material?.Colour ?? Rgba.White;
            var first = vertices.Count;
            // With 10 vertices already listed, index 2 of this part becomes 12, so the count must
            // be read before the part's own vertices are added.
            triangles.AddRange(mesh.Triangles.Select(index => index + first));
            colours.AddRange(mesh.Vertices.Select((_, i) => InBytes(mesh.Colours.Entry(i, Rgba.White) * tint)));
            vertices.AddRange(
                mesh.Vertices.Select(vertex => m_OptimizeMeshFilter.Node.ToLocal(part.Node.ToWorld(vertex)))
            );
            part.DestroyNow();
        }

        // With nothing to merge, the receiver keeps the mesh it has.
        if (vertices.Count > 0)
        {
            m_OptimizeMeshFilter.Mesh = new Mesh
            {
                Vertices = [.. vertices],
                Colours = [.. colours],
                Triangles = [.. triangles],
            };
        }
    }

    private static Rgba InBytes(Rgba colour)
    {
        var (r, g, b, a) = colour.ToBytes();
        return Rgba.FromBytes(r, g, b, a);
    }
}
