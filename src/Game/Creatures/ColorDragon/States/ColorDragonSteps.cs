namespace Marrowvale.Game.Creatures;

/// <summary>The step that riders and spells have in common.</summary>
public static class ColorDragonSteps
{
    /// <summary>Has a creature decide anew whether to stand or to fly, unless it is in the tray.</summary>
    public static void ResolvePosture(this Component creature)
    {
        if (creature.Get<BehaviourModelBase>() is not { m_CurModelType: not PlacementStates.Selector } behaviour)
        {
            return;
        }

        // A holder that is not told would keep it asleep, or go on filling it, wherever it went.
        if (creature.Get<Snapper>() is { } snapper && snapper.GetSnapperHolder() is { } holder)
        {
            holder.ForcedRelease(snapper);
        }
        else
        {
            behaviour.CreatePlacementModel(PlacementStates.PostDrag);
        }
    }
}
