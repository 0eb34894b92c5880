namespace Marrowvale.Game.Islands.SkyVillage.SnakeDragons;

/// <summary>The things lying about where the snake dragon can get at them.</summary>
public class SnakeDragonRegistrator : RegisterManagerModuleBase<Node>;
