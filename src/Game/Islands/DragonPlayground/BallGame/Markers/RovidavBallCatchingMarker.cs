namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A zone in which somebody leaps at the ball.</summary>
public class RovidavBallCatchingMarker : RovidavBallMarker
{
    /// <summary>Its children are the keepers.</summary>
    public Node Hub = null!;

    /// <summary>It is for a ball that flies to the right.</summary>
    public bool Right;
}
