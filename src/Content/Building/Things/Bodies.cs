namespace Marrowvale.Content.Building;

/// <summary>Collision bodies from drawn shapes. Each is a node of its own that stands for its owner.</summary>
internal static class Bodies
{
    /// <summary>Half of what a small finger needs.</summary>
    public const float SmallestRadius = 0.35f;

    private const float Forgiveness = 0.08f;
    private const float LargestRounded = 1.2f;

    /// <summary>
    /// A marker's own shape: a circle, a line (a capsule as thick as its stroke) or a polygon. A picture gets a
    /// capsule around it, or its hull if it is so large that a capsule would fit badly.
    /// </summary>
    public static PhysicsBody Shaped(Node on, ArtPart shape, PhysicsBodyType role, Node owner)
    {
        var outline = shape.Outline;
        var box = shape.Bounds;
        if (!shape.IsMarker)
        {
            return MathF.Min(box.Width, box.Height) > LargestRounded
                ? Polygon(on, outline, role, owner)
                : Around(on, box, role, owner);
        }
        return outline switch
        {
            [] => Circle(on, Vec2.Zero, SmallestRadius, role, owner),
            [var a, var b] => Capsule(on, a, b, HalfStroke(shape), role, owner),
            _ when shape.Number("r") is not null => Circle(on, box.Center, box.Width / 2, role, owner),
            _ => Polygon(on, outline, role, owner),
        };
    }

    public static PhysicsSingleCircle Circle(Node on, Vec2 centre, float radius, PhysicsBodyType role, Node owner) =>
        NewNode(on, centre, role)
            .Add(() =>
                new PhysicsSingleCircle
                {
                    m_BodyType = role,
                    m_Root = owner,
                    m_Radius = radius,
                }
            );

    public static PhysicsCapsule Capsule(Node on, Vec2 a, Vec2 b, float radius, PhysicsBodyType role, Node owner)
    {
        var node = NewNode(on, a, role);
        return node.Add(() =>
            new PhysicsCapsule
            {
                m_BodyType = role,
                m_Root = owner,
                m_Radius = radius,
                m_AObject = node,
                m_BObject = new Node("End", node) { LocalPosition = b - a },
            }
        );
    }

    public static PhysicsPolygon Polygon(Node on, Vec2[] outline, PhysicsBodyType role, Node owner)
    {
        var node = NewNode(on, Vec2.Zero, role);
        // The collider only holds the outline, so it stays out of the ground's queries.
        var collider = node.Add(() => new PolygonCollider { Points = outline, Enabled = false });
        return role == PhysicsBodyType.Click && owner.Has<DynamicObject>()
            ? node.Add<TurningPolygon>(SetUp)
            : node.Add<PhysicsPolygon>(SetUp);

        void SetUp(PhysicsPolygon body)
        {
            body.m_BodyType = role;
            body.m_Root = owner;
            body.m_Collider = collider;
        }
    }

    private static PhysicsCapsule Around(Node on, Rect box, PhysicsBodyType role, Node owner)
    {
        var half = MathF.Min(box.Width, box.Height) / 2;
        var reach = box.Size / 2 - Vec2.One * half;
        var radius = MathF.Max(half + Forgiveness, SmallestRadius);
        return Capsule(on, box.Center - reach, box.Center + reach, radius, role, owner);
    }

    private static float HalfStroke(ArtPart line) =>
        line.Number("stroke-width") is > 10 and var width ? width / 2 / Sprite.ArtPixelsPerUnit : SmallestRadius;

    private static Node NewNode(Node on, Vec2 at, PhysicsBodyType role) =>
        new(on.FreeName($"{role}Body"), on) { LocalPosition = at };
}
