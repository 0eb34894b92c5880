namespace Marrowvale.Game.Characters.Figures;

/// <summary>A giant, whom some seats and toys treat differently.</summary>
public class GiantCharacter : CharacterBase;
