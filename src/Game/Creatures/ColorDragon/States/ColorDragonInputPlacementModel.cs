/*
 * Turns a dragged dragon while it overlaps a snap zone whose holder wants the other facing. Zones
 * are gathered once as the drag state starts, then tested at each InputActionStay.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>The drag of a colour dragon, which turns to suit the holder that it comes near.</summary>
public class ColorDragonInputPlacementModel : InputCharacterDraggingPlacementModel
{
    private ColorDragonSnapZone[] m_Zones = [];

    public override void Construct()
    {
        base.Construct();
        m_Zones = Stage.FindAll<ColorDragonSnapZone>();
    }

    public override void InputActionStay(Vec2 worldPos)
    {
        base.InputActionStay(worldPos);
        var dragger = m_Parent.Get<FlipObjectDragger>()!;
        foreach (var zone in m_Zones)
        {
            // A null flip means that the holder asks for no facing. The collision query comes
            // last, so it runs only when a turn would change something.
            if (zone.GetHolder().GetDirection().Flip() is { } wanted && wanted != dragger.GetFlip() && IsIn(zone))
            {
                dragger.SetFlip(wanted);
            }
        }
    }

    private bool IsIn(ColorDragonSnapZone zone)
    {
        zone.GetBody().Refresh();
        foreach (var body in PhysicsBroadphase.Instance.GetCollisions(zone.GetBody(), PhysicsBodyType.Click))
        {
            // Comparing roots lets a hit on a child body count as the dragon.
            if (body.GetRoot() == GetTransform())
            {
                return true;
            }
        }

        return false;
    }
}
