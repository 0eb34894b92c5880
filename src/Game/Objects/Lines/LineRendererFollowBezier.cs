namespace Marrowvale.Game.Objects;

/// <summary>Lays a line's points, however many it has, along a Bezier curve.</summary>
public class LineRendererFollowBezier : Component
{
    public LineView? m_Line;
    public BezierCurve? m_Curve;

    /// <summary>The line stays at this node's depth.</summary>
    public bool m_PreserveZet = true;

    public override void OnFrame()
    {
        if (m_Line == null || m_Curve == null || m_Line.Count < 2)
        {
            return;
        }
        for (var i = 0; i < m_Line.Count; i++)
        {
            var point = m_Curve.GetPoint((float)i / (m_Line.Count - 1));
            m_Line.Points[i] = m_PreserveZet ? point.WithZ(Node.Position.Z) : point;
        }
    }
}
