namespace Marrowvale.Game.Characters.Decisions.Flags;

/// <summary>The character breathes fire with the fakir's staff.</summary>
public class FakirDecisionType : BoolDecisionType;
