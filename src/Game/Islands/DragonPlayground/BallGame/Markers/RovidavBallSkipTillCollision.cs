namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Marks ground on which the ball does not land before it has hit something.</summary>
public class RovidavBallSkipTillCollision : RovidavBallMarker
{
    /// <summary>It is at the pitch's right end, so a dragon that lands on it faces left.</summary>
    public bool Right;
}
