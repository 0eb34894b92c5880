namespace Marrowvale.Game.Islands.SkyVillage.SnakeDragons;

/// <summary>On a character that the snake dragon may put in its cage.</summary>
public class SnakeDragonPrisonMarker : Component;
