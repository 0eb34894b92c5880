namespace Marrowvale.Content.Bathing;

/// <summary>Water in which things float, though not where somebody who sits in it would hide them.</summary>
internal sealed class BathWater : WaterSnapperHolder
{
    private const float HalfABather = 0.6f;

    /// <summary>In a giant's tub, nothing flies past the bather to the other end.</summary>
    private const float Farthest = 3;

    /// <summary>No animal is to look cooked in it.</summary>
    public bool IsHot;

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        base.CanSnapOnlyObjectTest(snapper)
        && !(IsHot && (snapper.Node.Has<CharacterNoGuiBase>() || snapper.Node.Has<CallOnTouch>()));

    public override bool CanSnap(Snapper snapper) => base.CanSnap(snapper) && GetFreeSpotIndex(snapper) != NoSpot;

    public override int GetFreeSpotIndex(Snapper? snapper)
    {
        var contents = GetSnappedSnappers();
        var free = Enumerable.Range(0, contents.Count).Where(i => contents[i] is null && !IsHidden(i)).ToList();
        return free.Count == 0 ? NoSpot
            : snapper is null ? free[0]
            : free.Where(i => WayTo(i) < Farthest).DefaultIfEmpty(NoSpot).MinBy(WayTo);

        float WayTo(int i) => i == NoSpot ? 0 : Math.Abs(m_SnapTransforms[i].Position.X - snapper.Node.Position.X);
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
