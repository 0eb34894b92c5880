namespace Marrowvale.Game.Creatures;

/// <summary>Fades between the eagle's clips; it has none for being dragged or standing still.</summary>
public class EagleAnimator : CharacterAnimator
{
    private const float FadeSeconds = 0.4f;

    public ClipPlayer m_Animation = null!;

    /// <summary>A name that came while the eagle was on another floor would count as a repeat, and never play.</summary>
    public override void OnActivate()
    {
        base.OnActivate();
        m_Animation.CrossFade(m_LastAnimationName, FadeSeconds);
    }

    public override void SetMainAnimation(string animation)
    {
        var clip = animation is CharacterAnimations.Dragging or CharacterAnimations.IdleStatic
            ? CharacterAnimations.Idle
            : animation;
        if (string.IsNullOrEmpty(clip) || clip == m_LastAnimationName)
        {
            return;
        }

        if (IsRunning)
        {
            m_Animation.CrossFade(clip, FadeSeconds);
        }

        m_LastAnimationName = clip;
    }
}
