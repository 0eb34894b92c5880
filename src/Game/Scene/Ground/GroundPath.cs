namespace Marrowvale.Game.Scene;

/// <summary>The area where hens and other walkers live: its bounds, their home, and the seeds that lie there.</summary>
public class GroundPath : AdvancedBehaviour_Old
{
    private const int MostSteps = 50;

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

    public GroundPathPath GetPath(Vec2 from, Vec2 to)
    {
        var start = GetNearestAdvPosition(from);
        var end = GetNearestAdvPosition(to);
        List<Vec2> points = [from, start.Position];
        var chain = GetPathList(start.Collider, end.Collider);
        foreach (var (leaving, entering) in chain.Zip(chain.Skip(1)))
        {
            points.AddRange(Crossing(BoxOf(leaving), BoxOf(entering), points[^1]));
        }

        var path = new GroundPathPath { Positions = [.. points, end.Position, to] };
        path.CalcLengths();
        return path;
    }

    /// <summary>The boxes along the shortest way, or none if there is no way to go or none to be found.</summary>
    public List<GroundPathEntity> GetPathList(GroundPathEntity? from, GroundPathEntity? to)
    {
        if (from == null || to == null || from == to)
        {
            return [];
        }
        if (!SpreadWeightsFrom(to))
        {
            Log.Debug("too long 1");
            return [];
        }

        List<GroundPathEntity> chain = [from];
        for (var step = 0; step <= MostSteps; step++)
        {
            var current = chain[^1];
            chain.Add(current.GetConnections().Prepend(current).MinBy(entity => entity.GetWeight())!);
            if (chain[^1] == to)
            {
                return chain;
            }
        }
        Log.Debug("too long 2");
        return [];
    }

    public GroundPathPosition GetNearestAdvPosition(Vec2 point)
    {
        m_TestCollieder.Node.Position = point;
        var nearest = default(GroundPathPosition);
        var least = float.MaxValue;
        foreach (var entity in m_Entities)
        {
            if (PointInOABB(point, entity.GetCollider()))
            {
                return new(point, entity);
            }
            var gap = ColliderQuery.Gap(entity.GetCollider(), m_TestCollieder);
            if (gap.Distance < least)
            {
                nearest = new(gap.PointA, entity);
                least = gap.Distance;
            }
        }
        return nearest;
    }

    /// <summary>Whether a point is strictly inside a box, however that is turned.</summary>
    public static bool PointInOABB(Vec2 point, BoxCollider box)
    {
        var (x, y) = box.Node.ToLocal(point).XY - box.Offset;
        return MathF.Abs(x) < box.Size.X / 2 && MathF.Abs(y) < box.Size.Y / 2;
    }

    private static Rect BoxOf(GroundPathEntity entity) =>
        Rect.FromCenter(entity.Node.Position.XY, entity.GetCollider().Size);

    /// <summary>Where to leave one box and enter the next: up or down if they allow it, else sideways.</summary>
    private static Vec2[] Crossing(Rect a, Rect b, Vec2 comingFrom)
    {
        var shared = a.Intersection(b);
        if (shared.Width >= 0)
        {
            var x = SomewhereBetween(shared.Left, shared.Right, comingFrom.X);
            return a.Center.Y < b.Center.Y ? [(x, a.Top), (x, b.Bottom)] : [(x, a.Bottom), (x, b.Top)];
        }
        if (shared.Height >= 0)
        {
            var y = SomewhereBetween(shared.Bottom, shared.Top, comingFrom.Y);
            return a.Center.X < b.Center.X ? [(a.Right, y), (b.Left, y)] : [(a.Left, y), (b.Right, y)];
        }
        return [];
    }

    // In the half that is nearer to the walker, so that no two walks look quite alike.
    private static float SomewhereBetween(float low, float high, float comingFrom)
    {
        var middle = (low + high) / 2;
        return Maths.Lerp(comingFrom > middle ? high : low, middle, Rng.Value);
    }

    private bool SpreadWeightsFrom(GroundPathEntity target)
    {
        Array.ForEach(m_Entities, entity => entity.ClearWeight());
        target.SetWeight(0);
        List<GroundPathEntity> wave = [target];
        for (var pass = 0; wave.Count > 0; pass++)
        {
            if (pass == MostSteps)
            {
                return false;
            }
            wave = [.. wave.SelectMany(entity => entity.GetConnections().Where(next => Shortens(entity, next)))];
        }
        return true;

        static bool Shortens(GroundPathEntity entity, GroundPathEntity next)
        {
            var weight = entity.GetWeight() + Vec2.Distance(entity.GetPosition(), next.GetPosition());
            var isShorter = weight < next.GetWeight();
            next.SetWeight(MathF.Min(weight, next.GetWeight()));
            return isShorter;
        }
    }
}

/// <summary>A point in or on a box of a walking area.</summary>
public readonly record struct GroundPathPosition(Vec2 Position, GroundPathEntity? Collider);

/// <summary>The kinds of bird that share a walking area.</summary>
public enum VikingsChickenType
{
    Chicken = 0,
    Goose = 1,
    Duck = 2,
    Undefined = 3,
    Owl = 4,
    Pheasant = 5,
    Parrot = 6,
}

/// <summary>One box of a walking area, and the boxes that can be reached from it.</summary>
public class GroundPathEntity : AdvancedBehaviour_Old
{
    public BoxCollider m_Collider = null!;
    public List<GroundPathEntity> m_Connections = [];

    // During a search, the distance to its target.
    private float m_Weight;
    private Vec2 m_Position;

    public override void OnCreate()
    {
        m_Position = Node.Position.XY;
        foreach (var neighbour in m_Connections.FindAll(other => !other.m_Connections.Contains(this)))
        {
            neighbour.m_Connections.Add(this);
        }
    }

    public BoxCollider GetCollider() => m_Collider;

    public List<GroundPathEntity> GetConnections() => m_Connections;

    public Vec2 GetPosition() => m_Position;

    public float GetWeight() => m_Weight;

    public void SetWeight(float weight) => m_Weight = weight;

    public void ClearWeight() => m_Weight = float.MaxValue;
}

/// <summary>One walker's way across a walking area, and how far along it is.</summary>
public class GroundPathPath
{
    public List<Vec2> Positions = [];
    public float m_Position;
    public float[] m_Lengths = [];
    public float m_Length;

    public void CalcLengths()
    {
        m_Lengths = [.. Positions.Zip(Positions.Skip(1), Vec2.Distance)];
        m_Length = m_Lengths.Sum();
    }

    /// <returns>False once the walker was past the end before this step.</returns>
    public bool Move(float step)
    {
        var wasOnTheWay = m_Position <= m_Length;
        m_Position += step;
        return wasOnTheWay;
    }

    public Vec2 GetPosition() => PointOnTheWay() ?? Positions[^1];

    public bool IsOnEnd() => PointOnTheWay() is null;

    private Vec2? PointOnTheWay()
    {
        var left = m_Position;
        for (var i = 0; i < m_Lengths.Length; left -= m_Lengths[i++])
        {
            if (left < m_Lengths[i])
            {
                return Vec2.Lerp(Positions[i], Positions[i + 1], Maths.DivideOrZero(left, m_Lengths[i]));
            }
        }
        return null;
    }
}

/// <summary>A hen or another bird whose chicks look for it on the walking paths.</summary>
public interface IPathWalker
{
    VikingsChickenType GetChickenType();
}
