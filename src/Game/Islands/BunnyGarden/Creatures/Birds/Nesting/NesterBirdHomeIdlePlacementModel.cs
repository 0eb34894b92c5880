namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A nesting bird rests in its box, as a master bird does.</summary>
public class NesterBirdHomeIdlePlacementModel : ComplexBirdHomeIdlePlacementModel;
