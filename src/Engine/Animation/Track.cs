using System.Numerics;

namespace Marrowvale.Engine.Animation;

/// <summary>How a track's values meet the node's rest pose.</summary>
internal enum Keying
{
    Absolute,
    AddedToRest,
    TimesRest,
}

/// <summary>The keys of one property of one node. Only the axes in the mask are driven.</summary>
internal sealed class Track
{
    private readonly float[] _times;
    private readonly Vector4[] _values;
    private readonly Vector4[] _slopes;
    private readonly Ease?[] _eases;

    public Track(
        string path,
        Channel channel,
        Vector4 mask,
        Keying keying,
        (float? At, Vector4 Value, Ease? Ease)[] keys
    )
    {
        ArgumentOutOfRangeException.ThrowIfZero(keys.Length);
        Path = path;
        Channel = channel;
        Mask = mask;
        Keying = keying;
        _times = Spread([.. keys.Select(key => key.At)]);
        _values = [.. keys.Select(key => key.Value)];
        _eases = [.. keys.Select(key => key.Ease)];
        _slopes = new Vector4[keys.Length];
        for (var i = 1; i < keys.Length - 1; i++)
        {
            _slopes[i] = SlopeThrough(SlopeAfter(i - 1), SlopeAfter(i));
        }
    }

    public string Path { get; }
    public Channel Channel { get; }
    public Vector4 Mask { get; }
    public Keying Keying { get; set; }

    /// <summary>The ease between keys that name none; without one the track flows through them.</summary>
    public Ease? Ease { get; set; }

    /// <summary>The share of a loop by which this track runs behind the rest of the clip.</summary>
    public float Lag { get; set; }

    /// <summary>The pictures whose ids the keys hold, for a track that swaps sprites.</summary>
    public IReadOnlyList<Sprite> Pictures { get; init; } = [];

    /// <summary>Lets a track that ends where it starts flow through the seam of a loop.</summary>
    public void JoinEnds()
    {
        if (_values.Length > 2 && _values[0] == _values[^1] && _times[0] == 0 && _times[^1] == 1)
        {
            _slopes[0] = _slopes[^1] = SlopeThrough(SlopeAfter(_values.Length - 2), SlopeAfter(0));
        }
    }

    public Vector4 Evaluate(float at, Vector4 rest)
    {
        var value = Interpolate(Lag == 0 ? at : Maths.Repeat(at - Lag, 1));
        return Keying switch
        {
            Keying.AddedToRest => rest + value,
            Keying.TimesRest => rest * value,
            _ => value,
        };
    }

    private Vector4 Interpolate(float at)
    {
        var times = _times;
        var next = 0;
        while (next < times.Length && times[next] <= at)
        {
            next++;
        }
        if (next == 0 || next == times.Length || Channel.IsStepped)
        {
            return _values[Math.Max(next - 1, 0)];
        }

        var span = times[next] - times[next - 1];
        var t = (at - times[next - 1]) / span;
        var from = _values[next - 1];
        var way = _values[next] - from;
        if ((_eases[next] ?? Ease) is { } ease)
        {
            return from + way * ease.Apply(t);
        }
        var flow = (_slopes[next - 1] * (1 - t) - _slopes[next] * t) * (span * t * (1 - t));
        return from + way * (t * t * (3 - 2 * t)) + flow;
    }

    private Vector4 SlopeAfter(int key) =>
        (_values[key + 1] - _values[key]) * Maths.DivideOrZero(1, _times[key + 1] - _times[key]);

    // The harmonic mean never overshoots a key, and is flat where the motion turns round or pauses.
    private static Vector4 SlopeThrough(Vector4 before, Vector4 after)
    {
        var slope = Vector4.Zero;
        for (var axis = 0; axis < 4; axis++)
        {
            var product = before[axis] * after[axis];
            slope[axis] = product > 0 ? 2 * product / (before[axis] + after[axis]) : 0;
        }
        return slope;
    }

    /// <summary>Spreads the keys without a time evenly between those that have one.</summary>
    private static float[] Spread(float?[] given)
    {
        given[0] ??= 0;
        given[^1] ??= 1;
        var times = new float[given.Length];
        for (var i = 0; i < times.Length; i++)
        {
            var next = Array.FindIndex(given, i, time => time != null);
            times[i] = given[i] ?? times[i - 1] + (given[next]!.Value - times[i - 1]) / (next - i + 1);
            if (i > 0 && times[i] < times[i - 1])
            {
                throw new ArgumentException("The keys of a track must be in order of time.");
            }
        }
        return times;
    }
}
