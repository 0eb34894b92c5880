namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A flying chick, which follows the master bird of its kind, comes for food, and goes home when left alone.</summary>
public class ComplexBirdSlaveBehaviourModel : LeviathanInertionBehaviourModel
{
    public const string FollowMasterFly = "FollowMasterFly";
    public const string FollowMasterGround = "FollowMasterGround";
    public const string TakeFood = "TakeFood";
    public const string EatFood = "EatFood";

    private const float FoodRange = 14;
    private const int StepsPerLook = 10;

    public VikingsChickenType m_Type;

    protected int m_Index;

    private ComplexBirdHome? m_Home;
    private FoodHubTest? _appetite;

    public ComplexBirdSlaveBehaviourModel()
    {
        Add(PlacementStates.PostDrag, typeof(ComplexBirdSlavePostDragPlacementModel));
        Add(FollowMasterFly, typeof(ComplexBirdSlaveFollowMasterFlyPlacementModel));
        Add(FollowMasterGround, typeof(ComplexBirdSlaveFollowMasterGroundPlacementModel));
        Add(ComplexBirdBehaviourModel.PostDragGround, typeof(StandardGravityPlacementModel));
        Add(PlacementStates.IdleGround, typeof(ComplexBirdSlaveIdleGroundPlacementModel));
        Add(TakeFood, typeof(ComplexBirdSlaveTakeFoodPlacementModel));
        Add(EatFood, typeof(ComplexBirdSlaveEatFoodPlacementModel));
        Add(AnimalStates.Home, typeof(ComplexBirdSlaveHomePlacementModel));
        Add(AnimalStates.HomeIdle, typeof(ComplexBirdSlaveHomeIdlePlacementModel));
    }

    /// <summary>Zero unless the master is in the air.</summary>
    public Vec2 MasterFlight => GroundPath.Instance.OrNull()?.GetDragPosition(m_Type) ?? Vec2.Zero;

    /// <summary>Zero unless the master stands on the ground.</summary>
    public Vec2 MasterRest => GroundPath.Instance.OrNull()?.GetIdlePosition(m_Type) ?? Vec2.Zero;

    public bool IsMasterFlying => CanFollowTo(MasterFlight);

    public bool IsMasterResting => CanFollowTo(MasterRest);

    private FoodHubTest Appetite => _appetite ??= food => this.SharesFloorWith(food.Node.Position.XY) && FoodTest(food);

    public VikingsChickenType GetChickenType() => m_Type;

    public ComplexBirdHome? GetHome() => m_Home = ComplexBirdHome.Of(m_Type, known: m_Home);

    /// <summary>The chick's own place in its home, if it can fly there.</summary>
    public Node? GetHomePlace() =>
        GetHome()?.GetTrack(GetIndex()) is [.., var place] && this.SharesFloorWith(place.Position.XY) ? place : null;

    /// <summary>Its number in the brood.</summary>
    public virtual int GetIndex() => m_Index;

    public virtual bool FoodTest(FoodParameters food) => false;

    public bool SeesFood() => FoodHub.Instance.OrNull()?.FindFood(this, FoodRange, Appetite) != null;

    /// <summary>Looks only now and then, and on other steps than its siblings.</summary>
    public bool NoticesFood() => (GetIndex() + AdvancedTime.Instance.m_FixedFrame) % StepsPerLook == 0 && SeesFood();

    public Node? ReserveFood() => FoodHub.Instance.OrNull()?.ReserveFood(this, FoodRange, Appetite)?.Node;

    /// <summary>Whether something draws it from its home, or from its way there.</summary>
    public bool IsCalledOut() => IsMasterFlying || IsMasterResting || NoticesFood();

    private bool CanFollowTo(Vec2 point) => point != Vec2.Zero && this.SharesFloorWith(point);
}

/// <summary>A chick decides: food comes first, then its master, then home.</summary>
public class ComplexBirdSlavePostDragPlacementModel : LeviathanInertionPostDragPlacementModel
{
    public override void Construct()
    {
        if (Choose(this.Chick()) is { } state)
        {
            m_Parent.CreatePlacementModel(state);
            return;
        }
        this.Animate(AnimalSteps.RunClip);
        base.Construct();
    }

    private static string? Choose(ComplexBirdSlaveBehaviourModel chick) =>
        chick.SeesFood() ? ComplexBirdSlaveBehaviourModel.TakeFood
        : chick.IsMasterFlying ? ComplexBirdSlaveBehaviourModel.FollowMasterFly
        : chick.IsMasterResting ? ComplexBirdSlaveBehaviourModel.FollowMasterGround
        : FoodHub.Instance != null && chick.GetHomePlace() != null ? AnimalStates.Home
        : null;
}

/// <summary>A chick flutters round its master in the air.</summary>
public class ComplexBirdSlaveFollowMasterFlyPlacementModel : BeeAroundHomePlacementModel
{
    private const float Radius = 2.5f;
    private const float WaitSeconds = 0.5f;

    private float _secondsAlone;
    private Vec2 _master;

    public override void Construct()
    {
        _master = GetTransform().Position.XY;
        ZigZagConstruct();
        m_Time = float.MaxValue;
        this.Animate(AnimalSteps.RunClip);
    }

    public override ZigZagMotion GetMoveParams() => new(Speed: 0.017f, Limit: 0.105f, Dump: 0.55f);

    public override float GetTimeZig() => 0.5f;

    public override Vec3 GetRandomPoint()
    {
        // A master that has left the air is waited for where it was, and not at the island's origin.
        _master = this.Chick().IsMasterFlying ? this.Chick().MasterFlight : _master;
        return (Vec3)_master + Scatter(Radius);
    }

    public override void LimitPosition() => KeepOnFloor(border: 1.4f);

    public override void FixedUpdate()
    {
        _secondsAlone = this.Chick().IsMasterFlying ? 0 : _secondsAlone + Clock.PhysicsDelta;
        if (_secondsAlone > WaitSeconds || this.Chick().NoticesFood())
        {
            Interupt(null);
            return;
        }
        base.FixedUpdate();
    }
}

/// <summary>A chick flies down to a place beside its master.</summary>
public class ComplexBirdSlaveFollowMasterGroundPlacementModel : BeeZigZagPointNearStatePlacementModel
{
    private const int Tries = 100;
    private const float LandingDistance = 0.1f;

    private static readonly Vec2 Spread = new(2, 1);

    public override void Construct()
    {
        // After a load the master may not have said yet where it stands.
        var master = this.Chick().IsMasterResting ? this.Chick().MasterRest : GetTransform().Position.XY;
        m_Target = new Node("Landing") { Position = PlaceBeside(master) };
        ZigZagConstruct();
        this.Animate(AnimalSteps.RunClip);
    }

    public override Vec3 GetRandomPoint() => m_Target.Position;

    public override void LimitPosition() { }

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        if (IsWithin(LandingDistance, m_Target.Position) && this.IsOnCurrentFloor())
        {
            m_Parent.CreatePlacementModel(ComplexBirdBehaviourModel.PostDragGround);
        }
    }

    public override void InstantFinalization()
    {
        if (this.IsOnCurrentFloor())
        {
            OwnGamePosition = m_Target.Position;
            this.FinalizeAs(ComplexBirdBehaviourModel.PostDragGround);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        if (!m_Parent.IsDoomed)
        {
            GetTransform().SetParent(null);
        }
        m_Target.Destroy();
    }

    private static Vec2 PlaceBeside(Vec2 master)
    {
        var point = master;
        for (var attempt = 0; attempt < Tries; attempt++)
        {
            point = master + Spread * Vectors.RandomNormal().XY;
            if (ColliderQuery.At(point, GroundLayers.GroundMask) != null)
            {
                break;
            }
        }
        return point;
    }
}

/// <summary>A chick stands beside its master for as long as that stays and there is nothing to eat.</summary>
public class ComplexBirdSlaveIdleGroundPlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        SetProcessing(true);
        this.Animate(AnimalSteps.IdleClip);
    }

    public override void FixedUpdate()
    {
        if (this.IsOnCurrentFloor() && (!this.Chick().IsMasterResting || this.Chick().NoticesFood()))
        {
            m_Parent.CreatePlacementModel(PlacementStates.PostDrag);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}

/// <summary>A chick reserves a piece of food, flies to one side of it and pecks it up.</summary>
public class ComplexBirdSlaveTakeFoodPlacementModel : BeeZigZagPointNearStatePlacementModel
{
    private const float Beside = 0.3f;

    private static readonly Vec2 Tolerance = new(0.01f, 0.05f);

    private bool _fromRight;

    private bool HasFood => m_Target != null && FoodHub.Instance.IsFoodReserveValid(m_Parent);

    public override void Construct()
    {
        if (this.Chick().ReserveFood() is not { } food)
        {
            Interupt(null);
            return;
        }
        m_Target = food;
        _fromRight = Rng.Range(0, 1000) < 500;
        ZigZagConstruct();
        this.Animate(AnimalSteps.RunClip);
    }

    public override Vec3 GetRandomPoint() => m_Target.Position + Vec3.Right * (_fromRight ? Beside : -Beside);

    public override void LimitPosition() { }

    public override void FixedUpdate()
    {
        if (!HasFood)
        {
            Interupt(null);
            return;
        }
        base.FixedUpdate();
        var miss = Vectors.AbsVector(m_Position - GetRandomPoint());
        if (miss.X < Tolerance.X && miss.Y < Tolerance.Y && this.IsOnCurrentFloor())
        {
            Finalization();
        }
    }

    public override void InstantFinalization()
    {
        if (!HasFood || !this.IsOnCurrentFloor())
        {
            return;
        }
        Finalization();
        // The save may have passed the food already, and must not find it half eaten.
        m_Target.Get<BehaviourModelBase>()?.InstantFinalization();
        FinalizeSuccessor();
    }

    private void Finalization()
    {
        this.Face(right: !_fromRight);
        this.PeckUp(m_Target);
        m_Parent.CreatePlacementModel(ComplexBirdSlaveBehaviourModel.EatFood);
    }
}

/// <summary>A chick drops to the ground and eats.</summary>
public class ComplexBirdSlaveEatFoodPlacementModel : PeckingPlacementModel
{
    protected override float MealSeconds => 3;

    protected override string NextState => PlacementStates.PostDrag;

    public override void Finalization()
    {
        m_Parent.UnLockBySession(FallSession);
        RefreshOwnBodies();
        OwnDepth?.RegisterToOrdering();
    }
}

/// <summary>A chick flies to its own place in the home of its kind.</summary>
public class ComplexBirdSlaveHomePlacementModel : BeeZigZagPointNearStatePlacementModel
{
    private const float LandingDistance = 0.05f;

    public override void Construct()
    {
        if (this.Chick().GetHomePlace() is not { } place)
        {
            Interupt(null);
            return;
        }
        m_Target = place;
        ZigZagConstruct();
        this.Animate(AnimalSteps.RunClip);
    }

    /// <summary>Homes may change hands while the chick is on its way.</summary>
    public override Vec3 GetRandomPoint()
    {
        m_Target = this.Chick().GetHomePlace() ?? m_Target;
        return m_Target.Position.WithZ((this.Chick().GetHome()?.Node ?? m_Target).Position.Z);
    }

    public override void FixedUpdate()
    {
        if (this.Chick().IsCalledOut())
        {
            Interupt(null);
            return;
        }
        base.FixedUpdate();
        if (IsWithin(LandingDistance, m_NextPosition))
        {
            GetTransform().SetParent(m_Target);
            m_Parent.CreatePlacementModel(AnimalStates.HomeIdle);
        }
    }

    public override void InstantFinalization()
    {
        JumpOnto(m_Target);
        this.FinalizeAs(AnimalStates.HomeIdle);
    }
}

/// <summary>A chick sits at home until its master is about or there is something to eat.</summary>
public class ComplexBirdSlaveHomeIdlePlacementModel : StandardDynamicPlacementModel
{
    public override void Construct()
    {
        this.Animate(AnimalSteps.IdleClip);
        this.Face(right: false);
        TweenPose(FreshTween().LocalPosition(Vec3.Zero, StandardSnapPlacementModel.Seconds), Vec3.Zero, Vec3.One);
        SetProcessing(true);
    }

    public override void AllTweensFinished() => RefreshOwnBodies();

    public override void FixedUpdate()
    {
        if (this.Chick().IsCalledOut())
        {
            m_Parent.CreatePlacementModel(PlacementStates.PostDrag);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}
