namespace Marrowvale.Game.Foundation;

/// <summary>A soft-edged polygon whose gradient runs from one node to another, in any direction.</summary>
public class GradientColorPolygonAntialiased : ColorPolygonAntialiased
{
    public Node? m_From;
    public Node? m_To;

    public override Rgba GetColor(Vec3 position) =>
        m_From == null || m_To == null
            ? FirstColor
            : Blend(
                MeshShapes.Along(
                    position,
                    m_From.Position,
                    m_To.Position,
                    (m_To.Position - m_From.Position).LengthSquared
                )
            );
}

/// <summary>A flat polygon through its children. It builds only when asked, usually to be packed with other scenery.</summary>
public class ColorPolygon : AdvancedBehaviour_Old
{
    public List<Rgba> m_Colors = [];
    public Material? m_Material;

    private Mesh? m_Mesh;

    protected Rgba FirstColor => m_Colors is [var first, ..] ? first : Rgba.White;

    public virtual OptimizationMeshContainer BuildData()
    {
        var corners = MeshShapes.ChildPositions(Node);
        return new()
        {
            Vectors = corners,
            Normals = new Vec3[corners.Length],
            Colors = [.. Node.Children.Select(corner => GetColor(corner.Position).ToEightBits())],
            Triangles = MeshShapes.Triangulate(corners),
            uv = MeshShapes.PlanarUvs(corners),
        };
    }

    /// <summary>The colour of a corner at a place in the world.</summary>
    public virtual Rgba GetColor(Vec3 position) => FirstColor;

    public void PassDataToMesh(OptimizationMeshContainer container)
    {
        var mesh = MeshShapes.Attach(Node, ref m_Mesh, m_Material);
        mesh.Vertices = container.Vectors;
        mesh.Colours = container.Colors;
        mesh.Triangles = container.Triangles;
        mesh.Uvs = container.uv;
    }

    /// <summary>From the first colour at 0 to the second, if there is one, at 1.</summary>
    protected Rgba Blend(float share) =>
        m_Colors is [var first, var second, ..] ? Rgba.Lerp(first, second, share) : FirstColor;
}

/// <summary>A flat polygon with a soft edge.</summary>
public class ColorPolygonAntialiased : ColorPolygon
{
    /// <summary>Whether the corners run counter-clockwise, which tells inside from outside.</summary>
    public bool m_CCW;
    public float m_Width;

    public override OptimizationMeshContainer BuildData()
    {
        var corners = MeshShapes.ChildPositions(Node);
        var count = SoftEdge.Rings * corners.Length;
        var data = new OptimizationMeshContainer
        {
            Vectors = new Vec3[count],
            Normals = new Vec3[count],
            Colors = new Rgba[count],
            Triangles = SoftEdge.Triangles(corners),
        };
        SoftEdge.PlaceVertices(corners, m_Width, m_CCW, data.Vectors);
        foreach (var (i, corner) in Node.Children.Index())
        {
            SoftEdge.Colour(i, GetColor(corner.Position), data.Colors);
        }
        return data;
    }
}
