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

/// <summary>A dragon flies while it is ridden, and stands stock-still while it is stone.</summary>
public class DragonCentralBehaviourDecisionType : PrimitiveCentralBehaviourDecisionType
{
    private string? AsStone => m_Parent.IsOn<StonedDecisionType>() ? CharacterAnimations.IdleStatic : null;

    private string? AsRidden => m_Parent.IsOn<SnapedFlyDecisionType>() ? CharacterAnimations.Fly : null;

    public override string GetAnimationForIdle() => AsStone ?? AsRidden ?? base.GetAnimationForIdle();

    public override string GetAnimationForDrag() => AsStone ?? AsRidden ?? CharacterAnimations.Idle;

    public virtual string GetAnimationForIdleNoFly() => AsStone ?? base.GetAnimationForIdle();
}
