/*
 * The base poses the figure first; then the harpy's central decision, if she has one, picks the
 * body clip: stone before flight, flight before dancing or idling.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>The harpy at rest in the air.</summary>
public class HarpyIdleStandingPlacementModel : CharacterIdleStandingPlacementModel
{
    public override void RefreshActionAnimation()
    {
        base.RefreshActionAnimation();
        if (m_Parent.Decision<HarpyCentralBehaviourDecisionType>() is { } decision)
        {
            Run<HarpyAnimator>(animator => animator.SetBodyAnimation(decision.GetBodyAnimationForIdle()));
        }
    }
}
