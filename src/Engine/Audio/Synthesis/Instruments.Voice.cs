namespace Marrowvale.Engine.Audio.Synthesis;

public static partial class Instruments
{
    private static readonly double[] VocalFolds = [.. Enumerable.Range(1, 40).Select(n => Math.Pow(n, -1.15))];

    /// <summary>
    /// A voice that glides through mouth shapes: the vowels a, e, i, o, u, the hum m and the half-closed l, r and w.
    /// A larger throat (1 is a grown-up, 0.75 a child) is darker at the same pitch.
    /// </summary>
    public static Recipe Vowels(Glide hz, string shapes, double seconds, double throat = 0.85, double breath = 0.06)
    {
        var mouths = shapes.Select(MouthFor).ToList();
        Glide openness = [.. mouths.Select(mouth => mouth.Openness)];
        Glide first = [.. mouths.Select(mouth => mouth.First / throat)];
        Glide second = [.. mouths.Select(mouth => mouth.Second / throat)];
        Recipe voice = Played(
            seconds,
            0.018,
            0.05,
            (samples, noise) =>
            {
                Oscillate(samples, hz, VocalFolds, 0.012, 6);
                var jaw = new Filter();
                var tongue = new Filter();
                var head = new Filter(2600 / throat, 7);
                float brightness = 0;
                for (int i = 0; i < samples.Length; i++)
                {
                    if (i % ControlStride == 0)
                    {
                        jaw.Tune(first.At((double)i / samples.Length), 3.5);
                        tongue.Tune(second.At((double)i / samples.Length), 6);
                        brightness = (float)Math.Pow(openness.At((double)i / samples.Length), 2.5);
                    }
                    float source = (float)(samples[i] * (1 - breath) + noise.Next() * breath * 2);
                    jaw.Feed(source);
                    tongue.Feed(source);
                    head.Feed(source);
                    samples[i] = jaw.Band + jaw.Low * 0.12f + (head.Band * 0.3f - tongue.Band * 0.9f) * brightness;
                }
            }
        );
        return voice.Shaped(openness);
    }

    /// <summary>The two lowest resonances of a grown-up's mouth, and how much sound it lets out.</summary>
    private static (double First, double Second, double Openness) MouthFor(char shape) =>
        shape switch
        {
            'a' => (780, 1250, 1),
            'e' => (520, 1850, 1),
            'i' => (310, 2250, 0.85),
            'o' => (480, 850, 1),
            'u' => (330, 750, 0.85),
            'm' => (240, 1000, 0.45),
            'l' => (340, 1350, 0.55),
            'r' => (420, 1200, 0.65),
            'w' => (290, 600, 0.45),
            _ => throw new ArgumentException($"'{shape}' is not a mouth shape."),
        };
}
