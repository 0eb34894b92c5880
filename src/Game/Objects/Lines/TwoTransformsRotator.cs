namespace Marrowvale.Game.Objects;

/// <summary>Keeps a piece at one of two nodes, hanging the way that leads from the first to the second.</summary>
public class TwoTransformsRotator : Component
{
    public Node m_From = null!;
    public Node m_To = null!;
    public float m_AngleSpeed;
    public bool m_YFlip;
    public bool m_UseToPosition;

    private float m_Time;

    public void SetTimePause(float seconds) => m_Time = seconds;

    public override void OnLateFrame()
    {
        if (m_Time > 0)
        {
            m_Time -= Clock.Delta;
            return;
        }
        var angle = LineMarkers.Heading(m_From.Position, m_To.Position) + 180;
        LineMarkers.TurnAndPlace(
            Node,
            m_YFlip ? 360 - angle : angle,
            m_AngleSpeed,
            (m_UseToPosition ? m_To : m_From).Position
        );
    }
}
