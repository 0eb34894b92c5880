namespace Marrowvale.Game.Scene.Selector;

/// <summary>Lets a selector's panel take a finger.</summary>
public class UniversalSelectorBehaviourModel : BehaviourModelBase
{
    public UniversalSelectorBehaviourModel() =>
        Add(PlacementStates.InputDown, typeof(UniversalSelectorDraggingPlacementModel));
}
