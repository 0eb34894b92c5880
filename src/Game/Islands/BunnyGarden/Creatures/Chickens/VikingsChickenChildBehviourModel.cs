namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick, which follows the hen of its kind, runs for seeds, and goes home when she is away.</summary>
public class VikingsChickenChildBehviourModel : PrimitiveCharacterBehaviourModel
{
    public const string MasterIdle = "MasterIdle";
    public const string MasterDrag = "MasterDrag";
    public const string TakeSeed = "TakeSeed";
    public const string SeedName = "Seed";

    private const int StepsPerLook = 6;
    private const int LookOffset = 4;

    private static int m_GlobIndex;

    public VikingsChickenType m_Type;

    private readonly int m_Index = m_GlobIndex++;
    private FoodHubTest? _appetite;

    public VikingsChickenChildBehviourModel()
    {
        Add(PlacementStates.InputDown, typeof(VikingsChickenChildDrgPlacementModel));
        Add(PlacementStates.PostDrag, typeof(VikingsChickenPostDragPlacementModel));
        Add(PlacementStates.IdleGround, typeof(VikingsChickenChildAutoPlacementModel));
        Add(MasterIdle, typeof(VikingsChickenChildMasterIdlePlacementModel));
        Add(MasterDrag, typeof(VikingsChickenChildMasterDragPlacementModel));
        Add(AnimalStates.Home, typeof(VikingsChickenChildMasterHomePlacementModel));
        Add(TakeSeed, typeof(VikingsChickenChildTakeSeedPlacementModel));
    }

    /// <summary>What the chick asks the food hub for.</summary>
    public FoodHubTest Appetite => _appetite ??= food => HasLanded(food) && TestFoodI(food);

    public bool IsMasterIdleInPerimeter =>
        GetMasterIdlePosition() is var hen && hen != Vec2.Zero && GroundPath.Instance.IsInPerimeter(hen);

    public bool IsMasterDraggedInPerimeter =>
        GetMasterDragPosition() is var hen && hen != Vec2.Zero && GroundPath.Instance.IsInDragPerimeter(hen);

    public static bool InterruptMasterGotInToPerimeter(
        VikingsChickenChildBehviourModel chick,
        int hash,
        string state
    ) => IsTimeToLook(hash) && chick.IsMasterIdleInPerimeter && chick.SwitchTo(state);

    public static bool InterruptMasterDragedInToPerimeter(
        VikingsChickenChildBehviourModel chick,
        int hash,
        string state
    ) => IsTimeToLook(hash) && chick.IsMasterDraggedInPerimeter && chick.SwitchTo(state);

    public static bool InterruptIdleMasterGotOutFromPerimeter(VikingsChickenChildBehviourModel chick, int hash) =>
        IsTimeToLook(hash) && !chick.IsMasterIdleInPerimeter && chick.SwitchTo(PlacementStates.IdleGround);

    public static bool InterruptDragMasterGotOutFromPerimeter(VikingsChickenChildBehviourModel chick, int hash) =>
        IsTimeToLook(hash) && !chick.IsMasterDraggedInPerimeter && chick.SwitchTo(PlacementStates.IdleGround);

    /// <summary>A seed to run for: from the island's food hub if it has one, else from the walking area's list.</summary>
    public static BehaviourModelBase? GetSeed(VikingsChickenChildBehviourModel chick)
    {
        if (FoodHub.Instance != null)
        {
            return FoodHub.Instance.FindFood(chick, float.MaxValue, chick.Appetite)?.Get<BehaviourModelBase>();
        }

        return GroundPath.Instance.OrNull()?.ContainsFreeSeeds() == true ? GroundPath.Instance.GetFreeSeed() : null;
    }

    public static bool InterruptWithFood(VikingsChickenChildBehviourModel chick, string state)
    {
        if (GetSeed(chick) is not { } seed)
        {
            return false;
        }

        chick.CreatePlacementModel(state, parameters: new VikingsChickenChildTakeSeedPlacementModelParams(seed));
        return true;
    }

    /// <summary>Turns a chick back from its way home as soon as its hen is in the walking area again.</summary>
    public bool TurnBackForMaster(int hash) =>
        InterruptMasterGotInToPerimeter(this, hash, PlacementStates.IdleGround)
        || InterruptMasterDragedInToPerimeter(this, hash, MasterDrag);

    public VikingsChickenType GetChickenType() => m_Type;

    public int GetIndex() => m_Index;

    /// <returns>Zero while the hen is not at rest on chicken ground.</returns>
    public Vec2 GetMasterIdlePosition() => GroundPath.Instance.OrNull()?.GetIdlePosition(m_Type) ?? Vec2.Zero;

    /// <returns>Zero while the hen is not being dragged.</returns>
    public Vec2 GetMasterDragPosition() => GroundPath.Instance.OrNull()?.GetDragPosition(m_Type) ?? Vec2.Zero;

    public virtual bool FoodTest(FoodParameters food) => RegistratorNamesAndIds.TruncateId(food.Name) == SeedName;

    public bool TestFoodI(FoodParameters food) => FoodTest(food);

    /// <summary>The hub lists falling food too, and forgets who reserved it when it lands.</summary>
    private static bool HasLanded(FoodParameters food) =>
        food.Get<BehaviourModelBase>()?.GetCurModel() is not StandardGravityPlacementModel;

    private static bool IsTimeToLook(int hash) =>
        GroundPath.Instance != null && (hash + AdvancedTime.Instance.m_FixedFrame + LookOffset) % StepsPerLook == 0;

    private bool SwitchTo(string state)
    {
        if (GetCurModelType() != state)
        {
            CreatePlacementModel(state);
        }

        return true;
    }
}
