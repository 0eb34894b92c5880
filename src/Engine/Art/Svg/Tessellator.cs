/*
 * Flattens a tree of ink into one mesh with a colour at each vertex. ToMesh starts a fresh
 * instance, and Add walks the tree, narrowing the clip and multiplying the opacity on the way
 * down. PolygonsOf turns each clipped fill into polygons, and AddPolygon gives every ring a rim
 * before it triangulates the inside, since the inner triangles reuse the rim's vertices.
 * Everything lands in three lists that only grow, so an index stays valid once given out.
 */
using NetTopologySuite.Algorithm;
using NetTopologySuite.Geometries;
using NetTopologySuite.Geometries.Utilities;
using NetTopologySuite.Operation.OverlayNG;
using NetTopologySuite.Triangulate.Polygon;
using SkiaSharp;

namespace Marrowvale.Engine.Art.Svg;

/// <summary>Turns ink into coloured triangles. Every edge gets a rim that fades out, since triangles are not smoothed.</summary>
internal sealed class Tessellator
{
    // In pixels of art.
    private const float Tolerance = 0.15f;
    /// <summary>
    /// The rim reaches this far to both sides of an edge, so it is 1.3 wide and half faded at the
    /// true outline.
    /// </summary>
    private const float HalfRim = 0.65f;

    /// <summary>
    /// Points and colours run in step, as AddVertex adds to both. Triangles holds indices into
    /// them, three for each triangle.
    /// </summary>
    private readonly List<SKPoint> _points = [];
    private readonly List<Rgba> _colours = [];
    private readonly List<int> _triangles = [];

    public static Mesh ToMesh(Ink ink, Func<SKPoint, Vec2> toUnits, string name)
    {
        var built = new Tessellator();
        built.Add(ink, clip: null, opacity: 1);
        return new Mesh
        {
            Name = name,
            Vertices = [.. built._points.Select(point => (Vec3)toUnits(point))],
            Normals = new Vec3[built._points.Count],
            Colours = [.. built._colours],
            Triangles = [.. built._triangles],
        };
    }

    /// <summary>
    /// The path comes back uncut if there is no clip, or if Skia finds no result.
    /// </summary>
    private static SKPath Clipped(SKPath path, SKPath? clip) => clip?.Op(path, SKPathOp.Intersect) ?? path;

    /// <summary>The area of a path as valid polygons. Once simplified, its contours count by the even-odd rule.</summary>
    private static IEnumerable<Polygon> PolygonsOf(SKPath path)
    {
        using var simple = path.Simplify();
        Geometry area = Polygon.Empty;
        foreach (var contour in Contours.Flatten(simple ?? path, Tolerance).Where(contour => contour.Count > 2))
        {
            // A ring must end where it starts, so the first point is repeated; fewer than three
            // points could not form one.
            var ring = new LinearRing([
                .. contour.Append(contour[0]).Select(point => new Coordinate(point.X, point.Y)),
            ]);
            // Symmetric difference applies the even-odd rule contour by contour: a square of area
            // 100 with one of 16 inside leaves 84, and a third of 4 within the hole makes it 88.
            // Buffer(0) first mends a ring that flattening has made touch or cross itself.
            area = OverlayNGRobust.Overlay(
                area,
                new Polygon(ring).Buffer(0),
                NetTopologySuite.Operation.Overlay.SpatialFunction.SymDifference
            );
        }
        return PolygonExtracter.GetPolygons(area).Cast<Polygon>().Where(polygon => !polygon.IsEmpty);
    }

    private static Vec2 Normal(Coordinate from, Coordinate to) =>
        new Vec2((float)(to.X - from.X), (float)(to.Y - from.Y)).Normalized.Perpendicular;

    private void Add(Ink ink, SKPath? clip, float opacity)
    {
        // Ink that is neither group nor fill, such as a trace, adds no triangles.
        if (ink is InkGroup group)
        {
            var inner = group.Clip is null ? clip : Clipped(group.Clip, clip);
            foreach (var item in group.Shown)
            {
                Add(item, inner, opacity * group.Opacity);
            }
        }
        else if (ink is InkFill { Bounds.IsEmpty: false } fill)
        {
            foreach (var polygon in PolygonsOf(Clipped(fill.Path, clip)))
            {
                AddPolygon(polygon, fill, opacity);
            }
        }
    }

    private void AddPolygon(Polygon polygon, InkFill fill, float opacity)
    {
        var indices = new Dictionary<Coordinate, int>();
        foreach (var ring in polygon.Holes.Prepend(polygon.Shell))
        {
            // The filled area lies to the left of a counter-clockwise shell and of a clockwise
            // hole alike, so one comparison serves both. The sign points the rim away from that
            // area, which for a hole means into it.
            var outwards = Orientation.IsCCW(ring.Coordinates) == ReferenceEquals(ring, polygon.Shell) ? -1 : 1;
            // The last coordinate repeats the first and would make an edge without length, and so
            // without direction.
            AddRim(ring.Coordinates[..^1], outwards, fill, opacity, indices);
        }
        foreach (var triangle in (GeometryCollection)PolygonTriangulator.Triangulate(polygon))
        {
            // A triangle's ring has four coordinates, the last being the first again. Corners
            // found in indices use the vertices that the rim has moved inwards, so inside and rim
            // meet without a gap.
            _triangles.AddRange(triangle.Coordinates.Take(3).Select(IndexOf));
        }

        int IndexOf(Coordinate corner) =>
            indices.TryGetValue(corner, out var index) ? index : AddVertex(Contours.ToPoint(corner), fill, opacity);
    }

    private void AddRim(
        Coordinate[] ring,
        int outwards,
        InkFill fill,
        float opacity,
        Dictionary<Coordinate, int> indices
    )
    {
        var first = _points.Count;
        for (var i = 0; i < ring.Length; i++)
        {
            var next = (i + 1) % ring.Length;
            var after = Normal(ring[i], ring[next]);
            var side = (Normal(ring[(i + ring.Length - 1) % ring.Length], ring[i]) + after).Normalized;
            // Dividing by the cosine keeps the rim 0.65 from both edges: at a right angle it is
            // 0.71, so the corner moves 0.92. The floor of 0.5 limits that to 1.3 at sharp
            // corners, which would otherwise grow long spikes.
            var reach = side * (outwards * HalfRim / MathF.Max(Vec2.Dot(side, after), 0.5f));
            var point = Contours.ToPoint(ring[i]);
            var offset = new SKPoint(reach.X, reach.Y);
            indices[ring[i]] = AddVertex(point - offset, fill, opacity);
            AddVertex(point + offset, fill, 0);
            // Each corner adds exactly two vertices, the inner at an even distance from first and
            // the outer after it. In a ring of four starting at 0, the last corner has here = 6
            // and there = 0, which closes the rim. Indices may run ahead to vertices that the next
            // round adds.
            var here = first + 2 * i;
            var there = first + 2 * next;
            _triangles.AddRange(here, here + 1, there, here + 1, there + 1, there);
        }
    }

    private int AddVertex(SKPoint point, InkFill fill, float opacity)
    {
        // The colour is taken at the moved point, and the outer vertex keeps it with alpha 0, so
        // the rim fades without changing to another hue.
        var colour = fill.ColourAt(point);
        _points.Add(point);
        _colours.Add(colour.WithAlpha(colour.A * opacity));
        return _points.Count - 1;
    }
}
