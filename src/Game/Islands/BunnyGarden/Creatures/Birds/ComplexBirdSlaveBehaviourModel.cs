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
