namespace Marrowvale.Game.Runtime;

/// <summary>The island's grid of bodies, which answers what lies at a point and what overlaps a body.</summary>
public class PhysicsBroadphase : AdvancedBehaviour_Old
{
    public static PhysicsBroadphase Instance = null!;

    private static List<PhysicsBroadphaseDebugFlags> m_DebugingFlags = [];

    /// <summary>The lower left corner. Whatever lies outside the area is filed in its border cells.</summary>
    public Node Min = null!;
    public Node Max = null!;
    public int DivisionsX = 1;
    public int DivisionsY = 1;
    public DataPhysicsDebugingFlags? m_DebugingFlagsObject;

    private readonly HashSet<PhysicsBody> m_BodiesHashSet = [];
    private readonly List<PhysicsBody> m_BodiesList = [];
    private Vec2 m_StartPosition;
    private Vec2 m_Dif;

    // A cell holds a handful of bodies a role: a list is quicker than a set, and keeps the order of filing.
    private Dictionary<PhysicsBodyType, List<PhysicsBody>>[,] m_Grid = null!;
    private int m_LastFrame;
    private readonly List<PhysicsSimulationZone> m_Zones = [];
    private readonly HashSet<PhysicsBodyType> m_Rezoning = [];

    public static List<PhysicsBroadphaseDebugFlags> GetDebugFlags() => m_DebugingFlags;

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        m_DebugingFlags = [.. m_DebugingFlagsObject?.m_DebugingFlags ?? []];
        m_StartPosition = Min.Position.XY;
        m_Dif = Vectors.DivVector(new Vec2(DivisionsX, DivisionsY), Max.Position.XY - m_StartPosition);
        m_Grid = new Dictionary<PhysicsBodyType, List<PhysicsBody>>[DivisionsX, DivisionsY];
        for (var x = 0; x < DivisionsX; x++)
        {
            for (var y = 0; y < DivisionsY; y++)
            {
                m_Grid[x, y] = [];
            }
        }
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>Lets every tracking body look for contacts, at most once a drawn frame.</summary>
    public override void OnPhysicsStep()
    {
        var frame = AdvancedTime.Instance.m_Frame;
        if (frame == m_LastFrame)
        {
            return;
        }

        // Handlers may take bodies off the list or append new ones, which then wait for the next pass.
        for (var i = m_BodiesList.Count - 1; i >= 0; i--)
        {
            if (i < m_BodiesList.Count)
            {
                m_BodiesList[i].FixedProcess();
            }
        }

        m_LastFrame = frame;
    }

    /// <summary>The cell of a world point.</summary>
    public Int2 Convert(Vec2 v)
    {
        var cell = (v - m_StartPosition) * m_Dif;
        return new Int2(Math.Clamp((int)cell.X, 0, DivisionsX - 1), Math.Clamp((int)cell.Y, 0, DivisionsY - 1));
    }

    public void Add(PhysicsBody body)
    {
        foreach (var cell in Cells(body.GetMin(), body.GetMax()))
        {
            if (!cell.TryGetValue(body.m_BodyType, out var bodies))
            {
                cell[body.m_BodyType] = bodies = [];
            }

            bodies.Add(body);
        }

        RezoneByType(body.m_BodyType);
    }

    public void Remove(PhysicsBody? body)
    {
        // Not "== null": a body that is being destroyed must still leave its cells.
        if (body is null)
        {
            return;
        }

        foreach (var cell in Cells(body.GetMin(), body.GetMax()))
        {
            cell.GetValueOrDefault(body.m_BodyType)?.Remove(body);
        }

        RemoveFromZones(body);
        RezoneByType(body.m_BodyType);
    }

    public HashSet<PhysicsBody> GetCollisions(PhysicsBody body, PhysicsBodyType type) =>
        [.. GetCollisionsList(body, type)];

    /// <summary>The bodies of a role that overlap a filed body.</summary>
    public List<PhysicsBody> GetCollisionsList(PhysicsBody body, PhysicsBodyType type)
    {
        var found = BodiesIn(body.GetMin(), body.GetMax(), type);
        found.RemoveAll(other => other == body || !other.Collides(body));
        return found;
    }

    /// <summary>The bodies of a role that held a point when they were last refreshed.</summary>
    public List<PhysicsBody> Ray(Vec2 pos, PhysicsBodyType type)
    {
        var cell = Convert(pos);
        return m_Grid[cell.x, cell.y].TryGetValue(type, out var bodies)
            ? bodies.FindAll(body => body.Collides(pos) && body != null)
            : [];
    }

    public HashSet<PhysicsBody> GetAllRegisteredBodies() =>
        [.. Cells(Int2.zero, Int2.maxValue).SelectMany(cell => cell.Values).SelectMany(bodies => bodies)];

    public void AddFixedProcess(PhysicsBody body)
    {
        if (m_BodiesHashSet.Add(body))
        {
            m_BodiesList.Add(body);
        }
    }

    public void RemoveFixedProcess(PhysicsBody body)
    {
        if (m_BodiesHashSet.Remove(body))
        {
            m_BodiesList.Remove(body);
        }
    }

    /// <summary>The bodies of a role filed in a rectangle of cells, each once.</summary>
    private List<PhysicsBody> BodiesIn(Int2 min, Int2 max, PhysicsBodyType type)
    {
        var found = new List<PhysicsBody>();
        for (var x = Math.Max(min.x, 0); x <= Math.Min(max.x, DivisionsX - 1); x++)
        {
            for (var y = Math.Max(min.y, 0); y <= Math.Min(max.y, DivisionsY - 1); y++)
            {
                if (!m_Grid[x, y].TryGetValue(type, out var bodies))
                {
                    continue;
                }

                foreach (var body in bodies)
                {
                    // A body in several cells counts in the first one that it shares with the rectangle.
                    var first = body.GetMin();
                    if (x == Math.Max(first.x, min.x) && y == Math.Max(first.y, min.y) && body != null)
                    {
                        found.Add(body);
                    }
                }
            }
        }

        return found;
    }

    private IEnumerable<Dictionary<PhysicsBodyType, List<PhysicsBody>>> Cells(Int2 min, Int2 max)
    {
        for (var x = Math.Max(min.x, 0); x <= Math.Min(max.x, DivisionsX - 1); x++)
        {
            for (var y = Math.Max(min.y, 0); y <= Math.Min(max.y, DivisionsY - 1); y++)
            {
                yield return m_Grid[x, y];
            }
        }
    }

    /// <summary>Refreshes the bodies of the zone's role that were last seen near it.</summary>
    /// <returns>The zone, or null when it was in place already.</returns>
    public PhysicsSimulationZone? AddSimulationZone(PhysicsSimulationZone? zone)
    {
        if (zone is null || m_Zones.Contains(zone))
        {
            return null;
        }

        m_Zones.Add(zone);
        RezoneByType(zone.GetBodyType());
        for (var i = m_Zones.Count - 1; i >= 0; i--)
        {
            if (m_Rezoning.Contains(m_Zones[i].GetBodyType()))
            {
                Recover(m_Zones[i]);
            }
        }

        m_Rezoning.Clear();
        return zone;
    }

    public void RemoveSimulationZone(PhysicsSimulationZone? zone)
    {
        if (zone is null || !m_Zones.Remove(zone))
        {
            return;
        }

        foreach (var body in BodiesIn(zone.GetMin(), zone.GetMax(), zone.GetBodyType()))
        {
            body.Cover(false, zone);
        }

        RezoneByType(zone.GetBodyType());
    }

    /// <summary>Takes a zone along with a finger, refreshing what lies at its new place.</summary>
    public void MoveSimulationZone(PhysicsSimulationZone zone, Vec2 pos)
    {
        RemoveSimulationZone(zone);
        zone.SetPosition(pos);
        AddSimulationZone(zone);
    }

    /// <summary>A <see cref="Ray"/> inside a zone of its own, so that bodies which have moved a little are found.</summary>
    public List<PhysicsBody> FreshRay(Vec2 pos, float radius, PhysicsBodyType type)
    {
        var zone = AddSimulationZone(new PhysicsSimulationZone(pos, radius, type));
        var found = Ray(pos, type);
        RemoveSimulationZone(zone);
        return found;
    }

    public void RezoneByType(PhysicsBodyType type) => m_Rezoning.Add(type);

    private void Recover(PhysicsSimulationZone zone)
    {
        var near = BodiesIn(zone.GetMin(), zone.GetMax(), zone.GetBodyType());
        near.RemoveAll(body => !body.Collides(zone));

        var covered = zone.GetNewactivities();
        var left = zone.GetOldActivities();
        covered.Clear();
        foreach (var body in near)
        {
            covered.Add(body);
            left.Remove(body);
        }

        foreach (var body in left)
        {
            body.Cover(false, zone);
        }

        foreach (var body in near)
        {
            body.Cover(true, zone);
        }

        zone.SwapActivities();
    }

    private void RemoveFromZones(PhysicsBody body)
    {
        var min = body.GetMin();
        var max = body.GetMax();
        foreach (var zone in m_Zones)
        {
            if (zone.GetBodyType() != body.m_BodyType)
            {
                continue;
            }

            if (
                zone.GetMin().x <= max.x
                && zone.GetMax().x >= min.x
                && zone.GetMin().y <= max.y
                && zone.GetMax().y >= min.y
            )
            {
                body.Cover(false, zone);
            }

            zone.GetOldActivities().Remove(body);
            zone.GetNewactivities().Remove(body);
        }
    }
}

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
