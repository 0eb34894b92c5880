namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The home that is the parrots' at first.</summary>
public class PorrotHome : ComplexBirdHome;
