namespace Marrowvale.Game.Foundation;

/// <summary>Draws a closed outline through some nodes.</summary>
public class LineRendererContours : Component
{
    private const float Width = 0.1f;

    public List<Node> m_Vertices = [];

    private LineView? m_Contour;

    public void SetVertices(IEnumerable<Node> list) => m_Vertices = [.. list];

    public void ClearPoints()
    {
        m_Vertices.Clear();
        m_Contour?.Count = 0;
    }

    public LineView CheckComponents() => m_Contour ??= Node.GetOrAdd<LineView>();

    public void CreateContours()
    {
        var line = CheckComponents();
        line.UsesWorldSpace = false;
        line.StartWidth = Width;
        line.SetPoints([
            .. m_Vertices.Concat(m_Vertices.Take(1)).Select(vertex => (vertex.Position - Node.Position).WithZ(0)),
        ]);
    }
}
