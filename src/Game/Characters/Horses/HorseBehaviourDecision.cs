namespace Marrowvale.Game.Characters;

/// <summary>A simple creature's decisions, and whether somebody is in the saddle.</summary>
public class HorseBehaviourDecision : PrimitiveCharacterBehaviourDecision
{
    public HorseBehaviourDecision()
    {
        Remove<PrimitiveCentralBehaviourDecisionType>();
        Add(new HorseCentralBehaviourDecisionType());
        Add(new CharacterOnSedleType());
    }
}
