namespace Marrowvale.Game.Characters;

/// <summary>A flying character has a rider in its saddle.</summary>
public class SnapedFlyDecisionType : BoolNoAnimationAffectDecisionType;
