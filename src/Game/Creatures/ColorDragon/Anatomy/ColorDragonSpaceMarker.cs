namespace Marrowvale.Game.Creatures;

/// <summary>Marks the air in which dragons fly.</summary>
public class ColorDragonSpaceMarker : Component;
