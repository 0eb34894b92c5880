/*
 * Keeps one main animation on at a time: SetMainAnimation clears the bool named by
 * m_LastAnimationName, raises the next and remembers its name for the following call.
 */
using static Marrowvale.Game.Characters.CharacterAnimations;

namespace Marrowvale.Game.Characters;

/// <summary>An animator without layers, in which each main animation but the idle is a bool of its name.</summary>
public class HorseAnimator : CharacterAnimator
{
    public override void Init() => SetMainAnimation(Idle);

    public override void ResetState()
    {
        StopLastAnimation();
        base.ResetState();
    }

    public override void SetMainAnimation(string animation)
    {
        if (string.IsNullOrEmpty(animation))
        {
            return;
        }

        // While it is off, only the name is kept and no bool changes.
        if (IsRunning)
        {
            StopLastAnimation();
            if (animation == Dancing)
            {
                // Set before the bool, so that the index is in place when the dance starts.
                m_Animator?.SetInt(DanceIndex, 0);
            }

            Switch(animation, true);
        }

        m_LastAnimationName = animation;
    }

    public virtual void StopLastAnimation() => Switch(m_LastAnimationName, false);

    protected void Switch(string animation, bool on)
    {
        // Going from Dancing to Idle therefore only clears Dancing.
        if (animation is not (Idle or ""))
        {
            m_Animator?.SetBool(animation, on);
        }
    }
}
