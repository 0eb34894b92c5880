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
