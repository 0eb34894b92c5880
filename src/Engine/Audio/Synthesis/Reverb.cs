/*
 * Adds a decaying echo to the samples in place: each feeds four delay lines, whose damped outputs
 * return to all four and join the sound.
 */
namespace Marrowvale.Engine.Audio.Synthesis;

/// <summary>A small warm room: four damped delay lines that feed one another.</summary>
internal static class Reverb
{
    // Primes, so that the echoes never line up into a ringing tone.
    private const int A = 557;
    private const int B = 751;
    private const int C = 971;
    private const int D = 1259;
    private const float Brightness = 0.55f;
    private const float Floor = 1e-18f;

    public static void Apply(Span<float> samples, double seconds, double wet)
    {
        var lineA = new float[A];
        var lineB = new float[B];
        var lineC = new float[C];
        var lineD = new float[D];
        // Halving offsets the energy gained by the four-way sign mix; the power brings echoes to a
        // thousandth after the given seconds, so 0.7 gives about 0.35.
        float feedback = (float)(0.5 * Math.Pow(0.001, (A + B + C + D) / 4.0 / Wave.Rate / seconds));
        var a = 0f;
        var b = 0f;
        var c = 0f;
        var d = 0f;
        for (int i = 0; i < samples.Length; i++)
        {
            // Each slot is read before it is overwritten, so it still holds the value from A
            // samples ago.
            a += (lineA[i % A] - a) * Brightness;
            b += (lineB[i % B] - b) * Brightness;
            c += (lineC[i % C] - c) * Brightness;
            d += (lineD[i % D] - d) * Brightness;
            // The floor keeps the dying echo out of slow denormal floats.
            float input = samples[i] * 0.5f + Floor;
            lineA[i % A] = input + (a + b + c + d) * feedback;
            lineB[i % B] = input + (a - b + c - d) * feedback;
            lineC[i % C] = input + (a + b - c - d) * feedback;
            lineD[i % D] = input + (a - b - c + d) * feedback;
            samples[i] += (float)wet * (a - b + c + d);
        }
        Wave.Taper(samples, 0, 0.05);
    }
}
