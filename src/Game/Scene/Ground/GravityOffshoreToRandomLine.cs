namespace Marrowvale.Game.Scene;

/// <summary>Water that washes things up anywhere along one stretch of shore.</summary>
public class GravityOffshoreToRandomLine : GravityOffshore
{
    public Collider m_DestinationCollider = null!;
    public PhysicsCapsule m_Capsule = null!;

    public override bool GetOffshorePosition(
        Vec2 fixedPoint,
        Vec2 unfixedPoint,
        out Vec2 position,
        out Collider? collider
    )
    {
        position = m_Capsule.GetRandomPoint();
        collider = m_DestinationCollider;
        return true;
    }
}
