namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A bee, which drinks from the garden's flowers and brings honey home to its hive.</summary>
public class BeeBehaviourModel : LeviathanInertionBehaviourModel
{
    public const string AroundHouse = "AroundHouse";
    public const string Flower = "Flower";
    public const string FlowerIdle = "FlowerIdle";

    private const float FullAfterSeconds = 4;

    private float m_TimeOnFlower;
    private BeeHome? m_Home;
    private AudioElement? m_BuzzSound;
    private bool _buzzing = true;

    public BeeBehaviourModel()
    {
        Add(PlacementStates.PostDrag, typeof(BeePostDragPlacementModel));
        Add(AroundHouse, typeof(BeeAroundHomePlacementModel));
        Add(AnimalStates.Home, typeof(BeeHomePlacementModel));
        Add(AnimalStates.HomeIdle, typeof(BeeHomeIdlePlacementModel));
        Add(AnimalStates.HomeOut, typeof(BeeHomeOutPlacementModel));
        Add(Flower, typeof(BeeFlowerPlacementModel));
        Add(FlowerIdle, typeof(BeeFlowerIdlePlacementModel));
        Add(PlacementStates.Selector, typeof(BeeSelectorPlacementModel));
    }

    public override void Init()
    {
        base.Init();
        m_BuzzSound = Node.PrepareLoop(GardensSounds.BeeFly, new Volume(1));
        ToggleBuzzSound(_buzzing);
    }

    public BeeHome? GetHome() =>
        m_Home = m_Home.OrNull() ?? Stage.FindAll<BeeHome>(includeInactive: true).FirstOrDefault();

    public void AddTimeOnFlower(float t) => m_TimeOnFlower += t;

    public void ClearFlowerTime() => m_TimeOnFlower = 0;

    public float GetFlowerTime() => m_TimeOnFlower;

    /// <returns>1 for a bee that has not drunk, 2 for one that has drunk a little, 0 for a full one.</returns>
    public int GetFlowerState() =>
        m_TimeOnFlower switch
        {
            0 => 1,
            <= FullAfterSeconds => 2,
            _ => 0,
        };

    public void ToggleBuzzSound(bool on)
    {
        _buzzing = on;
        m_BuzzSound?.Pause(!on);
    }
}
