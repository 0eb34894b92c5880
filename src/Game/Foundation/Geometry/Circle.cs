namespace Marrowvale.Game.Foundation;

/// <summary>A circle that can tell whether and where it meets another.</summary>
public struct Circle(Vec2 center, float radius)
{
    public Vec2 m_Center = center;
    public float m_Radius = radius;
    public float m_InitRadius = radius;

    public readonly bool IsIntersectingOtherCircle(Circle c) =>
        Vec2.Distance(m_Center, c.m_Center) < m_Radius + c.m_Radius;

    public readonly bool IsTouchingOtherCircle(Circle c) =>
        Vec2.Distance(m_Center, c.m_Center) == m_Radius + c.m_Radius;

    /// <summary>The crossings to the left and right of the way to the other centre. The circles must meet.</summary>
    public readonly void GetIntersectionPoints(Circle c, out Vec2 p1, out Vec2 p2)
    {
        var way = c.m_Center - m_Center;
        var along = (way.LengthSquared + m_Radius * m_Radius - c.m_Radius * c.m_Radius) / (2 * way.Length);
        var middle = m_Center + way.Normalized * along;
        var aside = way.Normalized.Perpendicular * MathF.Sqrt(m_Radius * m_Radius - along * along);
        p1 = middle + aside;
        p2 = middle - aside;
    }
}
