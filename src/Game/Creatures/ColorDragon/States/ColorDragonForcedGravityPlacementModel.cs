namespace Marrowvale.Game.Creatures;

/// <summary>A dragon's fall during which no call finds it.</summary>
public class ColorDragonForcedGravityPlacementModel : StandardGravityPlacementModel;
