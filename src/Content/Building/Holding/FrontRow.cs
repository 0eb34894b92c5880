namespace Marrowvale.Content.Building;

/// <summary>
/// What is let go high up falls to the far edge of the ground. If that is behind somebody, they get it at their feet, as
/// if it had been let go over them.
/// </summary>
internal sealed class FrontRow : SnapperHolder
{
    /// <summary>Further back than anybody's own offer.</summary>
    private const float LastOfAll = 1000;

    /// <summary>In front of whatever else could hide it.</summary>
    private const float InSight = -1000;

    public static void AddTo(Island island)
    {
        var area = island.Floors.Select(floor => floor.WholeArea).Aggregate((all, floor) => all.Union(floor));
        var everywhere = new Node(nameof(FrontRow), island.Managers) { Position = area.Center.WithZ(InSight) };
        var last = new Node("LastOfAll", everywhere) { Position = area.Center.WithZ(LastOfAll) };
        everywhere.Add<FrontRow>(row => row.m_SnapTransforms = [last]);
        everywhere.Add<PhysicsSingleCircle>(body =>
            (body.m_BodyType, body.m_Radius) = (PhysicsBodyType.SnapperHolder, Math.Max(area.Width, area.Height))
        );
    }

    public override bool CanSnap(Snapper snapper) =>
        snapper.GetSnapperHolder() == null && snapper.CanBeSnapped(this) && InFrontOf(snapper) is not null;

    public override void Snap(Snapper snapper) => InFrontOf(snapper)?.Snap(snapper);

    /// <summary>The foremost of those who would hide it one after the other.</summary>
    private static FeetHolder? InFrontOf(Snapper snapper)
    {
        var feet = DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<FeetHolder>();
        var (foot, last) = (FeetHolder.LandingOf(snapper.Node), default(FeetHolder));
        while (Array.Find(feet, one => one.Covers(snapper.Node, foot) && one.CanSnap(snapper)) is { } next)
        {
            (foot, last) = (FeetHolder.FootOf(next.Owner), next);
        }
        return last;
    }
}
