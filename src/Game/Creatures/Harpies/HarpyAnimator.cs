namespace Marrowvale.Game.Creatures;

/// <summary>Poses the harpy's upper half, and passes clips on to her bird's body and legs.</summary>
public class HarpyAnimator : CharacterAnimator
{
    public const string Lay = "Lay";

    public LegAnimator m_LegsAnimator = null!;
    public BodyAnimator m_BodyAnimator = null!;

    private string m_LastBodyAnimation = CharacterAnimations.Idle;

    public override void OnActivate()
    {
        SetBodyAnimation(m_LastBodyAnimation);
        base.OnActivate();
    }

    public override void SetMainAnimation(string animation)
    {
        if (animation == Lay)
        {
            SetBodyAnimation(Lay);
            animation = CharacterAnimations.Idle;
        }

        base.SetMainAnimation(animation);
    }

    /// <summary>While the component is off, the name is kept for when it comes back.</summary>
    public void SetBodyAnimation(string animation)
    {
        if (string.IsNullOrEmpty(animation))
        {
            return;
        }

        m_LastBodyAnimation = animation;
        if (!IsRunning)
        {
            return;
        }

        var legsKnowIt =
            animation
            is CharacterAnimations.Dancing
                or Lay
                or CharacterAnimations.Fly
                or CharacterAnimations.IdleStatic;
        m_LegsAnimator.SetMainAnimation(legsKnowIt ? animation : CharacterAnimations.Idle);
        m_BodyAnimator.SetMainAnimation(animation == CharacterAnimations.Chair ? Lay : animation);
    }
}

/// <summary>Fades between the clips of the harpy's legs.</summary>
public class LegAnimator : InteractableObject
{
    public ClipPlayer m_Animation = null!;

    public virtual void SetMainAnimation(string animation) =>
        m_Animation.CrossFade(animation, BodyAnimator.FadeSeconds);
}

/// <summary>Fades between the clips of the harpy's trunk, wings and tail.</summary>
public class BodyAnimator : InteractableObject
{
    public const float FadeSeconds = 0.4f;

    public ClipPlayer m_Animation = null!;

    public virtual void SetMainAnimation(string animation) =>
        m_Animation.CrossFade(
            animation is CharacterAnimations.IdleStatic or HarpyAnimator.Lay or CharacterAnimations.Fly
                ? animation
                : CharacterAnimations.Idle,
            FadeSeconds
        );
}
