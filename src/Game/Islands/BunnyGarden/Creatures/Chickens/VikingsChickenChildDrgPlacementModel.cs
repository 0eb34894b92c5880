namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The drag of a chick, which slips from the finger at the edge of its yard and over the tray.</summary>
public class VikingsChickenChildDrgPlacementModel : InputCharacterDraggingPlacementModel
{
    public override void InputActionStay(Vec2 worldPos)
    {
        base.InputActionStay(worldPos);
        if (!m_Destructed)
        {
            return;
        }

        // The lifting of the finger will not reach the chick any more, so tray and parts are let go of here.
        if (TrayItem is { m_InGui: true } item)
        {
            item.MoveObjectToGame();
        }

        Run<InteractableObject>(part => part.ActionUp(worldPos));
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        var node = GetTransform();
        var before = node.LocalPosition;
        base.ProcessMovement(mousePosition, instant);
        if (GroundPath.Instance != null && !GroundPath.Instance.IsInDragPerimeter(node.Position))
        {
            node.LocalPosition = before;
            Drop();
        }

        this.PlayChickClip(AnimalSteps.IdleClip);
    }

    public override void MoveToGui() => Drop();

    public void Drop()
    {
        m_Parent.UnLockForced();
        m_Parent.CreatePlacementModel(PlacementStates.PostDrag);
    }
}
