namespace Marrowvale.Engine.Audio;

/// <summary>
/// One playing of a clip. It keeps time by the game's clock, with or without a device; the mixer only follows it.
/// Loops go by what the device has drawn, so that one that joins late is in step with the others.
/// </summary>
internal sealed class Playback(SoundSource source, SoundClip clip, float gain, bool isOneShot)
{
    // A stream that strays further from the clock than this is out of step with its picture.
    private const double LongestDrift = 0.15;

    // A sound that was still being made when it began is heard whole, and so ends later than by the clock.
    private const double MostSecondsLate = 5;

    private MixerChannel? channel;
    private bool isUnderWay;
    private bool hasEnded;

    public SoundClip Clip => clip;

    public double Time { get; private set; }

    public double Delay { get; set; }

    public bool IsStopped { get; private set; }

    public bool IsOver => IsStopped || hasEnded || (!Loops && Time >= clip.Length);

    /// <summary>Whether it is over and nothing of it is left in the mixer.</summary>
    public bool IsSilent => IsOver && channel is null or { IsOver: true };

    /// <summary>How loud it is now: 0 while waiting, muted, paused or switched off.</summary>
    public float Level => IsMoving && Delay <= 0 && !source.Muted ? Math.Clamp(source.Volume * gain, 0, 1) : 0;

    public bool IsMoving => !IsStopped && source.IsRunning && !source.Paused && !GameLoop.IsPaused;

    private bool Loops => !isOneShot && source.Loop && clip.Length > 0;

    private float Speed => Math.Max(0, source.Pitch);

    public void Stop() => IsStopped = true;

    public void Seek(double seconds)
    {
        Time = Math.Clamp(seconds, 0, clip.Length);
        isUnderWay = false;
    }

    /// <summary>Has the samples made that will soon be heard.</summary>
    public void Prepare()
    {
        if (IsMoving || !clip.IsLong)
        {
            clip.Prepare();
        }
    }

    /// <summary>Moves on by a frame, and brings the mixer, if there is one, in line with it.</summary>
    public void Follow(Mixer? mixer, double realSeconds, double heardSeconds)
    {
        // The time that this frame took had passed before the sound began, jumped or went on.
        if (isUnderWay && IsMoving)
        {
            Advance(Loops ? heardSeconds : realSeconds);
        }
        if (channel != null && (!isUnderWay || !IsMoving || HasStrayed(channel)))
        {
            channel.Release();
            channel = null;
        }
        if (mixer != null && channel == null && IsMoving && !IsOver)
        {
            Join(mixer);
        }
        channel?.Set(Level, Math.Clamp(source.Pan, -1, 1), Speed, Loops);
        isUnderWay = IsMoving;
        hasEnded = IsOver;
    }

    private void Advance(double seconds)
    {
        double waited = Math.Min(Delay, seconds);
        Delay -= waited;
        Time += (seconds - waited) * Speed;
        if (Loops)
        {
            Time %= clip.Length;
        }
    }

    private bool HasStrayed(MixerChannel playing) =>
        clip is SoundStream ? Math.Abs(playing.Time - Time) > LongestDrift : Time > clip.Length + MostSecondsLate;

    private void Join(Mixer mixer)
    {
        // A short sound waits in the mixer for its samples and is heard whole; a loop must join in step with others.
        if (Delay > 0 || (Loops && clip.Samples == null))
        {
            return;
        }
        channel = new MixerChannel(clip, Time);
        mixer.Add(channel);
    }
}
