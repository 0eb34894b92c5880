namespace Marrowvale.Game.Islands.Castle;

/// <summary>A two-handed thing whose parts each go to a place on the body: all of them, or none.</summary>
public class DepartableAM : BodyMount
{
    private List<DepartObject> Parts =>
        SceneObjectHelper.FindComponentsWithTreeException<DepartObject, ObjectBase>(Node);

    public override void DoInteractionSilent(CharacterTrigger trigger)
    {
        base.DoInteractionSilent(trigger);
        if (trigger.GetParentCharacter() is { } character)
        {
            Parts.ForEach(part => part.Move(character.Node, character is GiantCharacter));
        }

        if (!IsAllDeparted())
        {
            DepartBack();
        }

        RefreshBodies();
    }

    public override void FinishInteraction(CharacterTrigger trigger)
    {
        DepartBack();
        RefreshBodies();
    }

    public bool IsAllDeparted() => Parts is { Count: > 0 } parts && parts.TrueForAll(part => part.IsMoved());

    public void DepartBack() => Parts.ForEach(part => part.MoveBack());

    protected static bool IsInteractable(CharacterTrigger trigger) =>
        trigger is CharacterTriggerBody body && body.IsInteractable();

    protected bool CanBePerformedBy(CharacterTrigger trigger) => IsInteractable(trigger) && IsAllDeparted();

    private void RefreshBodies() => Run<PhysicsBody>(body => body.Refresh());
}
