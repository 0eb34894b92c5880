/*
 * PlayTo sets a target and a direction, and OnFrame moves m_F that way until the target no longer
 * lies ahead.
 */
namespace Marrowvale.Game.Objects;

/// <summary>Lets a factor-posed clip glide to a target, as a plant grows to its next level.</summary>
public class OptiPlayToTimeAnimation : OptiMomentFactorAnimation
{
    private const float SpeedScale = 0.1f;

    public float m_AnimSpeed = 6;
    public bool m_IsPlaying;
    public float m_Direction;
    public float m_Destination;

    public void PlayTo(float t, bool silent)
    {
        // A silent call also cancels a glide under way.
        m_IsPlaying = !silent;
        if (silent)
        {
            SetF(t);
            return;
        }
        m_Destination = t;
        m_Direction = m_F < t ? 1 : -1;
    }

    public override void OnFrame()
    {
        if (!m_IsPlaying)
        {
            return;
        }
        if ((m_Destination - m_F) * m_Direction > 0)
        {
            // At the default speed this is 6 * 0.1 = 0.6 a second, so 0 to 1 takes about 1.7
            // seconds; MoveTowards does not overshoot.
            SetF(Maths.MoveTowards(m_F, m_Destination, m_AnimSpeed * Clock.Delta * SpeedScale));
        }
        else
        {
            m_IsPlaying = false;
            m_Direction = 0;
        }
    }
}
