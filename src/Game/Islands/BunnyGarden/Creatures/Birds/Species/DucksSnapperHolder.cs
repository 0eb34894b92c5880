namespace Marrowvale.Game.Islands.GardenCreatures.Birds.Species;

/// <summary>The nest by the duck pond.</summary>
public class DucksSnapperHolder : OwlSnapperHolder;
