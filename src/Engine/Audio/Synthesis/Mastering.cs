namespace Marrowvale.Engine.Audio.Synthesis;

/// <summary>The last step of every recipe, which makes all sounds equally loud and gentle on small ears.</summary>
public static class Mastering
{
    /// <summary>The <see cref="Wave.Loudness"/> of a finished sound.</summary>
    public const double CommonLoudness = 0.1;

    public const double HighestPeak = 0.8;

    private const double LowestHz = 65;
    private const double HighestHz = 4600;
    private const double Attack = 0.002;
    private const double Release = 0.01;
    private const double SettlingTime = 0.25;

    public static double LoudnessFor(double quietness) => CommonLoudness * Math.Pow(10, -quietness / 20);

    internal static void Finish(Span<float> samples, bool loops, double quietness)
    {
        // A loop's filters first hear its end, so that they reach the seam in the same state from both sides.
        int lead = loops ? Math.Min(samples.Length, Wave.Count(SettlingTime)) : 0;
        var rumble = new Filter(LowestHz);
        var first = new Filter(HighestHz, 0.54);
        var second = new Filter(HighestHz, 1.31);
        for (int i = -lead; i < samples.Length; i++)
        {
            rumble.Feed(samples[i < 0 ? samples.Length + i : i]);
            first.Feed(rumble.High);
            second.Feed(first.Low);
            if (i >= 0)
            {
                samples[i] = second.Low;
            }
        }
        if (!loops)
        {
            Wave.Taper(samples, Attack, Release);
        }
        double loudness = Wave.Loudness(samples);
        if (loudness > 0)
        {
            Wave.Scale(samples, Math.Min(LoudnessFor(quietness) / loudness, HighestPeak / Wave.Peak(samples)));
        }
    }
}
