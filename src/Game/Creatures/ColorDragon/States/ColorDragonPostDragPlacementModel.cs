namespace Marrowvale.Game.Creatures;

/// <summary>A fall that a dragon with a rider breaks off at its first step.</summary>
public class ColorDragonPostDragPlacementModel : StandardGravityPlacementModel
{
    public bool m_SwitchToAuto = true;

    public override void Construct()
    {
        base.Construct();
        SetProcessing(true);
    }

    public override void FixedUpdate() =>
        m_Parent.CreatePlacementModel(
            m_Parent.IsDecided<SnapedFlyDecisionType>()
                ? ColorDragonBehaviourModel.PostDragFly
                : ColorDragonBehaviourModel.PostDragIdle
        );
}
