namespace Marrowvale.Content.Building;

internal static class Falls
{
    /// <summary>Lets a thing come down where it would if it had been let go at another place.</summary>
    public static void FallFrom(this InteractableObject thing, Vec3 place) =>
        thing.Run<BehaviourModelBase>(behaviour =>
            behaviour.CreatePlacementModel(
                PlacementStates.UnMountForced,
                parameters: new StandardForcedUnmountPlacementModelParams(place)
            )
        );
}
