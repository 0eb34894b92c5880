/*
 * Counts a dragon on the ground as standing from Construct to Destruct, and sets its main
 * animation once the base is set up.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>A dragon standing on the ground.</summary>
public class ColorDragonGroundIdlePlacementModel : CharacterIdleStandingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        ColorDragonLogic.Instance?.RegisterStanding(m_Parent);
        RefreshActionAnimation();
    }

    /// <summary>
    /// The central decision supplies the non-flying idle clip; a dragon without that decision keeps
    /// the animation it has.
    /// </summary>
    public override void RefreshActionAnimation()
    {
        if (m_Parent.Decision<DragonCentralBehaviourDecisionType>() is { } central)
        {
            Run<CharacterAnimator>(animator => animator.SetMainAnimation(central.GetAnimationForIdleNoFly()));
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        ColorDragonLogic.Instance?.UnregisterStanding(m_Parent);
    }
}
