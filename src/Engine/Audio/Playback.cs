namespace Marrowvale.Engine.Audio;

/// <summary>
/// One playing of a clip. It keeps time by the game's clock, with or without a device; the mixer only follows it.
/// </summary>
internal sealed class Playback(SoundSource source, SoundClip clip, float gain, bool isOneShot)
{
    // A stream that strays further from the clock than this is out of step with its picture.
    private const double LongestDrift = 0.15;

    private MixerChannel? channel;
    private bool hasJumped;
    private bool isNew = true;

    public SoundClip Clip => clip;

    public double Time { get; private set; }

    public double Delay { get; set; }

    public bool IsStopped { get; private set; }

    public bool IsOver => IsStopped || (!Loops && Time >= clip.Length);

    /// <summary>How loud it is now: 0 while waiting, muted, paused or switched off.</summary>
    public float Level => IsMoving && Delay <= 0 && !source.Muted ? Math.Clamp(source.Volume * gain, 0, 1) : 0;

    public bool IsMoving => !IsStopped && source.IsRunning && !source.Paused && !GameLoop.IsPaused;

    private bool Loops => !isOneShot && source.Loop && clip.Length > 0;

    private float Speed => Math.Max(0, source.Pitch);

    public void Stop() => IsStopped = true;

    public void Seek(double seconds)
    {
        Time = Math.Clamp(seconds, 0, clip.Length);
        hasJumped = true;
    }

    public void Advance(double seconds)
    {
        // The time that this frame took had passed before the sound began or jumped.
        if (isNew || hasJumped || !IsMoving)
        {
            return;
        }
        double waited = Math.Min(Delay, seconds);
        Delay -= waited;
        Time += (seconds - waited) * Speed;
        if (Loops)
        {
            Time %= clip.Length;
        }
    }

    /// <summary>Brings the mixer, if there is one, in line with this frame.</summary>
    public void HandOver(Mixer? mixer)
    {
        if (mixer != null && (IsMoving || !clip.IsLong))
        {
            clip.Prepare();
        }
        if (channel != null && (hasJumped || !IsMoving || HasStrayed(channel)))
        {
            channel.Release();
            channel = null;
        }
        if (mixer != null && channel == null && IsMoving && !IsOver)
        {
            Join(mixer);
        }
        channel?.Set(Level, Math.Clamp(source.Pan, -1, 1), Speed, Loops);
        isNew = hasJumped = false;
        IsStopped = IsOver;
    }

    private bool HasStrayed(MixerChannel playing) =>
        clip is SoundStream && Math.Abs(playing.Time - Time) > LongestDrift;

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
