namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>How hard a zig-zag pulls in one step, how far it may overshoot, and how much of that it keeps.</summary>
public readonly record struct ZigZagMotion(float Speed, float Limit, float Dump);

/// <summary>The restless flight of small fliers: they chase a goal that keeps jumping, and overshoot it.</summary>
public class BeeZigZagPointPlacementModel : BeePlacementModel
{
    /// <summary>A flier is drawn this far in front of what it flies to.</summary>
    public const float InFront = 10;

    private const float StrongestImpulse = 0.5f;
    private const float ImpulseKept = 0.92f;
    private const int FramesPerRefresh = 10;

    protected Vec3 m_NextPosition;
    protected Vec3 m_Position;
    protected Vec3 m_PrevPosition;

    /// <summary>The overshoot, carried from step to step.</summary>
    protected Vec2 m_OInertion;

    /// <summary>The momentum that the flier came with, which dies away.</summary>
    protected Vec2 m_Inertion;

    protected float m_TimeZig;
    protected int m_ClassHash;

    private PhysicsBody[] _bodies = [];

    public override void Construct() => ZigZagConstruct();

    public void ZigZagConstruct()
    {
        base.Construct();
        m_ClassHash = GetHashCode();
        this.AttachToFloor();
        m_Position = m_PrevPosition = GetTransform().Position;
        m_NextPosition = GetRandomPoint();
        m_Inertion = Vectors.LimitVector(this.Flier().GetInertionVector(), StrongestImpulse);
        _bodies = m_Parent.GetAllBelow<PhysicsBody>(includeInactive: true);
        SetProcessing(true);
        OwnDepth?.RegisterToOrdering(leviathating: true);
    }

    public override void FixedUpdate()
    {
        Advance(GetMoveParams());
        var step = m_Position.XY - m_PrevPosition.XY;
        this.Flier().SetInertionVector(step);
        LimitPosition();
        CalcNextPoint();
        SetFlip(m_Position.X - m_PrevPosition.X > 0);
        if ((AdvancedTime.Instance.m_Frame + m_ClassHash) % FramesPerRefresh == 0)
        {
            Array.ForEach(_bodies, static body => body.Refresh());
        }
    }

    public override void Update()
    {
        var time = AdvancedTime.Instance;
        OwnGamePosition = m_Position * time.m_Cur + m_PrevPosition * time.m_Prev + Vec3.Back * InFront;
    }

    public override void Destruct()
    {
        OwnDepth?.UnregisterFromOrdering();
        base.Destruct();
        SetProcessing(false);
        this.Flier().SetInertionVector(m_OInertion);
    }

    public virtual Vec3 GetRandomPoint() => Vec3.Zero;

    public virtual void LimitPosition() => KeepOnFloor(border: 0.4f);

    public virtual void SetFlip(bool flip) => m_Parent.Get<FlipObjectDragger>()?.SetFlip(flip);

    public virtual ZigZagMotion GetMoveParams() => new(Speed: 0.035f, Limit: 0.165f, Dump: 0.55f);

    public virtual void CalcNextPoint()
    {
        m_TimeZig -= Clock.PhysicsDelta;
        if (m_TimeZig < 0)
        {
            m_NextPosition = GetRandomPoint();
            m_TimeZig = GetTimeZig();
        }
    }

    public virtual float GetTimeZig() => Rng.Range(0.5f, 1.5f);

    /// <summary>A random offset in the plane of the picture, at most so long.</summary>
    protected static Vec3 Scatter(float radius) => (Vectors.RandomNormal(insidePoint: true) * radius).WithZ(0);

    protected bool IsWithin(float distance, Vec3 point) => Vec2.Distance(m_Position.XY, point.XY) < distance;

    protected void KeepOnFloor(float border)
    {
        // The limits are those of the current floor, and would pull a flier from another one over.
        if (this.IsOnCurrentFloor())
        {
            m_Position = GravityManager.Instance.LimitPositionByRectObject(
                this,
                m_Position,
                leviathan: true,
                ObjectBottomType.Body,
                border
            );
        }
    }

    /// <summary>Ends the flight at once, upright on a node.</summary>
    protected void JumpOnto(Node perch)
    {
        OwnDepth?.UnregisterFromOrdering();
        GetTransform().SetParent(perch);
        JumpToLocalPose(Vec3.Zero, Vec3.Zero, Vec3.One);
    }

    private void Advance(ZigZagMotion motion)
    {
        m_PrevPosition = m_Position;
        var reached = Vec2.MoveTowards(m_Position.XY, m_NextPosition.XY, motion.Speed) + m_OInertion;
        m_OInertion = Vectors.LimitVector(m_OInertion + reached - m_PrevPosition.XY, motion.Limit) * motion.Dump;
        m_Position = (reached + m_Inertion).WithZ(m_NextPosition.Z);
        m_Inertion *= ImpulseKept;
    }
}

/// <summary>The base of the states of bees, butterflies and small birds.</summary>
public class BeePlacementModel : StandardStandardPostDragPlacementModel
{
    private const float UprightSeconds = 0.2f;

    public override void Construct() =>
        FreshTween().LocalScale(Vec3.One, UprightSeconds).LocalRotation(Vec3.Zero, UprightSeconds).Go();

    /// <summary>Breaks off whatever the flier is doing.</summary>
    public virtual void Interupt(PlacementModelBaseParams? parameters) =>
        m_Parent.CreatePlacementModel(PlacementStates.PostDrag, "", parameters);
}

/// <summary>A zig-zag flight that ends at a target, which pulls harder and harder once it is near.</summary>
public class BeeZigZagPointNearStatePlacementModel : BeeZigZagPointPlacementModel
{
    private const float Near = 1.5f;
    private const float PullGain = 0.0003f;

    protected Node m_Target = null!;
    protected bool m_NearState;
    protected float m_Speed;

    public override void FixedUpdate()
    {
        if (m_NearState)
        {
            m_Speed += PullGain;
            m_Position = Vec3.MoveTowards(m_Position, m_NextPosition, m_Speed);
        }
        base.FixedUpdate();

        var wasNear = m_NearState;
        m_NearState = IsWithin(Near, m_Target.Position);
        if (m_NearState && !wasNear)
        {
            m_Speed = 0;
        }
    }
}

/// <summary>The small things that the states of bees, birds and butterflies share.</summary>
public static class FlierSteps
{
    public const string LayClip = "Lay";

    private const float NibbleSeconds = 2;

    /// <summary>Hangs the flier among the things of the floor that it is over.</summary>
    public static void AttachToFloor(this PlacementModelBase model)
    {
        var node = model.GetTransform();
        node.SetParent(DestinationManager.Instance.m_FloorDynamicObjects[FloorOf(node.Position.XY)]);
    }

    /// <summary>No flier finds its way to another floor, so what is there does not count.</summary>
    public static bool SharesFloorWith(this Component flier, Vec2 point) =>
        FloorOf(flier.Node.Position.XY) == FloorOf(point);

    /// <summary>Switches state and lets the new state end at once too.</summary>
    public static void FinalizeAs(
        this PlacementModelBase model,
        string state,
        PlacementModelBaseParams? parameters = null
    ) => model.m_Parent.CreatePlacementModel(state, "", parameters)?.InstantFinalization();

    public static void PeckUp(this PlacementModelBase bird, Node food) =>
        bird.RunChilds<MouthEater>(beak => beak.EatFood(food, NibbleSeconds));

    /// <summary>Frees the seat of a bird that leaves it by itself.</summary>
    public static void LeaveHolder(this Component bird)
    {
        if (bird.Get<Snapper>() is { } snapper)
        {
            snapper.GetSnapperHolder()?.Release(snapper);
        }
    }

    private static int FloorOf(Vec2 point) => CameraControll.Instance.Floorer.GetFloorByPosition(point);
}
