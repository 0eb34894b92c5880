namespace Marrowvale.Game.Props;

/// <summary>Sends a troop of little figures along their tracks when its object is touched.</summary>
public class TrackRunners : InteractableObject
{
    private const float LoopFadeSeconds = 0.8f;
    private const int SoundDraws = 100_000;

    /// <summary>Only the first is used.</summary>
    public Template[] m_Templates = [];

    /// <summary>One fewer than the number of runners.</summary>
    public int m_Count;

    /// <summary>Seconds between two waves; a wave is one runner on each track.</summary>
    public float m_Intervals;
    public ParticleEmitter[] m_IdleParticles = [];
    public SoundType m_AudioType;
    public SoundType[] m_AudioApearance = [];

    private readonly HashSet<TrackRunner> m_Runners = [];
    private AudioElement? m_Audio;

    private SoundType AnySound => m_AudioApearance[Rng.Range(0, SoundDraws) % m_AudioApearance.Length];

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(m_AudioType, new PauseStopTime(LoopFadeSeconds));
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        StartTrackRunners();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        Run<TrackCarierObjectRunnerSource>(source => TrackRunnersCarierObject.Hide(source.m_CarierObjectTransform));
    }

    public void StartTrackRunners()
    {
        if (m_Runners.Count > 0)
        {
            return;
        }

        Run<TrackCarierObjectRunnerSource>(source => source.StartRunner(null, 0, this, AnySound));
        ShowIdleParticles(false);
        var tracks = GetAll<TrackRunnersSource>();
        for (var i = 0; tracks.Length > 0 && i <= m_Count; i++)
        {
            var (wave, track) = Math.DivRem(i, tracks.Length);
            tracks[track].StartRunner(m_Templates[0], wave * m_Intervals, this, AnySound);
        }
    }

    public void Register(TrackRunner r)
    {
        m_Runners.Add(r);
        m_Audio?.Pause(false);
    }

    public void Unregister(TrackRunner r)
    {
        if (m_Runners.Remove(r) && m_Runners.Count == 0)
        {
            m_Audio?.Pause(true);
            ShowIdleParticles(true);
        }
    }

    public void UnregisterAll() => m_Runners.ToList().ForEach(Unregister);

    private void ShowIdleParticles(bool on) =>
        Array.ForEach(m_IdleParticles, emitter => Misc.EnableEmission(emitter, on));
}

/// <summary>One track: the line through the children of a node, and how fast it is run.</summary>
public class TrackRunnersSourceBase : Component
{
    /// <summary>At least two points. From one whose name contains "0" on, runners show their first view.</summary>
    public Node m_Track = null!;
    public bool m_WorldPositioning;
    public float m_Speed = 1;
    public float m_Delay;

    /// <summary>Runners turn with the track, and their clips keep pace.</summary>
    public bool m_Directing;

    private float m_Length;
    private Vec3[] m_Positions = [];
    private int[] m_Orentation = [];
    private float[] m_Lengths = [];
    private float[] m_ScaleY = [];

    public override void OnCreate()
    {
        var points = m_Track.ChildrenSnapshot();
        m_Positions = Array.ConvertAll(points, point => point.Position);
        m_Orentation = Array.ConvertAll(points, point => point.Name.Contains('0') ? 0 : 1);
        m_ScaleY = Array.ConvertAll(points, point => point.LocalScale.Y);
        m_Lengths = [.. m_Positions.Zip(m_Positions.Skip(1), (from, to) => Vec2.Distance(from.XY, to.XY))];
        m_Length = m_Lengths.Sum();
    }

    public float GetLength() => m_Length;

    public float GetSpeed() => m_Speed;

    public virtual void StartRunner(Template? template, float delay, TrackRunners group, SoundType sound)
    {
        var runner = template!.Spawn();
        runner.LocalScale = Vec3.Zero;
        if (m_WorldPositioning)
        {
            runner.Add<DynamicPosition>().OnFirstFrame();
        }

        Launch(runner.Get<TrackRunner>()!, delay, group, sound);
        runner.SetParent(Node);
    }

    /// <summary>The point at a distance along the track.</summary>
    public Vec3 GetPositionAndOrentation(float position, out Vec2 direction, out int view, out float scaleY)
    {
        var k = 0;
        var left = Maths.Clamp(position, 0, m_Length);
        for (; k < m_Lengths.Length && left >= m_Lengths[k]; k++)
        {
            left -= m_Lengths[k];
        }

        var segment = Math.Min(k, m_Lengths.Length - 1);
        direction = (m_Positions[segment + 1] - m_Positions[segment]).XY;
        view = m_Orentation[k];
        scaleY = m_ScaleY[k];
        return k == segment ? Vec3.Lerp(m_Positions[k], m_Positions[k + 1], left / m_Lengths[k]) : m_Positions[k];
    }

    protected void Launch(TrackRunner runner, float delay, TrackRunners group, SoundType sound) =>
        runner.Init(group, this, m_Delay + delay, Rng.Range(0.85f, 1.15f), m_Directing, sound);
}

/// <summary>A track along which something that is already in the scene travels, such as a cart.</summary>
public class TrackCarierObjectRunnerSource : TrackRunnersSourceBase
{
    public Node m_CarierObjectTransform = null!;

    public override void StartRunner(Template? template, float delay, TrackRunners group, SoundType sound)
    {
        var runner = Node.Add<TrackRunnersCarierObject>();
        runner.SetTransform(m_CarierObjectTransform);
        Launch(runner, delay, group, sound);
    }
}

/// <summary>Takes a cart along its track. Between runs the cart can be neither seen nor touched.</summary>
public class TrackRunnersCarierObject : TrackRunner
{
    private const string BodiesKey = "Track";
    private const float InFrontOfTrack = 0.1f;

    private Node m_Transform = null!;

    public static void Hide(Node cart)
    {
        cart.LocalScale = Vec3.Zero;
        SetTouchable(cart, false);
    }

    public void SetTransform(Node t) => SetTouchable(m_Transform = t, false);

    public override void MoveStart() => SetTouchable(m_Transform, true);

    public override void MoveEnd()
    {
        Hide(m_Transform);
        m_Runners.Unregister(this);
        Destroy();
    }

    public override void PassRotation(Vec3 angles) => StaticRunChilds<PhysicsBody>(m_Transform, body => body.Refresh());

    public override void PassScale(Vec3 scale) => m_Transform.LocalScale = scale.WithY(MathF.Abs(scale.Y));

    public override void PassPosition(Vec3 position) =>
        m_Transform.Position = position.WithZ(position.Z - InFrontOfTrack);

    public override void PassOrentation(int view) { }

    private static void SetTouchable(Node cart, bool touchable) => cart.EnableBodies(touchable, BodiesKey);
}

/// <summary>A track on which each wave brings a new runner.</summary>
public class TrackRunnersSource : TrackRunnersSourceBase;
