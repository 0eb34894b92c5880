namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A heap to throw clothes and odds and ends on, which settles whenever one comes or goes.</summary>
public class HeapSnapperHolder : SnapperHolderAnySnapper
{
    private const float LargestTilt = 25;
    private const float SpotDepth = 0.04f;
    private const float Flatness = 0.01f;
    private const float SoundDelay = 0.4f;
    private const float FarthestSlide = 1;

    /// <summary>The spots of the bottom row.</summary>
    public List<Node> m_RootTransforms = [];

    public override void Init()
    {
        base.Init();
        m_SnapTransforms = [.. m_SnapTransforms.OrderBy(spot => spot.Position.Y)];
        foreach (var (index, spot) in m_SnapTransforms.Index())
        {
            spot.LocalAngles = new(0, 0, Rng.Range(-LargestTilt, LargestTilt));
            spot.LocalScale = new(1, 1, Flatness);
            spot.LocalPosition = spot.LocalPosition.WithZ((m_SnapTransforms.Count - index - 1) * -SpotDepth);
        }
    }

    public override bool CanSnap(Snapper snapper) =>
        (snapper.Node.Has<Clothes>() && GetFreeSpotIndex(null) != NoSpot) || base.CanSnap(snapper);

    /// <summary>Any free spot, whichever was asked for; a full heap has none.</summary>
    public override Node GetSnapTransform(int index) => m_SnapTransforms.ElementAtOrDefault(GetFreeSpotIndex(null))!;

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        Redistribute();
        Node.PlaySound(CastleSounds.Snap, SoundDelay);
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.Run<Clothes>(clothes => clothes.EnablePackedObject(true));
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        // Until its taker moves it, the thing would still count as lying in the heap, and could be snapped back.
        if (m_SnapTransforms.Contains(snapper.Node.Parent!))
        {
            snapper.Node.SetParent(Node);
        }
        Redistribute();
    }

    /// <summary>Fills the bottom row, and then lets the rest slide into the gaps close below them.</summary>
    public void Redistribute()
    {
        var upper = m_SnapTransforms.Except(m_RootTransforms).ToList();
        FillBottomRow(m_RootTransforms.FindAll(IsEmpty), upper.FindAll(spot => !IsEmpty(spot)));
        foreach (var (index, gap) in upper.Index().Where(spot => IsEmpty(spot.Item)))
        {
            var above = upper.Skip(index + 1).Where(spot => !IsEmpty(spot) && Distance(spot, gap) < FarthestSlide);
            if (above.MinBy(spot => Distance(spot, gap)) is { } nearest)
            {
                Move(nearest, gap);
            }
        }
    }

    private static bool IsEmpty(Node spot) => spot.Children.Count == 0;

    private static float Distance(Node one, Node other) => Vec2.Distance(one.Position.XY, other.Position.XY);

    private static Node TakeNearest(List<Node> spots, Node to)
    {
        var nearest = spots.MinBy(spot => Distance(spot, to))!;
        spots.Remove(nearest);
        return nearest;
    }

    private void FillBottomRow(List<Node> gaps, List<Node> taken)
    {
        if (gaps.Count >= taken.Count)
        {
            taken.ForEach(spot => Move(spot, TakeNearest(gaps, spot)));
        }
        else
        {
            gaps.ForEach(gap => Move(TakeNearest(taken, gap), gap));
        }
    }

    private void Move(Node from, Node to)
    {
        var snapper = from.Children[0].Get<Snapper>()!;
        // A snap that is still running would refuse the new one.
        snapper.Run<BehaviourModelBase>(behaviour => behaviour.UnLockForced());
        snapper.OnSnapped(this, to, effect: false);
    }
}
