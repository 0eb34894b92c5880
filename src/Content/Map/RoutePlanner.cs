namespace Marrowvale.Content.Map;

/// <summary>Finds the shortest ways across the chart that keep clear of the land, each piece of which is an ellipse to it.</summary>
internal sealed class RoutePlanner
{
    private const int BuoysPerShore = 12;

    /// <summary>Buoys are so far out that the line from one to the next clears their shore.</summary>
    private const float BuoyDistance = 1.06f;
    private const float PointSpacing = 0.7f;

    private readonly Rect[] _shores;
    private readonly Vec2[] _stops;
    private readonly float[,] _legs;

    public RoutePlanner(IEnumerable<Rect> shores, IEnumerable<Vec2> moorings)
    {
        _shores = [.. shores];
        _stops = [.. moorings, .. _shores.SelectMany(BuoysAround).Where(buoy => IsClear(buoy, buoy))];
        _legs = new float[_stops.Length, _stops.Length];
        for (var a = 0; a < _stops.Length; a++)
        {
            for (var b = 0; b < a; b++)
            {
                _legs[a, b] = _legs[b, a] = IsClear(_stops[a], _stops[b])
                    ? Vec2.Distance(_stops[a], _stops[b])
                    : float.PositiveInfinity;
            }
        }
    }

    /// <summary>Evenly spaced points from one mooring to another, both by their place in the constructor's list.</summary>
    public Vec2[] Between(int from, int to)
    {
        var points = Spaced(Corners(from, to));
        return
        [
            .. points.Select(
                (point, i) => i == 0 || i == points.Count - 1 ? point : (points[i - 1] + point * 2 + points[i + 1]) / 4
            ),
        ];
    }

    private static IEnumerable<Vec2> BuoysAround(Rect shore) =>
        Enumerable
            .Range(0, BuoysPerShore)
            .Select(i => shore.Center + Vec2.FromAngle(i * 360f / BuoysPerShore) * shore.Size * (BuoyDistance / 2));

    private static List<Vec2> Spaced(List<Vec2> corners)
    {
        List<Vec2> points = [corners[0]];
        foreach (var (start, end) in corners.Zip(corners.Skip(1)))
        {
            var steps = Maths.CeilToInt(Vec2.Distance(start, end) / PointSpacing);
            points.AddRange(Enumerable.Range(1, steps).Select(step => Vec2.Lerp(start, end, (float)step / steps)));
        }
        return points;
    }

    /// <summary>With the ellipse scaled to a unit circle, the line must stay further than 1 from its middle.</summary>
    private static bool Misses(Rect shore, Vec2 from, Vec2 to)
    {
        var squeeze = new Vec2(2 / shore.Width, 2 / shore.Height);
        var start = (from - shore.Center) * squeeze;
        var along = (to - from) * squeeze;
        var nearest = Maths.Clamp01(Maths.DivideOrZero(-Vec2.Dot(start, along), along.LengthSquared));
        return (start + along * nearest).LengthSquared > 1;
    }

    private bool IsClear(Vec2 from, Vec2 to) => Array.TrueForAll(_shores, shore => Misses(shore, from, to));

    /// <summary>Searches from the goal, so that the way can be read off from the start.</summary>
    private List<Vec2> Corners(int from, int to)
    {
        var next = new int?[_stops.Length];
        var open = new PriorityQueue<(int Stop, int Next), float>([((to, to), 0)]);
        while (next[from] is null && open.TryDequeue(out var step, out var distance))
        {
            if (next[step.Stop] is not null)
            {
                continue;
            }
            next[step.Stop] = step.Next;
            for (var stop = 0; stop < _stops.Length; stop++)
            {
                if (next[stop] is null && float.IsFinite(_legs[step.Stop, stop]))
                {
                    open.Enqueue((stop, step.Stop), distance + _legs[step.Stop, stop]);
                }
            }
        }

        List<Vec2> corners = [_stops[from]];
        for (var stop = from; stop != to; corners.Add(_stops[stop]))
        {
            stop =
                next[stop] ?? throw new InvalidOperationException($"No way leads from {_stops[from]} to {_stops[to]}.");
        }
        return corners;
    }
}
