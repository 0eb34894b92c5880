namespace Marrowvale.Game.Characters;

/// <summary>The character carries something in both arms.</summary>
public class BothHandsDecisionType : BoolDecisionType;
