namespace Marrowvale.Game.Islands.GardenCreatures.Birds.Species;

/// <summary>The home that is the pheasants' at first.</summary>
public class PheasantHome : ComplexBirdHome;
