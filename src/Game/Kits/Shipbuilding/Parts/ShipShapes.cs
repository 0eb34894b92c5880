namespace Marrowvale.Game.Kits;

/// <summary>Finds the bodies of the ship kit's brand, which stand now for one part and now for the whole ship.</summary>
public static class ShipShapes
{
    public static bool IsShipShape(this PhysicsBody body) =>
        body is ICompositorClickShape shape && shape.GetBrand() == CompositorClickPhysicsType.Ship;

    public static bool IsShipShape(this PhysicsBody body, PhysicsBodyType role) =>
        body.m_BodyType == role && body.IsShipShape();

    /// <summary>Gives all of one role below a ship another root, or none.</summary>
    public static void SetRoots(Node ship, PhysicsBodyType role, Node? root)
    {
        foreach (var body in ship.GetAllBelow<PhysicsBody>().Where(body => body.IsShipShape(role)))
        {
            body.SetRoot(root);
        }
    }
}
