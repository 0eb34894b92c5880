namespace Marrowvale.Game.Creatures;

/// <summary>A ride parked on the ground; whatever has to fly hovers instead.</summary>
public class LeviathanInertionIdleGroundPlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        if (!this.SwitchIfMustFly(LeviathanInertionBehaviourModel.Idle))
        {
            base.Construct();
        }
    }
}
