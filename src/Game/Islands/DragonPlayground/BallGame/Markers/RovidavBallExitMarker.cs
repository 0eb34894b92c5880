namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Where the ball waits while a cup is shown. Its node also has the call to which the ball flies.</summary>
public class RovidavBallExitMarker : RovidavBallMarker;
