namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The ball's home. Its node also has the call to which the ball flies.</summary>
public class RovidavBallStartMarker : RovidavBallMarker;
