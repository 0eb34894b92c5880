namespace Marrowvale.Engine.Audio;

/// <summary>Adds up everything that sounds into stereo for the device, turning it down rather than letting it clip.</summary>
public sealed class Mixer
{
    public const int Rate = 48000;
    public const int Channels = 2;
    public const float Ceiling = 0.9f;

    // The share of the way back to full level that the limiter goes with each sample: about 0.2 s in all.
    private const float Recovery = 1 / (0.2f * Rate);

    private readonly List<MixerChannel> playing = [];
    private float limiterGain = 1;
    private long drawn;

    /// <summary>Held while a frame's changes are handed over, so that they all take effect at the same sample.</summary>
    internal Lock Gate { get; } = new();

    /// <summary>Fills a block with samples, left and right in turn.</summary>
    public void Render(Span<float> block)
    {
        block.Clear();
        lock (Gate)
        {
            foreach (MixerChannel channel in playing)
            {
                channel.AddTo(block);
            }
            playing.RemoveAll(channel => channel.IsOver);
            drawn += block.Length / Channels;
        }
        Limit(block);
    }

    internal void Add(MixerChannel channel) => playing.Add(channel);

    /// <summary>The seconds of sound that the device has drawn since this was last asked.</summary>
    internal double TakeElapsed()
    {
        double seconds = (double)drawn / Rate;
        drawn = 0;
        return seconds;
    }

    private void Limit(Span<float> block)
    {
        for (int i = 0; i + 1 < block.Length; i += Channels)
        {
            float peak = Math.Max(Math.Abs(block[i]), Math.Abs(block[i + 1]));
            if (!float.IsFinite(peak))
            {
                block[i] = block[i + 1] = peak = 0;
            }
            limiterGain += (1 - limiterGain) * Recovery;
            if (peak * limiterGain > Ceiling)
            {
                limiterGain = Ceiling / peak;
            }
            block[i] *= limiterGain;
            block[i + 1] *= limiterGain;
        }
    }
}
