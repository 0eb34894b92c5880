namespace Marrowvale.Game.Characters.Decisions.Flags;

/// <summary>A flying character is off the ground.</summary>
public class AirFlyDecisionType : BoolNoAnimationAffectDecisionType;
