namespace Marrowvale.Game.Characters;

/// <summary>A horse dances under a rider, as well as to the band.</summary>
public class HorseCentralBehaviourDecisionType : PrimitiveCentralBehaviourDecisionType
{
    public override string GetAnimationForIdle() =>
        m_Parent.IsOn<CharacterOnSedleType>() ? CharacterAnimations.Dancing : base.GetAnimationForIdle();

    public override string GetAnimationForDrag() => CharacterAnimations.Idle;
}
