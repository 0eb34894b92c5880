namespace Marrowvale.Game.WorldMap;

/// <summary>What sailing in and sailing out have in common. Speeds are in units for each sixtieth of a second.</summary>
public abstract class ShipVoyage(string frameKey) : StandardStaticPlacementModelBase
{
    /// <summary>Nearer to the mooring than this, the anchor is down and the sails are furled.</summary>
    public const float MooredWithin = 0.03f;

    protected const float TopSpeed = 0.05f;
    protected const string SailLock = "SailInLock";

    protected float m_Velocity;
    protected Vec3 m_LocalPosition;

    protected ShipDynamicBehaviourModel Helm => (ShipDynamicBehaviourModel)m_Parent;

    protected float WayToMooring => Helm.GetInitialLocalPosition().X - m_LocalPosition.X;

    public override void Construct()
    {
        m_LocalPosition = GetTransform().LocalPosition;
        m_Velocity = Maths.Clamp(Helm.GetInertion(), -TopSpeed, TopSpeed);
        SetProcessing(true);
        FrameManager.Instance.Register(frameKey + this.HashKey());
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
        FrameManager.Instance.OrNull()?.Unregister(frameKey + this.HashKey());
    }

    protected void Sail(float step)
    {
        Helm.SetInertion(step);
        m_LocalPosition.X += step;
        GetTransform().LocalPosition = m_LocalPosition;
        RunChilds<PhysicsBody>(body => body.Refresh());
    }

    protected void Finalization()
    {
        Helm.SetInertion(0);
        Helm.Order("");
        RunChilds<MovingColliderRefresh>(deck => deck.Refresh());
        RunChilds<PhysicsBody>(body => body.Refresh());
    }
}
