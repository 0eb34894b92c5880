namespace Marrowvale.Game.Objects;

/// <summary>Passes a finger on to a fixed prop's components without locking the prop.</summary>
public class StandardStaticPlacementModelBase : PlacementModelBase
{
    public override void InputActionDown(Vec2 worldPos, int index) =>
        Run<InteractableObject>(part => part.ActionDown(worldPos, index));

    public override void InputActionStay(Vec2 worldPos) => Run<InteractableObject>(part => part.ActionStay(worldPos));

    public override void InputActionUp(Vec2 worldPos) => Run<InteractableObject>(part => part.ActionUp(worldPos));
}

/// <summary>Gives one finger to a part that stays where it is, such as a button, and keeps other fingers off it.</summary>
public class StandardPassInputPlacementModel : StandardDynamicPlacementModel
{
    private Vec2 m_Position;

    private string LockSession => ((DraggingPlaceModelParams)m_Parameters!).LockSession;

    public override void Construct() => m_Parent.LockBySession(LockSession);

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        m_Position = worldPos;
        Run<InteractableObject>(part => part.ActionDown(worldPos, index));
    }

    public override void InputActionStay(Vec2 worldPos)
    {
        m_Position = worldPos;
        Run<InteractableObject>(part => part.ActionStay(worldPos));
    }

    public override void InputActionUp(Vec2 worldPos) => Finalization(worldPos);

    public override void InstantFinalization()
    {
        Finalization(m_Position);
        FinalizeSuccessor();
    }

    public void Finalization(Vec2 worldPos)
    {
        m_Parent.UnLockBySession(LockSession);
        Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag));
        Run<InteractableObject>(part => part.ActionUp(worldPos));
    }
}

/// <summary>Passes a finger on to a fixed prop and lets it drag the camera too.</summary>
public class StandardStaticByPassPlacementModel : StandardStaticPlacementModelBase
{
    public override bool ByPassToCamera() => true;
}
