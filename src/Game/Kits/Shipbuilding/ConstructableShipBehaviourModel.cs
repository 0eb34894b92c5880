namespace Marrowvale.Game.Kits;

/// <summary>The states of a built ship, which never falls: it is dragged, hovers, changes floor or is parked.</summary>
public class ConstructableShipBehaviourModel : StandardDynamicBehaviourModel
{
    public const string ChangeFloor = "ChangeFloor";

    private int m_ZetIndex;

    /// <summary>The velocity that one state hands to the next, in units per 1/30 s.</summary>
    private Vec2 m_Inertion;

    public ConstructableShipBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(ConstructableShipDragPlacementModel));
        Add(PlacementStates.PostDrag, typeof(ConstructableShipIdlePlacementModel));
        Add(ChangeFloor, typeof(ConstructableShipChangeFloorPlacementModel));
    }

    public override PlacementModelBase? CreatePlacementModel(
        string type,
        string session = "",
        PlacementModelBaseParams? parameters = null
    )
    {
        var flies = type is PlacementStates.InputDown or PlacementStates.PostDrag or ChangeFloor;
        SafeRun(() => RunChilds<ConstructableShipAudio>(engine => engine.EnableAudio(flies)));
        return base.CreatePlacementModel(type, session, parameters);
    }

    /// <summary>The pull of the nearest floor's zone.</summary>
    public Vec2 GetLimiterDirection() =>
        CameraControll.Instance.OrNull()?.Get<CameraFloorer>() is { } floorer
            ? GetNearestLimiterDirection(floorer.GetFloorByPosition(Node.Position), 1)
            : Vec2.Zero;

    /// <summary>The pull towards the core of a floor's zone; none within a share of the zone's radius.</summary>
    public Vec2 GetNearestLimiterDirection(int floor, float radiusFactor)
    {
        if (ConstructableShipRoot.Instance.OrNull()?.GetLimiter(floor) is not { } zone)
        {
            return Vec2.Zero;
        }

        var place = Node.Position.XY;
        var core = Segments.PointDistanceToSegment(zone.GetA().Position.XY, zone.GetB().Position.XY, place);
        return (core.Position - place) * MathF.Max(core.Distance - zone.GetRadius() * radiusFactor, 0);
    }

    public void SetZetIndex(int index)
    {
        m_ZetIndex = index;
        (GetCurModel() as ConstructableShipIdlePlacementModel)?.SetZetIndex(index);
    }

    public int GetZetIndex() => m_ZetIndex;

    public void SetInertion(Vec2 inertion) => m_Inertion = inertion;

    public Vec2 GetInertion() => m_Inertion;

    public void ShowButtons(bool visible) =>
        RunChilds<ShipCompositionButtonControl>(buttons => buttons.SetVisible(visible, silent: false));
}

/// <summary>A built ship on a finger, which it follows no faster than its speed allows.</summary>
public class ConstructableShipDragPlacementModel : StandardDraggingPlacementModel
{
    private const int FramesPerRefresh = 9;

    private Vec3 m_PrevMousePosition;

    private ConstructableShipBehaviourModel Ship => (ConstructableShipBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        Ship.ShowButtons(true);
    }

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        base.InputActionDown(worldPos, index);
        m_PrevMousePosition = worldPos;
    }

    public override void InputActionStay(Vec2 worldPos)
    {
        m_LastPosition = worldPos;
        ProcessMovement(worldPos, instant: false);
        if (AdvancedTime.Instance.m_Frame % FramesPerRefresh == 0)
        {
            RefreshOwnBodies();
        }

        Run<InteractableObject>(part => part.ActionStay(worldPos));
        MoveCamera(worldPos);
    }

    public override void InputActionUp(Vec2 worldPos)
    {
        // Holders are asked within the release, and must not go by where the ship was eight frames ago.
        RefreshOwnBodies();
        base.InputActionUp(worldPos);
        RefreshOwnBodies();
    }

    public override void InstantFinalization()
    {
        // Hovering takes the velocity over within the call.
        Ship.SetInertion(Vec2.Zero);
        base.InstantFinalization();
    }

    public override void Destruct()
    {
        base.Destruct();
        Ship.ShowButtons(false);
        if (DestinationManager.Instance != null && !GetTransform().IsDoomed)
        {
            GetTransform().SetParent(DestinationManager.Instance.m_GameWorldTransform);
        }
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        var node = GetTransform();
        var target = mousePosition.XY - m_StartDragPosition + m_StartDragObjectPosition;
        var step = CameraControll.Instance.GetOrthoSize() * DragParameters.Speed * Clock.Delta;
        var place = instant ? target : Vec2.MoveTowards(node.LocalPosition.XY, target, step);
        node.LocalPosition = place.WithZ(node.LocalPosition.Z);

        Ship.SetInertion((mousePosition - m_PrevMousePosition).XY);
        m_PrevMousePosition = mousePosition;
    }
}

/// <summary>A built ship that glides to a halt and hovers, drawn back whenever it is outside its floor's zone.</summary>
public class ConstructableShipIdlePlacementModel : StandardStandardPostDragPlacementModel
{
    private const float InertionsPerSecond = 30;
    private const float Friction = 0.92f;
    private const float NoticeableSpeed = 0.01f;
    private const int StepsPerRefresh = 9;
    private const float NoPullSquared = 1e-10f;

    /// <summary>Outside the zone, this share of the velocity is lost in each step unless it runs along the edge.</summary>
    private const float EdgeBrake = 0.07f;
    private const float Pull = 0.003f;
    private const float DepthBand = 30;

    protected Vec2 m_Inertion;

    private bool m_DirtyPosition;

    protected ConstructableShipBehaviourModel Ship => (ConstructableShipBehaviourModel)m_Parent;

    public static Vec2 GetLimitedInertion(ConstructableShipBehaviourModel model) => model.GetInertion().LimitedTo(1);

    public override void Construct()
    {
        SetProcessing(true);
        m_Inertion = GetLimitedInertion(Ship);
        Ship.ShowButtons(true);
        ConstructableShipManager.Instance.OrNull()?.Register(Ship);
        SetZetIndex(Ship.GetZetIndex());
    }

    public override void FixedUpdate()
    {
        m_Inertion *= Friction;
        KeepBodiesUp();

        var pull = Ship.GetLimiterDirection();
        if (pull.LengthSquared < NoPullSquared)
        {
            return;
        }

        var inwards = pull.Normalized;
        var alongEdge = new Vec2(m_Inertion.X * MathF.Abs(inwards.Y), m_Inertion.Y * MathF.Abs(inwards.X));
        m_Inertion = m_Inertion * (1 - EdgeBrake) + alongEdge * EdgeBrake + pull * Pull;
    }

    public override void Update() => GetTransform().Position += (Vec3)(m_Inertion * (InertionsPerSecond * Clock.Delta));

    public override void Destruct()
    {
        ConstructableShipManager.Instance.OrNull()?.UnRegister(Ship);
        base.Destruct();
        SetProcessing(false);
        Ship.SetInertion(m_Inertion);
        Ship.ShowButtons(false);
    }

    public void SetZetIndex(int index) =>
        GetTransform().Position = GetTransform().Position.WithZ(-(DepthBand * index + DepthBand));

    protected void KeepBodiesUp()
    {
        m_DirtyPosition |= m_Inertion.Length > NoticeableSpeed;
        if (m_DirtyPosition && AdvancedTime.Instance.m_FixedFrame % StepsPerRefresh == 0)
        {
            RefreshOwnBodies();
            m_DirtyPosition = false;
        }
    }
}

/// <summary>The engine of a built ship, heard while it flies.</summary>
public class ConstructableShipAudio : InteractableObject
{
    private const float FadeSeconds = 1.5f;
    private const float Level = 0.3f;

    public SoundType m_Sound;

    private AudioElement? m_Audio;
    private bool m_On;

    public override void Init()
    {
        base.Init();
        SetAudio(m_Sound, inGame: true, new PauseStopTime(FadeSeconds), new Volume(Level));

        // A loaded ship may be hovering before it has a sound.
        EnableAudio(m_On);
    }

    public void SetAudio(SoundType sound, bool inGame, params AudioParameter?[]? parameters)
    {
        m_Audio?.Stop();
        m_Audio = SoundManager.Instance.CreateAudioLoop(sound, Node, inGame, parameters);
    }

    public void EnableAudio(bool on)
    {
        m_On = on;
        m_Audio?.Pause(!on);
    }
}

/// <summary>The zones in which built ships may hover, one for each floor.</summary>
public class ConstructableShipRoot : AdvancedBehaviour_Old
{
    public static ConstructableShipRoot Instance = null!;

    public PhysicsCapsule[] m_Limiters = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public PhysicsCapsule GetLimiter(int floor) => m_Limiters[floor];
}

/// <summary>Gives each hovering ship a depth of its own, so that ships and their passengers never mingle.</summary>
public class ConstructableShipManager : AdvancedBehaviour_Old
{
    public static ConstructableShipManager Instance = null!;

    private readonly List<ConstructableShipBehaviourModel> m_Models = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void Register(ConstructableShipBehaviourModel model)
    {
        if (!m_Models.Contains(model))
        {
            m_Models.Add(model);
            RedistributeZet();
        }
    }

    public void UnRegister(ConstructableShipBehaviourModel model)
    {
        if (m_Models.Remove(model))
        {
            RedistributeZet();
        }
    }

    public void RedistributeZet()
    {
        for (var i = 0; i < m_Models.Count; i++)
        {
            m_Models[i].SetZetIndex(i);
        }
    }
}

/// <summary>Turns a built ship's bow the way that it is pulled.</summary>
public class ConstructableShipFlipDragger : FlipObjectDragger;
