namespace Marrowvale.Game.Islands.Gardens.Watering;

/// <summary>A sprinkler at rest on the ground.</summary>
public class WaterSprinklerIdlePlacementModel : StandardIdlePlacementModel;
