namespace Marrowvale.Game.Characters;

/// <summary>The character may not eat.</summary>
public class EatDecisionType : BoolNoAnimationAffectDecisionType;
