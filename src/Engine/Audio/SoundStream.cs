namespace Marrowvale.Engine.Audio;

/// <summary>A clip that a decoder writes, from any thread, a little ahead of where it plays: a video's sound.</summary>
public sealed class SoundStream(string name, double length) : SoundClip(name, length, Rate)
{
    public const int Rate = 48000;

    /// <summary>How much is kept; a writer that gets further ahead overwrites what has not been heard.</summary>
    public const int BufferSeconds = 8;

    private readonly Lock gate = new();
    private readonly Half[] ring = new Half[Rate * BufferSeconds];
    private long end;

    /// <summary>The time in the clip that writing has reached, in seconds.</summary>
    public double WrittenUntil => (double)Interlocked.Read(ref end) / Rate;

    internal override SampleWindow? Samples
    {
        get
        {
            lock (gate)
            {
                return new SampleWindow(ring, Math.Max(0, end - ring.Length), end);
            }
        }
    }

    /// <summary>Appends mono samples.</summary>
    public void Write(ReadOnlySpan<float> samples)
    {
        lock (gate)
        {
            foreach (float sample in samples)
            {
                ring[end++ % ring.Length] = (Half)sample;
            }
        }
    }
}
