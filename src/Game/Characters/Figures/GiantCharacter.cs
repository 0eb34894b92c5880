namespace Marrowvale.Game.Characters;

/// <summary>A giant, whom some seats and toys treat differently.</summary>
public class GiantCharacter : CharacterBase;
