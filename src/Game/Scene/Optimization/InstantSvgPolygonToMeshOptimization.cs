/*
 * Collects the nodes of the chosen kinds and reads each into containers. Add then moves a piece
 * into this node's space and appends it to lists, which DoPack finally copies into one new mesh.
 * Vertices and colours must grow in step, since an index in the triangle list picks both.
 */
namespace Marrowvale.Game.Scene;

/// <summary>For authoring: packs the vector art and polygons below it into one mesh, from back to front.</summary>
public class InstantSvgPolygonToMeshOptimization : Component
{
    public bool m_Svg;
    public bool m_PolygonBuilding;
    public bool m_ColorPolygonBuilding;
    public bool m_AutoDestroy = true;

    private readonly List<Vec3> v = [];
    private readonly List<int> t = [];
    private readonly List<Rgba> c = [];

    // One piece without normals leaves the whole mesh without.
    private List<Vec3>? n = [];

    /// <summary>The pieces added so far.</summary>
    public int count { get; private set; }

    public void DoPack()
    {
        var pieces = (m_Svg ? NodesWith<MeshView>().Where(OptimizationMeshContainer.IsVectorArt) : [])
            .Concat(m_PolygonBuilding ? NodesWith<PolygonBuilding>() : [])
            .Concat(m_ColorPolygonBuilding ? NodesWith<ColorPolygon>() : []);
        foreach (var piece in pieces.OrderByDescending(piece => piece.Position.Z))
        {
            // Each reader fills only for its own kind of piece; one that finds nothing keeps empty
            // Vectors, which Add skips.
            var art = Reader();
            var filling = Reader();
            art.ConspectSvg(piece);
            filling.ConspectPolygon(piece);
            Add(art, piece);
            Add(filling, piece);
            Add(Reader().ConspectColorPolygon(piece), piece);
        }

        var view = Node.Add<MeshView>();
        view.Mesh = new()
        {
            Vertices = [.. v],
            Triangles = [.. t],
            Colours = [.. c],
            Normals = [.. n ?? []],
        };
        // Packing goes on without a manager, and the mesh is then left with no material.
        view.Material = OptimizationManager.Instance.OrNull()?.GetMaterial(OptimizedSpriteMaterialType.Svg_Material);
        if (m_AutoDestroy)
        {
            Destroy();
        }

        // With AutoDestroy off, the pieces stay in the scene after they are read.
        static OptimizationMeshContainer Reader() => new() { AutoDestroy = false, SharedMeshes = true };
    }

    public void Add(OptimizationMeshContainer? container, Node tt)
    {
        if (container is not { Vectors.Length: > 0 })
        {
            return;
        }
        container.Vectors = Array.ConvertAll(container.Vectors, vertex => Node.ToLocal(tt.ToWorld(vertex)));
        container.Normals = container.Normals?.Select(tt.VectorToWorld).ToArray();
        // This has to precede the appends, because an override may replace the arrays and change
        // the number of vertices.
        BeforeSetMesh(container);

        // A piece's indices count from its own first vertex, so they shift by the vertices already
        // packed: after 4 of them, triangle 0, 1, 2 becomes 4, 5, 6. Appending the vertices first
        // would shift them too far.
        t.AddRange(container.Triangles.Select(index => index + v.Count));
        v.AddRange(container.Vectors);
        n = container.Normals is null ? null : n;
        n?.AddRange(container.Normals!);
        c.AddRange(container.Colors);
        count++;
    }

    /// <summary>A last chance to change a piece, which is in this node's space by now.</summary>
    public virtual void BeforeSetMesh(OptimizationMeshContainer container) { }

    private IEnumerable<Node> NodesWith<T>()
        where T : Component => GetAllBelow<T>().Select(component => component.Node);
}
