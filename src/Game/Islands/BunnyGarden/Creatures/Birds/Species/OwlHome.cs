namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The home that is the owls' at first.</summary>
public class OwlHome : ComplexBirdHome;
