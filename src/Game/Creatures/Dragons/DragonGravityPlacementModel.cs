namespace Marrowvale.Game.Creatures.Dragons;

/// <summary>The fall of a dragon without a rider.</summary>
public class DragonGravityPlacementModel : StandardGravityPlacementModel;
