namespace Marrowvale.Game.Objects;

/// <summary>Marks ground, such as the ship's deck, on which animals do not land.</summary>
public class NoChickenGroundMarker : Component;
