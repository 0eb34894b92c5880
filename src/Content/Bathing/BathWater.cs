namespace Marrowvale.Content.Bathing;

/// <summary>Water in which things float, though not where somebody who sits in it would hide them.</summary>
internal sealed class BathWater : WaterSnapperHolder
{
    private const float HalfABather = 0.6f;

    /// <summary>Nothing flies to the other end of a giant's tub.</summary>
    private const float Farthest = 4;

    private const float BesidePot = 1.3f;

    /// <summary>The middle of what floats on a spot.</summary>
    private const float Afloat = 0.4f;

    /// <summary>What is no further behind somebody is still seen.</summary>
    private const float Edge = 0.3f;

    /// <summary>
    /// No animal is to look cooked in it: it is put down beside it, and not before the fire. So is a pail, which could hold
    /// one.
    /// </summary>
    public bool IsHot;

    /// <summary>
    /// What is let go so close to a bather is meant for their hands, and all else for the water, as long as the last spot is
    /// drawn before the bather.
    /// </summary>
    public float BathersRoom;

    public override bool CanSnap(Snapper snapper) => base.CanSnap(snapper) && GetFreeSpotIndex(snapper) != NoSpot;

    /// <summary>A witch also cooks hats.</summary>
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        base.CanSnapOnlyObjectTest(snapper) || (IsHot && snapper.Node.Has<HatMount>());

    public override int GetFreeSpotIndex(Snapper? snapper)
    {
        var contents = GetSnappedSnappers();
        var free = Enumerable.Range(0, contents.Count).Where(i => contents[i] is null && !IsHidden(i)).ToList();
        return free.Count == 0 ? NoSpot
            : snapper is null ? (BathersRoom > 0 ? contents.Count - 1 : free[0])
            : Math.Abs(FromBather(snapper.Node)) < BathersRoom ? NoSpot
            : free.Where(i => WayTo(i) < Farthest && !IsPastBather(snapper, i) && !IsBehindSomebody(i))
                .DefaultIfEmpty(NoSpot)
                .MinBy(WayTo);

        float WayTo(int i) => i == NoSpot ? 0 : Math.Abs(m_SnapTransforms[i].Position.X - snapper.Node.Position.X);
    }

    public override void Snap(Snapper snapper)
    {
        if (
            !IsHot
            || !(IsAlive(snapper.Node) || snapper.Node.GetBelow<UnlimitedAnySnapperHolder>() is not null)
            || snapper.Get<BehaviourModelBase>()?.GetCurModel() is not StandardGravityPlacementModel fall
        )
        {
            base.Snap(snapper);
            return;
        }
        var (from, pot) = (snapper.Node.Position, Node.Position);
        var beside = new Vec3(
            pot.X + MathF.CopySign(BesidePot, from.X - pot.X),
            from.Y + pot.Y - FeetHolder.FootOf(snapper.Node),
            from.Z
        );
        FeetHolder.Drop(snapper, Crowd.PlaceBelow(snapper.Node, fall, beside));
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

    /// <summary>Frogs and the like are known by the face that they keep free.</summary>
    private static bool IsAlive(Node thing) =>
        thing.Has<CallOnTouch>() || thing.Has<Alive>() || thing.GetBelow<FeetHolder>() is { m_Aside: > 0 };

    private bool IsHidden(int index) => FromBather(m_SnapTransforms[index]) is > -HalfABather and < HalfABather;

    /// <summary>Whether somebody sits between a thing and a spot.</summary>
    private bool IsPastBather(Snapper thing, int index) =>
        FromBather(thing.Node) is var side
        && Math.Abs(side) > HalfABather
        && side * FromBather(m_SnapTransforms[index]) < 0;

    /// <summary>Nothing is to be lost behind whoever stands before the tub.</summary>
    private bool IsBehindSomebody(int index)
    {
        var (place, depth) = (m_SnapTransforms[index].Position.XY + Vec2.Up * Afloat, Crowd.DepthOf(Node));
        return Array.Exists(
            DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<CharacterBase>(),
            person =>
                !person.Node.IsWithin(Node)
                && Crowd.DepthOf(person.Node) < depth
                && Faces.DrawnArea(person.Node).Grown(-Edge).Contains(place)
        );
    }

    /// <summary>How far to the right of whoever sits in it.</summary>
    private float FromBather(Node thing) =>
        GetAllBelow<BathSeat>() is [var seat, ..] && seat.GetSnappedCount() > 0
            ? thing.Position.X - seat.Node.Position.X
            : float.PositiveInfinity;
}
