namespace Marrowvale.Game.Creatures;

/// <summary>The release of a flier: it glides on, or falls if it cannot fly just now.</summary>
public class LeviathanInertionPostDragPlacementModel : StandardGravityPlacementModel
{
    public override void Construct()
    {
        if (!this.SwitchIfMustFly(LeviathanInertionBehaviourModel.Gravity))
        {
            base.Construct();
        }
    }
}
