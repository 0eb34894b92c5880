namespace Marrowvale.Game.Characters.Horses;

/// <summary>The character that others ride.</summary>
public class Horse : CharacterBase;
