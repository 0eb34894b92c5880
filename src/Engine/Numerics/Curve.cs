namespace Marrowvale.Engine.Numerics;

/// <summary>A point of a curve, with the slopes at which the curve arrives and leaves.</summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);

/// <summary>A value that changes smoothly over time, and holds its ends. It never changes, so it can be shared.</summary>
public sealed class Curve(params IEnumerable<CurveKey> keys) : IShared
{
    private readonly CurveKey[] _keys = [.. keys.OrderBy(key => key.Time)];

    public IReadOnlyList<CurveKey> Keys => _keys;

    /// <summary>A curve that comes to rest at each of the points.</summary>
    public static Curve Eased(params (float Time, float Value)[] points) =>
        new(points.Select(point => new CurveKey(point.Time, point.Value)));

    /// <summary>A curve that flows through the points without corners.</summary>
    public static Curve Smooth(params (float Time, float Value)[] points) =>
        new(
            points.Select(
                (point, i) =>
                    new CurveKey(point.Time, point.Value, Slope(points, i - 1, i + 1), Slope(points, i - 1, i + 1))
            )
        );

    public float Evaluate(float time)
    {
        if (_keys.Length == 0)
        {
            return 0;
        }
        var next = 0;
        while (next < _keys.Length && _keys[next].Time <= time)
        {
            next++;
        }
        if (next == 0 || next == _keys.Length)
        {
            return _keys[Math.Max(next - 1, 0)].Value;
        }

        var a = _keys[next - 1];
        var b = _keys[next];
        var span = b.Time - a.Time;
        var t = (time - a.Time) / span;
        return Maths.SmoothStep(a.Value, b.Value, t) + span * t * (1 - t) * (a.SlopeOut * (1 - t) - b.SlopeIn * t);
    }

    private static float Slope((float Time, float Value)[] points, int from, int to)
    {
        var a = points[Math.Max(from, 0)];
        var b = points[Math.Min(to, points.Length - 1)];
        return Maths.DivideOrZero(b.Value - a.Value, b.Time - a.Time);
    }
}
