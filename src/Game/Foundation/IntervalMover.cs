namespace Marrowvale.Game.Foundation;

/// <summary>A level that fades in whole steps from 0 to a maximum, taking a set time for the whole way.</summary>
public sealed class IntervalMover(int max, float t, bool clamp)
{
    private readonly int m_Max = max;
    private readonly bool m_Clamp = clamp;
    private int m_Cur = max;
    private int m_Target = max;
    private float m_Time = t;

    public void SetTime(float t) => m_Time = t;

    /// <summary>Jumps to a fraction of the maximum, which may lie beyond 0 to 1 unless the mover clamps.</summary>
    public void SetInitial(float vf) => m_Cur = m_Target = m_Clamp ? ClampedStep(vf) : Step(vf);

    /// <summary>Aims for a fraction of the maximum.</summary>
    public void Set(float vf) => m_Target = ClampedStep(vf);

    /// <summary>Goes on for so many seconds; false when the target had been reached already.</summary>
    public bool Move(float delta)
    {
        if (m_Cur == m_Target)
        {
            return false;
        }
        int step = (int)(m_Max * delta / m_Time);
        m_Cur += Math.Sign(m_Target - m_Cur) * Math.Min(step, Math.Abs(m_Target - m_Cur));
        return true;
    }

    public float Get() => (float)m_Cur / m_Max;

    public int GetInt() => m_Cur;

    public int GetTarget() => m_Target;

    private int Step(float fraction) => (int)(m_Max * fraction + 0.5f);

    private int ClampedStep(float fraction) => Math.Clamp(Step(fraction), 0, m_Max);
}
