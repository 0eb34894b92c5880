/*
 * Bakes the meshes below the listed roots into one mesh on a new child node, once, on creation.
 * Merge gathers the pieces, Combine joins them, and the roots are then destroyed with whatever
 * else they hold.
 */
namespace Marrowvale.Game.WorldMap;

/// <summary>Replaces the map's many still meshes with one.</summary>
public class MapCombiner : Component
{
    public Node[] m_Transforms = [];
    public bool m_UvInclude;
    public bool m_ColorInclude;

    private Mesh? m_Mesh;

    public override void OnCreate() => Merge();

    public override void OnTearDown() => m_Mesh?.Clear();

    public void Merge()
    {
        // Roots keep their listed order and only the pieces within a root are sorted by Z. The
        // order matters because the merged mesh takes its material and sorting order from the last
        // piece.
        MeshView[] pieces =
        [
            .. m_Transforms.SelectMany(root =>
                root.GetAllBelow<MeshView>().Where(view => view.Mesh != null).OrderBy(view => view.Node.Position.Z)
            ),
        ];
        if (pieces.Any(piece => piece.Mesh!.Vertices.Length > 0))
        {
            m_Mesh = Combine(pieces);
            new Node("MapMerge", Node) { Layer = Node.Layer }.Add(() =>
                new MeshView
                {
                    Mesh = m_Mesh,
                    Material = pieces[^1].Material,
                    SortingOrder = pieces[^1].SortingOrder,
                }
            );
        }
        Array.ForEach(m_Transforms, root => root.Destroy());
        m_Transforms = [];
    }

    private Mesh Combine(MeshView[] pieces)
    {
        var vertices = new List<Vec3>();
        var triangles = new List<int>();
        foreach (var piece in pieces)
        {
            // Triangles index their own piece's vertices, so each corner shifts by the number
            // already gathered: after a piece of 4, corner 2 becomes 6. Take the count before
            // adding the vertices.
            var first = vertices.Count;
            triangles.AddRange(piece.Mesh!.Triangles.Select(corner => first + corner));
            vertices.AddRange(piece.Mesh.Vertices.Select(vertex => Node.ToLocal(piece.Node.ToWorld(vertex))));
        }
        return new Mesh
        {
            Name = "Vertex combiner " + Name,
            Vertices = [.. vertices],
            Triangles = [.. triangles],
            Uvs = m_UvInclude ? [.. pieces.SelectMany(piece => piece.Mesh!.Uvs)] : [],
            Colours = m_ColorInclude ? [.. pieces.SelectMany(piece => piece.Mesh!.Colours)] : [],
        };
    }
}
