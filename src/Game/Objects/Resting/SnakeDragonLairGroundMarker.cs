namespace Marrowvale.Game.Islands.SkyVillage.SnakeDragons;

/// <summary>Marks the hub of the snake dragon's lair.</summary>
public class SnakeDragonLairGroundMarker : Component;
