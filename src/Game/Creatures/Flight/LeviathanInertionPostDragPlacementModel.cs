namespace Marrowvale.Game.Creatures;

/// <summary>The release of a flier: it glides on, or falls if it cannot fly just now.</summary>
public class LeviathanInertionPostDragPlacementModel : StandardGravityPlacementModel
{
    /// <summary>A ride also drops by itself when its rider is carried off in the air.</summary>
    protected override bool FallsOutOfHold =>
        base.FallsOutOfHold
        || m_Parent.LastModelType is LeviathanInertionBehaviourModel.Idle or LeviathanInertionBehaviourModel.Gravity;

    public override void Construct()
    {
        if (!this.SwitchIfMustFly(LeviathanInertionBehaviourModel.Gravity))
        {
            base.Construct();
        }
    }
}
