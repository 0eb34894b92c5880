namespace Marrowvale.Game.Kits;

/// <summary>Marks a sprite that a <see cref="ClothesColoring"/> above it recolours.</summary>
public class ConstructableClothesSprite : Component;
