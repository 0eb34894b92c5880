namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Marks the area that a sprinkler waters.</summary>
public class WaterSprinklerZone : Component;
