/*
 * Turns a collider into a body whose shape may be concave. ConvertPolygon reads the outline,
 * splits it into convex pieces and fits a bounding circle, and Init does this before the base
 * class starts. Outline and pieces stay relative to the node, so CalcMinMax only has to move the
 * circle. Tests against circles, capsules and points subtract GetOffset from the other shape
 * rather than moving the outline. Random points are drawn by area, first among the pieces and then
 * among the triangles of one piece.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>A body with a collider's outline. It follows moves when refreshed, turns and scaling only when rebuilt.</summary>
public class PhysicsPolygon : PhysicsBody
{
    private const string RebuildKey = "rebuild";

    public Collider? m_Collider;

    /// <summary>The outline, already turned and scaled, relative to the node's position.</summary>
    protected Vec2[] m_Points = [];
    protected PolygonConvex[] m_Polugons = [];

    /// <summary>From the node's position to the centre of the bounding circle.</summary>
    private Vec2 m_Offset;

    public override void Init()
    {
        ConvertPolygon();
        base.Init();
    }

    public void SetCollider(Collider? collider) => m_Collider = collider;

    public PolygonConvex[] GetPolygons() => m_Polugons;

    public Vec2[] GetPoints() => m_Points;

    /// <summary>Where the outline's origin was at the last refresh.</summary>
    public Vec2 GetOffset() => GetBoundingPosition() - m_Offset;

    /// <summary>Builds the outline anew from the collider; current contacts end.</summary>
    public virtual void ConvertPolygon()
    {
        // Read before the body is switched off, so that tracking which was running can be started
        // again below with the same type.
        var wasTracking = m_CollisionTracking;
        // The body stays off while outline, pieces and circle are replaced, since they must match
        // one another. The same key has to switch it on again.
        EnableBy(false, RebuildKey);
        m_Points = ReadOutline();
        DecomposePolygon();
        CalcRadius();
        EnableBy(true, RebuildKey);
        if (wasTracking)
        {
            StartCollisionTracking(m_CollisionTrackingType);
        }
    }

    /// <summary>
    /// The decomposer gets a copy of the outline. If it throws, the assignment does not happen and
    /// m_Polugons keeps its earlier pieces, or stays empty the first time.
    /// </summary>
    public void DecomposePolygon()
    {
        try
        {
            m_Polugons =
            [
                .. BayazitDecomposer.ConvexPartition([.. m_Points]).Select(piece => new PolygonConvex([.. piece])),
            ];
        }
        catch (ArgumentException)
        {
            Log.Error($"Failed to decompose polygon: {GetRoot().Parent?.Name}");
        }
    }

    /// <summary>Fits the bounding circle by Ritter's method.</summary>
    public void CalcRadius()
    {
        // An empty outline counts as a single point at the node, because MinBy throws on an empty
        // sequence of values.
        Vec2[] points = m_Points.Length > 0 ? m_Points : [Vec2.Zero];
        var wide = (From: points.MinBy(p => p.X), To: points.MaxBy(p => p.X));
        var tall = (From: points.MinBy(p => p.Y), To: points.MaxBy(p => p.Y));
        var (from, to) = (wide.To - wide.From).LengthSquared >= (tall.To - tall.From).LengthSquared ? wide : tall;
        var centre = (from + to) / 2;
        var radius = Vec2.Distance(from, to) / 2;
        foreach (var point in points)
        {
            var distance = Vec2.Distance(point, centre);
            if (distance > radius)
            {
                // Grows the circle just enough to reach the point while still holding the old
                // circle. With centre (0, 0) and radius 2, a point at (4, 0) gives radius 3 and
                // centre (1, 0), spanning -2 to 4. The shift uses the new radius, so the order of
                // these two lines matters.
                radius = (radius + distance) / 2;
                centre += (point - centre) * ((distance - radius) / distance);
            }
        }

        m_Offset = centre;
        m_BoundingRadius = radius;
    }

    public override void CalcMinMax(out Int2 min, out Int2 max)
    {
        m_BoundingPosition = Node.Position + (Vec3)m_Offset;
        CellsOfBounds(out min, out max);
    }

    public override bool Collides(PhysicsBody body) =>
        base.Collides(body)
        && body switch
        {
            PhysicsSingleCircle circle => Overlaps(circle),
            PhysicsCapsule capsule => Overlaps(capsule),
            PhysicsPolygon other => PhysicsCollisions.Polygon_Polygon(
                other.m_Polugons,
                m_Polugons,
                other.GetOffset(),
                GetOffset()
            ),
            _ => NoTestFor(body),
        };

    public override bool Collides(Vec2 point) =>
        base.Collides(point) && PhysicsCollisions.Polygon_Ray(m_Polugons, point - GetOffset());

    public override Vec2 GetRandomPoint()
    {
        var areas = Array.ConvertAll(m_Polugons, piece => piece.GetArea());
        // Without pieces the result is the node's own position, and PickByArea is not called with
        // an empty array.
        return Node.Position.XY
            + (areas.Length == 0 ? Vec2.Zero : m_Polugons[PolygonConvex.PickByArea(areas)].GetRandomPoint());
    }

    public override float GetArea() => m_Polugons.Sum(piece => piece.GetArea());

    public override float GetDistance(Vec2 point) => Vec2.Distance(point, GetNearestPoint(point, out _));

    /// <summary>The point itself when it is inside, else the nearest one of the outline.</summary>
    public Vec2 GetNearestPoint(Vec2 p, out bool outside)
    {
        outside = !Collides(p);
        if (!outside)
        {
            return p;
        }

        var origin = GetOffset();
        // Edges are measured relative to the origin, which is added back at the end. An empty
        // outline yields a default entry at zero, so the origin itself is returned.
        return origin
            + m_Points
                .Select(
                    (from, i) => Segments.PointDistanceToSegment(from, m_Points[(i + 1) % m_Points.Length], p - origin)
                )
                .DefaultIfEmpty()
                .MinBy(nearest => nearest.Distance)
                .Position;
    }

    internal bool Overlaps(PhysicsSingleCircle circle) =>
        PhysicsCollisions.Circle_Polygon(circle.GetBoundingPosition() - GetOffset(), circle.m_Radius, m_Polugons);

    internal bool Overlaps(PhysicsCapsule capsule) =>
        PhysicsCollisions.Capsule_Polygon(
            capsule.GetPositionA() - GetOffset(),
            capsule.GetPositionB() - GetOffset(),
            capsule.m_Radius,
            m_Polugons,
            m_Points
        );

    /// <summary>
    /// A polygon's points are turned and scaled by the collider's own node, a box's corners by the
    /// root. A missing collider or one of another kind gives an empty outline.
    /// </summary>
    private Vec2[] ReadOutline() =>
        m_Collider switch
        {
            PolygonCollider polygon => InWorldAxes(polygon.Node, polygon.Points),
            BoxCollider box => InWorldAxes(GetRoot(), Corners(box.Offset, box.Size / 2)),
            _ => [],
        };

    /// <summary>
    /// Goes around the box, so that neighbours in the array form its edges.
    /// </summary>
    private static Vec2[] Corners(Vec2 centre, Vec2 half) =>
        [centre - half, centre + new Vec2(-half.X, half.Y), centre + half, centre + new Vec2(half.X, -half.Y)];

    private static Vec2[] InWorldAxes(Node frame, IEnumerable<Vec2> points) =>
        [.. points.Select(point => frame.VectorToWorld(point).XY)];
}

/// <summary>One convex piece of a polygon body.</summary>
public readonly record struct PolygonConvex(Vec2[] Points)
{
    public float GetArea() => TriangleAreas().Sum();

    public Vec2 GetRandomPoint() =>
        Points.Length < 3 ? Points.FirstOrDefault() : RandomWithinTriangle(PickByArea(TriangleAreas()));

    /// <summary>An evenly spread point in one triangle of the fan around the first corner.</summary>
    public Vec2 RandomWithinTriangle(int index)
    {
        // The part of the triangle within a fraction s of the way from Points[0] has s * s of its
        // area. The root evens this out: s falls below 0.5 for a quarter of the draws, matching a
        // quarter of the area.
        var s = MathF.Sqrt(Rng.Range(0f, 1f));
        var t = Rng.Range(0f, 1f);
        return Points[0] * (1 - s) + Points[index + 1] * (s * (1 - t)) + Points[index + 2] * (s * t);
    }

    /// <summary>A random index, larger areas being more likely.</summary>
    internal static int PickByArea(float[] areas)
    {
        var mark = Rng.Range(0f, areas.Sum());
        var passed = 0f;
        // Areas 1 and 3 give a mark from 0 to 4: 0.5 picks index 0 and 2 picks index 1. If no
        // running sum exceeds the mark, as when all areas are zero, the last index is used.
        // Callers must not pass an empty array, which would give -1.
        var index = Array.FindIndex(areas, area => (passed += area) > mark);
        return index < 0 ? areas.Length - 1 : index;
    }

    private float[] TriangleAreas()
    {
        // A piece with n corners has n - 2 triangles, and none below three corners, so its area is
        // then 0.
        var areas = new float[Math.Max(Points.Length - 2, 0)];
        for (var k = 0; k < areas.Length; k++)
        {
            // The sign depends on the direction of the corners; Abs makes either direction work.
            areas[k] = MathF.Abs(Segments.PointInTriangleSign(Points[k + 1], Points[k + 2], Points[0])) / 2;
        }

        return areas;
    }
}
