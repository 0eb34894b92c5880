namespace Marrowvale.Game.Islands.Gardens.Watering;

/// <summary>Marks the area that a sprinkler waters.</summary>
public class WaterSprinklerZone : Component;
