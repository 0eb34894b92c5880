namespace Marrowvale.Game.Characters;

/// <summary>The character has a ball and chain on its leg.</summary>
public class ChainedDecisionType : BoolDecisionType;
