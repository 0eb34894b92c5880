/*
 * Resamples one clip to the mixer's rate and adds it to an interleaved stereo block. Set only
 * stores targets and speed; AddTo then moves the two gains towards them sample by sample. Release
 * must be the last word: a later Set would raise the targets again, so Playback drops its
 * reference right after it.
 */
using Marrowvale.Engine.Audio.Synthesis;

namespace Marrowvale.Engine.Audio;

/// <summary>One clip on its way through the mixer. Its level never jumps, so that no start, stop or seek clicks.</summary>
internal sealed class MixerChannel(SoundClip clip, double startSeconds)
{
    private const float FadeSeconds = 0.005f;

    // The most that a level changes from one sample to the next.
    private const float Slew = 1 / (FadeSeconds * Mixer.Rate);

    private double position = startSeconds * clip.SampleRate;
    private double speed;
    private bool loops;
    private bool released;
    private float leftTarget;
    private float rightTarget;
    private float left;
    private float right;

    public bool IsOver { get; private set; }

    public double Time => position / clip.SampleRate;

    public void Set(float volume, float pan, float pitch, bool loop)
    {
        // At pan 0.5 the left gets half the volume and the right all of it; in the centre both get
        // all.
        leftTarget = volume * Math.Min(1, 1 - pan);
        rightTarget = volume * Math.Min(1, 1 + pan);
        speed = (double)pitch * clip.SampleRate / Mixer.Rate;
        loops = loop;
    }

    /// <summary>Fades out and leaves the mixer.</summary>
    public void Release()
    {
        released = true;
        leftTarget = 0;
        rightTarget = 0;
    }

    public void AddTo(Span<float> block)
    {
        if (clip.Samples is not { } samples)
        {
            // The position stands still until there are samples, so a late clip is not cut short
            // at its start.
            IsOver = released;
            return;
        }
        // The window of a stream ends at what has been written so far, so its full length must
        // come from the clip.
        long length = clip is SoundStream ? (long)(clip.Length * (double)clip.SampleRate) : samples.End;
        bool wraps = loops && length > 0;
        // A loop that is played only once would otherwise end in mid-swing.
        double fadeFrom = wraps ? double.MaxValue : length - FadeSeconds * Mixer.Rate * speed;
        for (int i = 0; i + 1 < block.Length; i += Mixer.Channels)
        {
            if (position >= fadeFrom)
            {
                // Set may raise the targets again between blocks, so this is repeated for every
                // sample past the point.
                leftTarget = rightTarget = 0;
            }
            left += Math.Clamp(leftTarget - left, -Slew, Slew);
            right += Math.Clamp(rightTarget - right, -Slew, Slew);
            if (left > 0 || right > 0)
            {
                float sample = Read(samples, wraps ? length : long.MaxValue);
                block[i] += sample * left;
                block[i + 1] += sample * right;
            }
            position += speed;
        }
        if (wraps)
        {
            position %= length;
        }
        // A wrapped position is always below the length, so a loop ends only by being released and
        // faded out.
        IsOver = position >= length || (released && left <= 0 && right <= 0);
    }

    private float Read(in SampleWindow samples, long period)
    {
        // Before position 0 a loop reads its last sample, while a single pass reads an index
        // outside the window, which gives 0.
        long at = (long)position;
        return Wave.Interpolate(
            samples[at > 0 ? (at - 1) % period : period - 1],
            samples[at % period],
            samples[(at + 1) % period],
            samples[(at + 2) % period],
            (float)(position - at)
        );
    }
}
