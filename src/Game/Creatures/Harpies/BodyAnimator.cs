namespace Marrowvale.Game.Creatures;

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
