namespace Marrowvale.Game.Creatures;

/// <summary>The harpy at rest on the ground, which differs only in its name.</summary>
public class HarpyGroundIdleStandingPlacementModel : HarpyIdleStandingPlacementModel;
