namespace Marrowvale.Game.Characters.Decisions.Flags;

/// <summary>The character walks on stilts.</summary>
public class WalkingStiltsDecisionType : BoolDecisionType;
