/*
 * Builds a polygon from the current positions of its corner nodes. CalcMinMax rebuilds it each
 * time, and point tests use the corners as they were at that moment. The corners must form a
 * convex shape, because they are tested as one piece without being split.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>A convex touch area whose corners follow nodes; it answers only point queries.</summary>
public class PhysicsSelectionMultiPointsBody : PhysicsSelectionBodyBase
{
    /// <summary>The corners, in order around the shape.</summary>
    public Node[] m_Transforms = [];

    private readonly PolygonConvex[] m_Polygons = [new([])];
    private Vec2 m_MinRect;
    private Vec2 m_MaxRect;
    private Vec3[] m_Points = [];

    public override void Init()
    {
        RefreshPolygon();
        base.Init();
    }

    public void SetTransforms(Node[] transforms) => m_Transforms = transforms;

    public void RefreshPolygon()
    {
        m_Points = Array.ConvertAll(m_Transforms, corner => corner.Position);
        m_Polygons[0] = new PolygonConvex(Array.ConvertAll(m_Points, point => point.XY));
        CalcBounding();
    }

    public override void CalcMinMax(out Int2 min, out Int2 max)
    {
        RefreshPolygon();
        // Takes its cells from the rectangle around the corners, not from the bounding circle.
        CellsBetween(m_MinRect, m_MaxRect, out min, out max);
    }

    public override bool Collides(Vec2 point) =>
        base.Collides(point) && PhysicsCollisions.Polygon_Ray(m_Polygons, point);

    private void CalcBounding()
    {
        // Min and Average throw on an empty array, so without corners the earlier bounds stay.
        if (m_Points.Length == 0)
        {
            return;
        }

        m_MinRect = new Vec2(m_Points.Min(p => p.X), m_Points.Min(p => p.Y));
        m_MaxRect = new Vec2(m_Points.Max(p => p.X), m_Points.Max(p => p.Y));
        var centre = (m_MinRect + m_MaxRect) / 2;
        m_BoundingPosition = new Vec3(centre.X, centre.Y, m_Points.Average(p => p.Z));
        // Half the diagonal, so the circle holds the whole rectangle: 6 by 8 gives 5.
        m_BoundingRadius = Vec2.Distance(m_MinRect, m_MaxRect) / 2;
    }
}
