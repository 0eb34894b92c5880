namespace Marrowvale.Game.Creatures.Harpies;

/// <summary>The harpy at rest on the ground, which differs only in its name.</summary>
public class HarpyGroundIdleStandingPlacementModel : HarpyIdleStandingPlacementModel;
