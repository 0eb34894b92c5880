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

/// <summary>Chooses a colour dragon's animations, just as any dragon's.</summary>
public class ColorDragonCentralDEcisionType : DragonCentralBehaviourDecisionType;

/// <summary>A flier has been turned to stone, and so drops out of the air.</summary>
public class ColorDragonStonedDecisionType : StonedDecisionType
{
    public override void SetOn(bool e)
    {
        base.SetOn(e);
        m_Parent.ResolvePosture();
    }
}

/// <summary>Marks a dragon that flies by itself when it is called.</summary>
public class ColorDragonAutoFlyParameters : Component;
