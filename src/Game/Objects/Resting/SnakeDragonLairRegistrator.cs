namespace Marrowvale.Game.Objects;

/// <summary>The hoard: whatever lies in the snake dragon's lair.</summary>
public class SnakeDragonLairRegistrator : RestingObjectsRegistrator;
