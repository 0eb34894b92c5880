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
