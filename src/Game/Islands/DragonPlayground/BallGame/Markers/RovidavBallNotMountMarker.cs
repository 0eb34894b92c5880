namespace Marrowvale.Game.Islands.DragonPlayground.BallGame.Markers;

/// <summary>Nobody on or below this node may take the ball.</summary>
public class RovidavBallNotMountMarker : RovidavBallMarker;
