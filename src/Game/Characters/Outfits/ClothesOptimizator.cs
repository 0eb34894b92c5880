namespace Marrowvale.Game.Characters;

/// <summary>A marker for outfits that has no behaviour: their art is baked like any other.</summary>
public class ClothesOptimizator : Component;
