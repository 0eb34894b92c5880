namespace Marrowvale.Game.Characters;

/// <summary>Marks a sprite as part of a character's body.</summary>
public class CharacterSpriterEntity : AdvancedBehaviour_Old;
