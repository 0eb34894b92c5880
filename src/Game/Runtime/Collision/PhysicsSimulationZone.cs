namespace Marrowvale.Game.Runtime;

/// <summary>A circle in which the bodies of one role are brought up to date, placed just before asking about them.</summary>
[Transient]
public class PhysicsSimulationZone
{
    private PhysicsBodyType m_Type;
    private Vec2 m_Center;
    private float m_Radius;
    private Int2 m_MinI2;
    private Int2 m_MaxI2;
    private HashSet<PhysicsBody> m_OldActives = [];
    private HashSet<PhysicsBody> m_NewActives = [];

    public PhysicsSimulationZone(Vec2 pos, float radius, PhysicsBodyType type) => SetValues(pos, radius, type);

    public void SetValues(Vec2 pos, float radius, PhysicsBodyType type)
    {
        m_Center = pos;
        m_Radius = radius;
        m_Type = type;
        m_MinI2 = PhysicsBroadphase.Instance.Convert(pos - Vec2.One * radius);
        m_MaxI2 = PhysicsBroadphase.Instance.Convert(pos + Vec2.One * radius);
    }

    /// <summary>Refreshes nothing by itself; see <see cref="PhysicsBroadphase.MoveSimulationZone"/>.</summary>
    public void SetPosition(Vec2 pos) => SetValues(pos, m_Radius, m_Type);

    public Int2 GetMin() => m_MinI2;

    public Int2 GetMax() => m_MaxI2;

    public PhysicsBodyType GetBodyType() => m_Type;

    public Vec2 GetCenter() => m_Center;

    public float GetRadius() => m_Radius;

    /// <summary>The bodies found by the covering pass that is under way.</summary>
    public HashSet<PhysicsBody> GetNewactivities() => m_NewActives;

    /// <summary>The bodies covered since the last pass.</summary>
    public HashSet<PhysicsBody> GetOldActivities() => m_OldActives;

    public void SwapActivities() => (m_OldActives, m_NewActives) = (m_NewActives, m_OldActives);
}
