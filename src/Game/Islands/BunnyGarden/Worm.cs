namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A worm from under a stone, which birds can find for as long as it is there.</summary>
public class Worm : StoneHoleTimer
{
    public override void Init()
    {
        base.Init();
        RegisterManager.Find<WormRegistrator>()?.Register(this.HashKey(), this);
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        SafeRun(() => RegisterManager.Find<WormRegistrator>()?.Unregister(this.HashKey()));
    }
}

/// <summary>What a lifted stone uncovers: it is never saved, and shrinks away after a while.</summary>
public class StoneHoleTimer : InteractableObject
{
    private const float LongestExtra = 2;
    private const float EndScale = 0.05f;

    public float m_TimeToDestroy = 20;

    private float m_Time;

    public override void Init()
    {
        base.Init();
        m_TimeToDestroy += Rng.Range(0, LongestExtra);
        Run<DynamicObject>(thing => thing.Disable());
    }

    public override void OnPhysicsStep()
    {
        m_Time += Clock.PhysicsDelta;

        // A worm in a finger's hold would refuse the switch, and then live for ever.
        if (m_Time <= m_TimeToDestroy || Get<BehaviourModelBase>()?.GetLockSession() is not "")
        {
            return;
        }

        m_Time = float.MinValue;
        ShrinkAway();
    }

    private void ShrinkAway()
    {
        var here = new StandardMoveShrinkDestroyPlacementModelParams(
            Node.Parent,
            Node.LocalPosition,
            Vec3.Zero,
            EndScale
        );
        Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.ShrinkDestroy, "", here));
    }
}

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
