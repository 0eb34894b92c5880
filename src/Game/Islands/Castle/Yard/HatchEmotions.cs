namespace Marrowvale.Game.Islands.Castle;

/// <summary>The hatching hen's face.</summary>
public class HatchEmotions : CharacterEmotions;
