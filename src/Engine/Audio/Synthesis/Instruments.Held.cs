/*
 * Builds sustained tones from a table that holds a single wave cycle. Cycle sums the harmonics
 * once, Oscillate reads the table at the speed the glide asks for, and Held passes the result
 * through Played for soft ends and common loudness. The instruments differ in their harmonics,
 * attack and vibrato. Vowels uses Oscillate as its source too, so a change there also alters
 * voices.
 */
namespace Marrowvale.Engine.Audio.Synthesis;

public static partial class Instruments
{
    private const int CycleSize = 512;
    private const double VibratoHz = 5;

    /// <summary>A pure tone, such as a slide whistle's; vibrato is a share of the pitch.</summary>
    public static Recipe Whistle(Glide hz, double seconds, double vibrato = 0, double vibratoHz = VibratoHz) =>
        Held(hz, seconds, [1, 0.06], 0.012, vibrato, vibratoHz);

    public static Recipe Flute(Glide hz, double seconds) =>
        Held(hz, seconds, [1, 0.28, 0.12, 0.04], 0.035, 0.004) + Hiss(hz * 2, seconds, 5) * 0.07;

    /// <summary>Pipes and squeeze-boxes.</summary>
    public static Recipe Reed(Glide hz, double seconds) =>
        Held(hz, seconds, [1, 0.3, 0.65, 0.2, 0.35, 0.1, 0.15, 0.05, 0.06], 0.025, 0.002);

    public static Recipe Horn(Glide hz, double seconds) =>
        Held(hz, seconds, [1, 0.85, 0.65, 0.42, 0.26, 0.15, 0.08, 0.04], 0.035, 0.003);

    public static Recipe Bowed(Glide hz, double seconds) =>
        Held(hz, seconds, [1, 0.6, 0.3, 0.33, 0.2, 0.1, 0.11, 0.06, 0.04, 0.03], 0.07, 0.006);

    /// <summary>Wings, motors and sparks.</summary>
    public static Recipe Buzz(Glide hz, double seconds, double vibrato = 0, double vibratoHz = VibratoHz) =>
        Held(hz, seconds, [.. Enumerable.Range(1, 20).Select(n => Math.Pow(n, -1.1))], 0.02, vibrato, vibratoHz);

    /// <summary>A sustained tone with the given levels of its harmonics.</summary>
    private static Recipe Held(
        Glide hz,
        double seconds,
        double[] harmonics,
        double attack,
        double vibrato = 0,
        double vibratoHz = VibratoHz
    ) => Played(seconds, attack, 0.05, (samples, _) => Oscillate(samples, hz, harmonics, vibrato, vibratoHz));

    private static void Oscillate(Span<float> samples, Glide hz, double[] harmonics, double vibrato, double vibratoHz)
    {
        float[] cycle = Cycle(harmonics, hz.Highest);
        double phase = 0;
        double step = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            if (i % ControlStride == 0)
            {
                double waver = 1 + vibrato * Math.Sin(Math.Tau * vibratoHz * i / Wave.Rate);
                // The step is in table entries per sample, and it is held for ControlStride
                // samples to save work.
                step = hz.At((double)i / samples.Length) * waver * CycleSize / Wave.Rate;
            }
            int at = (int)phase;
            samples[i] = cycle[at] + (cycle[at + 1] - cycle[at]) * (float)(phase - at);
            phase += step;
            // One subtraction is enough while the pitch stays below Wave.Rate, as a step is then
            // shorter than the table. It keeps the index within the cycle.
            if (phase >= CycleSize)
            {
                phase -= CycleSize;
            }
        }
    }

    private static float[] Cycle(double[] harmonics, double highestHz)
    {
        // The extra entry repeats the first, so that interpolating from the last one, 511, can
        // read its neighbour without wrapping.
        var cycle = new float[CycleSize + 1];
        // The highest pitch of the glide decides for the whole sound: at 1000 Hz five harmonics
        // fit under 5500, and above 5500 the fundamental alone is kept.
        int count = Math.Clamp((int)(Ceiling / highestHz), 1, harmonics.Length);
        for (int n = 1; n <= count; n++)
        {
            for (int i = 0; i < cycle.Length; i++)
            {
                // Spread phases keep a rich tone from piling up into one spike a cycle.
                cycle[i] += (float)(harmonics[n - 1] * Math.Sin(Math.Tau * n * i / CycleSize + 0.15 * (n * n - 1)));
            }
        }
        return cycle;
    }
}
