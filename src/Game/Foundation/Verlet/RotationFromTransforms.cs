namespace Marrowvale.Game.Foundation;

/// <summary>Turns its node so that up points from one node towards another.</summary>
public class RotationFromTransforms : Component
{
    public Node m_Center = null!;
    public Node m_Direction = null!;

    public override void OnFrame() =>
        Node.LocalAngles = new(0, 0, -Vectors.Angle((m_Direction.Position - m_Center.Position).XY));
}
