namespace Marrowvale.Game.Creatures;

/// <summary>The decisions of the eagle: those of a figure, and two reasons to fly.</summary>
public class EagleBehaviuorDecision : CharacterBehaviourDecision
{
    public EagleBehaviuorDecision()
    {
        Add(new SnapedFlyDecisionType());
        Add(new AirFlyDecisionType());
        Remove<CentralBehaviourDecisionType>();
        Add(new EagleCentralBehaviourDecisionType());
    }
}
