/*
 * Puts the neck under a finger's control for as long as the drag lasts. Construct opens the jaw
 * and lights the fire, ProcessMovement places the dragging node, and Destruct undoes the changes
 * and restores the parent noted at the start.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A finger leads the snake dragon's head about, and it breathes fire all the while.</summary>
public class SnakeDragonDragPlacementModel : StandardStaticdraggingPlacementModel
{
    private const float AboveFinger = 1.2f;

    private Node? m_PrevParent;

    private SnakeDragonDynamicBehaviour Dragon => (SnakeDragonDynamicBehaviour)m_Parent;

    public override void Construct()
    {
        m_PrevParent = GetTransform().Parent;
        Run<SnakeDragonNeckCenter>(neck =>
        {
            neck.SetAnimationAsTarget(false);
            neck.OpenJaw();
            neck.SetFire(true);
        });
        base.Construct();
        Dragon.GetAnimation().Clear();
    }

    public override void Destruct()
    {
        base.Destruct();
        // A doomed snake dragon is being removed, so its neck and parent are left alone.
        if (m_Parent.IsDoomed)
        {
            return;
        }

        Run<SnakeDragonNeckCenter>(neck =>
        {
            neck.CloseJaw();
            neck.SetFire(false);
        });
        GetTransform().SetParent(m_PrevParent);
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        var centre = Dragon.GetCenterPosition().XY;
        var point = Dragon.GetDraggingTransform();
        // The reach is limited around the centre: with a limit of 5, a finger 6 across and 8 up
        // gives 3 and 4. The lift above the finger is added afterwards, in local space.
        point.Position = centre + (mousePosition.XY - centre).LimitedTo(Dragon.GetMaxDistance());
        point.LocalPosition = point.LocalPosition.XY + Vec2.Up * AboveFinger;
    }

    public override void Displace(Vec2 displace) { }
}
