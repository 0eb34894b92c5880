/*
 * Measures how far the ground runs to either side of a landing, which CalcFinalPosition needs to
 * fit a thing's width on it. The outline's crossings with the landing height are sorted, the gap
 * between each two neighbours is probed for ground, and like gaps are joined. The solid range
 * nearest to the landing goes into Left and Right as world coordinates. Position2d and Collider
 * must be settled beforehand.
 */
namespace Marrowvale.Game.Scene;

public partial class GravityManager
{
    internal const string TargetKey = "Target";

    // Half the largest float, so that the width of an endless stretch is still a number.
    private const float Unbounded = float.MaxValue / 2;
    private const float HeightTolerance = 0.02f;

    /// <summary>Finds the unbroken stretch of the landing collider at the landing height.</summary>
    public void CalcLeftRight(GravityResult result)
    {
        result.Left = -Unbounded;
        result.Right = Unbounded;
        if (result.Collider is not PolygonCollider ground)
        {
            Log.Error("GravityManager.CalcLeftRight collider == null", TargetKey, $"Position {result.Position2d}");
            return;
        }

        var origin = ground.Node.Position.XY;
        var (x, height) = result.Position2d - origin;
        var solid = RangesAt(ground, height).FindAll(range => range.Solid);
        // With x at 12 and solid ranges 0 to 10 and 15 to 20, the nearest ends are 2 and 3 away,
        // so the first is taken although x lies outside it.
        if (solid.MinBy(range => MathF.Min(MathF.Abs(range.Left - x), MathF.Abs(range.Right - x))) is { } nearest)
        {
            result.Left = origin.X + nearest.Left;
            result.Right = origin.X + nearest.Right;
        }
    }

    private void MeasureStretch(GravityResult landing)
    {
        // A sub layer measures its own stretch. A null collider ends up in CalcLeftRight, which
        // logs an error and leaves the stretch unbounded.
        if (landing.Collider?.Get<GroundSubLayer>() is { } subLayer)
        {
            subLayer.CalcLeftRight(landing);
        }
        else
        {
            CalcLeftRight(landing);
        }
    }

    private static List<GravityRange> RangesAt(PolygonCollider ground, float height)
    {
        var crossings = CrossingsAt(ground.Points, height).Order().ToList();
        var ranges = new List<GravityRange>();
        foreach (var (left, right) in crossings.Zip(crossings.Skip(1)))
        {
            var middle = ground.Node.Position.XY + new Vec2((left + right) / 2, height);
            // A landing usually lies right on the outline, so points 0.02 below and above are
            // probed too; one inside is enough.
            var solid =
                IsGround(middle + Vec2.Down * HeightTolerance)
                || IsGround(middle)
                || IsGround(middle + Vec2.Up * HeightTolerance);
            if (ranges is [.., var last] && last.Solid == solid)
            {
                last.Right = right;
            }
            else
            {
                ranges.Add(
                    new()
                    {
                        Left = left,
                        Right = right,
                        Solid = solid,
                    }
                );
            }
        }
        return ranges;

        // A polygon on another layer gets no solid range, and its stretch stays unbounded.
        bool IsGround(Vec2 point) => ground.Node.Layer == GroundLayers.Ground && ground.Contains(point);
    }

    private static IEnumerable<float> CrossingsAt(Vec2[] points, float height)
    {
        for (var i = 0; i < points.Length; i++)
        {
            var a = points[i];
            var b = points[(i + 1) % points.Length];
            var (lower, upper) = a.Y <= b.Y ? (a, b) : (b, a);
            var low = lower.Y - HeightTolerance;
            var high = upper.Y + HeightTolerance;
            if (height >= low && height <= high)
            {
                // An edge from (0, 0) to (10, 1) met at height 0.5 gives 0.52 / 1.04 = 0.5, so the
                // crossing is at x 5.
                yield return Maths.Lerp(lower.X, upper.X, Maths.InverseLerp(low, high, height));
            }
        }
    }

    /// <summary>A stretch between two crossings of the outline, relative to the collider's node.</summary>
    private sealed class GravityRange
    {
        public float Left;
        public float Right;
        public bool Solid;
    }
}
