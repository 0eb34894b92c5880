namespace Marrowvale.Game.Creatures;

/// <summary>Fades between the clips of the harpy's legs.</summary>
public class LegAnimator : InteractableObject
{
    public ClipPlayer m_Animation = null!;

    public virtual void SetMainAnimation(string animation) =>
        m_Animation.CrossFade(animation, BodyAnimator.FadeSeconds);
}
