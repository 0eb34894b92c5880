namespace Marrowvale.Game.Characters;

/// <summary>The character that others ride.</summary>
public class Horse : CharacterBase;
