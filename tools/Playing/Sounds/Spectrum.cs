using System.Numerics;
using Marrowvale.Engine.Audio.Synthesis;

namespace Marrowvale.Playing;

/// <summary>Which frequencies a moment of sound holds.</summary>
internal static class Spectrum
{
    public const int Size = 1024;
    public const double HzPerBin = (double)Wave.Rate / Size;

    private static readonly Complex[] Turns =
    [
        .. Enumerable.Range(0, Size).Select(i => Complex.FromPolarCoordinates(1, -Math.Tau * i / Size)),
    ];

    /// <summary>The power in each bin around a sample; a tone at full scale gives 1.</summary>
    public static double[] Around(float[] samples, int centre)
    {
        var values = new Complex[Size];
        int start = centre - Size / 2;
        for (int i = Math.Max(0, -start); i < Size && start + i < samples.Length; i++)
        {
            values[i] = samples[start + i] * (1 - Turns[i].Real) * 2 / Size;
        }
        return [.. Transform(values).Take(Size / 2).Select(bin => bin.Real * bin.Real + bin.Imaginary * bin.Imaginary)];
    }

    // A fast Fourier transform that sorts as it goes, by writing each pass into the other of two arrays.
    private static Complex[] Transform(Complex[] from)
    {
        var to = new Complex[Size];
        for (int stride = 1; stride < Size; stride *= 2)
        {
            for (int i = 0; i < Size / 2; i++)
            {
                int group = i & -stride;
                to[i + group] = from[i] + from[i + Size / 2];
                to[i + group + stride] = (from[i] - from[i + Size / 2]) * Turns[group];
            }
            (from, to) = (to, from);
        }
        return from;
    }
}
