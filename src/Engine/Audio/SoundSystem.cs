namespace Marrowvale.Engine.Audio;

/// <summary>Moves all sounds on once a frame and, when there is a device, hands them to its mixer.</summary>
public static class SoundSystem
{
    private static readonly List<Playback> Playing = [];
    private static readonly List<DeferredClip> LongClips = [];
    private static Mixer? mixer;

    /// <summary>Raised whenever a source is told to play a clip.</summary>
    public static event Action<SoundClip>? Started;

    /// <summary>Until this is called, sounds keep time but are never made.</summary>
    public static void Connect(ISoundDevice device)
    {
        mixer = new Mixer();
        device.Start(mixer);
    }

    /// <summary>The volume, from 0 to 1, at which the clip of this name can be heard now.</summary>
    public static float LevelOf(string clipName) =>
        Playing.Where(sound => sound.Clip.Name == clipName).Select(sound => sound.Level).DefaultIfEmpty().Max();

    internal static void Start(Playback playback)
    {
        Playing.Add(playback);
        Started?.Invoke(playback.Clip);
    }

    internal static void Remember(DeferredClip clip) => LongClips.Add(clip);

    /// <summary>Lets go of the long clips that are not playing: the tunes of the places that were left.</summary>
    internal static void ForgetUnheard() =>
        LongClips.RemoveAll(clip => !Playing.Exists(sound => sound.Clip == clip && sound.IsMoving) && clip.Forget());

    internal static void Step(double realSeconds)
    {
        if (mixer == null)
        {
            Follow(null, realSeconds, realSeconds);
        }
        else
        {
            // Outside the lock, for which the device cannot wait: this may start a thread.
            Playing.ForEach(playback => playback.Prepare());
            lock (mixer.Gate)
            {
                Follow(mixer, realSeconds, mixer.TakeElapsed());
            }
        }
        Playing.RemoveAll(playback => playback.IsSilent);
    }

    // A lambda would allocate in every frame.
    private static void Follow(Mixer? mixer, double realSeconds, double heardSeconds)
    {
        foreach (Playback playback in Playing)
        {
            playback.Follow(mixer, realSeconds, heardSeconds);
        }
    }
}
