namespace Marrowvale.Engine.Numerics;

/// <summary>The one source of chance in play. The same seed gives the same game.</summary>
public static class Rng
{
    private const int FloatSteps = (1 << 24) - 1;

    private static ulong _state = (ulong)Random.Shared.NextInt64();

    /// <summary>A number from 0 to 1, both included.</summary>
    public static float Value => (Next() >> 40) / (float)FloatSteps;

    public static Vec2 Direction => Vec2.FromAngle(Range(0f, 360f));

    public static void Seed(int seed) => _state = (ulong)seed;

    /// <summary>A number between the two ends, both included.</summary>
    public static float Range(float from, float to) => Maths.LerpUnclamped(from, to, Value);

    /// <summary>A whole number below <paramref name="top"/>; an empty range gives its bottom.</summary>
    public static int Range(int bottom, int top) =>
        top <= bottom ? bottom : (int)(bottom + (long)(Next() % (ulong)((long)top - bottom)));

    /// <summary>The first whole number below <paramref name="top"/> that a seed gives. Play's own sequence is left alone.</summary>
    public static int FirstFromSeed(int seed, int top)
    {
        var playing = _state;
        Seed(seed);
        var first = Range(0, top);
        _state = playing;
        return first;
    }

    public static T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];

    public static void Shuffle<T>(IList<T> items)
    {
        for (var i = items.Count - 1; i > 0; i--)
        {
            var other = Range(0, i + 1);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }

    // SplitMix64: one word of state, and good from any seed.
    private static ulong Next()
    {
        var bits = _state += 0x9E3779B97F4A7C15;
        bits = (bits ^ (bits >> 30)) * 0xBF58476D1CE4E5B9;
        bits = (bits ^ (bits >> 27)) * 0x94D049BB133111EB;
        return bits ^ (bits >> 31);
    }
}
