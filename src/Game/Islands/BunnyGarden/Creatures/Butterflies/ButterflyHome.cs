namespace Marrowvale.Game.Islands.GardenCreatures.Butterflies;

/// <summary>Marks the place where butterflies hatch.</summary>
public class ButterflyHome : AdvancedBehaviour_Old;
