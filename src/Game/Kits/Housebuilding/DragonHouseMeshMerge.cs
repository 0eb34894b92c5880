/*
 * Merge bakes the meshes of the house parts into one child node and switches their own views off;
 * Unmerge throws that node away and switches the views on again. Both pick the views through
 * HouseMeshes, so a lodger's meshes are left alone. Merge starts with Unmerge and can therefore be
 * repeated after the house changes.
 */
namespace Marrowvale.Game.Kits;

/// <summary>Draws the house parts below it as one flat mesh while nobody is building.</summary>
public class DragonHouseMeshMerge : InteractableObject
{
    public const string MergedName = "DragonHouseMerge";

    private Node? m_Object;
    private Mesh? m_Mesh;

    public override void OnTearDown() => DestroyMesh();

    public void Merge()
    {
        // The old merged node holds a mesh view below this object, and would be gathered as a
        // house part if it still stood.
        Unmerge();
        // Larger Z goes first into the triangle list, which keeps the parts' order after the zero
        // Z scale flattens them.
        var views = HouseMeshes().OrderByDescending(view => view.Node.Position.Z).ToList();
        var vertices = new List<Vec3>();
        var colours = new List<Rgba>();
        var triangles = new List<int>();
        foreach (var view in views)
        {
            var mesh = view.Mesh!;
            // Indices shift by the vertices already gathered: after a part of 4 vertices, the next
            // part's index 0 becomes 4.
            var first = vertices.Count;
            vertices.AddRange(mesh.Vertices.Select(vertex => Node.ToLocal(view.Node.ToWorld(vertex))));
            colours.AddRange(mesh.Colours);
            triangles.AddRange(mesh.Triangles.Select(index => index + first));
            view.Enabled = false;
        }
        if (vertices.Count == 0)
        {
            return;
        }

        m_Mesh = new Mesh
        {
            Vertices = [.. vertices],
            Colours = [.. colours],
            Triangles = [.. triangles],
        };
        m_Object = new Node(MergedName, Node) { LocalScale = new(1, 1, 0) };
        m_Object.Add(() => new MeshView { Mesh = m_Mesh, Material = views[^1].Material });
    }

    public void Unmerge()
    {
        DestroyMesh();
        DestroyObject();
        foreach (var view in HouseMeshes())
        {
            view.Enabled = true;
        }
    }

    public void DestroyMesh()
    {
        m_Mesh?.Clear();
        m_Mesh = null;
    }

    public void DestroyObject()
    {
        m_Object.OrNull()?.DestroyNow();
        m_Object = null;
    }

    /// <summary>A dragon in one of the beds is made of meshes too, and must stay free to move.</summary>
    private IEnumerable<MeshView> HouseMeshes() =>
        GetAllBelow<MeshView>().Where(view => view.Mesh is not null && !IsLodger(view.Node));

    /// <summary>
    /// Climbs from the view towards this object, which ends the search, so the node passed in must
    /// be this one or below it.
    /// </summary>
    private bool IsLodger(Node node) =>
        node != Node && (node.Get<Snapper>() is not (null or CompositorSnapper) || IsLodger(node.Parent!));
}
