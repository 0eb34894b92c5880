namespace Marrowvale.Content.Building;

/// <summary>
/// What is let go high up falls to the far edge of the ground. If that is behind somebody, it falls at their feet instead,
/// as if it had been let go over them.
/// </summary>
internal sealed class FrontRow : InteractableObject
{
    /// <summary>Further back than anybody's own offer.</summary>
    private const float LastOfAll = 1000;

    public override void ActionUp(Vec3 mousePosition)
    {
        if (Get<ObjectToGUIBase>() is not { m_InGui: true } && FindPlace(Get<Snapper>()!) is { } feet)
        {
            AddInteraction(this, this, () => feet.Snap(Get<Snapper>()!), LastOfAll);
        }
    }

    /// <summary>The foremost of those who would hide it one after the other.</summary>
    private static FeetHolder? FindPlace(Snapper thing)
    {
        if (thing.Get<BehaviourModelBase>()?.GetCurModel() is not StandardGravityPlacementModel)
        {
            return null;
        }

        var others = DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<FeetHolder>();
        var (foot, last) = (FeetHolder.LandingOf(thing.Node), default(FeetHolder));
        while (Array.Find(others, one => one.Covers(thing.Node, foot) && one.CanSnap(thing)) is { } next)
        {
            (foot, last) = (next.Front, next);
        }
        return last;
    }
}
