namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The states of the winged ball, which is thrown, caught, and finds its own way home.</summary>
public class RovidavBallBehaviourModel : LeviathanInertionBehaviourModel
{
    public const string Down = "Down";
    public const string Exit = "Exit";

    private const float FadeSeconds = 0.3f;
    private const int CatchesPerMille = 750;
    private const int MostCatchesInARow = 2;

    /// <summary>The picture that spins in a flight.</summary>
    public Node m_Rot = null!;

    /// <summary>The body that a flight sweeps along its way; its root is a child of the ball.</summary>
    public PhysicsSingleCircle m_BallPhysicsBody = null!;
    public Node m_Wings = null!;
    public ClipPlayer m_FlyAnimation = null!;
    public string m_IdleName = "";
    public string m_FlyName = "";

    [Transient]
    public int m_CatchCount;

    public RovidavBallBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(RovidavBallDragPlacementModel));
        Add(PlacementStates.PostDrag, typeof(RovidavBallFlyPlacementModel));
        Add(Gravity, typeof(RovidavBallFlyPlacementModel));
        Add(Down, typeof(RovidavBallDownPlacementModel));
        Add(PlacementStates.IdleGround, typeof(RovidavBallIdleGroundPlacementModel));
        Add(PlacementStates.UnMountForced, typeof(StandardForcedUnmountPlacementModel));
        Add(PlacementStates.IdleAfterMount, typeof(RovidavBallIdleAfterMountPlacementModel));
        Add(PlacementStates.IdleAfterSnap, typeof(RovidavBallIdleAfterMountPlacementModel));
        Add(AutoFly, typeof(RovidavBallAutoFlyPlacementModel));
        Add(Exit, typeof(RovidavBallExitPlacementModel));
    }

    /// <summary>The island's ball, on whichever floor it is.</summary>
    public static RovidavBallBehaviourModel? InScene() =>
        Stage.FindAll<RovidavBallBehaviourModel>(includeInactive: true).FirstOrDefault();

    public override bool MustFly() => false;

    public override void SetFlyMode(bool fly)
    {
        m_Wings.SetActive(fly);
        m_FlyAnimation.CrossFade(fly ? m_FlyName : m_IdleName, FadeSeconds);
    }

    /// <summary>The ball's wings may have been asked for while its floor was off.</summary>
    public override void OnActivate()
    {
        base.OnActivate();
        SetFlyMode(m_Wings.IsActiveSelf);
    }

    public Node GetBallRotationTransform() => m_Rot;

    public PhysicsSingleCircle GetBallCollisionPhysicsBody() => m_BallPhysicsBody;

    public void EnableClick(bool e)
    {
        foreach (var body in GetAllBelow<PhysicsBody>(includeInactive: true))
        {
            if (body.GetBodyType() == PhysicsBodyType.Click)
            {
                body.EnableBy(e, this.HashKey());
            }
        }
    }

    /// <summary>Draws whether a keeper may catch this throw. Every third one at least gets through.</summary>
    public bool MustCatch()
    {
        if (Rng.Range(0, 1000) < CatchesPerMille && ++m_CatchCount <= MostCatchesInARow)
        {
            return true;
        }

        m_CatchCount = 0;
        return false;
    }

    public void ReturnBall() => RovidavBallDownPlacementModel.ReturnBall(clearInertion: true, this);
}

/// <summary>The drag of the ball, which scrolls only at the very edge so that there is room for a run-up.</summary>
public class RovidavBallDragPlacementModel : LeviathanInertionDragPlacementModel
{
    private const float EdgeShare = 0.03f;

    public override void MoveCamera(Vec3 worldPos)
    {
        var camera = CameraControll.Instance;
        camera.Get<CameraMoverBase>()?.ProcessDragToEgdes(camera.WorldToViewportPoint(worldPos).XY, EdgeShare);
    }
}

/// <summary>The ball's landing, and the ways in which it is sent home or away.</summary>
public class RovidavBallDownPlacementModel : StandardGravityPlacementModel
{
    public static bool IsBallOutsidePlayground(Vec3 position) =>
        !PhysicsBroadphase
            .Instance.Ray(position.XY, PhysicsBodyType.Others)
            .Exists(body => body.Node.Has<RovidavBallNoReturnMarker>());

    /// <returns>The flight home, or null where the ball has no home.</returns>
    public static PlacementModelBase? ReturnBall(bool clearInertion, BehaviourModelBase model) =>
        SendTo<RovidavBallStartMarker>(model, LeviathanInertionBehaviourModel.AutoFly, clearInertion);

    public static PlacementModelBase? ExitBall(BehaviourModelBase model) =>
        SendTo<RovidavBallExitMarker>(model, RovidavBallBehaviourModel.Exit, clearInertion: true);

    public static PlacementModelBase? PlayGroundTest(Vec3 position, BehaviourModelBase model, bool clearInertion) =>
        IsBallOutsidePlayground(position) ? ReturnBall(clearInertion, model) : null;

    public override void Construct()
    {
        if (PlayGroundTest(GetTransform().Position, m_Parent, clearInertion: true) is null)
        {
            base.Construct();
        }
    }

    private static PlacementModelBase? SendTo<TMarker>(BehaviourModelBase model, string state, bool clearInertion)
        where TMarker : RovidavBallMarker
    {
        if (Stage.FindAll<TMarker>(includeInactive: true).FirstOrDefault() is not { } marker)
        {
            return null;
        }

        model.Get<BodyMount>()?.GetTrigger()?.UnMountForcedAll();
        marker.Get<ColorDragonCallBase>()!.Send(model, state);

        // The ball's holder may have been in the tray, where nothing can be touched.
        model.Node.EnableBodies(true, CharacterSelection.BodyKey);

        // Only now, since a throw hands its speed back as it ends.
        if (clearInertion)
        {
            (model as LeviathanInertionBehaviourModel)?.SetInertionVector(Vec2.Zero);
        }

        return model.GetCurModel();
    }
}

/// <summary>The ball lies on the ground for a moment before it flies home.</summary>
public class RovidavBallIdleGroundPlacementModel : StandardIdlePlacementModel
{
    private float m_Time = 2;

    public override void Construct()
    {
        base.Construct();
        SetProcessing(true);
    }

    public override void FixedUpdate()
    {
        if ((m_Time -= Clock.PhysicsDelta) <= 0)
        {
            RovidavBallDownPlacementModel.ReturnBall(clearInertion: true, m_Parent);
            m_Time = float.MaxValue;
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}

/// <summary>The ball in somebody's arms or in a holder, where it stays until it is carried off the pitch.</summary>
public class RovidavBallIdleAfterMountPlacementModel : PlacementModelBase
{
    private const int StepsBetweenChecks = 10;

    public override void Construct() => SetProcessing(true);

    public override void FixedUpdate()
    {
        if (AdvancedTime.Instance.GetFixedFrame() % StepsBetweenChecks == 0)
        {
            RovidavBallDownPlacementModel.PlayGroundTest(GetTransform().Position, m_Parent, clearInertion: true);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}

/// <summary>The ball on its own wings. Unlike a dragon, it answers no horn or bell.</summary>
public class RovidavBallAutoFlyPlacementModel : LeviathanInertionAutoFlyPlacementModel
{
    public override void Construct()
    {
        if (m_Parameters is null)
        {
            return;
        }

        base.Construct();
        ColorDragonLogic.Instance?.UnregisterAutoFly(m_Parent);
    }
}

/// <summary>The ball makes room for the cup, and cannot be touched meanwhile.</summary>
public class RovidavBallExitPlacementModel : RovidavBallAutoFlyPlacementModel
{
    private RovidavBallBehaviourModel Ball => (RovidavBallBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        Ball.EnableClick(false);
    }

    public override void InstantFinalization() =>
        RovidavBallDownPlacementModel.ReturnBall(clearInertion: true, m_Parent)?.InstantFinalization();

    public override void Destruct()
    {
        Ball.EnableClick(true);
        base.Destruct();
    }
}

/// <summary>Lets players hold the ball, but not the spectators.</summary>
public class RovidavBallMount : BodyMount
{
    public override bool CanBeMounted(CharacterTrigger ct) =>
        ct.GetParentObject()?.GetAbove<RovidavBallNotMountMarker>() == null && base.CanBeMounted(ct);
}

/// <summary>A release that simply drops a ball, unless it has to fly.</summary>
public class RovidavBallPostDragPlacementModel : StandardGravityPlacementModel
{
    public override void Construct()
    {
        if (!this.SwitchIfMustFly(LeviathanInertionBehaviourModel.Gravity))
        {
            base.Construct();
        }
    }
}
