namespace Marrowvale.Game.Characters;

/// <summary>The states of the tray itself, which is either under a finger or not.</summary>
public class SelectorBehaviourModel : BehaviourModelBase
{
    public SelectorBehaviourModel() => Add(PlacementStates.InputDown, typeof(SelectorDraggingPlacementModel));
}
