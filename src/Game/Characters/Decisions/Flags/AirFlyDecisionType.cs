namespace Marrowvale.Game.Characters;

/// <summary>A flying character is off the ground.</summary>
public class AirFlyDecisionType : BoolNoAnimationAffectDecisionType;
