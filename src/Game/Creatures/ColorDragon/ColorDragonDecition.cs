namespace Marrowvale.Game.Creatures;

/// <summary>The decisions of a colour dragon, which can also be turned to stone.</summary>
public class ColorDragonDecition : DragonBehaviourDecision
{
    public ColorDragonDecition()
    {
        Remove<DragonCentralBehaviourDecisionType>();
        Add(new ColorDragonCentralDEcisionType());
        Add(new BothHandsDecisionType());
        Add(new ColorDragonStonedDecisionType());
    }
}
