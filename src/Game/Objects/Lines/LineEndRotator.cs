namespace Marrowvale.Game.Objects;

/// <summary>Keeps a hook or handle at the end of a line, pointing the way the line runs.</summary>
public class LineEndRotator : Component
{
    public Node m_To = null!;
    public float m_AngleSpeed;
    public LineOnTransforms m_Line = null!;

    public override void OnLateFrame() =>
        LineMarkers.TurnAndPlace(
            Node,
            LineMarkers.Heading(m_Line.GetPreEndPosition(), m_To.Position),
            m_AngleSpeed,
            m_To.Position
        );
}
