/*
 * Marks a hovering character as airborne before refreshing its animation, because the choice of
 * clip can depend on that decision.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>A winged character hovering.</summary>
public class LeviathanInertionCharacterIdlePlacementModel : LeviathanInertionIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        m_Parent.Decide<AirFlyDecisionType>(true);
        RefreshActionAnimation();
    }

    public override void RefreshActionAnimation() => this.PlayIdleAnimation();
}
