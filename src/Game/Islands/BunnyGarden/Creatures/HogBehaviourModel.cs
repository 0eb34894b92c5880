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
