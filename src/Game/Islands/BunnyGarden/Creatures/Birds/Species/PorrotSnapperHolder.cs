namespace Marrowvale.Game.Islands.GardenCreatures.Birds.Species;

/// <summary>The parrot's perch.</summary>
public class PorrotSnapperHolder : OwlSnapperHolder;
