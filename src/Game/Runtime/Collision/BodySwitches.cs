namespace Marrowvale.Game.Runtime;

/// <summary>Takes a whole branch out of reach, or gives it back.</summary>
public static class BodySwitches
{
    /// <summary>Switches every body on and below a node under the owner's key.</summary>
    public static void EnableBodiesBelow(this Identified owner, Node below, bool enabled) =>
        below.EnableBodies(enabled, owner.HashKey());

    /// <summary>
    /// Switches every body on and below a node under a key. That includes hidden ones: a folded look is not seen while
    /// its key is lifted, and a floor that is being left finishes its business while it is already off.
    /// </summary>
    public static void EnableBodies(this Node below, bool enabled, string key)
    {
        foreach (var body in below.GetAllBelow<PhysicsBody>(includeInactive: true))
        {
            if (body.m_Initialized || body.Node.IsActive)
            {
                body.EnableBy(enabled, key);
            }
            // What was never shown takes part from its first frame on, and must not before.
            else if (enabled)
            {
                body.GetHash().Remove(key);
            }
            else
            {
                body.GetHash().Add(key);
            }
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
