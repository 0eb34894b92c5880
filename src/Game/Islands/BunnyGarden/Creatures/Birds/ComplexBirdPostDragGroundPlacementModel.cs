namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A bird that was set down settles on the ground.</summary>
public class ComplexBirdPostDragGroundPlacementModel : StandardGravityPlacementModel;
