namespace Marrowvale.Game.Characters;

/// <summary>The animator of a sheep (avis): like the horse's, but it also switches while it is off.</summary>
public class AvisAnimator : HorseAnimator
{
    public override void SetMainAnimation(string animation)
    {
        if (animation == m_LastAnimationName)
        {
            return;
        }

        StopLastAnimation();
        Switch(animation, true);
        m_LastAnimationName = animation;
    }
}
