namespace Marrowvale.Game.Objects;

/// <summary>The fall of a released object to the ground below it, unless an offer takes it first.</summary>
public class StandardGravityPlacementModel : StandardStandardPostDragPlacementModel
{
    private const float FallSpeed = 10;
    private const float Acceleration = 2;
    private const float TurnSeconds = 0.15f;
    private const float SplashInFront = 0.4f;

    /// <summary>Degrees from its way of lying.</summary>
    private const float Upright = 45;

    protected Vec3 m_Position;
    protected Vec3 m_Rotation;
    protected Vec3 m_Scale;
    protected bool m_Locked;
    protected GravityManager.GravityFinalPosition m_GravityResult = null!;
    protected NoArgumentDelegate? m_FinishMethod;
    protected float m_DownTime;

    protected string FallSession => $"Gravity_{GetType().Name}_{this.HashKey()}";

    /// <summary>Where it comes to rest if nobody takes it.</summary>
    public Vec3 Landing => m_Position;

    private PutBackPlacementModelParams? Lay => m_Parameters as PutBackPlacementModelParams;

    /// <summary>What is let go upright and lies down falls from where its foot was seen, or it would miss a shelf.</summary>
    private Vec3 LyingDown
    {
        get
        {
            var turn = MathF.Abs(Maths.DeltaAngle(GetTransform().LocalAngles.Z, OwnIdleRotation.Z));
            return m_Parameters is null && turn > Upright && m_Parent.Get<ObjectBottom>() is { } bottom
                ? bottom.m_LyingDown
                : Vec3.Zero;
        }
    }

    /// <summary>The sand, water or cloud that the object lands in, if any.</summary>
    public GroundSubLayer? LandingLayer => m_GravityResult?.Collider.OrNull()?.Get<GroundSubLayer>();

    public static GravityManager.GravityFinalPosition GetFallPosition(
        StandardDynamicPlacementModel model,
        SemiDynamicObject? obj,
        bool leviathan
    )
    {
        var mask = obj?.GetMask() ?? SemiDynamicObject.GroundAndOffshore;
        return leviathan
            ? GravityManager.Instance.GetLeviathationPosition(model, mask)
            : GravityManager.Instance.GetGravityFallPosition(model, mask);
    }

    /// <summary>The same, looking through ground on which animals must not land.</summary>
    public static GravityManager.GravityFinalPosition GetFallPositionNoShip(
        StandardDynamicPlacementModel model,
        SemiDynamicObject? obj,
        bool leviathan
    )
    {
        var skipped = new List<Collider>();
        try
        {
            var result = GetFallPosition(model, obj, leviathan);
            while (result.Collider is { Enabled: true } ground && ground.Node.Has<NoChickenGroundMarker>())
            {
                ground.Enabled = false;
                skipped.Add(ground);
                result = GetFallPosition(model, obj, leviathan);
            }

            return result;
        }
        finally
        {
            skipped.ForEach(ground => ground.Enabled = true);
        }
    }

    public override void Construct()
    {
        var node = GetTransform();
        m_GravityResult = FindLandingBelow(Lay?.Position ?? node.Position - LyingDown);
        m_Position = m_GravityResult.Position;
        m_Scale = Vec3.One;
        m_Rotation = node.LocalAngles;
        m_FinishMethod = FallFinished;
        LayerRelatedChanges();
        if (Lay is not null)
        {
            (m_Position, m_Rotation, m_FinishMethod) = (Lay.Position, Lay.Angles, AllTweensFinished);
        }

        node.SetParent(m_GravityResult.Parent);
        OwnDepth?.RegisterToOrdering(false);
        m_DownTime = FallTimeFrom(node.Position);
        FreshTween()
            .Position(m_Position, m_DownTime, OwnDepth)
            .PositionVelocity(Acceleration)
            .LocalScale(m_Scale, TurnSeconds, fastFlips: true)
            .LocalRotation(m_Rotation, TurnSeconds)
            .FinishMethod(m_FinishMethod)
            .Go();

        m_Rotation = Lay?.Angles ?? OwnIdleRotation;
        SetProcessing(true);
    }

    /// <summary>The lock waits for the first physics step; taken earlier, it would refuse every offer.</summary>
    public override void FixedUpdate()
    {
        if (m_Locked || m_Parent.GetCurModel() != this)
        {
            return;
        }

        m_Parent.LockBySession(FallSession);
        OwnDepth?.UnregisterFromOrdering();
        GetTransform().Position = GetTransform().Position.WithZ(m_Position.Z);
        OwnDepth?.RegisterToOrdering(false);
        m_Locked = true;
    }

    public override void AllTweensFinished()
    {
        if (LandingLayer?.HasSoundEffect() != true)
        {
            Run<DynamicObject>(movable => movable.ObjectDrop());
        }

        Finalization();
        DoEffectsOnLayerIfNeeded();
    }

    public override void InstantFinalization()
    {
        JumpToPose(m_Position, m_Rotation, m_Scale);
        Finalization();
        FinalizeSuccessor();
    }

    public override void Destruct()
    {
        base.Destruct();
        OwnDepth?.UnregisterFromOrdering();
        SetProcessing(false);
    }

    /// <summary>Soft ground decides how the object lies in it, so the final turn upright is left out.</summary>
    public virtual void LayerRelatedChanges()
    {
        if (LandingLayer is not { } layer)
        {
            return;
        }

        Run<GroundSubLayerComponent>(pose =>
            pose.UpdatePositionRotationScale(layer, ref m_Position, ref m_Rotation, ref m_Scale)
        );
        if (!GetTransform().Has<GroundSubLayerComponent>())
        {
            GroundSubLayerComponent.StaticUpdatePositionRotationScale(
                layer,
                ref m_Position,
                ref m_Rotation,
                ref m_Scale
            );
        }

        m_FinishMethod = AllTweensFinished;
    }

    public virtual void DoEffectsOnLayerIfNeeded() =>
        LandingLayer?.DoEffects(
            GetTransform(),
            new Vec3(m_Position.X, m_GravityResult.ColliderPosition.Y, OwnGamePosition.Z - SplashInFront)
        );

    public virtual void CalcNextPlacementModelForLayer(ref string model)
    {
        if (LandingLayer is { } layer)
        {
            GroundSubLayerComponent.StaticCalcNextPlacementModelForLayer(layer, ref model);
        }
    }

    public virtual void FallFinished() =>
        FreshTween().LocalRotation(m_Rotation, TurnSeconds).FinishMethod(AllTweensFinished).Go();

    public virtual void Finalization()
    {
        m_Parent.UnLockBySession(FallSession);
        RefreshOwnBodies();
        var next = PlacementStates.IdleGround;
        CalcNextPlacementModelForLayer(ref next);
        m_Parent.CreatePlacementModel(next, "", new PlacementModelBaseParams());
    }

    protected virtual GravityManager.GravityFinalPosition FindLanding() =>
        GetFallPosition(this, m_Parent.Get<DynamicObject>(), leviathan: false);

    private GravityManager.GravityFinalPosition FindLandingBelow(Vec3 place)
    {
        var node = GetTransform();
        var lifted = node.Position;
        node.Position = place;
        var landing = FindLanding();
        node.Position = lifted;
        return landing;
    }

    protected float FallTimeFrom(Vec3 start) => Vec2.Distance(start.XY, m_Position.XY) / FallSpeed + TurnSeconds;
}

/// <summary>
/// How a thing lay that was only tapped. The finger has lifted it a little, and falling from there it would creep up
/// the ground.
/// </summary>
public class PutBackPlacementModelParams(Vec3 position, Vec3 angles) : PlacementModelBaseParams
{
    public Vec3 Position = position;
    public Vec3 Angles = angles;
}

/// <summary>Marks ground, such as the ship's deck, on which animals do not land.</summary>
public class NoChickenGroundMarker : Component;
