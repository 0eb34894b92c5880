namespace Marrowvale.Game.Creatures;

/// <summary>Marks the ground that things fall to from among the dragons.</summary>
public class ColorDragonFallSpaceMarker : Component;
