namespace Marrowvale.Game.Creatures;

/// <summary>Marks a picture of a dragon part in the selector, which is painted like the part itself.</summary>
public class DragonMaterialColor : CompositorMaterialColor;
