namespace Marrowvale.Content.Building;

/// <summary>A toy that is a part of a kit: it lives in a slot, and its markers of class "slot" hold further parts.</summary>
internal class KitPart : Toy
{
    private const float OutlineWidth = 0.1f;
    private const float OutlineDash = 0.3f;

    private readonly CompositorClickPhysicsType _brand;

    /// <param name="art">The drawing, with a marker of class "plug".</param>
    /// <param name="behaviour">Its kit's <see cref="CompositorObjectBehaviourModel"/>.</param>
    /// <param name="brand">The brand of its touch shapes.</param>
    /// <param name="snapper">A subclass of <see cref="CompositorSnapper"/>, if its kit has one.</param>
    /// <param name="asMeshes">For parts that are painted or merged.</param>
    public KitPart(
        ArtPart art,
        Type behaviour,
        CompositorClickPhysicsType brand,
        Type? snapper = null,
        bool asMeshes = false
    )
        : base(art, behaviour, asMeshes: asMeshes)
    {
        _brand = brand;
        Object.m_OnlySelfTracking = true;
        Snapper = Connections.AddPlugs(this, snapper ?? typeof(CompositorSnapper));
        var plug = art.Descendants().First(marker => marker.HasClass("plug"));
        this.WithSlots().Sounds(PickSounds.Wood, DropSounds.Wood).HeldBy(plug.Name);
    }

    public CompositorSnapper Snapper { get; }

    /// <summary>Its touch shapes obey a root that a finished build gives them.</summary>
    public bool RootPriority { get; init; }

    /// <summary>Makes the part a ghost, which no finger can take, and draws dashes round a marker shape.</summary>
    public LineView AsGhost(string outline = "Outline")
    {
        this.Untouchable();
        var points = Art[outline].Outline;
        return this[outline]
            .Add(() =>
                new LineView
                {
                    Points = [.. points.Append(points[0]).Select(point => (Vec3)point)],
                    UsesWorldSpace = false,
                    Width = OutlineWidth,
                    TextureLength = OutlineDash,
                    Material = Connections.Dashes(),
                }
            );
    }

    /// <summary>Like <see cref="Thing.AddBodies"/>, but the bodies are of the kit's own classes and brand.</summary>
    public PhysicsBody[] AddKitBodies(PhysicsBodyType role, string? shape = null) =>
        Array.ConvertAll(AddBodies(role, shape), Branded);

    protected override void AddTouchBodies() => AddKitBodies(PhysicsBodyType.Click);

    private PhysicsBody Branded(PhysicsBody plain)
    {
        var node = plain.Node;
        var role = plain.m_BodyType;
        PhysicsBody branded = plain switch
        {
            PhysicsPolygon polygon => node.Add(() =>
                new CompositorClickPhysicsPolygon
                {
                    m_Collider = polygon.m_Collider,
                    m_Brand = _brand,
                    m_RootPriority = RootPriority,
                }
            ),
            PhysicsCapsule capsule => Capsule(node, capsule.m_BObject, capsule.m_Radius),
            _ => Capsule(node, node, ((PhysicsSingleCircle)plain).m_Radius),
        };
        plain.DestroyNow();
        branded.m_BodyType = role;
        branded.m_Root = Root;
        return branded;
    }

    private CompositorClickPhysicsCapsule Capsule(Node from, Node to, float radius) =>
        from.Add(() =>
            new CompositorClickPhysicsCapsule
            {
                m_AObject = from,
                m_BObject = to,
                m_Radius = radius,
                m_Brand = _brand,
                m_RootPriority = RootPriority,
            }
        );
}
