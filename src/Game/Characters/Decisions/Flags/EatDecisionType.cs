namespace Marrowvale.Game.Characters.Decisions.Flags;

/// <summary>The character may not eat.</summary>
public class EatDecisionType : BoolNoAnimationAffectDecisionType;
