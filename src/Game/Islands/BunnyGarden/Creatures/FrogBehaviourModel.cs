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
