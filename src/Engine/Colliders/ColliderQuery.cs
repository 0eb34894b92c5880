namespace Marrowvale.Engine.Colliders;

/// <summary>Where a ray met a collider.</summary>
public readonly record struct ColliderHit(Collider Collider, Vec2 Point, float Distance);

/// <summary>The gap between two colliders, negative if they overlap, and the points on each where it is measured.</summary>
public readonly record struct ColliderGap(float Distance, Vec2 PointA, Vec2 PointB) { }

/// <summary>Questions about the colliders in play, as seen along z. They always see nodes where they are now.</summary>
public static class ColliderQuery
{
    internal static ActiveList<Collider> InPlay { get; } = new();

    public static IReadOnlyList<Collider> All => InPlay.ToArray();

    /// <summary>The collider at a point; of several, the one nearest to the viewer.</summary>
    public static Collider? At(Vec2 point, int layerMask = Layers.All)
    {
        Collider? nearest = null;
        foreach (var collider in InPlay)
        {
            if (
                IsOn(layerMask, collider)
                && collider.Contains(point)
                && !(nearest?.Node.Position.Z <= collider.Node.Position.Z)
            )
            {
                nearest = collider;
            }
        }
        return nearest;
    }

    public static Collider[] AllAt(Vec2 point, int layerMask = Layers.All) =>
        [
            .. All.Where(collider => IsOn(layerMask, collider) && collider.Contains(point))
                .OrderBy(collider => collider.Node.Position.Z),
        ];

    /// <summary>The first collider along a ray. One that the ray starts in is hit at distance 0.</summary>
    public static ColliderHit? Cast(
        Vec2 origin,
        Vec2 direction,
        float length = float.MaxValue,
        int layerMask = Layers.All
    )
    {
        ColliderHit? first = null;
        foreach (var collider in InPlay)
        {
            if (
                IsOn(layerMask, collider)
                && Hit(collider, origin, direction, length) is { } hit
                && !(first?.Distance <= hit.Distance)
            )
            {
                first = hit;
            }
        }
        return first;
    }

    /// <summary>Every collider along a ray, nearest first.</summary>
    public static ColliderHit[] CastAll(
        Vec2 origin,
        Vec2 direction,
        float length = float.MaxValue,
        int layerMask = Layers.All
    ) =>
        [
            .. All.Where(collider => IsOn(layerMask, collider))
                .Select(collider => Hit(collider, origin, direction, length))
                .OfType<ColliderHit>()
                .OrderBy(hit => hit.Distance),
        ];

    /// <summary>The nearest collider along a ray in space, such as a camera's.</summary>
    public static Collider? Pick(Ray ray, int layerMask = Layers.All)
    {
        var nearest = default(Collider);
        var least = float.MaxValue;
        foreach (var collider in InPlay)
        {
            if (IsOn(layerMask, collider) && collider.Meet(ray) is { } distance && distance < least)
            {
                nearest = collider;
                least = distance;
            }
        }
        return nearest;
    }

    /// <summary>Measured from a corner (or a circle's centre) of one to the edge of the other.</summary>
    public static ColliderGap Gap(Collider a, Collider b)
    {
        var forth = CornerGap(a, b);
        var back = CornerGap(b, a);
        return forth.Distance <= back.Distance ? forth : new(back.Distance, back.PointB, back.PointA);
    }

    /// <summary>Does for every moved collider now what its next query would do.</summary>
    public static void FollowNodes()
    {
        foreach (var collider in InPlay)
        {
            collider.Fresh();
        }
    }

    private static bool IsOn(int layerMask, Collider collider) => Layers.Includes(layerMask, collider.Node.Layer);

    private static ColliderHit? Hit(Collider collider, Vec2 origin, Vec2 direction, float length)
    {
        direction = direction.Normalized;
        var distance = collider.Contains(origin)
            ? 0
            : Outlines.Cast(collider.Outline, collider.WorldRadius, origin, direction);
        return distance <= length ? new(collider, origin + direction * distance, distance) : null;
    }

    private static ColliderGap CornerGap(Collider from, Collider to)
    {
        var best = new ColliderGap(float.MaxValue, default, default);
        foreach (var corner in from.Outline)
        {
            var edge = Outlines.NearestOnEdge(to.Outline, corner);
            var side = Outlines.Contains(to.Outline, 0, corner) ? -1 : 1;
            var distance = side * Vec2.Distance(corner, edge) - from.WorldRadius - to.WorldRadius;
            if (distance < best.Distance)
            {
                var towards = (edge - corner).Normalized * side;
                best = new(distance, corner + towards * from.WorldRadius, edge - towards * to.WorldRadius);
            }
        }
        return best;
    }
}
