namespace Marrowvale.Game.Characters;

/// <summary>The character juggles.</summary>
public class JugglingBallsDecisionType : BoolDecisionType;
