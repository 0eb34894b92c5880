namespace Marrowvale.Game.Islands.Castle;

/// <summary>The barn, in whose straw any number of people and animals lie down, some of them side by side.</summary>
public class FarmHouseSH : UnlimitedSnapperHolderDouble
{
    public const string Lay = "Lay";

    private const float SlideSeconds = 0.4f;

    /// <summary>People lie on their hips, with the head to the left.</summary>
    private const float HipsBesideMiddle = 0.85f;
    private const float GiantsHipsBesideMiddle = 1.8f;

    /// <summary>The first places are in the back row, and horses lie before it.</summary>
    private const int BackRow = 2;

    /// <summary>A horse lies a little to the right, and the second animal behind it moves up, to look past a rider.</summary>
    private const float HorseBesideMiddle = 0.3f;
    private const float MovesUp = 0.6f;

    /// <summary>Beside people animals lie on the right, before the legs: a hat would hide them behind a head.</summary>
    private const float LegsBesideMiddle = 0.7f;

    /// <summary>With people there, the left places come first, and the back row lies before the front one's hats.</summary>
    private static readonly int[] s_leftFirst = [2, 0, 3, 1];

    /// <summary>The usable width of a place.</summary>
    public float m_Width;

    private readonly List<Vec3> m_LocalPositions = [];

    /// <summary>How far beside the middle of each place its guest lies.</summary>
    private float[] _displacements = [];

    public override void Init()
    {
        base.Init();
        m_LocalPositions.AddRange(m_SnapTransforms.Select(spot => spot.LocalPosition));
        _displacements = new float[m_LocalPositions.Count];
    }

    public override bool CanSnapOnlyObjectTest(Snapper snapper) => snapper.Node.Has<CharacterBase>();

    /// <summary>Rows fill in order: the nearest one would change as soon as <see cref="Snap"/> has shifted it.</summary>
    public override int GetFreeSpotIndex(Snapper? snapper) => GetSnappedSnappers().FindIndex(guest => guest == null);

    public override void Snap(Snapper snapper)
    {
        ShrinkObjects(towardStart: true);
        if (GetFreeSpotIndex(snapper) is not NoSpot and var index)
        {
            MakeBed(snapper, index);
        }
        base.Snap(snapper);
        MakeWay(SlideSeconds);
    }

    public override void SnapSilent(Snapper snapper)
    {
        ShrinkObjects(towardStart: true);
        base.SnapSilent(snapper);
        if (m_SnapTransforms.IndexOf(snapper.Node.Parent!) is not NoSpot and var index)
        {
            m_SnapTransforms[index].LocalPosition = BedOf(snapper, index);
        }
        LayDown(snapper);
        ShrinkObjects(towardStart: true);
        MakeWay(0);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        ShrinkObjects(towardStart: true);
        MakeWay(SlideSeconds);
    }

    public override void RestoreObjectFromStack(Node source, int index)
    {
        MakeBed(source.Get<Snapper>()!, index);
        base.RestoreObjectFromStack(source, index);
    }

    public override void RestoreQueue() => RefillSpots(ShrinkCopy);

    /// <summary>People lie in the middle of their place, and animals anywhere in it.</summary>
    public float GetDisplacementForObject(Snapper snapper)
    {
        if (IsPerson(snapper))
        {
            return 0;
        }
        var play = (m_Width - WidthOf(snapper)) / 2;
        return play > 0 ? Rng.Range(-play, play) : 0;
    }

    /// <summary>Everybody with a free place beside them moves up by one.</summary>
    public void ShrinkObjects(bool towardStart)
    {
        var last = m_SnapTransforms.Count - 1;
        for (var i = 0; i < last; i++)
        {
            ShrinkCopy(towardStart ? i : last - i, towardStart ? i + 1 : last - i - 1);
        }
    }

    /// <summary>A guest slides into a free place, and lies as far beside its middle as before.</summary>
    public void ShrinkCopy(int to, int from)
    {
        var (target, source) = (m_SnapTransforms[to], m_SnapTransforms[from]);
        if (target.Children.Count > 0 || source.Children.Count == 0)
        {
            return;
        }
        target.LocalPosition = source.LocalPosition;
        _displacements[to] = _displacements[from];
        var bed = BedOf(source.Children[0].Get<Snapper>(), to);
        TweenAdaptive.Begin(target).Stop().LocalPosition(bed, SlideSeconds).Go();
        foreach (var guest in source.ChildrenSnapshot())
        {
            guest.SetParent(target, keepWorldPose: false);
        }
    }

    private static void LayDown(Snapper snapper) =>
        snapper.RunChildsObjectScope<CharacterAnimator>(animator => animator.SetMainAnimation(Lay));

    private void MakeBed(Snapper snapper, int index)
    {
        var spot = m_SnapTransforms[index];
        TweenAdaptive.Begin(spot).Stop();
        _displacements[index] = GetDisplacementForObject(snapper);
        spot.LocalPosition = BedOf(snapper, index);
        if (IsHorse(snapper))
        {
            // A horse looks to the right, so that those on the left see over its back.
            snapper.Get<FlipObjectDragger>()?.SetFlip(true);
        }
        LayDown(snapper);
    }

    /// <summary>Whoever comes or goes may change where the others lie.</summary>
    private void MakeWay(float seconds)
    {
        for (var i = 0; i < m_SnapTransforms.Count; i++)
        {
            if (GetSnappedSnappers()[i] is { } guest)
            {
                TweenAdaptive.Begin(m_SnapTransforms[i]).Stop().LocalPosition(BedOf(guest, i), seconds).Go();
            }
        }
    }

    /// <summary>Where a guest lies: a horse, which is wider and taller than a place, low near the middle.</summary>
    private Vec3 BedOf(Snapper? guest, int index)
    {
        var fromBehind = FromBehind();
        var rank = fromBehind.FindIndex(it => it.Guest == index);
        var place = m_LocalPositions[fromBehind[rank].Place].WithZ(m_LocalPositions[rank].Z);
        if (guest == null)
        {
            return place;
        }
        if (IsHorse(guest))
        {
            var middle = m_LocalPositions.Average(it => it.X) + HorseBesideMiddle;
            return new(middle, m_LocalPositions.Min(it => it.Y), place.Z);
        }
        var guests = GetSnappedSnappers();
        var hasHorse = guests.Any(IsHorse);
        var aside =
            (hasHorse && index == BackRow - 1 ? -MovesUp : 0)
            + (
                IsGiant(guest) ? GiantsHipsBesideMiddle
                : IsPerson(guest) ? HipsBesideMiddle
                : !hasHorse && guests.Any(IsPerson) ? LegsBesideMiddle
                : 0
            );
        // Of two animals side by side, the nearer one would hide the other's face.
        var apart = MathF.Abs(_displacements[index]) * (place.X < m_LocalPositions.Average(it => it.X) ? -1 : 1);
        return place + Vec3.Right * (aside == 0 ? apart : _displacements[index] + aside);
    }

    /// <summary>The guests and the places they lie in, the hindmost first.</summary>
    private List<(int Guest, int Place)> FromBehind()
    {
        var guests = GetSnappedSnappers();
        var all = Enumerable.Range(0, guests.Count);
        if (guests.Any(IsHorse) || !guests.Any(IsPerson))
        {
            // The back row is behind the horses, and everybody else before them, on the left, where no face is.
            return
            [
                .. all.OrderBy(i =>
                        IsHorse(guests[i]) ? 1
                        : i < BackRow ? 0
                        : 2
                    )
                    .Select(i => (i, i == BackRow + 1 && IsHorse(guests[BackRow]) ? BackRow : i)),
            ];
        }

        // Animals lie before people, and on the right, where only the legs are. So does everybody beside a giant.
        return
        [
            .. all.OrderBy(i =>
                    i >= s_leftFirst.Length ? 3
                    : IsPerson(guests[i]) && (IsGiant(guests[i]) || !guests.Any(IsGiant)) ? 0
                    : guests[i] == null ? 1
                    : 2
                )
                .Select((guest, i) => (guest, i < s_leftFirst.Length ? s_leftFirst[i] : i)),
        ];
    }

    private bool IsHorse(Snapper? guest) => guest != null && !IsPerson(guest) && WidthOf(guest) >= m_Width;

    private static bool IsGiant(Snapper? guest) => guest != null && guest.Node.Has<GiantCharacter>();

    private static bool IsPerson(Snapper? guest) =>
        guest != null && (guest.Node.Has<GiantCharacter>() || guest.Node.Has<Character>());

    private static float WidthOf(Snapper guest) => guest.Get<ObjectBottom>()?.GetWidth(ObjectBottomType.Body) ?? 0;
}
