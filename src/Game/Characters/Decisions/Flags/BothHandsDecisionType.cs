namespace Marrowvale.Game.Characters.Decisions.Flags;

/// <summary>The character carries something in both arms.</summary>
public class BothHandsDecisionType : BoolDecisionType;
