namespace Marrowvale.Game.Creatures.ColorDragon.Anatomy;

/// <summary>Marks the air in which dragons fly.</summary>
public class ColorDragonSpaceMarker : Component;
