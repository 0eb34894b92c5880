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

    /// <summary>Its root is a child of the ball, which a flight sweeps along the way.</summary>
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

    /// <summary>Its wings may have been asked for while its floor was off.</summary>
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
