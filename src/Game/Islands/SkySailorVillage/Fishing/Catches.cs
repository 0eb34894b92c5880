namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>How a catch turns up, on the hook and in the net alike.</summary>
internal static class Catches
{
    private const float GrowSeconds = 0.5f;

    public static Node GrowCatch(this SnapperHolder holder, ObjectInstanceCreator creator)
    {
        var caught = creator.CreateObject();
        holder.FastSnap(caught.Get<Snapper>()!);
        caught.LocalScale = Vec3.Zero;
        TweenAdaptive.Begin(caught).Stop().LocalScale(Vec3.One, GrowSeconds).Go();
        return caught;
    }

    /// <summary>A catch that was saved half grown would stay small for ever.</summary>
    public static void FinishGrowing(this SnapperHolder holder)
    {
        foreach (var caught in holder.GetSnappedSnappers().OfType<Snapper>())
        {
            caught.Get<BehaviourModelBase>()?.InstantFinalization();
            caught.Get<TweenAdaptive>()?.Stop();
            caught.Node.LocalScale = Vec3.One;
        }
    }
}
