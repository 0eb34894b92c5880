namespace Marrowvale.Game.Characters.Decisions.Flags;

/// <summary>The character may not drink.</summary>
public class DrinkDecisionType : BoolNoAnimationAffectDecisionType;
