/*
 * Oscillates between two values by advancing a time within the current period, whose length is
 * redrawn as a share of a full turn when it runs out.
 */
namespace Tumbocraft.Services.Utils;

/// <summary>A sine between two values whose every period has a random length.</summary>
public class RandomSinus(float min, float max, float vaiation)
{
    private readonly float m_Min = min;
    private readonly float m_Max = max;
    private readonly float m_Variation = vaiation;
    private float m_Time = Rng.Range(0f, MathF.Tau);
    private float m_SinWidth = MathF.Tau;
    private float m_TimeMul = 1;

    public void AddTime(float add)
    {
        m_Time += add;
        if (m_Time <= m_SinWidth)
        {
            return;
        }

        var share = Rng.Range(m_Variation, 1f);
        var width = MathF.Tau * share;
        // Carries the excess over at the same phase: 0.2 past a full turn with share 0.5 becomes
        // time 0.1, which an m_TimeMul of 2 turns back into 0.2.
        m_Time = (m_Time - m_SinWidth) * width / m_SinWidth;
        m_SinWidth = width;
        m_TimeMul = 1 / share;
    }

    public float GetPosition()
    {
        var x = (MathF.Sin(m_Time * m_TimeMul) + 1) / 2;
        return m_Max * x + m_Min * (1 - x);
    }
}
