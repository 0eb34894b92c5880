/*
 * Turns its node about Z by rotationSpeed degrees a second, added to the angle the node had on its
 * first frame, using real time while the game clock's scale is 0.
 */
namespace Quarn;

/// <summary>A background that turns steadily, or swings, even while game time stands still.</summary>
public sealed class RotatingBackground : Component
{
    public float rotationSpeed = 10;
    public bool flip;
    public float maxAngleTilt = 360;
    public float angleTilt;
    public bool isIncreasing = true;

    private float initialAngle;

    public override void OnFirstFrame() => initialAngle = Node.Angles.Z;

    public override void OnFrame()
    {
        var step = rotationSpeed * (Clock.Scale == 0 ? Clock.RealDelta : Clock.Delta);
        angleTilt += isIncreasing ? step : -step;
        // At the default limit of 360, taking off a full turn does not show: 361 becomes 1.
        // Without flip the direction stays; with flip it reverses here and again at the negative
        // limit.
        if (angleTilt >= maxAngleTilt)
        {
            angleTilt -= maxAngleTilt;
            isIncreasing &= !flip;
        }
        if (angleTilt <= -maxAngleTilt)
        {
            angleTilt += maxAngleTilt;
            isIncreasing |= flip;
        }
        Node.Angles = new(0, 0, initialAngle + angleTilt);
    }
}
