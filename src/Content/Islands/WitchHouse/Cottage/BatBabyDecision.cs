using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The baby holds things in one hand, but no hand takes a thing from a finger unless there is a decision about the other.</summary>
internal sealed class BatBabyDecision : BabyBehaviourDecision
{
    public BatBabyDecision() => Add(new RightHandDecisionType());
}
