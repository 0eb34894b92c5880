namespace Marrowvale.Game.Characters;

/// <summary>The states of a character that always hovers, such as a fairy.</summary>
public class LeviathandCharacterBehaviourModel : LeviathanInertionBehaviourModel
{
    public LeviathandCharacterBehaviourModel() =>
        Add(PlacementStates.InputDown, typeof(LeviathanInertionDragCharacterDragPlacementModel));
}
