namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The home that is the pheasants' at first.</summary>
public class PheasantHome : ComplexBirdHome;
