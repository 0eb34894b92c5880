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
