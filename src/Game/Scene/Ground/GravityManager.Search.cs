/*
 * Works out where a fall begins and which ground it meets, filling in a GravityResult step by
 * step. The start point is kept inside the floor and moved out of a reserve zone, then tested for
 * ground at the point itself and, failing that, straight below. A null collider afterwards is the
 * sign to call FindGround, which asks an offshore zone for another point and collider. The stretch
 * is measured last, because Left and Right are read from the landing collider's outline at the
 * landing height.
 */
namespace Marrowvale.Game.Scene;

public partial class GravityManager
{
    /// <summary>How far a thing looks for ground.</summary>
    public const float SearchLength = 100;

    private const float ReserveSearchLength = 100_000;
    private const float InsideReserve = 0.05f;
    private const float ReserveClearance = 0.001f;
    internal const string TargetKey = "Target";

    // Half the largest float, so that the width of an endless stretch is still a number.
    private const float Unbounded = float.MaxValue / 2;
    private const float HeightTolerance = 0.02f;

    /// <summary>The thing's bottom point, inside the floor and out of any reserve.</summary>
    public Vec3 GetStartPosition(PlacementModelBase model, bool leviathan, ObjectBottomType bottomType, int mask)
    {
        var start = LimitPositionByRect(model, model.GetTransform().Position, leviathan, bottomType, 0);
        // The search also looks below the start, so the distance test tells a reserve around the
        // point (distance 0) from one lying, say, 3 units further down, which is passed over.
        var found = GetInitialLandingPoint(start, GroundLayers.ReserveMask, leviathan);
        if (
            found.Collider?.Get<GravityUpReserve>() is not { } reserve
            || Vec2.Distance(found.Position2d, start.XY) >= InsideReserve
        )
        {
            return start;
        }

        var direction = reserve.Up ? Vec2.Up : Vec2.Down;
        // Colliders missing from Tolerance do not stop this ray, even if they are in the mask.
        // With no listed one in the way, the start stays where it was.
        if (FirstHit(found.Position2d, direction, ReserveSearchLength, mask, reserve.Tolerance.Contains) is not { } hit)
        {
            return start;
        }
        // Goes 0.001 past the surface in the ray's direction. The Ground offset is taken off
        // because LimitPositionByRect adds an offset again; for bottom type Ground the two cancel
        // out.
        var outside = (Vec3)(hit.Point + direction * ReserveClearance) - OffsetOf(model, ObjectBottomType.Ground);
        return LimitPositionByRect(model, outside, leviathan, bottomType, 0);
    }

    public GravityResult GetInitialLandingPoint(
        PlacementModelBase model,
        int mask,
        ObjectBottomType bottomType,
        bool leviathan
    ) => GetInitialLandingPoint(GetStartPosition(model, leviathan: false, bottomType, mask), mask, leviathan);

    /// <summary>The ground at a point or straight below it. Over water, the result has no collider.</summary>
    public GravityResult GetInitialLandingPoint(Vec3 point, int mask, bool leviathan)
    {
        // A collider that already covers the point wins over the ray, and the position then stays
        // unchanged.
        var result = new GravityResult
        {
            Position2d = point.XY,
            Collider = Array.Find(ColliderQuery.AllAt(point.XY, mask), Counts),
        };
        if (result.Collider == null && FirstHit(point.XY, Vec2.Down, SearchLength, mask, Counts) is { } hit)
        {
            result.Position2d = hit.Point;
            result.Collider = hit.Collider;
        }
        // Water in the mask stops the ray like ground does. Dropping its collider only afterwards
        // keeps Position2d on the water and makes callers turn to FindGround.
        if (result.Collider?.Node.Layer == GroundLayers.Offshore)
        {
            result.Collider = null;
        }
        return result;

        bool Counts(Collider collider) => !leviathan || !collider.Node.Has<GroundNoLeviathanTag>();
    }

    /// <summary>Asks the offshore zone at or below the thing for the nearest ground.</summary>
    public void FindGround(PlacementModelBase model, GravityResult result, ObjectBottomType bottomType, int mask)
    {
        var fixedPoint = GetStartPosition(model, leviathan: false, bottomType, mask).XY;
        var unfixedPoint = Vec2.Zero;
        var zone = ColliderQuery.At(fixedPoint, GroundLayers.OffshoreMask);
        if (
            zone == null
            && ColliderQuery.Cast(fixedPoint, Vec2.Down, SearchLength, GroundLayers.OffshoreMask) is { } hit
        )
        {
            // Both points are kept because GravityOffshore tries the limited one first and the raw
            // hit only if that finds no ground.
            zone = hit.Collider;
            unfixedPoint = hit.Point;
            fixedPoint = LimitPositionByRect(model, hit.Point, leviathan: false, ObjectBottomType.Ground, 0).XY;
        }

        // Stored before the way ashore is known, since GetLeviathationPosition reads
        // m_MoveLeviathan from it. Without a zone the landing keeps its null collider.
        result.Offshore = zone?.Get<GravityOffshore>();
        if (result.Offshore == null)
        {
            return;
        }
        if (result.Offshore.GetOffshorePosition(fixedPoint, unfixedPoint, out var position, out var ground))
        {
            result.Position2d = position;
            result.Collider = ground;
        }
        else
        {
            Log.Error(
                "Offshore pos count == 0",
                TargetKey,
                $"{result.Offshore.Name} {unfixedPoint} {model.GetTransform().Name}"
            );
        }
    }

    public static float GetMinimumDistance(IReadOnlyList<ColliderHit> hits) =>
        GetMinimumDistanceRay(hits)?.Distance ?? float.MaxValue;

    /// <summary>Of equally near hits, the first.</summary>
    public static ColliderHit? GetMinimumDistanceRay(IReadOnlyList<ColliderHit> hits) =>
        hits.Count == 0 ? null : hits.MinBy(hit => hit.Distance);

    /// <summary>
    /// Filters before choosing the nearest, so a collider that does not count cannot hide one
    /// behind it. Null if none is left.
    /// </summary>
    private static ColliderHit? FirstHit(
        Vec2 from,
        Vec2 direction,
        float length,
        int mask,
        Predicate<Collider> counts
    ) =>
        GetMinimumDistanceRay(
            Array.FindAll(ColliderQuery.CastAll(from, direction, length, mask), hit => counts(hit.Collider))
        );

    /// <summary>Finds the unbroken stretch of the landing collider at the landing height.</summary>
    public void CalcLeftRight(GravityResult result)
    {
        // These ends remain if the collider is no polygon or has no solid range at this height, so
        // CalcFinalPosition then has practically no limit to clamp to.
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
        // Compares distances to the ends, yet a range that contains x still wins, as another
        // range's ends lie beyond its own. MinBy gives null for an empty list because GravityRange
        // is a class.
        if (solid.MinBy(range => MathF.Min(MathF.Abs(range.Left - x), MathF.Abs(range.Right - x))) is { } nearest)
        {
            result.Left = origin.X + nearest.Left;
            result.Right = origin.X + nearest.Right;
        }
    }

    private void MeasureStretch(GravityResult landing)
    {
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
            var solid =
                IsGround(middle + Vec2.Down * HeightTolerance)
                || IsGround(middle)
                || IsGround(middle + Vec2.Up * HeightTolerance);
            // Crossings at corners and flat edges split ground that is really unbroken, so equal
            // neighbours are joined: 0 to 5 and 5 to 10, both solid, become 0 to 10.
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

        bool IsGround(Vec2 point) => ground.Node.Layer == GroundLayers.Ground && ground.Contains(point);
    }

    private static IEnumerable<float> CrossingsAt(Vec2[] points, float height)
    {
        for (var i = 0; i < points.Length; i++)
        {
            var a = points[i];
            var b = points[(i + 1) % points.Length];
            var (lower, upper) = a.Y <= b.Y ? (a, b) : (b, a);
            // Widening the edge at both ends keeps a flat one from having zero height. A flat top
            // from x 0 to 10, met exactly at its height, gives 0.5 and so a crossing at 5; the
            // side edges supply 0 and 10.
            var low = lower.Y - HeightTolerance;
            var high = upper.Y + HeightTolerance;
            if (height >= low && height <= high)
            {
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
