namespace Marrowvale.Game.Scene;

/// <summary>Widens the view by height, between a lower and an upper marker whose x scales say by how much.</summary>
public class VerticalZoomerEntity : ZoomerEntityBase
{
    public Node m_A = null!;
    public Node m_B = null!;

    private Vec2 m_PositionA;
    private Vec2 m_PositionB;

    public override void OnCreate()
    {
        m_PositionA = m_A.Position.XY;
        m_PositionB = m_B.Position.XY;
    }

    public override float GetFactor(Vec2 position) =>
        Maths.Lerp(m_A.LocalScale.X, m_B.LocalScale.X, Maths.InverseLerp(m_PositionA.Y, m_PositionB.Y, position.Y));
}
