using System.Numerics;

namespace Marrowvale.Engine.Audio.Synthesis;

/// <summary>Arithmetic on the mono sample arrays that recipes make.</summary>
public static class Wave
{
    /// <summary>Samples a second. Recipes keep below 6 kHz, so this is ample.</summary>
    public const int Rate = 24000;

    private const double LoudnessWindow = 0.1;

    // Ears and small speakers make little of what lies below this.
    private const double AudibleFrom = 140;

    public static int Count(double seconds) => (int)Math.Round(seconds * Rate);

    public static float Peak(ReadOnlySpan<float> samples)
    {
        float peak = 0;
        foreach (float sample in samples)
        {
            peak = Math.Max(peak, Math.Abs(sample));
        }
        return peak;
    }

    /// <summary>The root mean square of the loudest tenth of a second, with deep bass discounted.</summary>
    public static double Loudness(ReadOnlySpan<float> samples)
    {
        int window = Count(LoudnessWindow);
        var recent = new float[window];
        var filter = new Filter(AudibleFrom, 0.5);
        double sum = 0;
        double loudest = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            filter.Feed(samples[i]);
            float power = filter.High * filter.High;
            sum += power - recent[i % window];
            recent[i % window] = power;
            if (sum > loudest)
            {
                loudest = sum;
            }
        }
        return Math.Sqrt(loudest / window);
    }

    /// <summary>The sample between two stored ones, on a curve through their neighbours.</summary>
    internal static float Interpolate(float before, float from, float to, float after, float share)
    {
        float cubic = 3 * (from - to) + after - before;
        float square = 2 * before - 5 * from + 4 * to - after;
        return from + 0.5f * share * (to - before + share * (square + share * cubic));
    }

    /// <summary>Adds a wave to another from a position on; what does not fit is dropped.</summary>
    internal static void Add(Span<float> target, ReadOnlySpan<float> source, int start = 0, float gain = 1)
    {
        int count = Math.Min(source.Length, target.Length - start);
        int i = 0;
        for (; i <= count - Vector<float>.Count; i += Vector<float>.Count)
        {
            Span<float> place = target[(start + i)..];
            (new Vector<float>(place) + new Vector<float>(source[i..]) * gain).CopyTo(place);
        }
        for (; i < count; i++)
        {
            target[start + i] += source[i] * gain;
        }
    }

    internal static void Scale(Span<float> samples, double gain)
    {
        foreach (ref float sample in samples)
        {
            sample *= (float)gain;
        }
    }

    /// <summary>Eases both ends to silence.</summary>
    internal static void Taper(Span<float> samples, double attack, double release)
    {
        int rise = Math.Min(Count(attack), samples.Length / 2);
        int fall = Math.Min(Count(release), samples.Length / 2);
        for (int i = 0; i < rise; i++)
        {
            samples[i] *= Smooth((float)i / rise);
        }
        for (int i = 0; i < fall; i++)
        {
            samples[^(i + 1)] *= Smooth((float)i / fall);
        }
    }

    /// <summary>The wave played faster and higher, or slower and lower.</summary>
    internal static void Resample(ReadOnlySpan<float> samples, double speed, Span<float> result)
    {
        for (int i = 0; i < result.Length; i++)
        {
            double place = i * speed;
            int at = (int)place;
            if (at >= 1 && at < samples.Length - 2)
            {
                float share = (float)(place - at);
                result[i] = Interpolate(samples[at - 1], samples[at], samples[at + 1], samples[at + 2], share);
            }
        }
    }

    private static float Smooth(float share) => share * share * (3 - 2 * share);
}
