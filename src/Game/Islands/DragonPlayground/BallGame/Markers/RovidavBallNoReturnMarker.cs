namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Marks a body as the pitch: outside it, the ball flies home.</summary>
public class RovidavBallNoReturnMarker : RovidavBallMarker;
