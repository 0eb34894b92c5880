namespace Tumbo.Game.Misc;

/// <summary>Bobs a decoration about the local height 0, out of step with its neighbours.</summary>
public class AnimUpDown : Component
{
    private const float LatestPhase = 30;

    public float m_Amplitude = 0.08f;

    /// <summary>In radians a second.</summary>
    public float m_Speed = 2;

    private Vec3 m_Position;
    private float m_Time;

    public override void OnCreate()
    {
        m_Time = Rng.Range(0, LatestPhase);
        m_Position = Node.LocalPosition;
    }

    public override void OnFrame()
    {
        m_Time += Clock.Delta * m_Speed;
        m_Position.Y = m_Amplitude * MathF.Sin(m_Time);
        Node.LocalPosition = m_Position;
    }
}
