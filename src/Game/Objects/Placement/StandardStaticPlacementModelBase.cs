namespace Marrowvale.Game.Objects;

/// <summary>Passes a finger on to a fixed prop's components without locking the prop.</summary>
public class StandardStaticPlacementModelBase : PlacementModelBase
{
    public override void InputActionDown(Vec2 worldPos, int index) =>
        Run<InteractableObject>(part => part.ActionDown(worldPos, index));

    public override void InputActionStay(Vec2 worldPos) => Run<InteractableObject>(part => part.ActionStay(worldPos));

    public override void InputActionUp(Vec2 worldPos) => Run<InteractableObject>(part => part.ActionUp(worldPos));
}
