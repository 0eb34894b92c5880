namespace Marrowvale.Game.Islands.GardenCreatures.Birds.Species;

/// <summary>The home that is the owls' at first.</summary>
public class OwlHome : ComplexBirdHome;
