namespace Marrowvale.Game.Scene;

/// <summary>A place with a background loop, such as a river, which grows louder as the view comes near.</summary>
public sealed class AudioZone : InteractableObject
{
    public float m_VolumeMul = 1;
    public SoundClip m_SoundSource = null!;
    public float m_Distance = AudioController.DefaultDistance;

    /// <summary>On the map, which has its own measure of distance and ignores the music switch.</summary>
    public bool m_MapAudio;

    private readonly Volume m_VolumeClass = new(0);
    private float m_AmbienceVolume = float.MinValue;
    private float m_LastVolume = float.MinValue;

    public AudioElement? m_Audio { get; private set; }

    public override void Init()
    {
        base.Init();
        m_AmbienceVolume = AmbienceManager.Instance.GetVolume(m_SoundSource.Name);
        m_LastVolume = m_MapAudio ? m_VolumeMul : m_AmbienceVolume * m_VolumeMul;
        m_VolumeClass.Value = m_LastVolume;
        AudioParameter[] parameters = [m_VolumeClass, .. Reach(m_Distance, m_MapAudio)];
        m_Audio = SoundManager.Instance.CreateAudio(m_SoundSource, 0, loop: true, Node, inGame: true, parameters);
    }

    public float GetVolume() => m_VolumeMul;

    /// <summary>Takes effect only if the loop has not started yet.</summary>
    public void SetVolume(float v) => m_VolumeMul = v;

    /// <summary>The parameters that say how far a zone is heard.</summary>
    internal static IEnumerable<AudioParameter> Reach(float distance, bool onMap)
    {
        yield return new AudioDistancePrm(new AudioControllerDistanceParams(distance));
        if (onMap)
        {
            yield return new AudioDistanceMethod(AudioController.StandardMapAudioDistanceMethod);
        }
    }
}

/// <summary>Gives each background loop its volume, and none to any while the music is switched off.</summary>
public sealed class AmbienceManager : AdvancedBehaviour_Old
{
    public static AmbienceManager Instance = null!;

    public AmbienceRecord[] m_Volumes = [];
    public float m_AmbienceVolumeMul = 1;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>The volume for a clip's name; one that is not listed plays at 1, without the common factor.</summary>
    public float GetVolume(string s)
    {
        if (!SoundManager.Instance.IsMusicEnabled())
        {
            return 0;
        }
        int index = Array.FindIndex(m_Volumes, record => record.Key == s);
        return index < 0 ? 1 : m_AmbienceVolumeMul * m_Volumes[index].Volume;
    }
}

/// <summary>The volume of the background loop whose clip has this name.</summary>
public readonly record struct AmbienceRecord(string Key, float Volume);

/// <summary>A place where one of a few short sounds, such as bird calls, is heard now and then.</summary>
public sealed class MultiAudioZone : InteractableObject
{
    private const int ClipDraws = 100000;

    public SoundClip[] m_SoundSource = [];
    public float m_Distance = AudioController.DefaultDistance;
    public float m_MinTime = 1;
    public float m_MaxTime = 10;
    public float m_MinPitch = 0.7f;
    public float m_MaxPitch = 1.3f;
    public float m_VolumeMul = 1;
    public float m_MinVolume = 0.7f;
    public float m_MaxVolume = 1.3f;
    public bool m_MapAudio;

    private float m_Time;

    /// <summary>The last sound played.</summary>
    public AudioElement? m_Audio { get; private set; }

    public override void Init()
    {
        base.Init();
        RandomizeTime();
        if (!SoundManager.Instance.IsMusicEnabled())
        {
            Enabled = false;
        }
    }

    public override void OnPhysicsStep()
    {
        m_Time -= Clock.PhysicsDelta;
        if (m_Time >= 0 || m_SoundSource.Length == 0)
        {
            return;
        }
        AudioParameter[] parameters =
        [
            new Volume(m_VolumeMul * Rng.Range(m_MinVolume, m_MaxVolume)),
            new AudioPitch(Rng.Range(m_MinPitch, m_MaxPitch)),
            .. AudioZone.Reach(m_Distance, m_MapAudio),
        ];
        SoundClip clip = m_SoundSource[Rng.Range(0, ClipDraws) % m_SoundSource.Length];
        m_Audio = SoundManager.Instance.CreateAudio(clip, 0, loop: false, Node, inGame: true, parameters);
        RandomizeTime();
    }

    public void RandomizeTime() => m_Time = Rng.Range(m_MinTime, m_MaxTime);

    public float GetVolume() => m_VolumeMul;

    public void SetVolume(float v) => m_VolumeMul = v;
}
