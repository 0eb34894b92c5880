namespace Marrowvale.Game.Characters;

/// <summary>The character shakes a rattle.</summary>
public class ToyShakerDecisionType : BoolDecisionType;
