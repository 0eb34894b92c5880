namespace Marrowvale.Game.Characters;

/// <summary>The character walks on stilts.</summary>
public class WalkingStiltsDecisionType : BoolDecisionType;
