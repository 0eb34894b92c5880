namespace Marrowvale.Game.Creatures;

/// <summary>A dragon flies while it is ridden, and stands stock-still while it is stone.</summary>
public class DragonCentralBehaviourDecisionType : PrimitiveCentralBehaviourDecisionType
{
    private string? AsStone => m_Parent.IsOn<StonedDecisionType>() ? CharacterAnimations.IdleStatic : null;

    private string? AsRidden => m_Parent.IsOn<SnapedFlyDecisionType>() ? CharacterAnimations.Fly : null;

    public override string GetAnimationForIdle() => AsStone ?? AsRidden ?? base.GetAnimationForIdle();

    public override string GetAnimationForDrag() => AsStone ?? AsRidden ?? CharacterAnimations.Idle;

    public virtual string GetAnimationForIdleNoFly() => AsStone ?? base.GetAnimationForIdle();
}
