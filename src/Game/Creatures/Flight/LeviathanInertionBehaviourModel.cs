namespace Marrowvale.Game.Creatures;

/// <summary>The states of anything that flies with momentum, and the bobbing and leaning that show it.</summary>
public class LeviathanInertionBehaviourModel : StandardDynamicBehaviourModel
{
    /// <summary>The glide after a release.</summary>
    public const string Gravity = "Gravity";

    /// <summary>Hovering in place.</summary>
    public const string Idle = "Idle";
    public const string AutoFly = "AutoFly";

    private const float FadePerSecond = 2;
    private const float BobReach = 0.3f;
    private const float DegreesPerStep = -100;
    private const float DegreesPerSecond = 50;

    public Node? m_ModelTransform;
    public Node? m_RotatorTransform;

    /// <summary>The rider's holder; a ride flies only while somebody is in it.</summary>
    public SnapperHolder? m_Snapper;

    /// <summary>The last step, in units a frame.</summary>
    [Transient]
    public Vec2 m_InertionVector;

    [Transient]
    public bool m_Fly;

    protected float m_FlyFactor;
    protected float m_RandomizationTime;
    protected float m_Angle;
    protected float m_AngleTarget;

    public LeviathanInertionBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(LeviathanInertionDragPlacementModel));
        Add(PlacementStates.PostDrag, typeof(LeviathanInertionPostDragPlacementModel));
        Add(Gravity, typeof(LeviathanInertionGravityPlacementModel));
        Add(Idle, typeof(LeviathanInertionIdlePlacementModel));
        Add(PlacementStates.IdleGround, typeof(LeviathanInertionIdleGroundPlacementModel));
        Add(PlacementStates.UnMountForced, typeof(LeviathanInertionUnmountPlacementModel));
        Add(AutoFly, typeof(LeviathanInertionAutoFlyPlacementModel));
    }

    public override void Init()
    {
        base.Init();
        m_RandomizationTime = Rng.Range(0f, 100f);
    }

    /// <summary>Who is just being thrown off is still in the seat, but no longer counts.</summary>
    public virtual bool MustFly() =>
        m_Snapper == null || m_Snapper.GetAnySnappedSnapper()?.GetSnapperHolder() == m_Snapper;

    public ObjectBase? GetCharacter() => m_Snapper.OrNull()?.GetAnySnappedSnapper()?.GetParentObject();

    public virtual void SetInertionVector(Vec2 v) => m_InertionVector = v;

    public Vec2 GetInertionVector() => m_InertionVector;

    public virtual void SetFlyMode(bool fly) => m_Fly = fly;

    public Node? GetRotatorTransform() => m_RotatorTransform;

    public override void OnFrame()
    {
        UpdateModelPosition();
        UpdateRotatorRotation();
    }

    public override void OnPhysicsStep() => UpdateRotatorAngle();

    public virtual void UpdateModelPosition()
    {
        if (m_ModelTransform == null)
        {
            return;
        }

        m_FlyFactor = Maths.MoveTowards(m_FlyFactor, m_Fly && !m_Pressed ? 1 : 0, FadePerSecond * Clock.Delta);
        m_ModelTransform.LocalPosition = new Vec2(Wave(1.2f), Wave(3)) * (m_FlyFactor * BobReach);
    }

    public virtual void UpdateRotatorRotation()
    {
        if (m_RotatorTransform != null)
        {
            m_Angle = Maths.MoveTowards(m_Angle, m_AngleTarget, DegreesPerSecond * Clock.Delta);
            m_RotatorTransform.LocalAngles = new Vec3(0, 0, m_Angle);
        }
    }

    public virtual void UpdateRotatorAngle()
    {
        if (m_RotatorTransform != null)
        {
            m_AngleTarget = m_Fly ? DegreesPerStep * m_InertionVector.X : 0;
            m_AngleTarget *= Get<FlipObjectDragger>()?.GetFlip() == true ? -1 : 1;
        }
    }

    private float Wave(float frequency) => 0.5f + 0.5f * MathF.Sin(frequency * Clock.Time + m_RandomizationTime);
}

/// <summary>The drag of a flier, which remembers how fast the finger was going.</summary>
public class LeviathanInertionDragPlacementModel : InputObjForGUIDraggingPlacementModel
{
    protected Vec2 m_PositionForInertion;

    public override void Construct()
    {
        base.Construct();
        this.Flier().SetFlyMode(this.Flier().MustFly());
    }

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        base.InputActionDown(worldPos, index);
        m_PositionForInertion = worldPos;
    }

    public override void InputActionStay(Vec2 worldPos)
    {
        base.InputActionStay(worldPos);
        this.FollowFinger(ref m_PositionForInertion, worldPos);
    }

    public override void Destruct()
    {
        base.Destruct();
        this.Flier().SetFlyMode(false);
    }
}

/// <summary>The release of a flier: it glides on, or falls if it cannot fly just now.</summary>
public class LeviathanInertionPostDragPlacementModel : StandardGravityPlacementModel
{
    public override void Construct()
    {
        if (!this.SwitchIfMustFly(LeviathanInertionBehaviourModel.Gravity))
        {
            base.Construct();
        }
    }
}

/// <summary>The glide of a released flier, which slows down while a tween keeps it at hovering height.</summary>
public class LeviathanInertionGravityPlacementModel : LeviathanPostDragPlacementModel
{
    private const float FastestStep = 0.25f;
    private const float SpentStep = 0.0001f;
    private const float DragPerSecond = 2.5f;

    /// <summary>The momentum is spent.</summary>
    protected bool m_F1;

    /// <summary>The tween has arrived.</summary>
    protected bool m_F2;
    protected Vec2 m_Inertion;

    public override void Construct()
    {
        base.Construct();
        FrameManager.Instance.Register(this.HashKey());
        this.TakeOff();
        m_Inertion = this.Flier().m_InertionVector.LimitedTo(FastestStep);
        OwnGamePosition = m_Position = GetTransform().Position;
    }

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        if (m_Inertion.Length > SpentStep)
        {
            RefreshOwnBodies();
        }
    }

    public override void Update()
    {
        if (m_Inertion.Length <= SpentStep)
        {
            m_F1 = true;
            FinishWhenSettled();
            return;
        }

        OwnGamePosition += (Vec3)m_Inertion;
        m_Position = StandardGravityPlacementModel
            .GetFallPositionNoShip(this, m_Parent.Get<DynamicObject>(), leviathan: true)
            .Position;
        m_Inertion *= 1 - DragPerSecond * Clock.Delta;
        this.Flier().SetInertionVector(m_Inertion);
        var seconds = Vec2.Distance(GetTransform().Position.XY, m_Position.XY) / GlideSpeed;
        TweenAdaptive.Begin(GetTransform()).Position(m_Position, seconds, OwnDepth).Go();
    }

    public override void AllTweensFinished()
    {
        m_F2 = true;
        FinishWhenSettled();
    }

    public override void Finalization()
    {
        RefreshOwnBodies();
        m_Parent.CreatePlacementModel(LeviathanInertionBehaviourModel.Idle);
    }

    public override void Destruct()
    {
        base.Destruct();
        this.Land();
        FrameManager.Instance?.Unregister(this.HashKey());
    }

    private void FinishWhenSettled()
    {
        if (m_F1 && m_F2)
        {
            Finalization();
        }
    }
}

/// <summary>A flier hovering in place.</summary>
public class LeviathanInertionIdlePlacementModel : StandardIdleLeviathatingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.TakeOff();
    }

    public override void Destruct()
    {
        this.Land();
        base.Destruct();
    }
}

/// <summary>A ride parked on the ground; whatever has to fly hovers instead.</summary>
public class LeviathanInertionIdleGroundPlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        if (!this.SwitchIfMustFly(LeviathanInertionBehaviourModel.Idle))
        {
            base.Construct();
        }
    }
}

/// <summary>A flier knocked off whoever held it: it glides away, or falls if it cannot fly just now.</summary>
public class LeviathanInertionUnmountPlacementModel : StandardForcedUnmountPlacementModel
{
    public override void Construct()
    {
        Log.Debug(nameof(LeviathanInertionUnmountPlacementModel));
        if (!this.SwitchIfMustFly(LeviathanInertionBehaviourModel.Gravity))
        {
            base.Construct();
        }
    }
}

/// <summary>Tells a flight which call it answers.</summary>
public class LeviathanInertionCallParameters(ColorDragonCallBase caller) : PlacementModelBaseParams
{
    public ColorDragonCallBase m_Caller = caller;
}
