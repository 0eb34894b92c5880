namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The base of the marks with which the ball game is laid out.</summary>
public class RovidavBallMarker : Component;

/// <summary>A zone in which somebody leaps at the ball.</summary>
public class RovidavBallCatchingMarker : RovidavBallMarker
{
    /// <summary>The parent of the keepers.</summary>
    public Node Hub = null!;

    /// <summary>Whether the zone is for a ball that flies to the right.</summary>
    public bool Right;
}

/// <summary>Marks a circle or capsule off which the ball bounces.</summary>
public class RovidavBallColliderMarker : RovidavBallMarker
{
    /// <summary>The share of its speed that the ball keeps.</summary>
    public float Reflection = 0.5f;

    /// <summary>Whether the obstacle stops a ball that flies to the right.</summary>
    public bool PositiveX = true;
    public bool NegativeX = true;

    public bool Stops(float speedX) => (speedX > 0 && PositiveX) || (speedX < 0 && NegativeX);
}

/// <summary>Where the ball waits while a cup is shown. Its node also has the call to which the ball flies.</summary>
public class RovidavBallExitMarker : RovidavBallMarker;

/// <summary>A stretch of air that does not slow the ball, either sideways or upwards.</summary>
public class RovidavBallFlyMarker : RovidavBallMarker
{
    /// <summary>Whether the air frees the flight sideways, and not upwards.</summary>
    public bool m_XLimitation;

    public bool IsXLimitation() => m_XLimitation;
}

/// <summary>Makes an obstacle the net of a goal.</summary>
public class RovidavBallGatesMarker : RovidavBallMarker
{
    public RovidavBallNumberTable m_Table = null!;
    public bool m_Right;

    public void HitMade() => m_Table.AddGoal(m_Right);
}

/// <summary>Marks a body as the pitch: outside it, the ball flies home.</summary>
public class RovidavBallNoReturnMarker : RovidavBallMarker;

/// <summary>Nobody on or below this node may take the ball.</summary>
public class RovidavBallNotMountMarker : RovidavBallMarker;

/// <summary>Marks ground on which the ball does not land before it has hit something.</summary>
public class RovidavBallSkipTillCollision : RovidavBallMarker
{
    /// <summary>Whether the ground is at the pitch's right end, where a dragon that lands faces left.</summary>
    public bool Right;
}

/// <summary>The ball's home. Its node also has the call to which the ball flies.</summary>
public class RovidavBallStartMarker : RovidavBallMarker;
