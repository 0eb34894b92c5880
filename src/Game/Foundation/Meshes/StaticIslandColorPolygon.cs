/*
 * Build fills the outline of three or more children with triangles and gives each vertex m_Color,
 * keeping one mesh between calls.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>For authoring: a plain polygon in one colour through its children.</summary>
public class StaticIslandColorPolygon : AdvancedBehaviour_Old
{
    public Material? m_Material;
    public Rgba m_Color;

    private Mesh? m_Mesh;

    public void Build()
    {
        var mesh = MeshShapes.Attach(Node, ref m_Mesh, m_Material);
        // With fewer than three children the mesh keeps its earlier geometry.
        if (MeshShapes.ChildPositions(Node) is { Length: > 2 } corners)
        {
            mesh.Vertices = corners;
            mesh.Triangles = MeshShapes.Triangulate(corners);
            mesh.Colours = [.. corners.Select(_ => m_Color)];
        }
    }
}
