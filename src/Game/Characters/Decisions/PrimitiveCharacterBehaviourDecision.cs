/*
 * Gives a simple creature its decisions: dancing or idling, sitting in a holder, and the blocks on
 * eating, drinking and expressions.
 */
namespace Marrowvale.Game.Characters;

/// <summary>The decisions of a simple creature.</summary>
public class PrimitiveCharacterBehaviourDecision : BehaviourDecisionBase
{
    public PrimitiveCharacterBehaviourDecision()
    {
        Add(new PrimitiveCentralBehaviourDecisionType());
        Add(new SnappedDecisionType());
        Add(new EatDecisionType());
        Add(new DrinkDecisionType());
        Add(new EmoteDecisionType());
    }
}
