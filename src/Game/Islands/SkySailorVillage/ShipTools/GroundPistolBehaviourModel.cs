namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The states of the pistol on its hose: it is dragged within reach, falls, and stays where it lands.</summary>
/// <remarks>Its dynamic position puts it in order; its static position only keeps the place of rest.</remarks>
public class GroundPistolBehaviourModel : VerletDynamicBehaviourModel
{
    public const string Idle = "Idle";

    public float m_LeftDistance;

    /// <summary>Where the pistol is, seen from the finger.</summary>
    public Vec2 m_PickOffset;

    public override void Init()
    {
        base.Init();
        Add(PlacementStates.InputDown, typeof(PistolDragPlacementModel), Hose());
        Add(PlacementStates.PostDrag, typeof(PistolPostDragPlacementModel), Hose());
        Add(Idle, typeof(PistolIdlePlacementModel));

        // In the order, the static position would pull the pistol back to where it first lay.
        Run<StaticPosition>(rest =>
        {
            rest.MakeReady();
            rest.UnregisterFromOrdering();
        });
    }

    /// <summary>A pistol that was never moved needs a depth too, or people beyond it would hide it.</summary>
    public override void PostLoad()
    {
        base.PostLoad();
        if (GetCurModel() is null)
        {
            CreatePlacementModel(Idle);
        }
    }

    /// <summary>Unlike other fixed props the pistol is saved, or it would be back at the hose next time.</summary>
    public override StateMicroSaveData? GetState() =>
        GetCurModel() is PistolIdlePlacementModel rest
            ? new BehaviourModelBaseMicroSaveData { Model = Idle, ModelParameters = rest.GetState() }
            : null;

    public override void ApplyState(StateMicroSaveData data)
    {
        OnFirstFrame();
        base.ApplyState(data);
    }

    public Vec2 GetPickOffset() => m_PickOffset;

    private PistolDraggingPlacementModelParams Hose() =>
        new(m_Origin, m_LeftDistance, m_Distance, m_ControllerTransforms);
}

/// <summary>The pistol on a finger, in front of everything and no further out than its hose.</summary>
public class PistolDragPlacementModel : VerletDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        OwnDepth?.UnregisterFromOrdering();
        m_DragParent = CreateDragParent("Verlet" + this.HashKey());
    }

    public override void MoveCamera(Vec3 worldPos)
    {
        if (Rope is not PistolDraggingPlacementModelParams hose)
        {
            return;
        }

        var reach = hose.m_Distance;
        hose.m_Distance += PistolDraggingPlacementModelParams.Slack;
        AdvancedBehaviour_Old.StaticSafeRun(() => base.MoveCamera(worldPos));
        hose.m_Distance = reach;
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant) =>
        JumpWithinReach(mousePosition.XY + ((GroundPistolBehaviourModel)m_Parent).GetPickOffset());
}

/// <summary>The pistol's fall to ground that its hose can reach.</summary>
public class PistolPostDragPlacementModel : StandardDynamicPlacementModel
{
    private const float Slack = PistolDraggingPlacementModelParams.Slack;
    private const float FallSpeed = 10;
    private const float ShortestFall = 0.15f;
    private const float Acceleration = 2;

    private bool m_Locked;
    private Vec3 m_Position;

    private string Session => $"Gravity_{GetType().Name}_{this.HashKey()}";

    public override void Construct()
    {
        var start = GetTransform().Position;
        OwnGamePosition = WithinReach(start);
        m_Position = StandardGravityPlacementModel.GetFallPositionNoShip(this, null, leviathan: false).Position;
        OwnGamePosition = start;

        OwnDepth?.RegisterToOrdering(false);
        FreshTween()
            .Position(m_Position, Vec2.Distance(start.XY, m_Position.XY) / FallSpeed + ShortestFall, OwnDepth)
            .PositionVelocity(Acceleration)
            .FinishMethod(AllTweensFinished)
            .Go();
        SetProcessing(true);
    }

    public override void InstantFinalization()
    {
        StopOwnTween();
        OwnGamePosition = m_Position;
        AllTweensFinished();
        FinalizeSuccessor();
    }

    public override void FixedUpdate()
    {
        if (m_Locked || m_Parent.GetCurModel() != this)
        {
            return;
        }

        m_Parent.LockBySession(Session);
        OwnDepth?.UnregisterFromOrdering();
        GetTransform().Position = GetTransform().Position.WithZ(m_Position.Z);
        OwnDepth?.RegisterToOrdering(false);
        m_Locked = true;
    }

    public override void Destruct()
    {
        base.Destruct();
        OwnDepth?.UnregisterFromOrdering();
        SetProcessing(false);
    }

    public override void AllTweensFinished()
    {
        m_Parent.UnLockBySession(Session);
        RefreshOwnBodies();
        m_Parent.CreatePlacementModel(GroundPistolBehaviourModel.Idle);
    }

    private Vec3 WithinReach(Vec3 place)
    {
        if (m_CtrParameters is not PistolDraggingPlacementModelParams hose)
        {
            return place;
        }

        var anchor = hose.m_Origin.Position.XY;
        var offset = (place.XY - anchor).LimitedTo(hose.m_Distance + Slack);
        return (anchor + offset.WithX(MathF.Max(offset.X, -Slack - hose.m_DistanceLeft))).WithZ(place.Z);
    }
}

/// <summary>The pistol at rest, in a place that is saved.</summary>
public class PistolIdlePlacementModel : PlacementModelBase
{
    private StaticPosition Rest => m_Parent.Get<StaticPosition>()!;

    private DynamicPosition Depth => m_Parent.Get<DynamicPosition>()!;

    public override void Construct() => LieAt(GetTransform().Position);

    public override string GetState() => RecordJson.Write(new Vector3MicroSaveData { ValueV = Rest.GetGamePosition() });

    public override void ApplyState(string state)
    {
        LieAt(RecordJson.Read<Vector3MicroSaveData>(state).ValueV);
        RunChilds<PhysicsBody>(body => body.Refresh());
    }

    private void LieAt(Vec3 place)
    {
        Depth.UnregisterFromOrdering();
        Rest.SetGamePosition(place);
        Depth.RegisterToOrdering(leviathating: true);
    }
}

/// <summary>A hose that reaches differently far to the left and to the right.</summary>
public class PistolDraggingPlacementModelParams(Node origin, float left, float right, Node[] controllers)
    : VerletDraggingPlacementModelParams(origin, right, controllers)
{
    /// <summary>The camera and a falling pistol may go this much beyond the hose's reach.</summary>
    public const float Slack = 2;

    public float m_DistanceLeft = left;
}

/// <summary>Leads the end of the pistol's hose, which goes only so far to one side of its anchor.</summary>
public class PistolController : VerletController
{
    public float m_LeftLimit;

    public override Vec2 Limit(Vec3 p3, bool hard)
    {
        var limited = base.Limit(p3, hard);
        return m_LimitTransform == null
            ? limited
            : limited.WithX(MathF.Min(limited.X, m_LimitTransform.Position.X + m_LeftLimit));
    }
}
