namespace Marrowvale.Game.Islands.Castle;

/// <summary>The looping tune of one instrument, which is a member of the band while it plays.</summary>
[Transient]
public class MusicBandAudioClass : Identified
{
    private const float FadeSeconds = 0.2f;

    private readonly InstrumentMusicType m_MusicType;
    private readonly Node m_Transform;
    private readonly SoundType m_Sound;
    private AudioElement? m_Audio;

    public MusicBandAudioClass(Node transform, SoundType sound, InstrumentMusicType musicType, float panning)
    {
        m_Transform = transform;
        m_Sound = sound;
        m_MusicType = musicType;
        m_Audio = transform.PrepareLoop(sound, new PauseStopTime(FadeSeconds), new AudioPan(panning));
    }

    private static MusicBandLogic? Band => RegisterManager.Find<MusicBandLogic>();

    public void On()
    {
        m_Audio?.Pause(false);
        Band?.Register(this, m_MusicType);
    }

    public void Off()
    {
        Band?.Unregister(this);
        m_Audio?.Pause(true);
    }

    public void ResetState()
    {
        m_Audio?.Stop();
        m_Audio = m_Transform.PrepareLoop(m_Sound, new PauseStopTime(FadeSeconds));
        Band?.Unregister(this);
    }

    public float GetTime() => m_Audio?.GetTime() ?? 0;

    public void SetTime(float time) => m_Audio?.SetTime(time);

    public InstrumentMusicType GetMusicType() => m_MusicType;

    public Node GetTransform() => m_Transform;
}
