namespace Marrowvale.Engine.Colliders;

/// <summary>Plane geometry of closed outlines. An outline of one point with a radius is a circle.</summary>
public static class Outlines
{
    /// <summary>An edge has a little width, so that a point where a ray met it counts as on it.</summary>
    public const float EdgeWidth = 1e-4f;

    public static bool Contains(ReadOnlySpan<Vec2> outline, float radius, Vec2 point)
    {
        var inside = false;
        for (int i = 0, j = outline.Length - 1; i < outline.Length; j = i++)
        {
            var a = outline[j];
            var b = outline[i];
            inside ^= a.Y > point.Y != b.Y > point.Y && point.X < a.X + (point.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X);
        }
        return inside
            || (!outline.IsEmpty && Vec2.Distance(NearestOnEdge(outline, point), point) <= radius + EdgeWidth);
    }

    public static Vec2 NearestOnEdge(ReadOnlySpan<Vec2> outline, Vec2 point)
    {
        var nearest = point;
        var least = float.MaxValue;
        for (int i = 0, j = outline.Length - 1; i < outline.Length; j = i++)
        {
            var edge = outline[i] - outline[j];
            var along = Maths.Clamp01(Maths.DivideOrZero(Vec2.Dot(point - outline[j], edge), edge.LengthSquared));
            var candidate = outline[j] + edge * along;
            if ((candidate - point).LengthSquared is var distance && distance < least)
            {
                nearest = candidate;
                least = distance;
            }
        }
        return nearest;
    }

    /// <summary>Where a ray of unit direction that starts outside first meets the outline; infinitely far if never.</summary>
    public static float Cast(ReadOnlySpan<Vec2> outline, float radius, Vec2 origin, Vec2 direction)
    {
        var best = float.PositiveInfinity;
        if (outline is [var centre])
        {
            var aside = Vec2.Cross(direction, centre - origin);
            var distance = Vec2.Dot(direction, centre - origin) - MathF.Sqrt(radius * radius - aside * aside);
            return distance >= 0 ? distance : best;
        }
        for (int i = 0, j = outline.Length - 1; i < outline.Length; j = i++)
        {
            // Judging each corner's side by itself lets no ray slip between two edges.
            var a = outline[j] - origin;
            var b = outline[i] - origin;
            var sideA = Vec2.Cross(direction, a);
            var sideB = Vec2.Cross(direction, b);
            if (sideA * sideB > 0 || sideA == sideB)
            {
                continue;
            }
            var distance = Vec2.Dot(direction, Vec2.LerpUnclamped(a, b, sideA / (sideA - sideB)));
            if (distance >= 0 && distance < best)
            {
                best = distance;
            }
        }
        return best;
    }
}
