/*
 * Plays one of three wobble clips for a random time, then fades back to the rest clip. PlayRandom
 * sets the countdown that OnPhysicsStep runs down, while IsPlaying and CanAnimate let the handler
 * decide when and which box goes next.
 */
using System.Globalization;

namespace Marrowvale.Game.Features;

/// <summary>The wobble with which a calendar's box asks to be fetched.</summary>
public class CalendarItemAnimation : Component
{
    private const string RestClip = "0";
    private const int Wobbles = 3;
    private const float FadeSeconds = 0.5f;

    /// <summary>Has the clips "0" to "3".</summary>
    public ClipPlayer m_Animation = null!;

    private float m_Time;
    private bool m_CanAnimate;
    private bool m_IsPlaying;

    public ClipPlayer GetAnimation() => m_Animation;

    public bool IsPlaying() => m_IsPlaying;

    public bool CanAnimate() => m_CanAnimate;

    public void SetAnimationg(bool on) => m_CanAnimate = on;

    public void PlayRandom()
    {
        // The upper end is left out, so 1 to 4 picks clip 1, 2 or 3.
        m_Animation.CrossFade(Rng.Range(1, Wobbles + 1).ToString(CultureInfo.InvariantCulture), FadeSeconds);
        m_Time = Rng.Range(1.4f, 2.5f);
        m_IsPlaying = true;
    }

    public override void OnPhysicsStep()
    {
        if (m_IsPlaying && (m_Time -= Clock.PhysicsDelta) < 0)
        {
            m_Animation.CrossFade(RestClip);
            m_IsPlaying = false;
        }
    }
}
