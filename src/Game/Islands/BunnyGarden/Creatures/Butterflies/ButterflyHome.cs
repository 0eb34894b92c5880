namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Marks the place where butterflies hatch.</summary>
public class ButterflyHome : AdvancedBehaviour_Old;
