namespace Marrowvale.Game.Islands.GardenCreatures.Birds.Nesting;

/// <summary>A nesting bird rests in its box, as a master bird does.</summary>
public class NesterBirdHomeIdlePlacementModel : ComplexBirdHomeIdlePlacementModel;
