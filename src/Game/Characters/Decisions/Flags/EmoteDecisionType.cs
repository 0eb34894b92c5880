namespace Marrowvale.Game.Characters.Decisions.Flags;

/// <summary>The character may not change its expression.</summary>
public class EmoteDecisionType : BoolNoAnimationAffectDecisionType;
