namespace Marrowvale.Game.Objects;

/// <summary>Marks the hub of the snake dragon's lair.</summary>
public class SnakeDragonLairGroundMarker : Component;
