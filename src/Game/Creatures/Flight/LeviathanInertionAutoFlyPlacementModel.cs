namespace Marrowvale.Game.Creatures.Flight;

/// <summary>A flier on its way to whoever called it: it speeds up, overshoots and swings in.</summary>
public class LeviathanInertionAutoFlyPlacementModel : StandardIdlePlacementModel
{
    private const float PoseSeconds = 0.3f;
    private const float FullPullDistance = 3;
    private const float Pull = 0.6f;
    private const float MomentumKept = 0.95f;
    private const float FacingDistance = 2;
    private const float SecondsBetweenTurns = 1;
    private const float ViewMargin = 3;

    protected readonly CallBaseParameters m_CallParameters = new();
    protected float m_ExchangeDirectionTime;
    protected Vec3 m_Position;
    protected float m_Zet;
    protected float m_FlipTime;

    protected ColorDragonCallBase? Caller => (m_Parameters as LeviathanInertionCallParameters)?.m_Caller.OrNull();

    public static void FlyScaleAndRotation(Node node) =>
        TweenAdaptive
            .Begin(node)
            .Stop()
            .LocalScale(Vec3.One, PoseSeconds, fastFlips: true)
            .LocalRotation(node.Get<DynamicObject>()?.m_IdleRotation ?? Vec3.Zero, PoseSeconds)
            .Go();

    public static Node? StaticGetParent() => Stage.Find<RovidavBallDynamicObjectsMarker>()?.Node;

    /// <summary>Skips the stretch of a flight that nobody would see.</summary>
    public static void FastMoveIfOutside(ref Vec3 position, Vec3 destination)
    {
        var camera = CameraControll.Instance;
        if (camera == null)
        {
            return;
        }

        var centre = camera.Node.Position.X;
        var reach = camera.GetAspectRation() * camera.GetOrthoSize() + ViewMargin;
        if (MathF.Abs(position.X - centre) <= reach)
        {
            return;
        }

        var way = destination.X - position.X;
        var direction = way < 0 ? -1 : 1;
        var unseen = MathF.Abs(position.X - (centre - direction * reach));
        if (MathF.Abs(way) > unseen)
        {
            position.X += direction * unseen;
        }
    }

    /// <summary>A restored flight has no caller yet, and starts from <see cref="ApplyState"/>.</summary>
    public override void Construct()
    {
        if (Caller is not { } caller)
        {
            return;
        }

        StandardConstruct();
        FlyScaleAndRotation(GetTransform());
        GetTransform().SetParent(StaticGetParent());
        m_Zet = Rng.Range(-30f, -25f);
        OwnGamePosition = m_Position = OwnGamePosition.WithZ(m_Zet);
        (m_CallParameters.Model, m_CallParameters.Hash) = (m_Parent, GetHashCode());
        caller.FlyerStart(m_CallParameters);
        SetProcessing(true);
        this.TakeOff();
    }

    public override void Update()
    {
        var (from, target) = (m_Position.XY, m_CallParameters.Position.XY);
        var distance = Vec2.Distance(from, target);
        var pull = MathF.Min(distance / FullPullDistance, 1) * Pull * Clock.Delta;
        var to = Vec2.MoveTowards(from, target, pull) + this.Flier().m_InertionVector;
        OwnGamePosition = m_Position = to.WithZ(m_Zet);
        AutoFlipUpdate(to - from, distance);
        this.Flier().SetInertionVector((to - from) * MomentumKept);

        var (left, box) = (to - target, m_CallParameters.ResolveDistance);
        if (MathF.Abs(left.X) < box.X && MathF.Abs(left.Y) < box.Y)
        {
            Caller?.ResolveCall(m_Parent);
        }
    }

    public override void FixedUpdate()
    {
        Caller?.FlyerFixedUpdate(m_CallParameters);

        // The hash spreads a flock's work over the steps.
        var step = m_CallParameters.Hash + AdvancedTime.Instance.m_FixedFrame;
        if ((step + 2) % 7 == 0)
        {
            RefreshOwnBodies();
        }

        if ((step + 3) % 9 == 0)
        {
            FastMoveIfOutside(ref m_Position, m_CallParameters.Position);
        }
    }

    public override void RefreshActionAnimation() =>
        Run<CharacterAnimator>(animator => animator.SetMainAnimation(CharacterAnimations.Fly));

    public override void Destruct()
    {
        this.Land();
        base.Destruct();
        SetProcessing(false);
    }

    public override string GetState() =>
        RecordJson.Write(new LeviathenCenterAutoFlyMicroSaveData { Caller = Caller?.GetParentObject()?.GetId() ?? "" });

    /// <summary>A flier whose caller is gone is simply let go where it was.</summary>
    public override void ApplyState(string state)
    {
        var id = RecordJson.Read<LeviathenCenterAutoFlyMicroSaveData>(state).Caller;
        RegisterManager
            .Find<AllObjectsRegistrator>()
            ?.GetObjectByKey(id)
            ?.RunChildsObjectScope<ColorDragonCallBase>(call =>
                SetParameters(new LeviathanInertionCallParameters(call))
            );
        if (Caller == null)
        {
            m_Parent.CreatePlacementModel(PlacementStates.PostDrag);
            return;
        }

        Construct();
    }

    protected void AutoFlipUpdate(Vec2 step, float distance)
    {
        m_FlipTime += Clock.Delta;
        m_ExchangeDirectionTime += Clock.Delta;
        if (m_ExchangeDirectionTime <= SecondsBetweenTurns)
        {
            return;
        }

        var flip = distance < FacingDistance ? m_CallParameters.Center.X > m_Position.X : step.X > 0;
        foreach (var dragger in m_Parent.GetAll<FlipObjectDragger>().Where(dragger => dragger.GetFlip() != flip))
        {
            if (m_FlipTime > SecondsBetweenTurns)
            {
                dragger.SetFlip(flip);
            }

            m_ExchangeDirectionTime = 0;
        }
    }
}
