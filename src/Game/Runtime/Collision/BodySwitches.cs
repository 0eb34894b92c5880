namespace Marrowvale.Game.Runtime.Collision;

/// <summary>Takes a whole branch out of reach, or gives it back.</summary>
public static class BodySwitches
{
    /// <summary>Switches every body on and below a node under the owner's key.</summary>
    public static void EnableBodiesBelow(this Component owner, Node below, bool enabled)
    {
        // Inactive ones too: a floor that is being left finishes its business while it is already off.
        foreach (var body in below.GetAllBelow<PhysicsBody>(includeInactive: true))
        {
            body.EnableBy(enabled, owner.HashKey());
        }
    }

    /// <summary>Switches off all of these bodies that are not for fingers, under the owner's key.</summary>
    public static void LeaveOnlyTouch(this Component owner, IEnumerable<PhysicsBody> bodies)
    {
        foreach (var body in bodies.Where(body => body.m_BodyType != PhysicsBodyType.Click))
        {
            body.EnableBy(false, owner.HashKey());
        }
    }
}
