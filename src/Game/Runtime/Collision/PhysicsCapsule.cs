/*
 * Gives a body the area within m_Radius of the segment between two nodes, which can move
 * independently. CalcMinMax copies the node positions, and the collision tests and GetDistance
 * work on those copies, so their answers hold for the moment it last ran. GetRandomPoint and
 * GetArea read the nodes directly instead. The subclass at the end keeps the shape but turns the
 * usual enabling into a no-op, so it is switched through SetOwnEnable.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>A long body with round ends, stretched between two nodes.</summary>
public class PhysicsCapsule : PhysicsBody
{
    public float m_Radius;
    public Node m_AObject = null!;
    public Node m_BObject = null!;

    private Vec3 m_APosition;
    private Vec3 m_BPosition;

    public override void OnCreate() => EnsureEnds();

    public Node GetA() => m_AObject;

    public Node GetB() => m_BObject;

    public float GetRadius() => m_Radius;

    public Vec2 GetPositionA() => m_APosition.XY;

    public Vec2 GetPositionB() => m_BPosition.XY;

    public void SetAB(Node a, Node b)
    {
        m_AObject = a;
        m_BObject = b;
        Refresh();
    }

    public void SetRadius(float r)
    {
        m_Radius = r;
        Refresh();
    }

    public override void CalcMinMax(out Int2 min, out Int2 max)
    {
        // A body on a node that has never been active can be enabled before it is created.
        EnsureEnds();
        m_APosition = m_AObject.Position;
        m_BPosition = m_BObject.Position;
        m_BoundingPosition = (m_APosition + m_BPosition) / 2;
        // Half the length plus one radius reaches the tip of either round end: ends 4 apart with
        // radius 1 give a circle of radius 3 about the midpoint.
        m_BoundingRadius = Vec2.Distance(GetPositionA(), GetPositionB()) / 2 + m_Radius;
        CellsOfBounds(out min, out max);
    }

    public override bool Collides(PhysicsBody body) =>
        base.Collides(body)
        && body switch
        {
            PhysicsSingleCircle circle => Overlaps(circle),
            PhysicsCapsule other => Overlaps(other),
            PhysicsPolygon polygon => polygon.Overlaps(this),
            _ => NoTestFor(body),
        };

    public override bool Collides(Vec2 point) =>
        base.Collides(point) && PhysicsCollisions.Capsule_Ray(GetPositionA(), GetPositionB(), m_Radius, point);

    public override Vec2 GetRandomPoint()
    {
        var a = m_AObject.Position.XY;
        var b = m_BObject.Position.XY;
        var middleArea = Vec2.Distance(a, b) * 2 * m_Radius;
        // Chooses between the middle and the round ends by area: length 4 and radius 1 weigh 8
        // against about 3.14. When both ends share one place the middle weighs 0 and is not
        // chosen, so across is never made from a zero vector.
        if (middleArea > Rng.Range(0f, middleArea + MathF.PI * m_Radius * m_Radius))
        {
            var across = new Vec2(b.Y - a.Y, a.X - b.X).Normalized;
            return a + (b - a) * Rng.Value + across * Rng.Range(-m_Radius, m_Radius);
        }

        var atB = Rng.Value >= 0.5f;
        // Once turned by lean, X points from B towards A. An end at B therefore takes negative X
        // and one at A positive X, both away from the middle.
        var outwards = new Vec2(atB ? Rng.Range(-1f, 0f) : Rng.Range(0f, 1f), Rng.Range(-1f, 1f)).Normalized;
        var lean = MathF.Atan2(a.Y - b.Y, a.X - b.X) * Maths.Rad2Deg;
        return (atB ? b : a) + Vectors.Rotate(outwards, lean) * Rng.Range(0f, m_Radius);
    }

    /// <summary>A weight for choosing among bodies, not the true area: the middle counts only half.</summary>
    public override float GetArea() =>
        MathF.PI * m_Radius * m_Radius + m_Radius * Vec2.Distance(m_AObject.Position.XY, m_BObject.Position.XY);

    public override float GetDistance(Vec2 point) =>
        MathF.Max(Segments.PointDistanceToSegment(GetPositionA(), GetPositionB(), point).Distance - m_Radius, 0);

    internal bool Overlaps(PhysicsSingleCircle circle) =>
        PhysicsCollisions.Circle_Capsule(
            circle.GetBoundingPosition(),
            circle.m_Radius,
            GetPositionA(),
            GetPositionB(),
            m_Radius
        );

    private bool Overlaps(PhysicsCapsule other) =>
        PhysicsCollisions.Capsule_Capsule(
            GetPositionA(),
            GetPositionB(),
            m_Radius,
            other.GetPositionA(),
            other.GetPositionB(),
            other.m_Radius
        );

    private void EnsureEnds()
    {
        // One missing end replaces both, which leaves a circle about the body's own node.
        if (m_AObject == null || m_BObject == null)
        {
            m_AObject = m_BObject = Node;
        }
    }
}

/// <summary>The body by which a thing in the tray is picked; it ignores keys and is filed only for one query.</summary>
public class PhysicsSelectionBody : PhysicsCapsule
{
    public override void DoEnable() { }

    public override void DoDisable() { }

    public void SetOwnEnable(bool e)
    {
        if (e)
        {
            base.DoEnable();
        }
        else
        {
            base.DoDisable();
        }
    }

    /// <summary>
    /// DoDisable does nothing in this class, so the body has to be taken out through the base
    /// version.
    /// </summary>
    public override void OnTearDown() => SetOwnEnable(false);
}
