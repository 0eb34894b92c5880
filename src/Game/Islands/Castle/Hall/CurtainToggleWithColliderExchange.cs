namespace Marrowvale.Game.Islands.Castle;

/// <summary>A curtain whose two shapes are drawn by hand.</summary>
public class CurtainToggleWithColliderExchange : CurtainToggle
{
    /// <summary>The shape of the gathered cloth, which is to say of the open curtain.</summary>
    public Collider m_ColliderClosed = null!;

    public override void ExchangeColliders(bool on, bool silent) =>
        Run<PhysicsPolygon>(polygon =>
        {
            polygon.SetCollider(on ? m_ColliderClosed : m_Collider);
            polygon.ConvertPolygon();
        });
}
