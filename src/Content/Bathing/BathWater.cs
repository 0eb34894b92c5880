namespace Marrowvale.Content.Bathing;

/// <summary>Water in which things float, though not where somebody who sits in it would hide them.</summary>
internal sealed class BathWater : WaterSnapperHolder
{
    private const float HalfABather = 0.6f;

    /// <summary>No animal is to look cooked in it.</summary>
    public bool IsHot;

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        base.CanSnapOnlyObjectTest(snapper)
        && !(IsHot && (snapper.Node.Has<CharacterNoGuiBase>() || snapper.Node.Has<CallOnTouch>()));

    public override int GetFreeSpotIndex(Snapper? snapper)
    {
        var contents = GetSnappedSnappers();
        var free = Enumerable.Range(0, contents.Count).Where(i => contents[i] is null && !IsHidden(i)).ToList();
        return free.Count == 0 ? NoSpot
            : snapper is null ? free[0]
            : free.MinBy(i => Vec2.Distance(m_SnapTransforms[i].Position.XY, snapper.Node.Position.XY));
    }

    /// <summary>Lets fall out what would be lost behind the bather.</summary>
    public void MakeWay()
    {
        foreach (var (i, thing) in GetSnappedSnappers().Index())
        {
            if (IsHidden(i))
            {
                ReleaseForced(thing);
            }
        }
    }

    private bool IsHidden(int index) =>
        GetAllBelow<BathSeat>() is [var seat, ..]
        && seat.GetSnappedCount() > 0
        && Math.Abs(seat.Node.Position.X - m_SnapTransforms[index].Position.X) < HalfABather;
}
