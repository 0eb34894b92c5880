namespace Marrowvale.Game.Kits;

/// <summary>Turns a built ship's bow the way that it is pulled.</summary>
public class ConstructableShipFlipDragger : FlipObjectDragger;
