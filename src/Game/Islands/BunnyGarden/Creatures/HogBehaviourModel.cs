namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of a hedgehog, which fetches fruit home on its back; mice, moles and squirrels build on them.</summary>
public class HogBehaviourModel : PrimitiveCharacterBehaviourModel
{
    protected const string Pinecone = "Garden_Pinecone";

    private const float PauseAfterRelease = 12;

    private static readonly string[] Refused =
    [
        "Garden_Nuts2",
        "Garden_Nuts1",
        "StoneWorm",
        "StoneWorm_Red",
        Pinecone,
        "StoneWorm2",
    ];

    protected AutomaticsGardensHome? m_Home;

    private float m_ReleaseTime;

    public HogBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(HogDragPlacementModel));
        Add(PlacementStates.IdleGround, typeof(HogAfterDragIdlePlacementModel));
        Add(AnimalStates.IdleGroundAlt, typeof(HogDecisionIdlePlacementModel));
        Add(AnimalStates.Home, typeof(HogHomePlacementModel));
        Add(AnimalStates.HomeIdle, typeof(HogHomeIdlePlacementModel));
        Add(AnimalStates.HomeOut, typeof(HogHomeOutPlacementModel));
        Add(AnimalStates.RandomPoint, typeof(HogRandomPointPlacementModel));
        Add(AnimalStates.RandomPointIdle, typeof(HogIdlePlacementModel));
        Add(AnimalStates.TakeFruit, typeof(HogTakeFruitPlacementModel));
    }

    public bool HasFreeSpot => Get<SnapperHolder>()!.GetFreeSpotIndex(null) != SnapperHolder.NoSpot;

    public bool IsCarrying => Get<SnapperHolder>()!.GetAnySnappedSnapper() != null;

    public override StateMicroSaveData? GetState() =>
        new HogBehaviourModelMicroSaveData
        {
            Model = m_CurModelType,
            ModelParameters = m_PlacementModel?.GetState() ?? "",
        };

    public virtual AutomaticsGardensHome? GetHome() =>
        m_Home = m_Home.OrNull() ?? AutomaticsGardensHome.First<HogHome>();

    public virtual bool FoodTest(FoodParameters food) =>
        !Refused.Contains(RegistratorNamesAndIds.TruncateId(food.Name));

    public void SetReleaseTime() => m_ReleaseTime = Clock.Time;

    /// <summary>Fruit was lately taken off its back, so it leaves fruit alone for now.</summary>
    public bool IsFoodReleasedNow() => Clock.Time - m_ReleaseTime < PauseAfterRelease;

    /// <summary>Whether food that passes a test lies within its home's fruit range; never without a home.</summary>
    public bool SeesFood(FoodHubTest test) =>
        GetHome() is { } home && FoodHub.Instance.FindFood(this, home.m_FruitRange, test) != null;
}

/// <summary>A hedgehog in the child's hand stops whatever it was doing.</summary>
public class HogDragPlacementModel : InputCharacterDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
    }
}

/// <summary>A hedgehog has landed: it makes up its mind if it has a home here, and otherwise rests like a toy.</summary>
public class HogAfterDragIdlePlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        if (((HogBehaviourModel)m_Parent).GetHome() == null)
        {
            StandardConstruct();
            return;
        }
        m_Parent.CreatePlacementModel(AnimalStates.IdleGroundAlt);
    }
}

/// <summary>A hedgehog decides between fruit, home, a stroll and an idle action; with none of them, it just stands.</summary>
public class HogDecisionIdlePlacementModel : StandardIdlePlacementModel
{
    private const float FurthestWayHome = 10;

    private HogBehaviourModel Hog => (HogBehaviourModel)m_Parent;

    public override void Construct()
    {
        if (Hog.GetHome() is { } home && Decide(home) is { } next)
        {
            m_Parent.CreatePlacementModel(next);
            return;
        }
        StandardConstruct();
        StartAnimation();
    }

    public virtual bool FoodTest(FoodParameters food) => Hog.FoodTest(food);

    public virtual void StartAnimation() => this.Animate(AnimalSteps.IdleClip);

    /// <returns>The next state, or null to stand.</returns>
    protected virtual string? Decide(AutomaticsGardensHome home)
    {
        var seesFood = Hog.SeesFood(FoodTest);
        if (seesFood && Hog.HasFreeSpot && !Hog.IsFoodReleasedNow())
        {
            return AnimalStates.TakeFruit;
        }
        if (
            !seesFood
            && Hog.IsCarrying
            && Vec2.Distance(GetTransform().Position.XY, home.Node.Position.XY) < FurthestWayHome
        )
        {
            return AnimalStates.Home;
        }
        if (m_Parameters is AutomaticsTrackOutMarkParams)
        {
            return AnimalStates.RandomPoint;
        }
        return this.StandsOn<GardenActivityMarker>() ? AnimalStates.RandomPointIdle : null;
    }
}

/// <summary>A hedgehog runs home and in at the door.</summary>
public class HogHomePlacementModel : AutomaticsMoveAndTrackPlacementModel
{
    /// <summary>The way in leads to the right, not to the left.</summary>
    protected bool m_InvertFlip;

    protected HogBehaviourModel Hog => (HogBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        StartAnimation();
    }

    public override Vec3 GetFinalPosition() => Hog.GetHome()!.GetHomePosition();

    public override Node[] GetTrack() => Hog.GetHome()!.m_Track;

    public override void EndPointReached()
    {
        base.EndPointReached();
        InAnimation();
        this.Face(right: m_InvertFlip);
    }

    public override PlacementModelBase? Finalizing() => m_Parent.CreatePlacementModel(AnimalStates.HomeIdle);

    public virtual void StartAnimation() => this.Animate(AnimalSteps.RunClip);

    public virtual void InAnimation()
    {
        if (Hog.IsCarrying)
        {
            this.Animate("RunHome");
        }
    }
}

/// <summary>A hedgehog rests at home, and looks out for fruit every few seconds.</summary>
public class HogHomeIdlePlacementModel : AutomaticsTrackIdlePlacementModel
{
    protected bool m_InvertFlip;

    private HogBehaviourModel Hog => (HogBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        this.Face(right: !m_InvertFlip);
        ReleaseObject();
    }

    public override float GetIdleTime() => 3;

    public override void IdleEnd()
    {
        m_Time = GetIdleTime();
        if (WantsOut())
        {
            m_Parent.CreatePlacementModel(AnimalStates.HomeOut);
        }
    }

    public virtual void ReleaseObject() => this.Animate(AnimalSteps.IdleClip);

    public virtual bool FoodTest(FoodParameters food) => Hog.FoodTest(food);

    protected virtual bool WantsOut() => Hog.SeesFood(FoodTest);
}

/// <summary>A hedgehog comes out of its home, and cannot be touched until it is outside.</summary>
public class HogHomeOutPlacementModel : AutomaticsTrackOutPlacementModel
{
    protected bool m_InvertFlip;

    public override void Construct()
    {
        base.Construct();
        this.Face(right: !m_InvertFlip);
        this.SetReachable(false);
        this.Animate(AnimalSteps.RunClip);
    }

    public override void Destruct()
    {
        base.Destruct();
        this.SetReachable(true);
    }

    public override Node[] GetTrack() => ((HogBehaviourModel)m_Parent).GetHome()!.m_Track;

    public override PlacementModelBase? Finalizing() =>
        m_Parent.CreatePlacementModel(AnimalStates.IdleGroundAlt, "", new AutomaticsTrackOutMarkParams());
}

/// <summary>A hedgehog's trot.</summary>
public class HogMovePlacementModel : AutomaticsMovePlacementModel
{
    public const float TrotSpeed = 1.25f;

    public HogMovePlacementModel() => m_MoveSpeed = TrotSpeed;

    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.RunClip);
    }

    public override PlacementModelBase? Interupt() => m_Parent.CreatePlacementModel(AnimalStates.IdleGroundAlt);
}

/// <summary>A hedgehog that is near its home trots a little way in any direction.</summary>
public class HogRandomPointPlacementModel : HogMovePlacementModel
{
    private const int Tries = 101;
    private const float Furthest = 3;
    private const float Nearest = 1;

    public override void Construct()
    {
        base.Construct();
        BuildPath();
    }

    public override void EndPointReached() => Finalizing();

    public override void InstantFinalization() => Finalizing()?.InstantFinalization();

    public PlacementModelBase? Finalizing() => m_Parent.CreatePlacementModel(AnimalStates.RandomPointIdle);

    public override Vec3 GetFinalPosition()
    {
        var start = OwnGamePosition;
        if (((HogBehaviourModel)m_Parent).GetHome()?.IsInHomeRange(start.XY) != true || !this.IsOnCurrentFloor())
        {
            return start;
        }
        for (var i = 0; i < Tries; i++)
        {
            OwnGamePosition = start + Vectors.RandomNormal(true) * Furthest;
            var landing = GravityManager.Instance.GetGravityFallPosition(this, OwnGroundMask);
            OwnGamePosition = start;
            if (landing.Collider != null && Vec2.Distance(landing.Position.XY, start.XY) > Nearest)
            {
                return landing.Position;
            }
        }
        return start;
    }
}

/// <summary>A hedgehog sniffs, scratches or just breathes for a moment, and then decides again.</summary>
public class HogIdlePlacementModel : StandardIdlePlacementModel
{
    protected const float RestSeconds = 1.5f;

    private const float FadeSeconds = 0.3f;

    protected float m_Time;

    public override void Construct()
    {
        StandardConstruct();
        SetProcessing(true);
        ConstructOwn();
    }

    public override void FixedUpdate()
    {
        m_Time -= Clock.PhysicsDelta;
        if (m_Time < 0)
        {
            m_Parent.CreatePlacementModel(AnimalStates.IdleGroundAlt);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    public virtual void ConstructOwn()
    {
        if (!TryAction())
        {
            this.Animate(AnimalSteps.IdleClip);
            m_Time = RestSeconds;
        }
    }

    /// <summary>Starts one of the three actions, a little less than half of the time.</summary>
    protected bool TryAction()
    {
        var action = Rng.Range(0, 1000) switch
        {
            < 150 => "Action1",
            < 300 => "Action2",
            < 450 => "Action3",
            _ => null,
        };
        if (action is not null)
        {
            m_Time = this.Animate(action) - FadeSeconds;
        }
        return action is not null;
    }
}

/// <summary>A hedgehog reserves a fruit, runs to it and takes it on its back.</summary>
public class HogTakeFruitPlacementModel : AutomaticsDynamicObjectPointPlacementModel
{
    public HogTakeFruitPlacementModel() => m_MoveSpeed = HogMovePlacementModel.TrotSpeed;

    private HogBehaviourModel Hog => (HogBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.RunClip);
    }

    public override PositionBase? GetTarget() =>
        Hog.GetHome() is { } home ? FoodHub.Instance.ReserveFood(Hog, home.m_FruitRange, FoodTest) : null;

    public override bool TargetStilExist() => m_Target != null && FoodHub.Instance.IsFoodReserveValid(Hog);

    public override void TakeTargetStart() => this.Animate("TakeFruit");

    public override void TakeTargetEnd()
    {
        // The child may have filled its back on the way, and it would wait by the fruit for ever.
        if (!Hog.HasFreeSpot || m_Target!.Get<Snapper>() is not { } fruit)
        {
            Interupt();
            return;
        }
        Run<SnapperHolder>(back => back.Snap(fruit));
    }

    public override PlacementModelBase? Interupt()
    {
        this.Animate(AnimalSteps.IdleClip);
        return m_Parent.CreatePlacementModel(AnimalStates.IdleGroundAlt);
    }

    public virtual bool FoodTest(FoodParameters food) => Hog.FoodTest(food);
}

/// <summary>The saved state of a walking animal or a complex bird.</summary>
public class HogBehaviourModelMicroSaveData : BehaviourModelBaseMicroSaveData
{
    /// <summary>Only birds set it.</summary>
    public bool HomeBoy;
}

/// <summary>The hedgehogs' den.</summary>
public class HogHome : AutomaticsGardensHome;
