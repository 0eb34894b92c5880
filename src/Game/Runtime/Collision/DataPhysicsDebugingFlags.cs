namespace Marrowvale.Game.Runtime;

/// <summary>Whether a debug view draws the bodies of one role.</summary>
public class PhysicsBroadphaseDebugFlags
{
    public PhysicsBodyType Type;
    public bool Enable;
}

/// <summary>A developer's choice of the roles that a debug view draws.</summary>
public class DataPhysicsDebugingFlags : Asset
{
    public List<PhysicsBroadphaseDebugFlags> m_DebugingFlags = [];
}
