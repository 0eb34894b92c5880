namespace Marrowvale.Game.Scene;

/// <summary>Lets a selector's panel take a finger.</summary>
public class UniversalSelectorBehaviourModel : BehaviourModelBase
{
    public UniversalSelectorBehaviourModel() =>
        Add(PlacementStates.InputDown, typeof(UniversalSelectorDraggingPlacementModel));
}
