namespace Marrowvale.Game.Characters.Decisions.Flags;

/// <summary>The character shakes a rattle.</summary>
public class ToyShakerDecisionType : BoolDecisionType;
