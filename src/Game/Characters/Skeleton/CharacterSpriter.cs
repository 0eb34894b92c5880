namespace Marrowvale.Game.Characters;

/// <summary>Turns a character's sprites into meshes.</summary>
public class CharacterSpriter : SpriteToMeshOptimization;
