namespace Marrowvale.Game.Features;

/// <summary>The strip below the book where found stickers wait, one kind at a time.</summary>
public class SnapperHolder_UnusedStickers : SnapperHolder
{
    private const string MovingKey = "Movement";
    private const float SlideSeconds = 0.3f;
    private const float LongestStagger = 0.1f;
    private const float DepthStep = -0.02f;
    private const float MostTilt = 8;

    private static readonly Vec3 OutOfSight = Vec3.Down * 8;

    /// <summary>At least as many as there are stickers.</summary>
    public int m_HoldersCount = 150;

    /// <summary>The lower left and the upper right corner of the area in which they lie.</summary>
    public Node[] m_PosMinMax = [];
    public StickerType m_LastType = StickerType.MiniDragon;

    private readonly List<Node> m_ActiveStickersPool = [];

    private Vec3 Min => m_PosMinMax[0].LocalPosition;

    private Vec3 Max => m_PosMinMax[1].LocalPosition;

    public override void OnCreate()
    {
        base.OnCreate();
        for (var k = 1; k <= m_HoldersCount; k++)
        {
            m_SnapTransforms.Add(
                new Node($"Holder_{k}", Node) { LocalAngles = new(0, 0, Rng.Range(-MostTilt, MostTilt)) }
            );
        }
    }

    public override bool CanSnapOnlyObjectTest(Snapper snapper) => snapper is StickerSnapper;

    public override AudioElement? PlayDefaultSound(Node snapper) => StickerSounds.PlaySnap(this, at: snapper);

    /// <summary>Takes a sticker back, below the world x at which it was let go.</summary>
    public virtual void SnapFalling(Snapper snapper, float x)
    {
        var index = GetFreeSpotIndex(null);
        if (index == NoSpot)
        {
            ReportNoSpot(index, snapper);
            return;
        }

        var spot = GetSnapTransform(index);
        spot.Get<TweenAdaptive>()?.Stop();
        spot.LocalPosition = GetRandomPosition(-1) with { X = Maths.Clamp(Node.ToLocal(new(x, 0, 0)).X, Min.X, Max.X) };
        snapper.OnSnapped(this, spot, effect: true);
        SnapSilent(snapper);
    }

    /// <summary>A place in the area; the later in the pool the nearer, and nearest of all for an index below 1.</summary>
    public Vec3 GetRandomPosition(int index)
    {
        var z =
            index >= 1 ? DepthStep * index
            : m_ActiveStickersPool is [.., var last] ? last.LocalPosition.Z + DepthStep
            : 0;
        return new(Rng.Range(Min.X, Max.X), Rng.Range(Min.Y, Max.Y), z);
    }

    public int CalculateStickersByType(StickerType type) => SpotsWith(type).Count();

    public void ToggleLastTypeType() => ToggleType(m_LastType, initial: true);

    /// <param name="initial">Shows them afresh even if they are the kind shown last.</param>
    public void ToggleType(StickerType type, bool initial)
    {
        if (type == m_LastType && !initial)
        {
            return;
        }

        HideAll();
        m_ActiveStickersPool.Clear();
        m_ActiveStickersPool.AddRange(SpotsWith(type));
        ShowStickers();
        m_LastType = type;
    }

    public void HideAll() => m_SnapTransforms.ForEach(spot => Slide(spot, spot.LocalPosition + OutOfSight, delay: 0));

    public void ShowStickers()
    {
        foreach (var (index, spot) in m_ActiveStickersPool.Index())
        {
            var place = GetRandomPosition(index);
            spot.LocalPosition = place + OutOfSight;
            Slide(spot, place, Rng.Range(0, LongestStagger));
        }
    }

    private static void Slide(Node spot, Vec3 to, float delay)
    {
        SetTouchable(spot, false);
        TweenAdaptive
            .Begin(spot)
            .Stop()
            .Delay(delay)
            .LocalPosition(to, SlideSeconds)
            .FinishMethod(() => SetTouchable(spot, true))
            .Go();
    }

    private static void SetTouchable(Node spot, bool touchable) =>
        StaticRunChilds<PhysicsBody>(
            spot,
            body =>
            {
                body.EnableBy(touchable, MovingKey);
                body.Refresh();
            }
        );

    private IEnumerable<Node> SpotsWith(StickerType type) =>
        m_SnapTransforms.Where(spot => spot.GetBelow<Sticker>(includeInactive: true)?.GetStickerType() == type);
}
