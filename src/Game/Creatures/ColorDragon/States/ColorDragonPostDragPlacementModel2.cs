using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Game.Creatures;

/// <summary>Decides at once whether a released dragon stays in the air or comes down.</summary>
public class ColorDragonPostDragPlacementModel2 : StandardDynamicPlacementModel
{
    private const float OnTheGround = 0.1f;

    public override void Construct()
    {
        var gravity = GravityManager.Instance;
        var landing = gravity.GetGravityFallPosition(this, OwnGroundMask);
        var start = gravity.GetStartPosition(this, leviathan: false, ObjectBottomType.Ground, OwnGroundMask);
        var flies =
            landing.Collider == null
            || Vec2.Distance(start.XY, landing.ColliderPosition) > OnTheGround
            || m_Parent.IsDecided<SnapedFlyDecisionType>();
        m_Parent.CreatePlacementModel(
            flies && !m_Parent.IsDecided<StonedDecisionType>()
                ? ColorDragonBehaviourModel.PostDragFly
                : ColorDragonBehaviourModel.PostDragIdle
        );
        if (!flies && landing.Collider!.Get<RovidavBallSkipTillCollision>() is { } goal)
        {
            Run<FlipObjectDragger>(dragger => dragger.SetFlip(!goal.Right));
        }
    }
}
