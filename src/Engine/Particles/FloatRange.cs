namespace Marrowvale.Engine.Particles;

/// <summary>A number that each particle draws for itself between two ends; a plain number is both.</summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public static implicit operator FloatRange(double value) => new((float)value, (float)value);

    public static implicit operator FloatRange((double Min, double Max) ends) => new((float)ends.Min, (float)ends.Max);

    public float At(float share) => Maths.LerpUnclamped(Min, Max, share);
}
