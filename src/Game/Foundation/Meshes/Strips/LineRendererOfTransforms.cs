namespace Marrowvale.Game.Foundation;

/// <summary>Draws a line straight from node to node, such as through a rope's atoms.</summary>
public class LineRendererOfTransforms : Component
{
    public Node[] m_Points = [];
    public LineView m_LineRenderer = null!;

    public override void OnLateFrame()
    {
        m_LineRenderer.Count = m_Points.Length;
        for (var i = 0; i < m_Points.Length; i++)
        {
            m_LineRenderer.Points[i] = m_Points[i].Position;
        }
    }
}
