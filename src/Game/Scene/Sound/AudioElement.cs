namespace Marrowvale.Game.Scene;

/// <summary>The caller's handle on one sound, for pausing, stopping and tuning it.</summary>
[Transient]
public sealed class AudioElement
{
    private readonly List<AudioParameter?> m_Parameters = [];
    private Node? m_TargetTransform;
    private Template m_Source = null!;
    private string m_ClipName = "";
    private SoundClip? m_Clip;
    private float m_Delay;
    private bool m_Loop;
    private bool m_InGame;
    private bool m_Created;

    /// <summary>The controller, while the sound's object exists.</summary>
    public AudioController? m_Audio { get; private set; }

    public void SetParameters(
        Template source,
        Node? target,
        string clip1,
        SoundClip? clip2,
        float delay,
        bool loop,
        bool inGame,
        AudioParameter?[]? prm
    )
    {
        m_Source = source;
        m_TargetTransform = target;
        m_ClipName = clip1;
        m_Clip = clip2;
        m_Delay = delay;
        m_Loop = loop;
        m_InGame = inGame;
        m_Parameters.AddRange(prm ?? []);
    }

    /// <summary>Makes the sound's object and starts it. A name without a clip leaves nothing behind.</summary>
    public void Create()
    {
        if (m_Audio != null)
        {
            return;
        }
        m_Created = true;
        m_Clip ??= SoundManager.Instance.GetClip(m_ClipName);
        if (m_Clip == null)
        {
            return;
        }
        Node node = m_Source.Spawn(m_TargetTransform);
        Play(node.Get<SoundSource>()!);
        AudioController audio = m_Audio = node.Add<AudioController>();
        audio.SetInGame(m_InGame);
        audio.Init(this);
        node.Name = "Audio_" + m_Clip.Name;
        foreach (AudioParameter? parameter in m_Parameters)
        {
            ApplyAtCreation(audio, parameter);
        }
    }

    /// <summary>Makes the sound's object, if there is none, and leaves it paused.</summary>
    public void CreateLooped()
    {
        if (m_Audio != null)
        {
            return;
        }
        Create();
        m_Audio?.InitialPause(true);
    }

    /// <summary>Fades out and holds, or fades back in; resuming creates the sound if need be.</summary>
    public void Pause(bool p)
    {
        if (!p)
        {
            CreateLooped();
        }
        m_Audio?.Pause(p);
        if (IsRandomTime())
        {
            m_Audio?.RandomTime();
        }
    }

    public void Stop() => m_Audio?.Stop();

    /// <summary>Tunes the playing sound; without one, the setting is kept for the next creation.</summary>
    public void SetParameter(AudioParameter? p)
    {
        if (p == null)
        {
            return;
        }
        if (m_Audio != null)
        {
            Apply(m_Audio, p);
            return;
        }
        int index = m_Parameters.FindIndex(stored => stored?.GetType() == p.GetType());
        if (index < 0)
        {
            m_Parameters.Add(p);
            return;
        }
        m_Parameters[index] = p;
    }

    public bool IsFinished() => m_Created && m_Audio == null;

    public bool IsRandomTime() => m_Parameters.OfType<RandomTime>().FirstOrDefault() is { Value: > 0.5f };

    public float GetTime() => m_Audio?.GetTime() ?? 0;

    public void SetTime(float time) => m_Audio?.SetTime(time);

    public Node? GetObject() => m_Audio?.Node;

    public void MarkDestroyed() => m_Audio = null;

    private static void ApplyAtCreation(AudioController audio, AudioParameter? parameter)
    {
        switch (parameter)
        {
            case Volume:
                audio.SetInitMaxVolume(parameter.Value);
                break;
            case RandomTime:
                audio.RandomTime();
                break;
            default:
                Apply(audio, parameter);
                break;
        }
    }

    private static void Apply(AudioController audio, AudioParameter? parameter)
    {
        switch (parameter)
        {
            case AudioPitch:
                audio.SetPitch(parameter.Value);
                break;
            case AudioPan:
                audio.SetPan(parameter.Value);
                break;
            case Volume:
                audio.SetMaxVolume(parameter.Value);
                break;
            case PauseStopTime:
                audio.SetStopPauseInterpolationTime(parameter.Value);
                break;
            case VolumeTime:
                audio.SetMaxVolumeInterpolationTime(parameter.Value);
                break;
            case AudioDistanceMethod distance:
                audio.SetDistanceMethod(distance.m_Method);
                break;
            case AudioDistancePrm distance:
                audio.SetDistancePrm(distance.m_Prm);
                break;
        }
    }

    private void Play(SoundSource source)
    {
        source.Clip = m_Clip;
        source.Loop = m_Loop;
        // Pausing switches the source off, and so does every save: neither may start the clip afresh.
        source.KeepsPlaceWhileOff = true;
        // A loop made on a hidden floor begins when the floor is shown.
        source.PlayOnActivate = m_Loop;
        source.Play(m_Delay);
    }
}
