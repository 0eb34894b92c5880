namespace Marrowvale.Game.Objects;

/// <summary>Marks the hub of an area in which the snake dragon looks for things.</summary>
public class SnakeDragonMarker : Component;
