namespace Tumbocraft.Services.Utils;

/// <summary>The point of a segment nearest to another point.</summary>
/// <param name="Proc">Where along the segment the other point lies: 0 at its start, 1 at its end, not clamped.</param>
public readonly record struct PointSegmentDistanceResult(Vec2 Position, float Distance, float Proc);

/// <summary>Whether two segments meet, and where.</summary>
public readonly record struct LineSegmentsIntersectionResult(Vec2 Position, bool Intersects);

/// <summary>Distances and crossings of line segments in the plane.</summary>
public static class Segments
{
    public static PointSegmentDistanceResult PointDistanceToSegmentSqr(Vec2 a, Vec2 b, Vec2 p)
    {
        var along = b - a;
        var t = along.LengthSquared == 0 ? 0 : Vec2.Dot(p - a, along) / along.LengthSquared;
        var nearest = t switch
        {
            < 0 => a,
            > 1 => b,
            _ => a + along * t,
        };
        return new(nearest, (p - nearest).LengthSquared, t);
    }

    public static PointSegmentDistanceResult PointDistanceToSegment(Vec2 a, Vec2 b, Vec2 p)
    {
        var squared = PointDistanceToSegmentSqr(a, b, p);
        return squared with { Distance = MathF.Sqrt(squared.Distance) };
    }

    /// <summary>Touching ends count; parallel segments never meet, even on one line.</summary>
    public static LineSegmentsIntersectionResult SegmentToSegmentIntersection(
        Vec2 line1Start,
        Vec2 line1End,
        Vec2 line2Start,
        Vec2 line2End
    )
    {
        var first = line1End - line1Start;
        var second = line2End - line2Start;
        var apart = line1Start - line2Start;
        var turn = first.X * second.Y - first.Y * second.X;
        var u = (first.X * apart.Y - first.Y * apart.X) / turn;
        var t = (apart.Y * second.X - apart.X * second.Y) / turn;
        return u is >= 0 and <= 1 && t is >= 0 and <= 1 ? new(line1Start + first * t, true) : default;
    }

    public static float PointInTriangleSign(Vec2 p1, Vec2 p2, Vec2 p3) =>
        (p1.X - p3.X) * (p2.Y - p3.Y) - (p2.X - p3.X) * (p1.Y - p3.Y);

    /// <summary>Points on an edge are inside.</summary>
    public static bool PointInTriangle(Vec2 p, Vec2 a, Vec2 b, Vec2 c)
    {
        var ab = PointInTriangleSign(p, a, b);
        var bc = PointInTriangleSign(p, b, c);
        var ca = PointInTriangleSign(p, c, a);
        return !((ab < 0 || bc < 0 || ca < 0) && (ab > 0 || bc > 0 || ca > 0));
    }
}
