namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The states of the witch's baby, who sits down wherever it is put.</summary>
public class BabyBehaviourModel : PrimitiveCharacterBehaviourModel
{
    public BabyBehaviourModel() => Add(PlacementStates.IdleGround, typeof(BabyIdlePlacementModel));
}
