/*
 * Drives the baby's poses by setting bool flags on the animator, starting from idle.
 * SetMainAnimation first clears the flag named by m_LastAnimationName, then sets the one for the
 * new pose and remembers the requested name for the next change.
 */
using static Marrowvale.Game.Characters.CharacterAnimations;

namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The animator of the baby, who can only sit, lie, slide and keep still.</summary>
public class BabyAnimator : CharacterAnimator
{
    private const string Lay = "Lay";
    private const string WaterSlide = "WaterSlide";

    public override void Init() => SetMainAnimation(Idle);

    public override void ResetState()
    {
        StopLastAnimation();
        base.ResetState();
    }

    public override void SetMainAnimation(string animation)
    {
        // Asking for the current pose again returns before any flag is touched.
        if (animation == m_LastAnimationName)
        {
            return;
        }

        StopLastAnimation();
        switch (animation)
        {
            case Idle:
                // Idle has no flag of its own here; it is reached by lowering the pose flags.
                Array.ForEach([Chair, Lay, WaterSlide], flag => m_Animator?.SetBool(flag, false));
                break;
            case "FrogSlide":
                m_Animator?.SetBool(WaterSlide, true);
                break;
            case Chair or Lay or IdleStatic:
                m_Animator?.SetBool(animation, true);
                break;
        }

        m_LastAnimationName = animation;
    }

    public void StopLastAnimation()
    {
        // Idle and the empty name are skipped, as neither stands for a raised flag.
        if (m_LastAnimationName is not (Idle or ""))
        {
            m_Animator?.SetBool(m_LastAnimationName, false);
        }
    }
}
