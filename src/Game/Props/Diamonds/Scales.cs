/*
 * Tips a pair of scales by finger or by load and animates the change. Snapping, releasing, loading
 * a save and pressing or letting go of a plate lead to CalculateScalesPosition, which picks the
 * left plate's position and passes it to PlayAnimation. m_CurrentPosition remembers the last pose,
 * as clips are named by the two positions they join.
 */
namespace Marrowvale.Game.Props;

/// <summary>A pair of scales for small things; its first spot is the left plate.</summary>
public class Scales : DiamondSnapperHolder
{
    private const int Weights = 10;

    /// <summary>With it, gold is heavier than gems, and they are heavier than an empty flask.</summary>
    private const string Salt = "scales/";

    public ClipPlayer m_Animation = null!;
    public float m_AcceptableWidth;
    public InteractableObject m_LeftSide = null!;
    public InteractableObject m_RightSide = null!;

    [Transient]
    public Position m_CurrentPosition = Position.Mid;

    /// <summary>Where the left plate is.</summary>
    public enum Position
    {
        Up,
        Mid,
        Down,
    }

    public static string ClipOf(Position from, Position to) => $"Scales{from}{to}";

    public override void PostLoad()
    {
        base.PostLoad();
        CalculateScalesPosition(fast: true);
    }

    /// <summary>
    /// A thing without an ObjectBottom is refused as well, because comparing a null width gives
    /// false.
    /// </summary>
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        !snapper.Node.Has<CharacterBase>()
        && snapper.Get<ObjectBottom>()?.GetWidth(ObjectBottomType.Ground) <= m_AcceptableWidth;

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        CalculateScalesPosition(fast: false);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        CalculateScalesPosition(fast: false);
    }

    /// <summary>
    /// A pressed plate outranks the loads, and the left one wins when both are pressed.
    /// </summary>
    public void CalculateScalesPosition(bool fast) =>
        PlayAnimation(
            m_LeftSide.IsPressed() ? Position.Down
                : m_RightSide.IsPressed() ? Position.Up
                : PositionByWeight(),
            fast
        );

    public void PlayAnimation(Position pos, bool fast)
    {
        // From Mid to Down this looks for ScalesMidDown, then for ScalesDownMid, which is played
        // backwards from time 1 at speed -1. With neither clip the position stays as it was.
        var forwards = m_Animation[ClipOf(m_CurrentPosition, pos)];
        if ((forwards ?? m_Animation[ClipOf(pos, m_CurrentPosition)]) is not { } clip)
        {
            return;
        }

        m_CurrentPosition = pos;
        // With fast, the clip is set straight to its end at speed 0, so the pose shows without
        // movement or sound.
        var (start, end) = forwards is null ? (1, 0) : (0, 1);
        m_Animation.Play(clip.Clip.Name);
        (clip.NormalizedTime, clip.Speed) = fast ? (end, 0) : (start, end - start);
        if (!fast)
        {
            Node.PlaySound(Rng.Range(0, 100) % 2 == 0 ? MountainSounds.Floor1.Scales1 : MountainSounds.Floor1.Scales2);
        }
    }

    /// <summary>Each kind of thing has a weight of its own, and an empty plate is lighter than any.</summary>
    private int WeightOf(Snapper? load) =>
        load == null || load.GetSnapperHolder() != this
            ? -1
            : Math.Abs(TextHash.Of(Salt + RegistratorNamesAndIds.TruncateId(load.Name)) % Weights)
                + load.GetAll<Diamond>().Sum(diamond => (int)diamond.GetSize());

    /// <summary>
    /// An empty plate weighs -1, so even a load of weight 0 on the left gives 0 - (-1) = 1 and
    /// Down; two empty plates give 0 and Mid. The list needs at least two entries, which may be
    /// null.
    /// </summary>
    private Position PositionByWeight()
    {
        var loads = GetSnappedSnappers();
        return (WeightOf(loads[0]) - WeightOf(loads[1])) switch
        {
            > 0 => Position.Down,
            < 0 => Position.Up,
            _ => Position.Mid,
        };
    }
}

/// <summary>A plate of the scales, which a finger holds down.</summary>
public class ScalesPlate : InteractableObject
{
    public Scales m_Scales = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Scales.CalculateScalesPosition(fast: false);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Scales.CalculateScalesPosition(fast: false);
    }
}
