namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The worms that lie uncovered, and which bird is after which.</summary>
public class WormRegistrator : RegisterManagerModuleBase<Worm>
{
    private readonly OrderedDictionary<string, Worm> m_Birds = [];

    /// <summary>The bird's own worm; if it has none yet, a free one within the distance becomes its own.</summary>
    public Worm? RegisterBird(string h, float x, float y, float distance)
    {
        if (m_ObjectsDic.Count == 0)
        {
            return null;
        }

        if (m_Birds.TryGetValue(h, out var own))
        {
            return own;
        }

        var free = m_ObjectsDic
            .Values.Except(m_Birds.Values)
            .Where(worm => Vec2.Distance(worm.Node.Position.XY, new(x, y)) <= distance)
            .ToList();
        return free.Count == 0 ? null : m_Birds[h] = free[Rng.Range(0, 10_000) % free.Count];
    }

    public override bool Unregister(string key)
    {
        if (
            m_ObjectsDic.TryGetValue(key, out var worm)
            && m_Birds.FirstOrDefault(claim => ReferenceEquals(claim.Value, worm)).Key is { } bird
        )
        {
            m_Birds.Remove(bird);
        }

        return base.Unregister(key);
    }
}
