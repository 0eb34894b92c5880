namespace Marrowvale.Game.Objects;

/// <summary>A rope end that belongs inside an outline: pulled out of it, it gives only a little, like a spring.</summary>
public class PolygonLimitedVerletController : VerletController
{
    public PolygonCollider m_Polygon = null!;

    /// <summary>The power by which the overshoot is compressed.</summary>
    public float m_Mul = 0.5f;

    /// <summary>The most overshoot that counts.</summary>
    public float m_Lim = 0.7f;

    private int[] m_Triangles = [];

    public override void OnFirstFrame() =>
        m_Triangles = new PolygonTriangulator2D(
            Array.ConvertAll(m_Polygon.Points, point => (Vec3)point)
        ).TriangulateCopy();

    public override Vec2 Limit(Vec3 p3, bool hard)
    {
        var local = m_Polygon.Node.ToLocal(p3 - m_Polygon.Offset).XY;
        if (IsInside(local))
        {
            return p3.XY;
        }
        var nearest = Outlines.NearestOnEdge(m_Polygon.Points, local);
        var overshoot = MathF.Min(Vec2.Distance(local, nearest), m_Lim);
        var allowed = hard ? overshoot : MathF.Pow(overshoot + 1, m_Mul) - 1;
        return m_Polygon.Node.ToWorld(nearest + (local - nearest).Normalized * allowed).XY;
    }

    private bool IsInside(Vec2 point)
    {
        var corners = m_Polygon.Points;
        for (var i = 0; i < m_Triangles.Length; i += 3)
        {
            if (
                Segments.PointInTriangle(
                    point,
                    corners[m_Triangles[i]],
                    corners[m_Triangles[i + 1]],
                    corners[m_Triangles[i + 2]]
                )
            )
            {
                return true;
            }
        }
        return false;
    }
}
