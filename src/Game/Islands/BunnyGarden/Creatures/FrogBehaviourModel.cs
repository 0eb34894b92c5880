namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of a frog, which follows a swarm of flies and catches them one by one.</summary>
public class FrogBehaviourModel : PrimitiveCharacterBehaviourModel
{
    public const string Waiting = "Idle";

    private const float ActionRange = 2.3f;

    private FrogHome? m_Home;

    public FrogBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(FrogDragPlacementModel));
        Add(PlacementStates.IdleGround, typeof(FrogDecisionIdlePlacementModel));
        Add(Waiting, typeof(FrogIdlePlacementModel));
        Add(AnimalStates.Home, typeof(FrogHomePlacementModel));
        Add(AnimalStates.HomeIdle, typeof(FrogHomeIdlePlacementModel));
    }

    public virtual FrogHome? GetHome() => m_Home = m_Home.OrNull() ?? AutomaticsGardensHome.First<FrogHome>();

    /// <summary>Its tongue reaches the flies.</summary>
    public bool IsInActionRange() =>
        GetHome() is { } home && Vec2.Distance(home.GetHomePosition().XY, Node.Position.XY) < ActionRange;

    /// <summary>The flies are near enough to hop after.</summary>
    public bool IsInHomeRange() => GetHome()?.IsInHomeRange(Node.Position.XY) == true;
}

/// <summary>The frog's swarm of ten flies. When the last is caught, a new swarm gathers somewhere out of sight.</summary>
public class FrogHome : AutomaticsGardensHome
{
    public const int Swarm = 10;

    private const float ScreenBorder = -0.15f;

    public Node? m_ShootingPosition;

    /// <summary>They are eaten from the last one backwards.</summary>
    public Node[] m_Flies = [];

    /// <summary>Outside this region, no frog follows the flies.</summary>
    public PhysicsPolygon m_Poly = null!;

    public int m_Count { get; private set; } = Swarm;

    /// <summary>Counts the moves.</summary>
    public int m_Hash { get; private set; }

    public override void PostLoad()
    {
        base.PostLoad();
        m_Count = Swarm;
    }

    public override bool IsInHomeRange(Vec2 point) => m_Poly.Collides(Node.Position.XY) && base.IsInHomeRange(point);

    public Vec3 GetSootingPosition() => m_Flies[m_Count - 1].Position;

    public int GetHash() => m_Hash;

    public void Dec()
    {
        m_Flies[--m_Count].SetActive(false);
        if (m_Count == 0)
        {
            m_Hash++;
            Displace();
        }
    }

    public void Displace()
    {
        m_Count = Swarm;
        Array.ForEach(m_Flies, fly => fly.SetActive(true));
        var before = Node.Position.XY;
        MoleHomePhysics.Relocate(
            this,
            GetRandomPoint,
            point => !CameraControll.Instance.IsInScreen(point, ScreenBorder)
        );
        RunChilds<RandomZigZagEntity>(fly => fly.Displace(Node.Position.XY - before));
    }

    public Vec2 GetRandomPoint() => MoleHomePhysics.RandomPoint();
}

/// <summary>A frog in the child's hand stops hopping.</summary>
public class FrogDragPlacementModel : InputCharacterDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
    }
}

/// <summary>A frog that has landed hunts, hops or waits, by how far away the flies are.</summary>
public class FrogDecisionIdlePlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        var frog = (FrogBehaviourModel)m_Parent;
        if (frog.GetHome() == null)
        {
            StandardConstruct();
            this.Animate(AnimalSteps.IdleClip);
            return;
        }
        frog.CreatePlacementModel(
            frog.IsInActionRange() ? AnimalStates.HomeIdle
            : frog.IsInHomeRange() ? AnimalStates.Home
            : FrogBehaviourModel.Waiting
        );
    }
}

/// <summary>A frog sits and keeps an eye on where its flies are.</summary>
public class FrogIdlePlacementModelBase : StandardIdlePlacementModel
{
    private Vec3 m_HomePosition;

    protected FrogBehaviourModel Frog => (FrogBehaviourModel)m_Parent;

    public override void Construct()
    {
        if (Frog.GetHome() is not { } home)
        {
            m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
            return;
        }
        StandardConstruct();
        this.Animate(AnimalSteps.IdleClip);
        SetProcessing(true);
        m_HomePosition = home.GetHomePosition();
    }

    /// <summary>The flies' place is not saved, so what the frog decided last time no longer holds.</summary>
    public override void ApplyState(string state) => m_Parent.CreatePlacementModel(PlacementStates.IdleGround);

    public override void FixedUpdate()
    {
        if (HomeHasMoved() && !Frog.IsInActionRange())
        {
            m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    /// <summary>True once for each move.</summary>
    protected bool HomeHasMoved()
    {
        var before = m_HomePosition;
        m_HomePosition = Frog.GetHome()!.GetHomePosition();
        return m_HomePosition != before;
    }
}

/// <summary>A frog far from its flies waits for them to come its way.</summary>
public class FrogIdlePlacementModel : FrogIdlePlacementModelBase
{
    public override void FixedUpdate()
    {
        if (Frog.GetHome() == null)
        {
            m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
        }
        else if (HomeHasMoved() && Frog.IsInHomeRange())
        {
            m_Parent.CreatePlacementModel(AnimalStates.Home);
        }
    }
}

/// <summary>A frog hops after its flies: the walk runs one hop ahead, and each hop catches up with it.</summary>
public class FrogHomePlacementModel : AutomaticsMovePlacementModel
{
    /// <summary>The crouch before a hop, and the landing after it.</summary>
    private const float SecondsOnGround = 0.25f;

    private Vec3 m_NextPosition;
    private Vec3 m_HomePosition;
    private float m_AnimTime;
    private float m_AnimTimeInitial;

    private FrogBehaviourModel Frog => (FrogBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        m_AnimTime = m_AnimTimeInitial = this.Animate(AnimalSteps.RunClip);
        Restart(AnimalSteps.IdleClip);
        m_HomePosition = Frog.GetHome()!.GetHomePosition();
        m_NextPosition = OwnGamePosition;
        BuildPath();

        // While the game stands still there is no looking ahead, and the first hop is on the spot.
        for (var ahead = 0f; ahead < m_AnimTimeInitial && Clock.Delta > 0; ahead += Clock.Delta)
        {
            base.Update();
        }
        StartJump();
    }

    public override void Update()
    {
        base.Update();
        m_AnimTime -= Clock.Delta;
        if (m_AnimTime > 0)
        {
            return;
        }
        if (Frog.IsInActionRange())
        {
            m_Parent.CreatePlacementModel(AnimalStates.HomeIdle);
            m_Path = null;
        }
        else if (Frog.GetHome()!.GetHomePosition() != m_HomePosition)
        {
            m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
        }
        else
        {
            StartJump();
            m_AnimTime = m_AnimTimeInitial;
        }
    }

    public override Vec3 GetFinalPosition() => m_HomePosition;

    public override void SetPosition(Vec3 p) => m_NextPosition = p;

    private void StartJump()
    {
        Restart(AnimalSteps.RunClip);
        FreshTween()
            .Position(m_NextPosition, m_AnimTimeInitial - 2 * SecondsOnGround, OwnDepth)
            .Delay(SecondsOnGround)
            .Go();
    }

    private void Restart(string clip) => Run<BeeAnimator>(animator => animator.StopPlay(clip));
}

/// <summary>A frog among its flies catches one every few seconds, but only while the child can see it.</summary>
public class FrogHomeIdlePlacementModel : FrogIdlePlacementModelBase
{
    private const int StepsPerLook = 10;
    private const float ShortestPause = 2;
    private const float LongestPause = 5;

    private float m_ShootTime = 0.01f;
    private int m_Hash;
    private bool m_InScreen;

    public override void Construct()
    {
        base.Construct();
        m_Hash = Frog.GetHome()?.GetHash() ?? 0;
    }

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        if (m_Destructed)
        {
            return;
        }
        if (AdvancedTime.Instance.m_FixedFrame % StepsPerLook == 0)
        {
            m_InScreen = CameraControll.Instance.IsInScreen(GetTransform().Position, 0);
        }
        if (m_InScreen && m_ShootTime > 0 && (m_ShootTime -= Clock.PhysicsDelta) <= 0)
        {
            Hunt(Frog.GetHome()!);
        }
    }

    private void Hunt(FrogHome home)
    {
        if (home.GetHash() != m_Hash)
        {
            m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
            return;
        }
        Run<FrogShooter>(tongue => tongue.Shoot(home.GetSootingPosition()));
        m_ShootTime = Rng.Range(ShortestPause, LongestPause);
    }
}

/// <summary>A frog's tongue: its tip flies out, catches a fly and snaps back.</summary>
public class FrogShooter : AdvancedBehaviour_Old
{
    private const float OutSeconds = 0.15f;
    private const float BackSeconds = 0.25f;
    private const float EffectSeconds = 2;
    private const float SilentEatSeconds = 1.5f;

    private static readonly Rgba Crumbs = new(0.5f, 0.5f, 0.5f, 1);

    /// <summary>Where the tip rests.</summary>
    public Node m_Center = null!;

    /// <summary>The tip.</summary>
    public Node m_Mover = null!;

    /// <summary>The fly that is shown on the tip.</summary>
    public Node m_Fly = null!;
    public ClipPlayer m_Animation = null!;

    public override void OnCreate() => m_Animation.Play("IdleAnimation");

    public void Shoot(Vec3 target)
    {
        m_Animation.Play("ShootAnimation");
        target = target.WithZ(m_Mover.Position.Z);
        var rest = m_Mover.LocalPosition = m_Center.LocalPosition;
        TweenAdaptive.Begin(m_Mover).Stop().Position(target, OutSeconds).FinishMethod(() => Catch(target, rest)).Go();
    }

    private void Catch(Vec3 target, Vec3 rest)
    {
        Run<FrogBehaviourModel>(frog => frog.GetHome()?.Dec());
        m_Fly.SetActive(true);
        ParticleManager.CreateEffect(ParticleType.ClothesWear, target, EffectSeconds);
        Node.PlaySound(CastleSounds.Snap);
        TweenAdaptive.Begin(m_Mover).Stop().LocalPosition(rest, BackSeconds).FinishMethod(Swallow).Go();
    }

    private void Swallow()
    {
        m_Fly.SetActive(false);
        m_Animation.Play("EatAnimation");
        var seconds = SilentEatSeconds;
        RunChilds<CharacterSound>(voice => seconds = voice.PlaySound(ExpressionType.Eat));
        RunChilds<MouthEater>(mouth => mouth.PlayEatParticles(Crumbs, seconds));
    }
}
