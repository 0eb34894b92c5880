/*
 * Eases the gun to a clamped target on each movement call, while its Z is taken from the drag
 * parent.
 */
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The paint gun follows the finger, within a box around the end of its hose.</summary>
public class GardensGunDragPlacementModel : TubeDragPlacementModel
{
    private const float HeightShare = 0.6f;
    private const float FollowSeconds = 0.05f;

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        var gun = (GardensGunBehaviourModel)m_Parent;
        var origin = gun.m_Origin.Position.XY;
        // With a distance of 5 the gun may go 5 units to either side, but only 3 up or down.
        var reach = new Vec2(1, HeightShare) * gun.m_Distance;
        var wanted = (mousePosition + gun.GetDragCenterPosition() - GetTransform().Position).XY;
        var target = Vec2.Min(Vec2.Max(wanted, origin - reach), origin + reach);
        TweenAdaptive.Begin(GetTransform()).Position(target.WithZ(m_DragParent!.Position.Z), FollowSeconds).Go();
    }
}
