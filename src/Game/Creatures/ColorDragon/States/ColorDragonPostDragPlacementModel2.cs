/*
 * Passes a released dragon straight on to PostDragFly or PostDragIdle, and turns one that lands on
 * a goal.
 */
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Game.Creatures;

/// <summary>Decides at once whether a released dragon stays in the air or comes down.</summary>
public class ColorDragonPostDragPlacementModel2 : StandardDynamicPlacementModel
{
    public override void Construct()
    {
        var landing = this.FindLanding();
        var flies = this.IsAirborne(landing) || m_Parent.IsDecided<SnapedFlyDecisionType>();
        // Stone overrides flight: a stoned dragon let go in mid-air gets PostDragIdle, yet flies
        // stays true, so the landing's collider is not read below.
        m_Parent.CreatePlacementModel(
            flies && !m_Parent.IsDecided<StonedDecisionType>()
                ? ColorDragonBehaviourModel.PostDragFly
                : ColorDragonBehaviourModel.PostDragIdle,
            parameters: m_Parameters
        );
        if (!flies && landing.Collider!.Get<RovidavBallSkipTillCollision>() is { } goal)
        {
            Run<FlipObjectDragger>(dragger => dragger.SetFlip(!goal.Right));
        }
    }
}
