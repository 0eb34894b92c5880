namespace Marrowvale.Game.Characters.Decisions.Flags;

/// <summary>The character juggles.</summary>
public class JugglingBallsDecisionType : BoolDecisionType;
