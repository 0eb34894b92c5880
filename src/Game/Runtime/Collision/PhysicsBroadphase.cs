namespace Marrowvale.Game.Runtime;

/// <summary>The island's grid of bodies, which answers what lies at a point and what overlaps a body.</summary>
public partial class PhysicsBroadphase : AdvancedBehaviour_Old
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
}
