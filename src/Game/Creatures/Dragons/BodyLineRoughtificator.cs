namespace Marrowvale.Game.Creatures;

/// <summary>Slides the point that shapes the root of a neck a little way after the head.</summary>
public class BodyLineRoughtificator : Component
{
    public Node m_Pre = null!;
    public Node m_Active = null!;
    public float m_Length;

    /// <summary>The lowest and the highest offset.</summary>
    public Vec2 m_PreLimitation;

    private Vec3 m_Position;

    public override void OnFirstFrame() => m_Position = m_Pre.LocalPosition;

    public override void OnFrame()
    {
        m_Pre.Position = m_Pre.Position.WithX(m_Active.Position.X);
        var offset = m_Pre.LocalPosition.X - m_Position.X;
        m_Pre.LocalPosition = m_Position.WithX(
            offset < m_PreLimitation.X ? m_PreLimitation.X : MathF.Min(offset, m_PreLimitation.Y)
        );
    }
}
