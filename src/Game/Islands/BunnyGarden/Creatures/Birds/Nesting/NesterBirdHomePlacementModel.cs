namespace Marrowvale.Game.Islands.GardenCreatures.Birds.Nesting;

/// <summary>A nesting bird flies to its box, as a master bird does.</summary>
public class NesterBirdHomePlacementModel : ComplexBirdHomePlacementModel;
