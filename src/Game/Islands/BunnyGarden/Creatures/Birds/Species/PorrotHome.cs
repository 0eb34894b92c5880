namespace Marrowvale.Game.Islands.GardenCreatures.Birds.Species;

/// <summary>The home that is the parrots' at first.</summary>
public class PorrotHome : ComplexBirdHome;
