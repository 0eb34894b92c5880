namespace Marrowvale.Game.Creatures;

/// <summary>The steps of getting on a ride that its mounts and seats have in common.</summary>
public static class RideSteps
{
    /// <summary>Switches the object to a state, whoever has it locked.</summary>
    public static void ForceInto(this AdvancedBehaviour_Old part, string state) =>
        part.Run<BehaviourModelBase>(behaviour =>
        {
            behaviour.UnLockForced();
            behaviour.CreatePlacementModel(state);
        });

    /// <summary>Takes a character out of whatever seat it is in.</summary>
    public static void LeaveSeat(this ObjectBase character) =>
        character.Run<Snapper>(snapper => snapper.GetSnapperHolder()?.ForcedRelease(snapper));
}
