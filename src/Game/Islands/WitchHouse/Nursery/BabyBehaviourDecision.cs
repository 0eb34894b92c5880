namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The baby's decisions: those of a simple creature, and a hand that a seat may need.</summary>
public class BabyBehaviourDecision : PrimitiveCharacterBehaviourDecision
{
    public BabyBehaviourDecision() => Add(new BabyLeftHandDecisionType());
}
