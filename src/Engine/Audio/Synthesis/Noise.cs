namespace Marrowvale.Engine.Audio.Synthesis;

/// <summary>The synthesiser's own dice, so that a recipe sounds the same on every thread and in every run.</summary>
internal sealed class Noise(int seed)
{
    private uint state = ((uint)seed * 2654435761u) | 1;

    /// <summary>A value from -1 to 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state / 2147483648f;
    }

    public double Between(double low, double high) => low + (high - low) * (Next() + 1) / 2;
}
