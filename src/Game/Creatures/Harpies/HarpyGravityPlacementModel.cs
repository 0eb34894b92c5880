namespace Marrowvale.Game.Creatures;

/// <summary>The fall of a harpy without a rider.</summary>
public class HarpyGravityPlacementModel : StandardGravityPlacementModel;
