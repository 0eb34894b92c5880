namespace Marrowvale.Game.Runtime;

/// <summary>A shape that can be touched or overlapped. It stays where it was last refreshed, wherever its node goes.</summary>
public class PhysicsBody : AdvancedBehaviourOldWithInit
{
    private const string StartKey = "Not defined";

    /// <summary>Must not change while the body is filed in the grid.</summary>
    public PhysicsBodyType m_BodyType;

    /// <summary>The node whose components hear of touches and contacts; the body's own when left empty.</summary>
    public Node? m_Root;

    protected Int2 m_Min = Int2.negativeOne;
    protected Int2 m_Max = Int2.negativeOne;

    private readonly HashSet<PhysicsSimulationZone> m_CoveredZones = [];
    private readonly HashSet<string> m_DisabledBy = [];
    private List<PhysicsBody> m_Collisions = [];

    [Transient]
    public Vec3 m_BoundingPosition;

    [Transient]
    public float m_BoundingRadius;

    public bool m_CollisionTracking { get; private set; }
    public PhysicsBodyType m_CollisionTrackingType { get; private set; }
    public bool m_RegisteredToBroadphase { get; private set; }

    public override void Init() => EnableBy(true, StartKey);

    public override void OnTearDown() => DoDisable();

    public virtual Node? GetIniRoot() => m_Root;

    /// <summary>The node that the body stands for. Only a destroyed body has none.</summary>
    public virtual Node GetRoot()
    {
        if (this == null)
        {
            Log.Info("Physics GetRoot() component null because this == null");
            return null!;
        }

        if (m_Root == null)
        {
            m_Root = Node;
        }

        return m_Root;
    }

    public virtual void SetRoot(Node? root) => m_Root = root;

    /// <summary>Lifts or sets one owner's ban; the body is on while nobody bans it.</summary>
    /// <returns>Whether no ban is left.</returns>
    public bool EnableBy(bool e, string key)
    {
        if (e)
        {
            m_DisabledBy.Remove(key);
        }
        else
        {
            m_DisabledBy.Add(key);
        }

        Enable_Internal(m_DisabledBy.Count == 0);
        return m_DisabledBy.Count == 0;
    }

    public void CleanOnReset()
    {
        m_DisabledBy.Clear();
        Enable_Internal(true);
    }

    public void CompleteDisable()
    {
        m_DisabledBy.Clear();
        DoDisable();
    }

    public virtual void Enable_Internal(bool e)
    {
        if (e)
        {
            DoEnable();
        }
        else
        {
            DoDisable();
        }
    }

    public virtual void DoEnable()
    {
        // A destroyed body would never be taken out of the grid again.
        if (m_RegisteredToBroadphase || this == null)
        {
            return;
        }

        CalcMinMax(out m_Min, out m_Max);
        RegisterBroadphase(true);
        ReregisterFixedProcessing();
    }

    /// <summary>Leaves the grid. This also ends tracking, which enabling does not bring back.</summary>
    public virtual void DoDisable()
    {
        if (!m_RegisteredToBroadphase)
        {
            return;
        }

        StopCollisionTracking();
        RegisterBroadphase(false);
        m_BoundingPosition = Vec3.Zero;
        m_Min = m_Max = Int2.negativeOne;
        ReregisterFixedProcessing();
    }

    /// <summary>Catches up with the node. The grid is touched only when the body has reached other cells.</summary>
    public virtual void Refresh()
    {
        if (!m_RegisteredToBroadphase)
        {
            return;
        }

        CalcMinMax(out var min, out var max);
        if (min != m_Min || max != m_Max)
        {
            RegisterBroadphase(false);
            m_Min = min;
            m_Max = max;
            RegisterBroadphase(true);
        }
    }

    /// <summary>Reads the shape's place anew and gives the cells it reaches.</summary>
    public virtual void CalcMinMax(out Int2 min, out Int2 max) => min = max = Int2.zero;

    public virtual Int2 GetMin() => m_Min;

    public virtual Int2 GetMax() => m_Max;

    public virtual void CollisionEnters(PhysicsBody b) =>
        TellBothSides(b, static (part, other, own) => part.ColliderEnters(other, own));

    public virtual void CollisionExits(PhysicsBody b) =>
        TellBothSides(b, static (part, other, own) => part.ColliderExits(other, own));

    public virtual bool Collides(PhysicsBody body) => BoundsOverlap(body.GetBoundingPosition(), body.m_BoundingRadius);

    public virtual bool Collides(Vec2 point) => m_RegisteredToBroadphase && BoundsOverlap(point, 0);

    public bool Collides(PhysicsSimulationZone zone) => BoundsOverlap(zone.GetCenter(), zone.GetRadius());

    public virtual Vec2 GetRandomPoint() => GetBoundingPosition();

    public virtual float GetArea() => 0;

    public virtual float GetDistance(Vec2 point) => float.MaxValue;

    /// <summary>The keys of the owners that hold the body off.</summary>
    public HashSet<string> GetHash() => m_DisabledBy;

    public void SetBodyType(PhysicsBodyType type) => m_BodyType = type;

    public PhysicsBodyType GetBodyType() => m_BodyType;

    public bool IsEnabled() => m_RegisteredToBroadphase;

    public Vec2 GetBoundingPosition() => m_BoundingPosition.XY;

    public float GetBoundingRadius() => m_BoundingRadius;

    public void Cover(bool covers, PhysicsSimulationZone zone)
    {
        if (covers)
        {
            m_CoveredZones.Add(zone);
            Refresh();
        }
        else
        {
            m_CoveredZones.Remove(zone);
        }

        ReregisterFixedProcessing();
    }

    public void StartCollisionTracking(PhysicsBodyType type)
    {
        m_CollisionTracking = true;
        m_CollisionTrackingType = type;
        ReregisterFixedProcessing();
    }

    public void StopCollisionTracking()
    {
        m_CollisionTracking = false;
        while (m_Collisions is [var contact, ..])
        {
            m_Collisions.RemoveAt(0);
            if (contact != null)
            {
                CollisionExits(contact);
            }
        }

        ReregisterFixedProcessing();
    }

    /// <summary>One tracking step: reports the contacts that began, then those that ended.</summary>
    public void FixedProcess()
    {
        if (!IsTracking)
        {
            return;
        }

        // The list is kept true call by call, so that a handler which stops the tracking ends exactly what has begun.
        var current = PhysicsBroadphase.Instance.GetCollisionsList(this, m_CollisionTrackingType);
        foreach (var body in current)
        {
            if (IsTracking && body != null && !m_Collisions.Contains(body))
            {
                m_Collisions.Add(body);
                CollisionEnters(body);
            }
        }

        foreach (var body in m_Collisions.FindAll(body => !current.Contains(body)))
        {
            if (m_Collisions.Remove(body) && body != null)
            {
                CollisionExits(body);
            }
        }
    }

    public void RegisterBroadphase(bool a)
    {
        var grid = PhysicsBroadphase.Instance;
        if (a == m_RegisteredToBroadphase || grid == null)
        {
            return;
        }

        m_RegisteredToBroadphase = a;
        if (a)
        {
            grid.Add(this);
        }
        else
        {
            grid.Remove(this);
        }
    }

    public void ReregisterFixedProcessing()
    {
        var grid = PhysicsBroadphase.Instance;
        if (grid == null)
        {
            return;
        }

        if (IsTracking)
        {
            grid.AddFixedProcess(this);
        }
        else
        {
            grid.RemoveFixedProcess(this);
        }
    }

    private bool IsTracking => m_RegisteredToBroadphase && m_CollisionTracking;

    /// <summary>The cells under the square around the bounding circle.</summary>
    protected void CellsOfBounds(out Int2 min, out Int2 max)
    {
        var reach = Vec2.One * m_BoundingRadius;
        CellsBetween(GetBoundingPosition() - reach, GetBoundingPosition() + reach, out min, out max);
    }

    protected static void CellsBetween(Vec2 lowerLeft, Vec2 upperRight, out Int2 min, out Int2 max)
    {
        var grid = PhysicsBroadphase.Instance;
        (min, max) = grid == null ? (Int2.zero, Int2.zero) : (grid.Convert(lowerLeft), grid.Convert(upperRight));
    }

    /// <summary>Reports a pair of shapes that no test exists for; they count as apart.</summary>
    protected bool NoTestFor(PhysicsBody body)
    {
        EngineLog.Warning($"Collision {GetType().Name} <> {body.GetType().Name} not implemented");
        return false;
    }

    private bool BoundsOverlap(Vec2 centre, float radius) =>
        PhysicsCollisions.Circle_Cicle(GetBoundingPosition(), m_BoundingRadius, centre, radius);

    private void TellBothSides(PhysicsBody b, Action<InteractableObject, PhysicsBody, PhysicsBody> tell)
    {
        StaticRun<InteractableObject>(GetRoot(), part => tell(part, b, this));
        if (b != null)
        {
            StaticRun<InteractableObject>(b.GetRoot(), part => tell(part, this, b));
        }
    }
}

/// <summary>Keeps a moving part's body near it while this is switched on, and the body off otherwise.</summary>
public class UpdateColliderWhenVisible : AdvancedBehaviour_Old
{
    private const int StepsBetweenRefreshes = 10;

    public PhysicsBody m_Body = null!;

    public override void OnActivate() => m_Body.EnableBy(true, this.HashKey());

    public override void OnDeactivate() => m_Body.OrNull()?.EnableBy(false, this.HashKey());

    public override void OnPhysicsStep()
    {
        if (AdvancedTime.Instance.m_FixedFrame % StepsBetweenRefreshes == 0)
        {
            m_Body.Refresh();
        }
    }
}
