namespace Marrowvale.Game.Kits.Tailoring;

/// <summary>Marks a sprite that a <see cref="ClothesColoring"/> above it recolours.</summary>
public class ConstructableClothesSprite : Component;
