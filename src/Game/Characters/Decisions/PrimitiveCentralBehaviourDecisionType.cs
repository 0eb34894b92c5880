namespace Marrowvale.Game.Characters;

/// <summary>A simple creature either dances to the band or idles.</summary>
public class PrimitiveCentralBehaviourDecisionType : CentralBehaviourDecisionTypeBase
{
    public override string GetAnimationForIdle() => DancingOrIdle();
}
