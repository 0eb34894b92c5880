namespace Marrowvale.Game.Islands.SkyVillage.SnakeDragons;

/// <summary>The things lying in the snake dragon's lair.</summary>
public class SnakeDragonLairRegistrator : RegisterManagerModuleBase<Node>;
