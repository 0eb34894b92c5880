namespace Marrowvale.Game.Creatures;

/// <summary>Marks a part as a tail.</summary>
public class ColorDragonTail : AdvancedBehaviour_Old;
