/*
 * Cuts notches into sloping grounds where standing things would hide a small toy on the far edge.
 * For each ground, Cut asks Behind for the hidden stretches of every silhouette, lets Joined fill
 * narrow gaps between them, and has Without subtract the rectangles from the collider's outline.
 * Rectangles and silhouettes are in world coordinates, while the outline is relative to its node,
 * so the node's position is added before the work and taken off after it.
 */
using NetTopologySuite.Geometries;
using NetTopologySuite.Operation.OverlayNG;

namespace Marrowvale.Content.Building.Places;

/// <summary>
/// What falls from above lands on the ground's far edge, and would be lost behind whatever stands nearer. So the ground
/// is cut away behind it, down to just below its foot, and things land in front of it.
/// </summary>
internal static class Notches
{
    // The size of a small toy.
    private const float ToySize = 0.5f;
    private const float Cell = 0.1f;
    /// <summary>
    /// A toy's square is sampled at 5 by 5 points, so at least 14 of the 25 must be covered.
    /// </summary>
    private const float MostHidden = 0.55f;
    private const float InFront = 0.06f;
    private const float LeastGround = 0.35f;

    /// <summary>Cuts every ground below a node that leans back into the picture.</summary>
    /// <returns>What was cut away, in the world.</returns>
    public static List<Rect> Cut(Node floor, IReadOnlyList<Node> standing)
    {
        // The list is built once because every ground goes through it again.
        var silhouettes = standing.Select(node => new Silhouette(node)).Where(shape => !shape.Area.IsEmpty).ToList();
        var all = new List<Rect>();
        foreach (var ground in floor.GetAllBelow<PolygonCollider>(includeInactive: true).Where(IsOpenGround))
        {
            var area = Rect.Around(ground.Points);
            area = area with { X = area.X + ground.Node.Position.X, Y = area.Y + ground.Node.Position.Y };
            var notches = Joined(silhouettes.SelectMany(shape => Behind(shape, area)));
            if (notches.Count > 0)
            {
                ground.Points = Without(notches, ground.Points, ground.Node.Position.XY);
                all.AddRange(notches);
            }
        }
        return all;
    }

    private static bool IsOpenGround(Collider collider) =>
        collider.Node.Layer == GroundLayers.Ground && collider.Node.LocalAngles.X != 0;

    private static IEnumerable<Rect> Behind(Silhouette shape, Rect ground)
    {
        // With a ground from 0 to 3, a foot at 2 gives 1.94, but a foot at 0.2 gives 0.35, so that
        // a strip of ground remains below the notch.
        var bottom = MathF.Max(shape.Foot - InFront, ground.Bottom + LeastGround);
        var (left, right) = (MathF.Max(ground.Left, shape.Area.Left), MathF.Min(ground.Right, shape.Area.Right));
        // Nothing is cut if the notch would be too shallow, if the thing stands below this ground,
        // or if it does not reach up to the far edge.
        if (bottom >= ground.Top - InFront || shape.Foot < ground.Bottom || shape.Area.Top < ground.Top)
        {
            yield break;
        }
        float? start = null;
        // Runs one step past the right end, where nothing counts as hidden, so that a stretch
        // still open there is closed and returned.
        for (var x = left; x < right + Cell; x += Cell)
        {
            var hides =
                x < right
                && shape.Covers(Rect.FromCenter(new(x, ground.Top + ToySize / 2), new(ToySize, ToySize))) > MostHidden;
            if (hides)
            {
                start ??= x;
            }
            else if (start is { } from)
            {
                // Reaching 1 above the ground leaves the notch open at the top, with no sliver
                // along the far edge.
                yield return Rect.FromCorners(new(from, bottom), new(x, ground.Top + 1));
                start = null;
            }
        }
    }

    /// <summary>Takes away the ridges that would be too narrow to stand on.</summary>
    private static List<Rect> Joined(IEnumerable<Rect> notches)
    {
        var joined = new List<Rect>();
        foreach (var notch in notches.OrderBy(notch => notch.Left))
        {
            // Compares with the notch that reaches furthest right, since a wide one may span those
            // after it. If one ends at 2 with bottom 1 and the next starts at 2.3 with bottom 1.4,
            // the gap is cut down to 1.4, no deeper than either side.
            if (
                joined.Count > 0
                && joined.MaxBy(other => other.Right) is var last
                && notch.Left - last.Right is > 0 and < ToySize
            )
            {
                var bottom = MathF.Max(last.Bottom, notch.Bottom);
                joined.Add(Rect.FromCorners(new(last.Right, bottom), new(notch.Left, notch.Top)));
            }
            joined.Add(notch);
        }
        return joined;
    }

    private static Vec2[] Without(List<Rect> notches, Vec2[] outline, Vec2 origin)
    {
        Geometry ground = Polygon(outline.Select(point => origin + point));
        foreach (var notch in notches)
        {
            ground = OverlayNG.Overlay(
                ground,
                Polygon([notch.Min, new(notch.Right, notch.Bottom), notch.Max, new(notch.Left, notch.Top)]),
                OverlayNG.DIFFERENCE
            );
        }
        // Cutting can split the ground, but the collider is given one outline, so only the largest
        // piece is kept.
        var whole = Enumerable
            .Range(0, ground.NumGeometries)
            .Select(ground.GetGeometryN)
            .OfType<Polygon>()
            .MaxBy(part => part.Area)!;
        return
        [
            .. whole.ExteriorRing.Coordinates.SkipLast(1).Select(at => new Vec2((float)at.X, (float)at.Y) - origin),
        ];
    }

    private static Polygon Polygon(IEnumerable<Vec2> corners)
    {
        var ring = corners.Select(corner => new Coordinate(corner.X, corner.Y)).ToList();
        // The library demands a closed ring, so the first corner is repeated here, and Without
        // drops the repeat again.
        return GeometryFactory.Default.CreatePolygon([.. ring, ring[0]]);
    }

    /// <summary>All that a standing thing shows on the first visit.</summary>
    private sealed class Silhouette
    {
        private readonly SpriteView[] _pictures;

        public Silhouette(Node standing)
        {
            _pictures = Array.FindAll(
                standing.GetAllBelow<SpriteView>(includeInactive: true),
                picture => picture.Sprite is not null && IsShown(picture.Node, standing)
            );
            Foot = standing.Position.Y;
            Area =
                _pictures.Length == 0
                    ? default
                    : _pictures.Select(picture => picture.Bounds.XY).Aggregate((a, b) => a.Union(b));
        }

        public float Foot { get; }
        public Rect Area { get; }

        /// <summary>The share of an area that it hides.</summary>
        public float Covers(Rect area)
        {
            var (cells, hidden) = (0, 0);
            for (var x = area.Left + Cell / 2; x < area.Right; x += Cell)
            {
                for (var y = area.Bottom + Cell / 2; y < area.Top; y += Cell)
                {
                    var point = new Vec2(x, y);
                    cells++;
                    // A point behind several pictures still counts once.
                    hidden += Array.Exists(
                        _pictures,
                        picture => picture.Sprite!.IsSolidAt(picture.Node.ToLocal(point).XY)
                    )
                        ? 1
                        : 0;
                }
            }
            return (float)hidden / cells;
        }

        /// <summary>
        /// Checks each node from the picture up to the standing one but none above it, so a thing
        /// on an inactive floor still has a silhouette.
        /// </summary>
        private static bool IsShown(Node node, Node within) =>
            node.IsActiveSelf && (node == within || IsShown(node.Parent!, within));
    }
}
