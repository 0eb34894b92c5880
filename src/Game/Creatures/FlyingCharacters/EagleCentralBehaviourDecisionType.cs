/*
 * Chooses the eagle's clips: either flying decision outranks dancing, and an eagle dragged while
 * not flying idles even if it would otherwise dance.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>The eagle flies, dances or idles.</summary>
public class EagleCentralBehaviourDecisionType : CentralBehaviourDecisionType
{
    private bool IsFlying => m_Parent.IsOn<SnapedFlyDecisionType>() || m_Parent.IsOn<AirFlyDecisionType>();

    public override string GetAnimationForIdle() => IsFlying ? CharacterAnimations.Fly : DancingOrIdle();

    public override string GetAnimationForDrag() => IsFlying ? CharacterAnimations.Fly : CharacterAnimations.Idle;
}
