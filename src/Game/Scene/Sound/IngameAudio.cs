namespace Marrowvale.Game.Scene;

/// <summary>The one level under all sounds of the world, which fades them in on arrival and out on leaving.</summary>
public sealed class IngameAudio : AdvancedBehaviour_Old
{
    public const float DefaultVolumeTimeIn = 1.5f;
    public const float DefaultVolumeTimeOut = 0.5f;

    public static IngameAudio Instance = null!;

    private readonly IntervalMover m_VolumeMover = new(AudioController.LevelSteps, DefaultVolumeTimeIn, clamp: true);

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void OnFrame() => m_VolumeMover.Move(Clock.Delta);

    public float GetVolume() => m_VolumeMover.Get();

    /// <summary>Silence at once, while an island is being put together.</summary>
    public void ConstructVolume() => m_VolumeMover.SetInitial(0);

    public void StartVolume() => FadeTo(1, DefaultVolumeTimeIn);

    public void StopVolume() => FadeTo(0, DefaultVolumeTimeOut);

    private void FadeTo(float level, float seconds)
    {
        m_VolumeMover.SetTime(seconds);
        m_VolumeMover.Set(level);
    }
}

/// <summary>Makes the sound on its object obey the player's music switch.</summary>
public sealed class AudioMuteController : Component
{
    // Looked up each time, since the switch can be thrown before this component's first frame.
    private AudioController m_AudioController => Get<AudioController>()!;

    public override void OnFirstFrame() => SoundEnabledChanged(SoundManager.Instance.IsMusicEnabled());

    /// <summary>Switching off silences at once; after switching on, the owner has to resume its sound.</summary>
    public void SoundEnabledChanged(bool value)
    {
        m_AudioController.SetMuted(!value);
        if (value)
        {
            m_AudioController.ResumeAudio();
        }
    }
}
