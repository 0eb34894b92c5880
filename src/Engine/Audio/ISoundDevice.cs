namespace Marrowvale.Engine.Audio;

/// <summary>The loudspeakers.</summary>
public interface ISoundDevice
{
    /// <summary>From now on the device asks the mixer, on a thread of its own, for what to play.</summary>
    void Start(Mixer mixer);
}
