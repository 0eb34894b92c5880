namespace Marrowvale.Game.Characters;

/// <summary>The character may not drink.</summary>
public class DrinkDecisionType : BoolNoAnimationAffectDecisionType;
