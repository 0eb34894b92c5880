namespace Marrowvale.Game.Characters;

/// <summary>The character breathes fire with the fakir's staff.</summary>
public class FakirDecisionType : BoolDecisionType;
