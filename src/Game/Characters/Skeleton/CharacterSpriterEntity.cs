namespace Marrowvale.Game.Characters.Skeleton;

/// <summary>Marks a sprite as part of a character's body.</summary>
public class CharacterSpriterEntity : AdvancedBehaviour_Old;
