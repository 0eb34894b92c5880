namespace Marrowvale.Game.Creatures.ColorDragon.Anatomy;

/// <summary>Marks a part as a tail.</summary>
public class ColorDragonTail : AdvancedBehaviour_Old;
