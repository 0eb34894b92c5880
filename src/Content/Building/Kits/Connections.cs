namespace Marrowvale.Content.Building;

/// <summary>Slots and plugs: where the parts of a kit meet, with the dots and dashes that show it.</summary>
internal static class Connections
{
    private const float DotInFront = 3;
    private const float LineWidth = 0.16f;

    /// <summary>A part's depth in a slot whose drawing has no "data-z".</summary>
    private const float SlotInFront = 0.05f;

    private static readonly Template Line = new("ConnectionLine", BuildLine);

    /// <summary>For lines of dashes; one length of its texture is one dash and one gap.</summary>
    public static Material Dashes() => new() { Texture = Station.Drawing["Dash"].Sprite.Texture };

    /// <summary>Makes a slot of every marker of class "slot", as its attributes say.</summary>
    public static T WithSlots<T>(this T thing)
        where T : Thing
    {
        var markers = thing.Art.Descendants().Where(part => part.HasClass("slot")).ToList();
        foreach (var marker in markers)
        {
            var node = thing.NodeOf(marker);
            var takes =
                marker.Attribute("data-takes") ?? throw new ContentException($"{marker.Name} needs data-takes.");
            node.LocalPosition = node.LocalPosition.WithZ(marker.Number("data-z") ?? -SlotInFront);
            node.AddSlot<CompositorSnapperHolder>(takes).m_ShowOnSnap = Named(marker, "data-shows");
        }
        foreach (var marker in markers)
        {
            thing.NodeOf(marker).Get<SnapperHolder>()!.m_ConcurentSnapperHolders =
            [
                .. Named(marker, "data-rivals").Select(rival => rival.Get<SnapperHolder>()!),
            ];
        }
        return thing;

        Node[] Named(ArtPart marker, string attribute) =>
            [.. (marker.Attribute(attribute)?.Split(' ') ?? []).Select(name => thing[name])];
    }

    /// <summary>
    /// Makes one node a slot of any class, for the parts that have a plug of a name. It also takes them at its markers
    /// "Reach...", which are where a large part is seen.
    /// </summary>
    public static T AddSlot<T>(this Node slot, string takes)
        where T : CompositorSnapperHolder, new()
    {
        AddReach<CompositorSnapperHolderPhysicsCircle>(slot, PhysicsBodyType.SnapperHolder, slot);
        foreach (var place in slot.Children.Where(part => part.Name.StartsWith("Reach", StringComparison.Ordinal)))
        {
            AddReach<CompositorSnapperHolderPhysicsCircle>(place, PhysicsBodyType.SnapperHolder, slot);
        }
        return slot.Add(() =>
            new T
            {
                m_SnapTransforms = [slot],
                m_SnapTransformName = takes,
                m_Marker = AddDot<CompositorConnectionMarker>(slot, "SlotDot"),
                m_ParameterObject = new DataSnapperHolder { m_Effect = ParticleType.ClothesWear },
            }
        );
    }

    /// <summary>Gives a part its snapper, and a reach and a dot at each marker of class "plug".</summary>
    public static CompositorSnapper AddPlugs(Thing part, Type snapperClass)
    {
        foreach (var plug in part.Art.Descendants().Where(marker => marker.HasClass("plug")).Select(part.NodeOf))
        {
            plug.LocalPosition = plug.LocalPosition.WithZ(0);
            AddReach<CompositorSnapperPhysicsCircle>(plug, PhysicsBodyType.Snapper, part);
            AddDot<CompositorSnapperConnectionMarker>(plug, "PlugDot");
        }
        var snapper = (CompositorSnapper)part.Root.Add(snapperClass);
        snapper.m_LineTemplate = Line;
        return snapper;
    }

    /// <summary>Two circles: one is asked when the finger lifts, and the other reports contacts on the way there.</summary>
    private static void AddReach<T>(Node on, PhysicsBodyType role, Node owner)
        where T : CompositorConnectionPhysicsCircle, new()
    {
        var reach = new Node("Connection", on);
        foreach (var each in (PhysicsBodyType[])[role, PhysicsBodyType.DynamicInteraction])
        {
            reach.Add(() =>
                new T
                {
                    m_BodyType = each,
                    m_Root = owner,
                    m_Radius = Station.Reach,
                }
            );
        }
    }

    public static T AddDot<T>(Node on, string picture)
        where T : CompositorConnectionMarker, new()
    {
        var node = new Node("Marker", on) { LocalPosition = Vec3.Back * DotInFront };
        var dot = Station.Drawing[picture].Show(node).Get<SpriteView>()!;
        dot.Enabled = false;
        dot.Node.LocalScale = Vec3.Zero;
        return node.Add(() => new T { m_SpriteRenderer = dot });
    }

    public static Node AddDashes(Node line) =>
        line.Add(() => new LineView { Width = LineWidth, Material = Dashes() }).Node;

    private static Node BuildLine() => AddDashes(new Node()).Add<CompositorConnectionLine>().Node;
}
