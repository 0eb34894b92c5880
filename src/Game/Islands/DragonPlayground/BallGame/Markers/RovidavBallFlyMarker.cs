namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A stretch of air that does not slow the ball, either sideways or upwards.</summary>
public class RovidavBallFlyMarker : RovidavBallMarker
{
    /// <summary>It frees the flight sideways; otherwise upwards.</summary>
    public bool m_XLimitation;

    public bool IsXLimitation() => m_XLimitation;
}
