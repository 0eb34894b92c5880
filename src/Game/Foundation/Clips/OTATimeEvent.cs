namespace Tumbocraft.Services.Utils;

/// <summary>Something that happens when a two-state animation passes a factor in one direction.</summary>
public class OTATimeEvent(bool direction, float ramp)
{
    public float m_Prev = -1;
    public bool m_Direction = direction;
    public float m_Ramp = ramp;

    public void RunIfNeeded(bool direction, float cur)
    {
        var hasPassed = direction ? m_Prev < m_Ramp && cur >= m_Ramp : m_Prev > m_Ramp && cur <= m_Ramp;
        m_Prev = cur;
        if (direction == m_Direction && hasPassed)
        {
            Run();
        }
    }

    public virtual void Run() { }
}
