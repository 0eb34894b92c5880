/*
 * Makes the bounding circle itself the shape of the body. CalcMinMax copies the node's position
 * and m_Radius into it, so a radius written straight to the field does not reach the bounds until
 * that runs again. GetRandomPoint and GetDistance read the node directly.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>A round body about its node; the radius is in world units, whatever the node's scale.</summary>
public class PhysicsSingleCircle : PhysicsBody
{
    public float m_Radius;

    public float GetRadius() => m_Radius;

    public void SetRadius(float size)
    {
        m_Radius = size;
        Refresh();
    }

    public override void CalcMinMax(out Int2 min, out Int2 max)
    {
        m_BoundingPosition = Node.Position;
        m_BoundingRadius = m_Radius;
        CellsOfBounds(out min, out max);
    }

    /// <summary>
    /// Two circles get no further test, so base.Collides alone decides them.
    /// </summary>
    public override bool Collides(PhysicsBody body) =>
        base.Collides(body)
        && body switch
        {
            PhysicsSingleCircle => true,
            PhysicsCapsule capsule => capsule.Overlaps(this),
            PhysicsPolygon polygon => polygon.Overlaps(this),
            _ => NoTestFor(body),
        };

    public override Vec2 GetRandomPoint() => Node.Position.XY + Misc.RandomNormal2(insidePoint: true) * m_Radius;

    public override float GetArea() => MathF.PI * m_Radius * m_Radius;

    public override float GetDistance(Vec2 point) => MathF.Max(Vec2.Distance(Node.Position.XY, point) - m_Radius, 0);
}
