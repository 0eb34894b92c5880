namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Nobody on or below this node may take the ball.</summary>
public class RovidavBallNotMountMarker : RovidavBallMarker;
