namespace Marrowvale.Game.Kits;

/// <summary>Finds the bodies of the snowman kit's brand, which stand now for one part and now for the whole snowman.</summary>
public static class SnowmanShapes
{
    public static bool IsSnowmanShape(this PhysicsBody body) =>
        body is ICompositorClickShape shape && shape.GetBrand() == CompositorClickPhysicsType.Snowman;

    public static bool IsSnowmanShape(this PhysicsBody body, PhysicsBodyType role) =>
        body.m_BodyType == role && body.IsSnowmanShape();

    /// <summary>Gives all of one role below a snowman another root, or none.</summary>
    public static void SetRoots(Node snowman, PhysicsBodyType role, Node? root)
    {
        foreach (var body in snowman.GetAllBelow<PhysicsBody>().Where(body => body.IsSnowmanShape(role)))
        {
            body.SetRoot(root);
        }
    }
}
