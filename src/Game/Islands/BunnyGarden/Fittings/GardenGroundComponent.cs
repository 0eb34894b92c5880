namespace Marrowvale.Game.Islands.Gardens.Fittings;

/// <summary>Marks the body of a piece of garden ground.</summary>
public class GardenGroundComponent : InteractableObject;
