namespace Marrowvale.Game.Islands.WitchHouse.Statues;

/// <summary>A spell that changes what a character is made of.</summary>
public class MaterializerBase;
