namespace Marrowvale.Game.Foundation;

/// <summary>A wire through the children "Wire1", "Wire2" and so on to an end point, all at that point's depth.</summary>
public class LineRendererFromPoints : Component
{
    public Node m_EndPoint = null!;
    public float m_Z;
    public List<Node> Points = [];

    private LineView m_Renderer = null!;

    public override void OnFirstFrame()
    {
        m_Renderer = Get<LineView>()!;
        Points.AddRange(Enumerable.Range(1, Node.Children.Count).Select(i => Node.Find($"Wire{i}")).OfType<Node>());
    }

    public override void OnFrame()
    {
        m_Renderer.Count = Points.Count + 1;
        for (var i = 0; i <= Points.Count; i++)
        {
            m_Renderer.Points[i] = (i < Points.Count ? Points[i] : m_EndPoint).Position.WithZ(
                m_EndPoint.Position.Z + m_Z
            );
        }
    }
}
