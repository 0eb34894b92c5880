namespace Marrowvale.Game.Characters;

/// <summary>The character sits in a holder.</summary>
public class SnappedDecisionType : BoolDecisionType;
