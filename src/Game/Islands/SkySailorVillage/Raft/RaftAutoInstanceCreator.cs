/*
 * Refills the water in batches. On each physics step Refresh checks whether a batch is due, and
 * Generate then queues one random template for each missing kind in m_SourcesToSpawn. PlaceNext
 * takes a single template off that queue at a time, so the pieces appear one after another.
 * OnCreate must have grouped the templates by kind before this, and PostLoad opens the gate that
 * holds Refresh back. The time of the last batch is saved.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Sets a piece of each kind of trash afloat round the raft, once the water has been left clean for a while.</summary>
public class RaftAutoInstanceCreator : ObjectInstanceCreator
{
    private const int m_TimeBetweenGenerations = 420;
    private const float QuietSeconds = 10;
    private const int StepsPerPiece = 10;
    private const int MostDraws = 50;
    private const float AboveWater = 0.02f;

    public PhysicsPolygon[] m_PhysicsPolygons = [];
    public PhysicsCapsule m_BoatCapsule = null!;
    public WetPositionHub m_Hub = null!;

    private readonly Dictionary<TrashType, List<Template>> m_Source = [];
    private readonly List<Template> m_SourcesToSpawn = [];
    private TrashType[] m_Trashes = [];
    private int m_LastEpochTime;
    private float m_StartTime;
    private bool m_IsSaveLoaded;

    public override void OnCreate()
    {
        base.OnCreate();
        m_Trashes = Enum.GetValues<TrashType>();
        foreach (var kind in m_PossibleObjectsToCreate.GroupBy(trash => trash.Root.Get<DynamicObject>()!.m_TrashType))
        {
            m_Source[kind.Key] = [.. kind];
        }
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_LastEpochTime };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            m_LastEpochTime = saved.ValueI;
        }
    }

    public override void PostLoad()
    {
        m_IsSaveLoaded = true;
        m_StartTime = Clock.Time;
    }

    public override void OnPhysicsStep()
    {
        Refresh();
        // The queue is served at most once in ten steps and only on floor 0; on another floor it
        // simply waits.
        if (
            AdvancedTime.Instance.m_FixedFrame % StepsPerPiece == 0
            && m_SourcesToSpawn.Count > 0
            && CameraControll.Instance.Floorer.GetCurrentFloor() == 0
        )
        {
            PlaceNext();
        }
    }

    public void Refresh()
    {
        // The quiet time counts from PostLoad only. After that, anything at all in the hub holds a
        // batch back, and an overdue one comes on the first step that finds the hub empty.
        if (!m_IsSaveLoaded || Clock.Time - m_StartTime <= QuietSeconds || m_Hub.GetObjects().Count > 0)
        {
            return;
        }

        if (EpochTime.GetTime() - m_LastEpochTime > m_TimeBetweenGenerations)
        {
            Generate();
            m_LastEpochTime = EpochTime.GetTime();
        }
    }

    public void Generate()
    {
        var afloat = m_Hub
            .GetObjects()
            .Select(thing => thing.Get<DynamicObject>())
            .Where(thing => thing is { m_CanRecycle: true })
            .Select(trash => trash!.m_TrashType);
        // Kinds without a template are dropped here, because looking them up in m_Source below
        // would throw.
        var missing = m_Trashes.Except(afloat).Where(m_Source.ContainsKey).ToList();
        m_SourcesToSpawn.Clear();
        while (missing.Count > 0)
        {
            var kind = AnyOf(missing);
            m_SourcesToSpawn.Add(AnyOf(m_Source[kind]));
            missing.Remove(kind);
        }
    }

    private static T AnyOf<T>(IReadOnlyList<T> choices) => choices[Rng.Range(0, 100_000) % choices.Count];

    private void PlaceNext()
    {
        // Generate has already drawn the kinds in random order, so taking from the end costs no
        // variety and moves no other entry.
        var template = m_SourcesToSpawn[^1];
        m_SourcesToSpawn.RemoveAt(m_SourcesToSpawn.Count - 1);
        var trash = CreateObject(template);
        // Subtracting the ground offset puts the bottom of the piece on the point, not its origin:
        // with an offset of -0.3 and a point at height 1, the origin goes to 1.3, then 0.02
        // higher.
        var point = OpenWater() - trash.Get<ObjectBottom>()!.GetOffset(ObjectBottomType.Ground).XY;
        trash.Position = new(point.X, point.Y + AboveWater, 0);
        StaticRun<BehaviourModelBase>(trash, behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag));
    }

    private Vec2 OpenWater()
    {
        m_BoatCapsule.Refresh();
        for (var draws = 1; ; draws++)
        {
            var point = AnyOf(m_PhysicsPolygons).GetRandomPoint();
            // The fiftieth draw is accepted even under the boat, so the loop ends however much
            // water the boat covers.
            if (draws == MostDraws || !m_BoatCapsule.Collides(point))
            {
                return point;
            }
        }
    }
}

/// <summary>Makes the raft known as an elevator; it stays on its water.</summary>
public class RaftElevator : ElevatorBase;
