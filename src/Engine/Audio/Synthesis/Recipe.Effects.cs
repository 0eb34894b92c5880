namespace Marrowvale.Engine.Audio.Synthesis;

public sealed partial class Recipe
{
    /// <summary>With its level following a glide.</summary>
    public Recipe Shaped(Glide level) => Modulated(time => level.At(time / Length));

    public Recipe Swelling() => Shaped([0.05, 0.2, 0.55, 1]);

    public Recipe Fading() => Shaped([1, 0.55, 0.28, 0.12, 0.04, 0]);

    /// <summary>Beating so many times a second, as wings and engines do.</summary>
    public Recipe Flutter(Glide rate, double depth = 0.8) =>
        Modulated(time =>
        {
            double beats = time * (rate.At(0) + 4 * rate.At(time / Length / 2) + rate.At(time / Length)) / 6;
            return 1 - depth * (0.5 + 0.5 * Math.Cos(Math.Tau * beats));
        });

    /// <summary>Faster and higher above 1, slower and lower below.</summary>
    public Recipe Pitched(double speed) =>
        new(
            Length / speed,
            noise =>
            {
                using Samples samples = render(noise);
                var resampled = new Samples(Wave.Count(Length / speed));
                Wave.Resample(samples.Span, speed, resampled.Span);
                return resampled;
            }
        );

    public Recipe Backwards() => Changed(samples => samples.Reverse());

    /// <summary>Without what lies above a frequency: far away, or behind a door.</summary>
    public Recipe Muffled(double hz) =>
        Changed(samples =>
        {
            var filter = new Filter(hz);
            foreach (ref float sample in samples)
            {
                filter.Feed(sample);
                sample = filter.Low;
            }
        });

    /// <summary>In a room whose echo takes so many seconds to die away.</summary>
    public Recipe InRoom(double seconds = 0.7, double wet = 0.25) =>
        new(
            Length + seconds,
            noise =>
            {
                using Samples dry = render(noise);
                var room = new Samples(Wave.Count(Length + seconds));
                Wave.Add(room.Span, dry.Span);
                Reverb.Apply(room.Span, seconds, wet);
                return room;
            }
        );

    /// <summary>Copies at random times, levels and pitches (up to so many octaves either way): rain, coins, gravel.</summary>
    public Recipe Scattered(double seconds, double perSecond, double octaves = 0.4)
    {
        const int Variants = 9;
        double length = seconds + Length * Math.Pow(2, octaves);
        return new Recipe(
            length,
            noise =>
            {
                var variants = new Samples[Variants];
                for (int i = 0; i < Variants; i++)
                {
                    variants[i] = Pitched(Math.Pow(2, octaves * (2.0 * i / (Variants - 1) - 1))).render(noise);
                }
                var mix = new Samples(Wave.Count(length));
                for (double time = 0; time < seconds; time += noise.Between(0.25, 1.75) / perSecond)
                {
                    Samples grain = variants[(int)noise.Between(0, Variants) % Variants];
                    Wave.Add(mix.Span, grain.Span, Wave.Count(time), (float)noise.Between(0.35, 1));
                }
                Array.ForEach(variants, variant => variant.Dispose());
                return mix;
            }
        );
    }

    /// <summary>A loop of beats or notes: whatever rings past the end comes round at the start. Comes last.</summary>
    public Recipe Looped(double seconds) =>
        new(
            seconds,
            noise =>
            {
                using Samples samples = render(noise);
                var loop = new Samples(Wave.Count(seconds));
                for (int start = 0; start < samples.Length; start += loop.Length)
                {
                    Wave.Add(loop.Span, samples.Span[start..]);
                }
                return loop;
            }
        )
        {
            Loops = true,
        };

    /// <summary>A loop of something steady, which is told how long to last so that its ends can overlap.</summary>
    public static Recipe Seamless(double seconds, Func<double, Recipe> steady)
    {
        const double Lead = 0.25;
        const double Overlap = 0.4;
        Recipe source = steady(Lead + seconds + Overlap + Lead);
        return new Recipe(
            seconds,
            noise =>
            {
                using Samples samples = source.render(noise);
                return JoinEnds(samples.Span[Wave.Count(Lead)..], Wave.Count(seconds), Wave.Count(Overlap));
            }
        )
        {
            Loops = true,
        };
    }

    private static Samples JoinEnds(ReadOnlySpan<float> samples, int count, int overlap)
    {
        Samples joined = Samples.Copy(samples[..count]);
        Span<float> loop = joined.Span;
        ReadOnlySpan<float> tail = samples.Slice(count, overlap);
        // Like tones add up in a cross-fade where noises do not, so the fade is scaled by how alike the ends are.
        double likeness = Math.Max(-0.6, Correlation(samples[..overlap], tail));
        for (int i = 0; i < overlap; i++)
        {
            var (rising, falling) = Math.SinCos(Math.PI / 2 * i / overlap);
            loop[i] = (float)((loop[i] * rising + tail[i] * falling) / Math.Sqrt(1 + 2 * likeness * rising * falling));
        }
        return joined;
    }

    private static double Correlation(ReadOnlySpan<float> first, ReadOnlySpan<float> second)
    {
        double shared = 0;
        double power = 1e-12;
        for (int i = 0; i < first.Length; i++)
        {
            shared += first[i] * second[i];
            power += (first[i] * first[i] + second[i] * second[i]) / 2;
        }
        return shared / power;
    }

    private Recipe Modulated(Func<double, double> levelAt) =>
        Changed(samples =>
        {
            const int Stride = 16;
            for (int start = 0; start < samples.Length; start += Stride)
            {
                float level = (float)levelAt((double)start / Wave.Rate);
                float slope = ((float)levelAt((double)(start + Stride) / Wave.Rate) - level) / Stride;
                int end = Math.Min(start + Stride, samples.Length);
                for (int i = start; i < end; i++, level += slope)
                {
                    samples[i] *= level;
                }
            }
        });
}
