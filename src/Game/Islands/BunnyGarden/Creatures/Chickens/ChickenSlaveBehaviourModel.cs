namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick that has a coop of its own kind to walk into when its hen is away.</summary>
public class ChickenSlaveBehaviourModel : VikingsChickenChildBehviourModel
{
    private ComplexBirdHome? m_Home;

    public ChickenSlaveBehaviourModel()
    {
        Add(PlacementStates.IdleGround, typeof(ChickenSlaveIdleGroundPlacementModel));
        Add(AnimalStates.Home, typeof(ChickenHomePlacementModel));
        Add(AnimalStates.HomeIdle, typeof(ChickenHomeIdlePlacementModel));
        Add(AnimalStates.HomeOut, typeof(ChickenSlaveHomeOutPlacementModel));
    }

    public ComplexBirdHome? GetHome() => m_Home = ComplexBirdHome.Of(m_Type, known: m_Home);

    /// <summary>The chick's own way into its home; empty if it has none.</summary>
    public Node[] GetHomeTrack() => GetHome()?.GetTrack(GetIndex()) ?? [];
}
