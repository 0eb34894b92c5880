namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of a swarm of flies, which stays wherever a finger leaves it.</summary>
public class FliesBehaviourModel : StandardStaticBehaviourModel
{
    public FliesBehaviourModel() => Add(PlacementStates.InputDown, typeof(FliesDragPlacementModel));
}

/// <summary>A swarm under a finger: it follows at the depth of the ground, and each fly trails by its own amount.</summary>
public class FliesDragPlacementModel : StandardStaticPlacementModelBase
{
    private const float PullPerSecond = 2.5f;
    private const float EdgeShare = 0.1f;

    protected Vec2 m_LastPosition;
    protected float m_Zet;

    /// <summary>How much of <see cref="m_OffsetValue"/> has been applied, from 0 to 1.</summary>
    protected float m_Offset;

    /// <summary>A shift that is added over the start of the drag.</summary>
    protected Vec3 m_OffsetValue;

    private PositionBase _place = null!;
    private PhysicsBody[] _bodies = [];

    protected RandomZigZagEntity[] Entities { get; private set; } = [];

    public override void Construct()
    {
        _place = m_Parent.Get<PositionBase>()!;
        _bodies = m_Parent.GetAllBelow<PhysicsBody>();
        Entities = m_Parent.GetAllBelow<RandomZigZagEntity>();
        m_Zet = _place.GetGamePosition().Z;
    }

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        base.InputActionDown(worldPos, index);
        m_LastPosition = worldPos;
        m_Offset = 0;
    }

    public override void InputActionStay(Vec2 worldPos)
    {
        base.InputActionStay(worldPos);
        var step = worldPos - m_LastPosition;
        var pulled = m_Offset;
        m_Offset = Math.Clamp(pulled + Clock.Delta * PullPerSecond, 0, 1);
        var next = _place.GetGamePosition().XY + step + m_OffsetValue.XY * (m_Offset - pulled);
        FollowGround(next);
        m_LastPosition = worldPos;
        _place.SetGamePosition(next.WithZ(m_Zet));
        MoveCamera(worldPos);
        Array.ForEach(_bodies, static body => body.Refresh());
        MoveEntities(-step);
    }

    /// <param name="d">The finger's movement, reversed.</param>
    public virtual void MoveEntities(Vec2 d)
    {
        foreach (var fly in Entities)
        {
            var keenness = MathF.Min(1, 3 * MathF.Abs(fly.GetHashCode() % 1000 / 1000f));
            fly.Displace(-d * (0.5f + 0.5f * keenness));
        }
    }

    private static void MoveCamera(Vec3 worldPos)
    {
        var inView = CameraControll.Instance.WorldToViewportPoint(worldPos);
        CameraControll.Instance.Run<CameraMoverBase>(mover => mover.ProcessDragToEgdes(inView.XY, EdgeShare));
    }

    private void FollowGround(Vec2 next)
    {
        if (ColliderQuery.At(GetTransform().Position.XY, GroundLayers.GroundMask) is { } ground)
        {
            var landing = new GravityManager.GravityResult { Collider = ground, Position2d = next };
            GravityManager.CalcZet(landing);
            m_Zet = landing.Zet;
        }
    }
}

/// <summary>The buzz of a swarm of flies.</summary>
public class FliesAudio : Component
{
    private const float BuzzVolume = 0.25f;

    public Node? m_Audio { get; private set; }

    public override void OnFirstFrame() =>
        m_Audio = SoundManager
            .Instance.CreateAudio(ForestSounds.Floor1.Flies, 0, loop: true, Node, inGame: true, new Volume(BuzzVolume))
            ?.GetObject();
}

/// <summary>The depth and the saved place of a swarm.</summary>
public class FliesStaticPosition : StaticPosition
{
    public override void Init() => RegisterToOrdering(false);

    public override void ResetState() { }

    public override StateMicroSaveData? GetState() => new Vector3MicroSaveData { ValueV = GetGamePosition() };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is Vector3MicroSaveData saved)
        {
            SetGamePosition(saved.ValueV);
            RunChilds<PhysicsBody>(body => body.Refresh());
        }
    }
}
