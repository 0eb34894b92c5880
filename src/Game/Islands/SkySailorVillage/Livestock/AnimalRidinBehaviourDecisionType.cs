namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The decisions of a simple animal that can carry a rider.</summary>
public class AnimalRidinBehaviourDecisionType : PrimitiveCharacterBehaviourDecision
{
    public AnimalRidinBehaviourDecisionType()
    {
        Remove<PrimitiveCentralBehaviourDecisionType>();
        Add(new AnimalCentralDecisionType());
        Add(new CharacterOnSedleType());
    }
}
