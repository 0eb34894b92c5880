/*
 * Moves a held ship towards the finger and leaves it a velocity for the state that follows. A
 * press records the finger's position, each held step goes through ProcessMovement, which also
 * stores the finger's latest step in the ship as its inertion, and a release refreshes the bodies
 * on both sides of the base call. The press has to come first, because the first step is measured
 * from it.
 */
namespace Marrowvale.Game.Kits;

/// <summary>A built ship on a finger, which it follows no faster than its speed allows.</summary>
public class ConstructableShipDragPlacementModel : StandardDraggingPlacementModel
{
    private const int FramesPerRefresh = 9;

    private Vec3 m_PrevMousePosition;

    private ConstructableShipBehaviourModel Ship => (ConstructableShipBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        Ship.ShowButtons(true);
    }

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        base.InputActionDown(worldPos, index);
        m_PrevMousePosition = worldPos;
    }

    public override void InputActionStay(Vec2 worldPos)
    {
        m_LastPosition = worldPos;
        ProcessMovement(worldPos, instant: false);
        if (AdvancedTime.Instance.m_Frame % FramesPerRefresh == 0)
        {
            RefreshOwnBodies();
        }

        Run<InteractableObject>(part => part.ActionStay(worldPos));
        MoveCamera(worldPos);
    }

    public override void InputActionUp(Vec2 worldPos)
    {
        // Holders are asked within the release, and must not go by where the ship was eight frames ago.
        RefreshOwnBodies();
        base.InputActionUp(worldPos);
        RefreshOwnBodies();
    }

    public override void InstantFinalization()
    {
        // Hovering takes the velocity over within the call.
        Ship.SetInertion(Vec2.Zero);
        base.InstantFinalization();
    }

    public override void Destruct()
    {
        base.Destruct();
        Ship.ShowButtons(false);
        if (DestinationManager.Instance != null && !GetTransform().IsDoomed)
        {
            GetTransform().SetParent(DestinationManager.Instance.m_GameWorldTransform);
        }
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        var node = GetTransform();
        var target = mousePosition.XY - m_StartDragPosition + m_StartDragObjectPosition;
        // The cap grows with the camera's view, so a ship keeps its pace on the screen at any
        // zoom: with a Speed of 2 and a Delta of 0.02, a size of 10 allows 0.4 units and a size of
        // 20 allows 0.8.
        var step = CameraControll.Instance.GetOrthoSize() * DragParameters.Speed * Clock.Delta;
        var place = instant ? target : Vec2.MoveTowards(node.LocalPosition.XY, target, step);
        node.LocalPosition = place.WithZ(node.LocalPosition.Z);

        // This is the finger's step and not the ship's, so a ship held back by the cap still gets
        // the finger's full velocity.
        Ship.SetInertion((mousePosition - m_PrevMousePosition).XY);
        m_PrevMousePosition = mousePosition;
    }
}
