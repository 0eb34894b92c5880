namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Marks the body of a piece of garden ground.</summary>
public class GardenGroundComponent : InteractableObject;
