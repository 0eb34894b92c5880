namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of a field mouse, which gathers fruit into its home's store.</summary>
public class MouseBehaviourModel : HogBehaviourModel
{
    public const string IdleWithFruitClip = "IdleWithFruit";

    public MouseHomeOwner m_HouseOwner;

    public MouseBehaviourModel()
    {
        Add(AnimalStates.IdleGroundAlt, typeof(MouseDecisionIdlePlacementModel));
        Add(AnimalStates.Home, typeof(MouseHomePlacementModel));
        Add(AnimalStates.HomeOut, typeof(MouseHomeOutPlacementModel));
        Add(AnimalStates.HomeIdle, typeof(MouseHomeIdlePlacementModel));
        Add(AnimalStates.RandomPointIdle, typeof(MouseIdlePlacementModel));
    }

    /// <summary>Its home's store, if it has a home and there is room.</summary>
    public SnapperHolder? StoreWithRoom =>
        GetHome() is MouseHome { m_Objects: var store } && store.GetFreeSpotIndex(null) != SnapperHolder.NoSpot
            ? store
            : null;

    public override AutomaticsGardensHome? GetHome()
    {
        if (m_Home == null && AutomaticsGardensHome.First<MouseHome>() is { } home && home.m_HouseOwner == m_HouseOwner)
        {
            m_Home = home;
        }
        return m_Home.OrNull();
    }

    /// <summary>There is food in reach, and room for it both on its back and in the store.</summary>
    public bool CanGather(FoodHubTest test) => HasFreeSpot && StoreWithRoom != null && SeesFood(test);
}
