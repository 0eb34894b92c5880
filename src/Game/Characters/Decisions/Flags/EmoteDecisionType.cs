namespace Marrowvale.Game.Characters;

/// <summary>The character may not change its expression.</summary>
public class EmoteDecisionType : BoolNoAnimationAffectDecisionType;
