namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A release that simply drops a ball, unless it has to fly.</summary>
public class RovidavBallPostDragPlacementModel : StandardGravityPlacementModel
{
    public override void Construct()
    {
        if (!this.SwitchIfMustFly(LeviathanInertionBehaviourModel.Gravity))
        {
            base.Construct();
        }
    }
}
