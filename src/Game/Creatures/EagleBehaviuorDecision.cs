namespace Marrowvale.Game.Creatures;

/// <summary>The decisions of the eagle: those of a figure, and two reasons to fly.</summary>
public class EagleBehaviuorDecision : CharacterBehaviourDecision
{
    public EagleBehaviuorDecision()
    {
        Add(new SnapedFlyDecisionType());
        Add(new AirFlyDecisionType());
        Remove<CentralBehaviourDecisionType>();
        Add(new EagleCentralBehaviourDecisionType());
    }
}

/// <summary>The eagle flies, dances or idles.</summary>
public class EagleCentralBehaviourDecisionType : CentralBehaviourDecisionType
{
    private bool IsFlying => m_Parent.IsOn<SnapedFlyDecisionType>() || m_Parent.IsOn<AirFlyDecisionType>();

    public override string GetAnimationForIdle() => IsFlying ? CharacterAnimations.Fly : DancingOrIdle();

    public override string GetAnimationForDrag() => IsFlying ? CharacterAnimations.Fly : CharacterAnimations.Idle;
}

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

/// <summary>The eagle laughs whenever it has no clip for what it feels.</summary>
public class EagleEmotions : CharacterEmotions
{
    public override MotionClip? GetClipByType(string name) =>
        base.GetClipByType(name) ?? base.GetClipByType(nameof(ExpressionType.Laugh));
}
