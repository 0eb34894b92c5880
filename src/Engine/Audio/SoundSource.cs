namespace Marrowvale.Engine.Audio;

/// <summary>Plays a clip, and any number of one-shots over it. Muting, pausing and enabling are independent.</summary>
public sealed class SoundSource : Component
{
    private readonly List<Playback> oneShots = [];
    private Playback? main;
    private float startTime;

    /// <summary>What <see cref="Play"/> plays.</summary>
    public SoundClip? Clip { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    /// <summary>From -1 (left) to 1 (right).</summary>
    public float Pan { get; set; }

    public bool Loop { get; set; }

    /// <summary>Silent, while time goes on.</summary>
    public bool Muted { get; set; }

    /// <summary>Silent, and time stands still.</summary>
    public bool Paused { get; set; }

    public bool PlayOnActivate { get; set; }

    /// <summary>Switching the source off holds its clip where it is, instead of stopping it.</summary>
    public bool KeepsPlaceWhileOff { get; set; }

    /// <summary>Also true during a start delay and while muted.</summary>
    public bool IsPlaying => IsRunning && !Paused && (Current != null || oneShots.Exists(shot => !shot.IsOver));

    /// <summary>The place in the clip, in seconds. Set on a stopped source, it is where the next play starts.</summary>
    public float Time
    {
        get => (float)(Current?.Time ?? startTime);
        set
        {
            if (Current is { } playing)
            {
                playing.Seek(value);
                return;
            }
            startTime = value;
        }
    }

    private Playback? Current => main is { IsOver: false } ? main : null;

    /// <summary>Plays the clip in place of what was playing. A source that is switched off plays nothing.</summary>
    public void Play(float delay = 0)
    {
        main?.Stop();
        if (Clip == null || !IsRunning)
        {
            return;
        }
        Paused = false;
        main = new Playback(this, Clip, 1, isOneShot: false) { Delay = Math.Max(0, delay) };
        main.Seek(startTime);
        startTime = 0;
        SoundSystem.Start(main);
    }

    /// <summary>Plays a clip once, over whatever else the source is playing.</summary>
    public void PlayOnce(SoundClip? clip, float volume = 1)
    {
        if (clip == null || !IsRunning)
        {
            return;
        }
        oneShots.RemoveAll(shot => shot.IsSilent);
        oneShots.Add(new Playback(this, clip, volume, isOneShot: true));
        SoundSystem.Start(oneShots[^1]);
    }

    public void Stop()
    {
        main?.Stop();
        startTime = 0;
        oneShots.ForEach(shot => shot.Stop());
        oneShots.Clear();
    }

    public override void OnActivate()
    {
        if (PlayOnActivate && Current == null)
        {
            Play();
        }
    }

    public override void OnDeactivate()
    {
        if (!KeepsPlaceWhileOff)
        {
            Stop();
        }
    }

    public override void OnTearDown() => Stop();
}
