namespace Marrowvale.Game.Scene;

/// <summary>The area where hens and other walkers live: its bounds, their home, and the seeds that lie there.</summary>
public partial class GroundPath : AdvancedBehaviour_Old
{
    public static GroundPath Instance = null!;

    public PhysicsPolygon m_PerimeterPolygon = null!;
    public PhysicsPolygon m_DragPerimeterPolygon = null!;

    /// <summary>A probe that is moved about to measure distances to the boxes.</summary>
    public CircleCollider m_TestCollieder = null!;
    public Node m_HomePoint = null!;
    public PhysicsCapsule m_HomeCapsule = null!;

    private readonly Dictionary<VikingsChickenType, Vec2> m_IdlePositions = [];
    private readonly Dictionary<VikingsChickenType, Vec2> m_DragPositions = [];

    // How many walkers are on their way to each seed.
    private readonly OrderedDictionary<BehaviourModelBase, int> m_Seeds = [];
    private GroundPathEntity[] m_Entities = [];

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        m_Entities = GetAllBelow<GroundPathEntity>();
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    public bool IsInPerimeter(Vec3 position) => m_PerimeterPolygon.Collides(position.XY);

    public bool IsInDragPerimeter(Vec3 position) => m_DragPerimeterPolygon.Collides(position.XY);

    /// <summary>Whether a point is at home. Either way it gets the home's depth.</summary>
    public bool InsideHomeCorrectionZet(ref Vec3 position)
    {
        position.Z = m_HomeCapsule.Node.Position.Z;
        return m_HomeCapsule.Collides(position.XY);
    }

    public Vec3 GetHomePosition() => m_HomePoint.Position;

    public void SetIdlePosition(bool set, VikingsChickenType type, Vec2 position) =>
        Note(m_IdlePositions, set, type, position);

    public Vec2 GetIdlePosition(VikingsChickenType type) => m_IdlePositions.GetValueOrDefault(type);

    public void SetDragPosition(bool set, VikingsChickenType type, Vec2 position) =>
        Note(m_DragPositions, set, type, position);

    public Vec2 GetDragPosition(VikingsChickenType type) => m_DragPositions.GetValueOrDefault(type);

    public void RegisterSeed(BehaviourModelBase model) => m_Seeds.TryAdd(model, 0);

    public void UnregisterSeed(BehaviourModelBase model) => m_Seeds.Remove(model);

    public bool ContainsFreeSeeds() => m_Seeds.ContainsValue(0);

    public BehaviourModelBase? GetFreeSeed()
    {
        var free = m_Seeds.Where(seed => seed.Value == 0).ToList();
        return free.Count == 0 ? null : free[Rng.Range(0, 10000) % free.Count].Key;
    }

    /// <summary>A seed that has gone meanwhile is ignored.</summary>
    public void ReserveSeed(BehaviourModelBase model, int dif)
    {
        if (m_Seeds.ContainsKey(model))
        {
            m_Seeds[model] += dif;
        }
    }

    private static void Note(
        Dictionary<VikingsChickenType, Vec2> places,
        bool set,
        VikingsChickenType type,
        Vec2 position
    )
    {
        if (set)
        {
            places[type] = position;
        }
        else
        {
            places.Remove(type);
        }
    }
}
