namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A snail's ear for things that are dropped close by.</summary>
public class DropWatch
{
    private const float Range = 2.5f;
    private const int RecentFrames = 10;
    private const int StepsPerLook = 9;

    private readonly Node _snail;
    private readonly ObjectDropRegistrator? _drops = RegisterManager.Find<ObjectDropRegistrator>();

    // Of all drops, and of the recent ones nearby.
    private int m_Hash1;
    private int m_Hash2;

    public DropWatch(Node snail)
    {
        _snail = snail;
        (m_Hash1, m_Hash2) = (AllDrops, NearDrops);
    }

    private int AllDrops => _drops?.GetHash() ?? 0;

    private int NearDrops =>
        _drops?.GetHashInRange(_snail.Position, Range, AdvancedTime.Instance.m_Frame - RecentFrames) ?? 0;

    /// <summary>Ask at every physics step; it only listens at some.</summary>
    public bool IsStartled()
    {
        if (AdvancedTime.Instance.m_FixedFrame % StepsPerLook != 0 || AllDrops == m_Hash1)
        {
            return false;
        }
        var before = m_Hash2;
        (m_Hash1, m_Hash2) = (AllDrops, NearDrops);

        // An earlier drop that is no longer recent changes the hash too, to that of no drop at all.
        return m_Hash2 != before && m_Hash2 != 0;
    }
}
