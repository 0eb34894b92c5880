/*
 * Picks the hovering dragon's animation from its central decision, and changes nothing without
 * one.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>A dragon that stands in the air, beating its wings.</summary>
public class DragonIdleStandingPlacementModel : CharacterIdleStandingPlacementModel
{
    public override void RefreshActionAnimation()
    {
        if (m_Parent.Decision<CentralBehaviourDecisionTypeBase>()?.GetAnimationForIdle() is { } idle)
        {
            // Only Idle becomes Fly; the IdleStatic of a stone dragon passes through.
            var pose = idle == CharacterAnimations.Idle ? CharacterAnimations.Fly : idle;
            Run<CharacterAnimator>(animator => animator.SetMainAnimation(pose));
        }
    }
}
