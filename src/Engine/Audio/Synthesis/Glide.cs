using System.Runtime.CompilerServices;

namespace Marrowvale.Engine.Audio.Synthesis;

/// <summary>A pitch or level that passes through evenly spaced values in the course of a sound: [200, 400].</summary>
[CollectionBuilder(typeof(Glide), nameof(Through))]
public readonly struct Glide
{
    private readonly double[] points;

    private Glide(double[] points) => this.points = points;

    public double Highest => points.Max();

    public static implicit operator Glide(double steady) => new([steady]);

    public static Glide operator *(Glide glide, double factor) => new([.. glide.points.Select(p => p * factor)]);

    public static Glide Through(ReadOnlySpan<double> points) => new(points.ToArray());

    /// <summary>The value at a share of the way, from 0 to 1.</summary>
    public double At(double share)
    {
        double place = share * (points.Length - 1);
        int index = (int)place;
        return index >= points.Length - 1
            ? points[^1]
            : points[index] + (points[index + 1] - points[index]) * (place - index);
    }

    public IEnumerator<double> GetEnumerator() => ((IEnumerable<double>)points).GetEnumerator();
}
