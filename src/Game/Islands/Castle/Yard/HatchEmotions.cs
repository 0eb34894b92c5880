namespace Marrowvale.Game.Islands.Castle.Yard;

/// <summary>The hatching hen's face.</summary>
public class HatchEmotions : CharacterEmotions;
