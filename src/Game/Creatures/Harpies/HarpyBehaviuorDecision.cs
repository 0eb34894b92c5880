namespace Marrowvale.Game.Creatures;

/// <summary>The decisions of the harpy: those of a figure, and whether she is ridden.</summary>
public class HarpyBehaviuorDecision : CharacterBehaviourDecision
{
    public HarpyBehaviuorDecision()
    {
        Add(new SnapedFlyDecisionType());
        Remove<CentralBehaviourDecisionType>();
        Add(new HarpyCentralBehaviourDecisionType());
        Remove<StonedDecisionType>();
        Add(new ColorDragonStonedDecisionType());
    }
}
