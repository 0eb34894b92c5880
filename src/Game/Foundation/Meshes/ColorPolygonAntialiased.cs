namespace Marrowvale.Game.Foundation;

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
