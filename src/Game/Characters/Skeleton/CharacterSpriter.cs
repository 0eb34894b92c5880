namespace Marrowvale.Game.Characters.Skeleton;

/// <summary>Turns a character's sprites into meshes.</summary>
public class CharacterSpriter : SpriteToMeshOptimization;
