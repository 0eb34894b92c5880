/*
 * Decides on entry whether a released bird lands or flies, and hands over at once.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A bird that is let go lands if its feet are on the ground, and flies otherwise.</summary>
public class ComplexBirdPostDragPlacementModel : StandardDynamicPlacementModel
{
    private const float LandsWithin = 0.1f;

    public override void Construct() =>
        m_Parent.CreatePlacementModel(
            this.IsOnCurrentFloor() && TouchesGround()
                ? ComplexBirdBehaviourModel.PostDragGround
                : ComplexBirdBehaviourModel.PostDragFly
        );

    private bool TouchesGround()
    {
        var landing = GravityManager.Instance.GetGravityFallPosition(this, OwnGroundMask);
        var start = GravityManager.Instance.GetStartPosition(
            this,
            leviathan: false,
            ObjectBottomType.Ground,
            OwnGroundMask
        );
        // The distance is measured in the plane and the limit is included: a gap of exactly 0.1
        // still lands, while a missing collider means flight whatever the distance.
        return landing.Collider != null && Vec2.Distance(start.XY, landing.ColliderPosition) <= LandsWithin;
    }
}
