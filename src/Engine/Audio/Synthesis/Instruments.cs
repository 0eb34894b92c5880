namespace Marrowvale.Engine.Audio.Synthesis;

/// <summary>The instruments that recipes are written for: pitches in hertz, times in seconds, all equally loud.</summary>
public static partial class Instruments
{
    // Partials above this would only be filtered out again.
    private const double Ceiling = 5500;

    // Filters and glides are brought up to date once in so many samples.
    private const int ControlStride = 16;

    public static Recipe Wood(double hz, double ring = 0.14) =>
        Struck(hz, ring, [(1, 1, 1), (1.58, 0.5, 0.6), (2.57, 0.45, 0.45), (4.1, 0.25, 0.3)]);

    public static Recipe Metal(double hz, double ring = 0.6) =>
        Struck(hz, ring, [(1, 1, 1), (1.47, 0.6, 0.8), (2.09, 0.55, 0.7), (2.56, 0.4, 0.5), (3.93, 0.3, 0.35)]);

    public static Recipe Glass(double hz, double ring = 0.5) =>
        Struck(hz, ring, [(1, 1, 1), (1.004, 0.4, 0.9), (2.32, 0.3, 0.45), (4.25, 0.12, 0.2)]);

    public static Recipe Clay(double hz, double ring = 0.16) =>
        Struck(hz, ring, [(1, 1, 1), (1.72, 0.6, 0.7), (2.83, 0.4, 0.55), (3.6, 0.2, 0.4)]);

    public static Recipe Stone(double hz, double ring = 0.09) =>
        Struck(hz, ring, [(1, 1, 1), (1.31, 0.8, 0.8), (1.93, 0.7, 0.7), (2.71, 0.5, 0.5), (4.4, 0.4, 0.4)])
        + Puff(hz * 3, ring * 0.7) * 0.4;

    public static Recipe Marimba(double hz, double ring = 0.55) =>
        Struck(hz, ring, [(1, 1, 1), (4, 0.3, 0.25), (9.2, 0.08, 0.1)]);

    /// <summary>A music box's tine.</summary>
    public static Recipe Chime(double hz, double ring = 1) =>
        Struck(hz, ring, [(1, 1, 1), (2, 0.18, 0.6), (3, 0.08, 0.35), (5.4, 0.06, 0.12)]);

    public static Recipe Bell(double hz, double ring = 1.8) =>
        Struck(
            hz,
            ring,
            [(0.5, 0.3, 1), (1, 1, 0.9), (1.003, 0.4, 0.9), (2, 0.5, 0.6), (2.52, 0.25, 0.4), (3, 0.2, 0.3)]
        );

    /// <summary>A plucked string; brightness goes from 0 (a thumb on gut) to 1 (a quill on wire).</summary>
    public static Recipe Pluck(double hz, double ring = 0.9, double brightness = 0.4)
    {
        var partials = new (double, double, double)[12];
        for (int n = 1; n <= partials.Length; n++)
        {
            double level = Math.Abs(Math.Sin(n * Math.PI * 0.17)) / Math.Pow(n, 2.2 - 1.5 * brightness);
            partials[n - 1] = (n, level, 1 / (1 + (n - 1) * 0.3 * (1.2 - brightness)));
        }
        return Struck(hz, ring, partials);
    }

    /// <summary>A skin that drops in pitch as it settles; low and short, it is a thud.</summary>
    public static Recipe Drum(double hz, double ring = 0.25) =>
        Held([hz * 1.5, hz * 1.08, hz, hz * 0.97, hz * 0.95, hz * 0.94], ring, [1, 0.3, 0.12], attack: 0.003)
            .Fading()
            .Fading() * 2
        + Puff(hz * 5, 0.04) * 0.2;

    /// <summary>One bubble or drop, which rises in pitch as it bursts.</summary>
    public static Recipe Bubble(double hz, double seconds = 0.09) =>
        Held([hz, hz * 1.25, hz * 1.9], seconds, [1], attack: 0.004).Fading() * 2;

    /// <summary>A ringing body, given as partials: pitch against the lowest, level, and share of the ringing time.</summary>
    private static Recipe Struck(double hz, double ring, (double Ratio, double Level, double Ring)[] partials) =>
        Played(
            ring,
            0.002,
            0.02,
            (samples, _) =>
            {
                foreach (var partial in partials.Where(partial => partial.Ratio * hz < Ceiling))
                {
                    AddRinging(samples, partial.Ratio * hz, partial.Level, partial.Ring * ring);
                }
            }
        );

    private static void AddRinging(Span<float> samples, double hz, double level, double ring)
    {
        double turn = Math.Tau * hz / Wave.Rate;
        double decay = Math.Pow(0.004, 1 / (ring * Wave.Rate));
        double pull = 2 * decay * Math.Cos(turn);
        double drag = decay * decay;
        double previous = 0;
        double current = level * Math.Sin(turn);
        int count = Math.Min(samples.Length, Wave.Count(ring * 1.6));
        for (int i = 1; i < count; i++)
        {
            samples[i] += (float)current;
            (previous, current) = (current, pull * current - drag * previous);
        }
    }

    /// <summary>Gives an instrument soft ends and the common loudness.</summary>
    private static Recipe Played(double seconds, double attack, double release, Action<Span<float>, Noise> fill) =>
        new(
            seconds,
            noise =>
            {
                var note = new Samples(Wave.Count(seconds));
                Span<float> samples = note.Span;
                fill(samples, noise);
                Wave.Taper(samples, attack, release);
                if (Wave.Loudness(samples) is > 0 and var loudness)
                {
                    Wave.Scale(samples, Mastering.CommonLoudness / loudness);
                }
                return note;
            }
        );
}
