namespace Marrowvale.Game.Foundation;

/// <summary>A light that takes a second to fade in or out and wavers while it is on.</summary>
public class SinFlickeringBase : Component
{
    private const float Dark = 0.0001f;
    private const float LatestStart = 1000;
    private const float SlowWave = 2;
    private const float FastWave = 3.2f;

    public float m_Max;
    public float m_RandomInterval;
    public float m_F;
    public float m_FTarget;
    public float m_Time;

    public override void OnCreate() => m_Time = Rng.Range(0, LatestStart);

    public override void OnActivate() => SetOn(m_FTarget > 0);

    public void SetOn(bool a)
    {
        StopAllRoutines();
        m_FTarget = a ? 1 : 0;
        StartRoutine(Flicker());
    }

    public void Reset()
    {
        m_F = m_FTarget = 0;
        Flush(0);
    }

    /// <summary>Shows a brightness from 0 to 1.</summary>
    public virtual void Flush(float f) { }

    private IEnumerator Flicker()
    {
        while (true)
        {
            m_Time += Clock.Delta;
            m_F = Maths.MoveTowards(m_F, m_FTarget, Clock.Delta);
            var waver = m_RandomInterval * MathF.Sin(SlowWave * m_Time) * MathF.Sin(FastWave * m_Time);
            Flush(Maths.Clamp01(m_F * (m_Max + waver)));
            if (m_FTarget < Dark && m_F < Dark)
            {
                yield break;
            }
            yield return null;
        }
    }
}

/// <summary>The wavering glow of a lamp or a candle.</summary>
public class SpriteAlphaFlickering : SinFlickeringBase
{
    public SpriteView m_Sprite = null!;

    public override void Flush(float f)
    {
        m_Sprite.Tint = m_Sprite.Tint.WithAlpha(f);
        m_Sprite.Enabled = f > 0;
    }
}
