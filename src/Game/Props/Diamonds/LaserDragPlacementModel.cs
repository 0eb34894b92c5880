/*
 * Keeps a dragged laser head within Reach of the parent noted in Construct, which ProcessMovement
 * and MoveCamera measure from and Destruct gives the node back to.
 */
namespace Marrowvale.Game.Props;

/// <summary>The laser's head under a finger: it stays within a circle around its parent.</summary>
public class LaserDragPlacementModel : StandardStaticdraggingPlacementModel
{
    private const float Reach = 2;
    private const float FurthestScrolling = 5;

    private Node m_PrevParent = null!;

    public override void Construct()
    {
        // Read before base.Construct, so that a change of parent made there can't replace the one
        // to return to.
        m_PrevParent = GetTransform().Parent!;
        base.Construct();
    }

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        // So that a save under the finger switches the beam off.
        m_Down = true;
        m_LastPosition = worldPos;
        base.InputActionDown(worldPos, index);
    }

    public override void Destruct()
    {
        base.Destruct();
        if (m_Parent != null && GetTransform().Parent != m_PrevParent)
        {
            GetTransform().SetParent(m_PrevParent);
        }
    }

    public override void RegisterInputDragging() { }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        base.ProcessMovement(mousePosition, instant);
        var pivot = m_PrevParent.Position;
        // Overrides the place the base call chose: with the parent at (1, 1) and the finger at (5,
        // 1), the offset (4, 0) is cut to (2, 0) and the head sits at (3, 1).
        GetTransform().Position = pivot + (Vec3)(mousePosition.XY - pivot.XY).LimitedTo(Reach);
    }

    public override void MoveCamera(Vec3 worldPos)
    {
        if (Vec2.Distance(worldPos.XY, m_PrevParent.Position.XY) < FurthestScrolling)
        {
            base.MoveCamera(worldPos);
        }
    }
}
