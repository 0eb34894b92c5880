namespace Marrowvale.Game.Characters.Decisions.Flags;

/// <summary>The character sits in a holder.</summary>
public class SnappedDecisionType : BoolDecisionType;
