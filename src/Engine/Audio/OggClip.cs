using Marrowvale.Engine.Audio.Synthesis;
using NVorbis;

namespace Marrowvale.Engine.Audio;

/// <summary>A downloaded Ogg Vorbis clip, mixed down to one channel.</summary>
internal sealed class OggClip(string name, byte[] bytes, int count, int rate)
    : DeferredClip(name, (double)count / rate, rate)
{
    // The length comes from outside and decides how much memory is taken.
    private const long MostSamples = 48000 * 600;

    public static OggClip? Read(string name, byte[] bytes)
    {
        if (!OggPages.AreIntact(bytes))
        {
            return null;
        }
        try
        {
            using var reader = new VorbisReader(new MemoryStream(bytes));
            return reader is { TotalSamples: > 0 and <= MostSamples, SampleRate: >= 4000 and <= 192000, Channels: > 0 }
                ? new OggClip(name, bytes, (int)reader.TotalSamples, reader.SampleRate)
                : null;
        }
        catch (Exception)
        {
            // The decoder has no exception of its own for bad data.
            return null;
        }
    }

    protected override Samples Make()
    {
        using var reader = new VorbisReader(new MemoryStream(bytes));
        int channels = reader.Channels;
        var decoded = new Samples(count);
        Span<float> samples = decoded.Span;
        var block = new float[4096 * channels];
        long done = 0;
        while (reader.ReadSamples(block, 0, block.Length) is > 0 and int read && done / channels < count)
        {
            for (int i = 0; i < read && done / channels < count; i++, done++)
            {
                samples[(int)(done / channels)] += block[i] / channels;
            }
        }
        return decoded;
    }
}
