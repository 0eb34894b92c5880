namespace Marrowvale.Content.Islands.Castle;

/// <summary>
/// Makes the cannon look out for shot by itself. A held toy ends its own contacts when it is let go, which would lower
/// the barrel just as the muzzle is asked to take it.
/// </summary>
internal sealed class ShotSensor : InteractableObject
{
    public PhysicsBody Range = null!;

    public override void PostLoad() => Range.StartCollisionTracking(PhysicsBodyType.Snapper);
}
