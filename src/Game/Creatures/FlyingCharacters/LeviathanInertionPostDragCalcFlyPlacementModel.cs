namespace Marrowvale.Game.Creatures;

/// <summary>The release of a winged character: let go in the air it flies, on the ground it stands.</summary>
public class LeviathanInertionPostDragCalcFlyPlacementModel : StandardGravityPlacementModel
{
    public override void Construct()
    {
        m_Parent.Decide<AirFlyDecisionType>(IsAirborne() || m_Parent.IsDecided<SnapedFlyDecisionType>());
        if (!this.SwitchIfMustFly(LeviathanInertionBehaviourModel.Gravity))
        {
            base.Construct();
        }
    }

    private bool IsAirborne()
    {
        var gravity = GravityManager.Instance;
        var landing = gravity.GetGravityFallPosition(this, OwnGroundMask);
        return gravity.IsAirborne(this, landing, OwnGroundMask);
    }
}
