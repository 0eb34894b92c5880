namespace Marrowvale.Game.Islands.DragonPlayground.BallGame.Markers;

/// <summary>Marks a body as the pitch: outside it, the ball flies home.</summary>
public class RovidavBallNoReturnMarker : RovidavBallMarker;
