namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A jelly's soft spine, which also stretches up and down for a while after it was moved.</summary>
public class JellyVerletSystem : DynamicVerletSystem
{
    private const float FadePerSecond = 0.5f;
    private const float GainPerUnit = 0.5f;

    public Node m_LineRootTransform = null!;

    /// <summary>The stretch at full amplitude, as a share of the height.</summary>
    public float m_WiggleDistance;

    /// <summary>In radians a second.</summary>
    public float m_WiggleSpeed;
    public float m_Amplitude;
    private float m_Time;

    public override void OnFrame()
    {
        base.OnFrame();
        if (!m_Active || m_Amplitude <= 0)
        {
            return;
        }

        m_Time += m_WiggleSpeed * Clock.Delta;
        m_LineRootTransform.LocalScale = new(1, 1 + MathF.Sin(m_Time) * m_Amplitude * m_WiggleDistance, 1);
        m_Amplitude = Maths.Clamp01(m_Amplitude - FadePerSecond * Clock.Delta);
    }

    public override void ObjectMoved(float distance) =>
        m_Amplitude = Maths.Clamp01(m_Amplitude + GainPerUnit * distance);
}
