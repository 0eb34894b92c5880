namespace Marrowvale.Content.Building;

internal static class Falls
{
    /// <summary>Lets a thing come down where it would if it had been let go at another place, but not out of the tray.</summary>
    public static void FallFrom(this InteractableObject thing, Vec3 place)
    {
        if (thing.Get<ObjectToGUIBase>() is { m_InGui: true })
        {
            return;
        }
        thing.Run<BehaviourModelBase>(behaviour =>
            behaviour.CreatePlacementModel(
                PlacementStates.UnMountForced,
                parameters: new StandardForcedUnmountPlacementModelParams(place)
            )
        );
    }
}
