/*
 * Runs one pairing of body roles for a held object: Create opens a broadphase zone at the finger
 * and starts tracking on the source bodies, Update moves the zone along, and Stop ends both. The
 * zone field doubles as the running flag, so Update and Stop do nothing while it is null.
 */
namespace Marrowvale.Game.Objects;

/// <summary>A zone under the finger that lets a held tool's bodies meet the bodies they work on.</summary>
[Transient]
public class DynamicSimulationEntity(
    PhysicsBodyType targets,
    PhysicsBodyType source,
    bool onlySelfTracking = false,
    float range = 2
)
{
    private readonly PhysicsBodyType m_Targets = targets;
    private readonly PhysicsBodyType m_Source = source;
    private readonly bool m_OnlySelftracking = onlySelfTracking;
    private PhysicsSimulationZone? m_SimulationZone;

    public void Create(Vec2 mousePosition, Node parent)
    {
        // Without this, a repeated Create would overwrite the only reference to the earlier zone
        // and leave it registered.
        Clear();
        m_SimulationZone = PhysicsBroadphase.Instance.AddSimulationZone(new(mousePosition, range, m_Targets));
        var sources = SourceBodies(parent);
        sources.ForEach(body => body.StartCollisionTracking(m_Targets));
        // An object without source bodies keeps no zone, so its later Update and Stop calls fall
        // through.
        if (sources.Count == 0)
        {
            Clear();
        }
    }

    public void Update(Vec2 mousePosition)
    {
        if (m_SimulationZone is not null)
        {
            PhysicsBroadphase.Instance.MoveSimulationZone(m_SimulationZone, mousePosition);
        }
    }

    /// <summary>Removes the zone and ends every contact, which both sides hear of.</summary>
    public void Stop(Vec2 mousePosition, Node parent)
    {
        if (m_SimulationZone is not null)
        {
            Clear();
            SourceBodies(parent).ForEach(body => body.StopCollisionTracking());
        }
    }

    /// <summary>
    /// Drops the zone alone; only Stop also ends tracking on the bodies.
    /// </summary>
    public void Clear()
    {
        if (PhysicsBroadphase.Instance != null)
        {
            PhysicsBroadphase.Instance.RemoveSimulationZone(m_SimulationZone);
        }

        m_SimulationZone = null;
    }

    private List<PhysicsBody> SourceBodies(Node parent)
    {
        IEnumerable<PhysicsBody> bodies = m_OnlySelftracking
            ? SceneObjectHelper.FindComponentsWithTreeException<PhysicsBody, ObjectBase>(parent)
            : parent.GetAllBelow<PhysicsBody>();
        // Searched anew on each call, so Stop reaches the bodies that are below the parent at that
        // moment.
        return [.. bodies.Where(body => body.m_BodyType == m_Source)];
    }
}
