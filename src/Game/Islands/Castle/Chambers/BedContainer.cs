/*
 * Shifts three sleeping places along a bed according to how many are taken. Init records where
 * each place rests, and those positions stay the reference for later moves. BedSHA calls
 * Redistribute after its base class has handled a snap or release, so the count of holders already
 * includes that change.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>A bed for three, in which one sleeper lies in the middle, two lie apart and three fill it.</summary>
public class BedContainer : InteractableObject
{
    private const int Middle = 1;
    private const float PairSpread = 0.75f;
    private const float ShiftSeconds = 0.4f;

    public List<SnapperHolder> m_SnapperHolders = [];

    /// <summary>What moves for each holder, in the same order.</summary>
    public List<Node> m_MoveTransforms = [];
    private Vec3[] m_InitialPositions = [];

    public override void Init()
    {
        base.Init();
        m_InitialPositions = [.. m_MoveTransforms.Select(place => place.LocalPosition)];
    }

    public void Redistribute(bool silent)
    {
        // Holds the indices of the taken holders in ascending order, which TargetOf relies on to
        // tell the left-hand match from the right-hand one.
        var taken = Enumerable
            .Range(0, m_SnapperHolders.Count)
            .Where(i => m_SnapperHolders[i].GetAnySnappedSnapper() != null)
            .ToList();
        foreach (var (i, place) in m_MoveTransforms.Index())
        {
            Get<TweenLocalPosition>()?.Destroy();
            if (taken.Count > 0)
            {
                TweenLocalPosition.Begin(
                    place,
                    ShiftSeconds,
                    place.LocalPosition,
                    TargetOf(i, taken),
                    method: UITweener.Method.EaseIn
                );
            }
            else
            {
                place.LocalPosition = TargetOf(i, taken);
            }
        }
    }

    /// <summary>
    /// With two taken, the lower index goes three quarters of the way from the middle to position 0
    /// and the higher one towards position 2. For taken = [1, 2], place 1 heads for position 0,
    /// place 2 for position 2, and the empty place 0 waits in the middle. One sleeper, or none,
    /// puts every place in the middle.
    /// </summary>
    private Vec3 TargetOf(int place, List<int> taken) =>
        taken switch
        {
            [_, _, _] => m_InitialPositions[place],
            [var first, _] when first == place => Towards(m_InitialPositions[0]),
            [_, var second] when second == place => Towards(m_InitialPositions[2]),
            _ => m_InitialPositions[Middle],
        };

    private Vec3 Towards(Vec3 end) => Vec3.Lerp(m_InitialPositions[Middle], end, PairSpread);
}

/// <summary>One place in the wide bed, whose sleepers move up whenever somebody comes or goes.</summary>
public class BedSHA : SnapperHolderAnimation
{
    public BedContainer? m_Container;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_Container?.Redistribute(silent: false);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Container?.Redistribute(silent: false);
    }
}
