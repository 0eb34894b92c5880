namespace Marrowvale.Game.Characters;

/// <summary>The decisions of a standard figure.</summary>
public class CharacterBehaviourDecision : BehaviourDecisionBase
{
    public CharacterBehaviourDecision()
    {
        Add(new MagicSizeDecisionType());
        Add(new FakirDecisionType());
        Add(new BothHandsDecisionType());
        Add(new LeftHandDecisionType());
        Add(new RightHandDecisionType());
        Add(new WalkingStiltsDecisionType());
        Add(new JugglingBallsDecisionType());
        Add(new CentralBehaviourDecisionType());
        Add(new InstrumentDecisionType());
        Add(new SnakeFluteDecisionType());
        Add(new ChainedDecisionType());
        Add(new SnappedDecisionType());
        Add(new BowSpearDecisionType());
        Add(new DrinkDecisionType());
        Add(new EatDecisionType());
        Add(new EmoteDecisionType());
        Add(new ToyShakerDecisionType());
        Add(new StonedDecisionType());
    }
}
