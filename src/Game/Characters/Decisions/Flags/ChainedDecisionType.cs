namespace Marrowvale.Game.Characters.Decisions.Flags;

/// <summary>The character has a ball and chain on its leg.</summary>
public class ChainedDecisionType : BoolDecisionType;
