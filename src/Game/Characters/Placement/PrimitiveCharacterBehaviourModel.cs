namespace Marrowvale.Game.Characters;

/// <summary>The states of a simple creature: dragged like a character, at rest like a toy that does not float.</summary>
public class PrimitiveCharacterBehaviourModel : StandardDynamicBehaviourModel
{
    public PrimitiveCharacterBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(InputCharacterDraggingPlacementModel));
        Add(PlacementStates.IdlePool, typeof(StandardIdlePlacementModel));
    }
}
