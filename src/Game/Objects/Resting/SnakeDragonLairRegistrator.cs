namespace Marrowvale.Game.Islands.SkyVillage.SnakeDragons;

/// <summary>The hoard: whatever lies in the snake dragon's lair.</summary>
public class SnakeDragonLairRegistrator : RestingObjectsRegistrator;
