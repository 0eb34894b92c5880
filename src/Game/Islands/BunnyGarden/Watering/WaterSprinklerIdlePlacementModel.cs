namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A sprinkler at rest on the ground.</summary>
public class WaterSprinklerIdlePlacementModel : StandardIdlePlacementModel;
