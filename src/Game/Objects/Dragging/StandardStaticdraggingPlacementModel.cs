namespace Marrowvale.Game.Objects;

/// <summary>A drag that leaves the object under its own parent, for things that are pulled along rather than lifted.</summary>
public class StandardStaticdraggingPlacementModel : StandardDraggingPlacementModel
{
    public override Node CreateDragParent(string type) => GetTransform();

    public override void InputActionDown(Vec2 worldPos, int index) =>
        Run<InteractableObject>(part => part.ActionDown(worldPos, index));

    public override void RegisterInputDragging() { }

    public override void DestroyDragObject() { }
}
