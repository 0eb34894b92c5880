namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of a snail, which crawls onto a log or stone nearby and hides when something drops near it.</summary>
public class SnailBehaviourModel : PrimitiveCharacterBehaviourModel
{
    public const string HideInClip = "HideIn";
    public const string HideOutClip = "HideOut";
    public const float SecondsInShell = 5;

    private SnailHome[]? m_Homes;

    public SnailBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(SnailDragPlacementModel));
        Add(PlacementStates.IdleGround, typeof(SnailAfterDragIdlePlacementModel));
        Add(AnimalStates.Home, typeof(SnailHomePlacementModel));
        Add(AnimalStates.HomeIdle, typeof(SnailHomeIdlePlacementModel));
    }

    /// <summary>Any home in whose range the snail is, drawn anew each time.</summary>
    public SnailHome? GetHome()
    {
        m_Homes ??= Stage.FindAll<SnailHome>(includeInactive: true);
        var near = Array.FindAll(m_Homes, home => home.IsInHomeRange(Node.Position.XY));
        return near.Length == 0 ? null : near[Rng.Range(0, 100_000) % near.Length];
    }
}
