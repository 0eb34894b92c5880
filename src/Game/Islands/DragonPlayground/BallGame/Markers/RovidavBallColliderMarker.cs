namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Marks a circle or capsule off which the ball bounces.</summary>
public class RovidavBallColliderMarker : RovidavBallMarker
{
    /// <summary>The share of its speed that the ball keeps.</summary>
    public float Reflection = 0.5f;

    /// <summary>It stops a ball that flies to the right.</summary>
    public bool PositiveX = true;
    public bool NegativeX = true;

    public bool Stops(float speedX) => (speedX > 0 && PositiveX) || (speedX < 0 && NegativeX);
}
