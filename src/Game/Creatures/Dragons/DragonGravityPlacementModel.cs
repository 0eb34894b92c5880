namespace Marrowvale.Game.Creatures;

/// <summary>The fall of a dragon without a rider.</summary>
public class DragonGravityPlacementModel : StandardGravityPlacementModel;
