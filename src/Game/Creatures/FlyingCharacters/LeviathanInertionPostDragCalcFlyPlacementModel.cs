namespace Marrowvale.Game.Creatures;

/// <summary>The release of a winged character: let go in the air it flies, on the ground it stands.</summary>
public class LeviathanInertionPostDragCalcFlyPlacementModel : StandardGravityPlacementModel
{
    public override void Construct()
    {
        m_Parent.Decide<AirFlyDecisionType>(
            this.IsAirborne(this.FindLanding()) || m_Parent.IsDecided<SnapedFlyDecisionType>()
        );
        if (!this.SwitchIfMustFly(LeviathanInertionBehaviourModel.Gravity))
        {
            base.Construct();
        }
    }
}
