namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>On a character that is small enough for the snake dragon to put in the tree.</summary>
public class SnakeDragonSmallMarker : Component;
