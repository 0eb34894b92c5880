namespace Marrowvale.Playing;

/// <summary>Finds where a finger must come down to reach a thing, by asking the game's own picking.</summary>
internal static class TouchPoints
{
    private const int Rings = 4;

    /// <summary>Points of a unit square, from its middle outwards.</summary>
    private static readonly Vec2[] Tries =
    [
        .. from x in Enumerable.Range(-Rings, 2 * Rings + 1)
        from y in Enumerable.Range(-Rings, 2 * Rings + 1)
        orderby x * x + y * y
        select new Vec2(x, y) / (2 * Rings + 1),
    ];

    public static Vec2? Find(Node node)
    {
        CameraControll.Instance.RefreshMomentalPhysics();
        var bodies = BodiesOf(node);
        return bodies
            .Select(BodyShapes.BoxOf)
            .SelectMany(box => Tries.Select(share => box.Center + share * box.Size))
            .Where(point =>
                IsOnScreen(point) && InputProcess.TouchableAt(point) is [var first, ..] && bodies.Contains(first)
            )
            .Cast<Vec2?>()
            .FirstOrDefault();
    }

    public static string WhyNot(Node node) =>
        BodiesOf(node).Count == 0 ? $"{node.Name} has no Click body that is switched on."
        : InputProcess.TouchableAt(node.Middle) is [var first, ..]
            ? $"{first.GetRoot().Name} is in front of {node.Name}."
        : $"{node.Name} at {node.Position} is blocked or off the screen, or its body was not refreshed after a move.";

    /// <summary>Its own bodies; only if it has none, those of its parts.</summary>
    private static List<PhysicsBody> BodiesOf(Node node)
    {
        var owner = InteractableObject.StaticGetParentObject(node);
        var below = node.GetAllBelow<PhysicsBody>()
            .Where(body => body.m_BodyType == PhysicsBodyType.Click && body.IsEnabled())
            .Where(body => InteractableObject.StaticGetParentObject(body.Node) == owner)
            .ToList();

        // An instrument's parts take their bodies along to the player's hands and feet.
        var holder = node.Parent == null ? null : InteractableObject.StaticGetParentObject(node.Parent);
        var own = (holder?.Node ?? node)
            .GetAllBelow<PhysicsBody>()
            .Where(body => body.m_BodyType == PhysicsBodyType.Click && body.IsEnabled() && body.GetRoot() == node)
            .ToList();
        return own.Count > 0 ? own : below;
    }

    private static bool IsOnScreen(Vec2 point) =>
        new Rect(0, 0, 1, 1).Contains(CameraControll.Instance.WorldToViewportPoint(point).XY);
}
