namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>On a character that the snake dragon may put in its cage.</summary>
public class SnakeDragonPrisonMarker : Component;
