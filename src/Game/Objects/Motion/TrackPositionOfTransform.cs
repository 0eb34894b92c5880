namespace Marrowvale.Game.Objects;

/// <summary>Keeps its node where another one is, without taking on that one's turn or size.</summary>
public class TrackPositionOfTransform : Component
{
    public Node m_Transform = null!;

    public override void OnLateFrame() => Node.Position = m_Transform.Position;
}
