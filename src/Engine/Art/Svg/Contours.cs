/*
 * Turns the ink of a drawing into lists of points in sheet pixels. Of gathers a group's pieces
 * with Leaves and their points with Flatten, then returns either one traced contour or a
 * simplified hull around the paint. Flatten walks a path verb by verb and has AddCurve cut each
 * curve into chords, sampled by Conic or Cubic through Blend.
 */
using NetTopologySuite.Algorithm;
using NetTopologySuite.Geometries;
using NetTopologySuite.Simplify;
using SkiaSharp;

namespace Marrowvale.Engine.Art.Svg;

/// <summary>Curves as lists of points, for colliders, routes and triangles.</summary>
internal static class Contours
{
    // How far, in pixels, the points may cut the corner of a curve.
    private const float MarkerTolerance = 1;
    private const float HullTolerance = 3;

    /// <summary>The first traced shape of a group that paints nothing; else the convex hull of its paint.</summary>
    public static SKPoint[] Of(InkGroup group)
    {
        if (group.Bounds.IsEmpty)
        {
            // Named groups inside are not entered, so a child part's trace is not taken for this
            // group's own. Without a trace the result is empty.
            var trace = Leaves(group, intoParts: false).OfType<InkTrace>().FirstOrDefault();
            return trace is not null && Flatten(trace.Path, MarkerTolerance) is [var first, ..] ? [.. first] : [];
        }
        var bounds = group.Bounds;
        // Flattened fills ignore clips, but the group's bounds are cut by them, so points are
        // pulled inside: with bounds from 0 to 20, an x of 35 becomes 20.
        var points = Leaves(group, intoParts: true)
            .OfType<InkFill>()
            .SelectMany(fill => Flatten(fill.Path, MarkerTolerance).SelectMany(contour => contour))
            .Select(p => new Coordinate(
                Maths.Clamp(p.X, bounds.Left, bounds.Right),
                Maths.Clamp(p.Y, bounds.Top, bounds.Bottom)
            ));
        var hull = new ConvexHull([.. points], GeometryFactory.Default).GetConvexHull();
        // The hull's ring repeats its first point at the end, which SkipLast drops.
        return [.. TopologyPreservingSimplifier.Simplify(hull, HullTolerance).Coordinates.SkipLast(1).Select(ToPoint)];
    }

    public static SKPoint ToPoint(Coordinate at) => new((float)at.X, (float)at.Y);

    /// <summary>The contours of a path as points. A closed one does not repeat its first point.</summary>
    public static List<List<SKPoint>> Flatten(SKPath path, float tolerance)
    {
        var contours = new List<List<SKPoint>>();
        // Each step overwrites this buffer. The lambdas below may read it because AddCurve runs
        // them before it returns.
        var p = new SKPoint[4];
        using var steps = path.CreateRawIterator();
        for (var verb = steps.Next(p); verb != SKPathVerb.Done; verb = steps.Next(p))
        {
            switch (verb)
            {
                case SKPathVerb.Move:
                    contours.Add([p[0]]);
                    break;
                case SKPathVerb.Line:
                    contours[^1].Add(p[1]);
                    break;
                case SKPathVerb.Quad or SKPathVerb.Conic:
                    var weight = verb == SKPathVerb.Conic ? steps.ConicWeight() : 1;
                    AddCurve(contours[^1], Bend(p[0], p[1], p[2]) / tolerance, t => Conic(p, weight, t));
                    break;
                case SKPathVerb.Cubic:
                    var bend = 3 * MathF.Max(Bend(p[0], p[1], p[2]), Bend(p[1], p[2], p[3]));
                    AddCurve(contours[^1], bend / tolerance, t => Cubic(p, t));
                    break;
                // If the contour was drawn back to within 0.01 of its start, the repeated point
                // goes; a lone point stays.
                case SKPathVerb.Close
                    when contours[^1] is [var first, .., var last] && SKPoint.Distance(first, last) < 0.01f:
                    contours[^1].RemoveAt(contours[^1].Count - 1);
                    break;
            }
        }
        return contours;
    }

    private static IEnumerable<Ink> Leaves(InkGroup group, bool intoParts) =>
        group.Shown.SelectMany(item =>
            item is not InkGroup inner ? [item]
            : intoParts || inner.Name is null ? Leaves(inner, intoParts)
            : []
        );

    private static void AddCurve(List<SKPoint> contour, float bendInTolerances, Func<float, SKPoint> curve)
    {
        // The gap between curve and chords shrinks with the square of the number of pieces. A
        // quadratic with a bend of 40 at tolerance 1 gives the root of 10, about 3.2, so 4 pieces;
        // a straight one gets 1. Counting starts at 1 because the contour already holds the start
        // point.
        var pieces = Math.Max(1, Maths.CeilToInt(MathF.Sqrt(bendInTolerances / 4)));
        contour.AddRange(Enumerable.Range(1, pieces).Select(i => curve((float)i / pieces)));
    }

    private static float Bend(SKPoint a, SKPoint b, SKPoint c) => (a - b + (c - b)).Length;

    private static SKPoint Conic(SKPoint[] p, float weight, float t) =>
        Blend(p, (1 - t) * (1 - t), 2 * weight * t * (1 - t), t * t, 0);

    private static SKPoint Cubic(SKPoint[] p, float t) =>
        Blend(p, (1 - t) * (1 - t) * (1 - t), 3 * t * (1 - t) * (1 - t), 3 * t * t * (1 - t), t * t * t);

    /// <summary>
    /// Dividing by the sum of the weights is needed for conics; for quadratics and cubics that sum
    /// is 1.
    /// </summary>
    private static SKPoint Blend(SKPoint[] p, float a, float b, float c, float d) =>
        new(
            (p[0].X * a + p[1].X * b + p[2].X * c + p[3].X * d) / (a + b + c + d),
            (p[0].Y * a + p[1].Y * b + p[2].Y * c + p[3].Y * d) / (a + b + c + d)
        );
}
