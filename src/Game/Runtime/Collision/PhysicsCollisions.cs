/*
 * Decides overlaps from plain coordinates and keeps no state. Round shapes are reduced to a point
 * against a segment by adding the two radii, and polygons to tests over their convex pieces or
 * their edges. Tests of a point, circle or capsule against a polygon expect both in the same axes
 * and origin; only the polygon pair takes offsets.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>Overlap tests in the plane. Shapes that only touch are apart, except for two convex polygons.</summary>
public static class PhysicsCollisions
{
    public static bool Circle_Ray(Vec2 p1, float r1, Vec2 p2) => (p1 - p2).LengthSquared < r1 * r1;

    public static bool Circle_Cicle(Vec2 p1, float r1, Vec2 p2, float r2) => Circle_Ray(p1, r1 + r2, p2);

    public static bool Circle_Capsule(Vec2 p1, float r1, Vec2 a2, Vec2 b2, float r2) =>
        Capsule_Ray(a2, b2, r1 + r2, p1);

    /// <summary>
    /// Distance holds a squared distance here, hence the comparison with r * r.
    /// </summary>
    public static bool Capsule_Ray(Vec2 p1, Vec2 p2, float r, Vec2 c) =>
        Segments.PointDistanceToSegmentSqr(p1, p2, c).Distance < r * r;

    /// <summary>
    /// Segments that do not cross are nearest at an end of one of them, so four end tests cover
    /// that case. Crossing ones need the last test: two segments of length 10 crossing squarely at
    /// their middles have every end 5 away from the other.
    /// </summary>
    public static bool Capsule_Capsule(Vec2 a1, Vec2 b1, float r1, Vec2 a2, Vec2 b2, float r2) =>
        Capsule_Ray(a1, b1, r1 + r2, a2)
        || Capsule_Ray(a1, b1, r1 + r2, b2)
        || Capsule_Ray(a2, b2, r1 + r2, a1)
        || Capsule_Ray(a2, b2, r1 + r2, b1)
        || Segments.SegmentToSegmentIntersection(a1, b1, a2, b2).Intersects;

    public static bool Circle_Polygon(Vec2 a, float r, PolygonConvex[] polygons) =>
        Polygon_Ray(polygons, a)
        || polygons.Any(piece => AnyEdge(piece.Points, (from, to) => Capsule_Ray(from, to, r, a)));

    /// <summary>
    /// The two end tests catch a capsule lying wholly inside, which may come near no edge.
    /// </summary>
    public static bool Capsule_Polygon(Vec2 a1, Vec2 b1, float r1, PolygonConvex[] polygons, Vec2[] points) =>
        Polygon_Ray(polygons, a1)
        || Polygon_Ray(polygons, b1)
        || AnyEdge(points, (from, to) => Capsule_Capsule(a1, b1, r1, from, to, 0));

    /// <summary>A point on an edge is inside a counter-clockwise piece and outside a clockwise one.</summary>
    public static bool Polygon_Ray(PolygonConvex[] polygons, Vec2 pos)
    {
        foreach (var piece in polygons)
        {
            var sides = 0;
            for (var i = 0; i < piece.Points.Length; i++)
            {
                var a = piece.Points[i];
                var b = piece.Points[(i + 1) % piece.Points.Length];
                sides += (pos.Y - a.Y) * (b.X - a.X) - (pos.X - a.X) * (b.Y - a.Y) < 0 ? -1 : 1;
            }

            // The point must be on the same side of all edges. For a counter-clockwise unit
            // square, (0.5, 0.5) sums to 4, while (2, 0.5) is right of one edge and sums to 2. The
            // zero check keeps a piece without corners from containing every point.
            if (sides != 0 && Math.Abs(sides) == piece.Points.Length)
            {
                return true;
            }
        }

        return false;
    }

    public static bool Polygon_Polygon(
        PolygonConvex[] polygons1,
        PolygonConvex[] polygons2,
        Vec2 offset1,
        Vec2 offset2
    ) => polygons1.Any(first => polygons2.Any(second => Convex_Convex(first, second, offset1, offset2)));

    public static bool Convex_Convex(PolygonConvex polygonA, PolygonConvex polygonB, Vec2 offset1, Vec2 offset2)
    {
        return !AnyEdge(polygonA.Points, Separates) && !AnyEdge(polygonB.Points, Separates);

        bool Separates(Vec2 from, Vec2 to)
        {
            // Perpendicular to the edge. Its length does not matter, as both shapes are projected
            // on the same axis.
            var axis = new Vec2(from.Y - to.Y, to.X - from.X);
            ProjectPolygon(axis, polygonA, out var minA, out var maxA, offset1);
            ProjectPolygon(axis, polygonB, out var minB, out var maxB, offset2);
            return minA > maxB || maxA < minB;
        }
    }

    public static void ProjectPolygon(Vec2 axis, PolygonConvex polygon, out float min, out float max, Vec2 offset)
    {
        min = float.MaxValue;
        max = float.MinValue;
        foreach (var point in polygon.Points)
        {
            var along = Vec2.Dot(axis, point + offset);
            min = MathF.Min(min, along);
            max = MathF.Max(max, along);
        }
    }

    private static bool AnyEdge(Vec2[] outline, Func<Vec2, Vec2, bool> test)
    {
        for (var i = 0; i < outline.Length; i++)
        {
            if (test(outline[i], outline[(i + 1) % outline.Length]))
            {
                return true;
            }
        }

        return false;
    }
}
