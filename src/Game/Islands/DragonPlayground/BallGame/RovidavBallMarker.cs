namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The base of the marks with which the ball game is laid out.</summary>
public class RovidavBallMarker : Component;
