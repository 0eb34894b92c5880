/*
 * Stores a corner and a size, and derives edges, corners and centre from them on each read.
 * Combining operations work on corners and go back through FromCorners, which neither sorts nor
 * checks them. A negative size can therefore arise, and IsEmpty counts it as empty.
 */
namespace Marrowvale.Engine.Numerics;

/// <summary>An upright rectangle, given by its lowest corner and its size.</summary>
public record struct Rect(float X, float Y, float Width, float Height)
{
    /// <summary>
    /// Declared as fields in place of the record's generated properties, so a single side can be
    /// changed in place.
    /// </summary>
    public float X = X;
    public float Y = Y;
    public float Width = Width;
    public float Height = Height;

    public readonly float Left => X;
    public readonly float Right => X + Width;
    public readonly float Bottom => Y;
    public readonly float Top => Y + Height;
    public readonly Vec2 Min => new(Left, Bottom);
    public readonly Vec2 Max => new(Right, Top);
    public readonly Vec2 Size => new(Width, Height);
    public readonly Vec2 Center => Min + Size / 2;
    public readonly bool IsEmpty => Width <= 0 || Height <= 0;

    public static Rect FromCorners(Vec2 min, Vec2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);

    public static Rect FromCenter(Vec2 center, Vec2 size) => FromCorners(center - size / 2, center + size / 2);

    /// <summary>The smallest rectangle that holds all the points.</summary>
    public static Rect Around(params ReadOnlySpan<Vec2> points)
    {
        if (points.IsEmpty)
        {
            return default;
        }
        // Starting from the first point, not from zero, keeps the origin out of the result.
        var min = points[0];
        var max = points[0];
        foreach (var point in points)
        {
            min = Vec2.Min(min, point);
            max = Vec2.Max(max, point);
        }
        return FromCorners(min, max);
    }

    /// <summary>
    /// Left and bottom edges count, right and top do not, so a point on the border of two adjoining
    /// rectangles belongs to one.
    /// </summary>
    public readonly bool Contains(Vec2 point) =>
        point.X >= Left && point.X < Right && point.Y >= Bottom && point.Y < Top;

    /// <summary>
    /// Rectangles that only touch do not overlap.
    /// </summary>
    public readonly bool Overlaps(Rect other) =>
        other.Right > Left && other.Left < Right && other.Top > Bottom && other.Bottom < Top;

    /// <summary>
    /// An empty rectangle still counts: a default one stretches the result to the origin.
    /// </summary>
    public readonly Rect Union(Rect other) => FromCorners(Vec2.Min(Min, other.Min), Vec2.Max(Max, other.Max));

    /// <summary>The common part, which is empty if there is none.</summary>
    public readonly Rect Intersection(Rect other) => FromCorners(Vec2.Max(Min, other.Min), Vec2.Min(Max, other.Max));

    /// <summary>
    /// A negative margin shrinks about the centre; -3 on a width of 4 leaves -2, which is empty.
    /// </summary>
    public readonly Rect Grown(float margin) => new(X - margin, Y - margin, Width + 2 * margin, Height + 2 * margin);

    public override readonly string ToString() => $"{Min} to {Max}";
}
