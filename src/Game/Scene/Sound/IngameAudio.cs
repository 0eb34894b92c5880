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
