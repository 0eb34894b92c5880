/*
 * Produces smoothly varying random values in two ways, both advanced by AddTime and read with
 * GetPosition, which changes no state. RandomHermite slides a window of four random keys along and
 * interpolates between the middle two. RandomSinus follows one sine and draws a new length for it
 * when a period ends.
 */
namespace Tumbocraft.Services.Utils;

/// <summary>A value that wanders smoothly, mostly within 0..1, aiming anew every min to max time units.</summary>
public class RandomHermite
{
    private const float Tension = 0.05f;
    private const float Bias = 0.5f;

    private readonly float m_Min;
    private readonly float m_Max;
    private float m_Time;

    // Four keys: x is the time, y the value. The present lies between the middle two.
    private readonly Vec3[] m_Position = new Vec3[4];

    /// <summary>
    /// The min must be above 0, or neighbouring keys could share a time and GetPosition would
    /// divide by zero.
    /// </summary>
    public RandomHermite(float min, float max)
    {
        m_Min = min;
        m_Max = max;
        var time = 0f;
        for (var i = 0; i < m_Position.Length; i++)
        {
            var span = Rng.Range(min, max);
            m_Position[i] = new Vec2(time, Rng.Range(0f, 1f));
            time += span;
        }

        m_Time = m_Position[1].X + (m_Position[2].X - m_Position[1].X) * Rng.Range(0f, 1f);
    }

    public void AddTime(float add)
    {
        m_Time += add;
        if (m_Time <= m_Position[2].X)
        {
            return;
        }

        // Drops the oldest key and moves the rest back by its span, so the first stays at time 0:
        // keys at 0, 2, 5, 6 with time 5.5 become 0, 3, 4 and a new one, with time 3.5.
        var span = m_Position[1].X - m_Position[0].X;
        for (var i = 0; i < 3; i++)
        {
            m_Position[i] = m_Position[i + 1].WithX(m_Position[i + 1].X - span);
        }

        m_Position[3] = new Vec2(m_Position[2].X + Rng.Range(m_Min, m_Max), Rng.Range(0f, 1f));
        m_Time -= span;
    }

    public float GetPosition()
    {
        var mu = (m_Time - m_Position[1].X) / (m_Position[2].X - m_Position[1].X);
        return Hermite.Hermite2D(m_Position, 0, mu, Tension, Bias).Y;
    }
}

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
        // Scaling the excess from the old width to the new keeps the phase, so the value does not
        // jump; m_SinWidth may change only afterwards.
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
