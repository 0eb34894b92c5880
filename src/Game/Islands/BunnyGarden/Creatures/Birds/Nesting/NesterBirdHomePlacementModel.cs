namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A nesting bird flies to its box, as a master bird does.</summary>
public class NesterBirdHomePlacementModel : ComplexBirdHomePlacementModel;
