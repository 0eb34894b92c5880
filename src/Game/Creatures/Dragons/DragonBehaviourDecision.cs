namespace Marrowvale.Game.Creatures;

/// <summary>The decisions of a dragon.</summary>
public class DragonBehaviourDecision : BehaviourDecisionBase
{
    public DragonBehaviourDecision()
    {
        Add(new DragonCentralBehaviourDecisionType());
        Add(new SnapedFlyDecisionType());
        Add(new SnappedDecisionType());
        Add(new EatDecisionType());
        Add(new DrinkDecisionType());
        Add(new EmoteDecisionType());
    }

    /// <summary>A busy dragon does not eat, drink or pull faces.</summary>
    public void SetBusy(bool busy)
    {
        this.Decide<DrinkDecisionType>(busy);
        this.Decide<EatDecisionType>(busy);
        this.Decide<EmoteDecisionType>(busy);
    }
}
