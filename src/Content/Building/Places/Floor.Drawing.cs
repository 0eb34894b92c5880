namespace Marrowvale.Content.Building;

// Reads the classes and attributes in a floor's drawing.
internal sealed partial class Floor
{
    private const float ZoomFade = 6;
    private const float DriftSpeed = 0.15f;

    private readonly List<Node> _standing = [];
    private readonly List<Node> _covers = [];
    private readonly List<PolygonCollider> _waterlines = [];

    /// <summary>Where the ground of the whole floor was cut away, once all is built.</summary>
    public IReadOnlyList<Notch> Notches { get; private set; } = [];

    /// <summary>Cuts the ground away behind what stands on it.</summary>
    public void CutNotches()
    {
        List<Floor> wings = [this];
        while (wings[^1].NextWing is { } next)
        {
            wings.Add(next);
        }
        var standing = wings
            .SelectMany(wing => wing._standing.Except(wing._covers))
            .Where(node => node.IsWithin(Whole));
        var notches = Notch.CutAll(this, standing);
        wings.ForEach(wing => wing.Notches = notches);
        wings.ForEach(wing => wing._waterlines.ForEach(Grounds.Level));
    }

    /// <summary>Measures the scenery, now that nothing more is added to it.</summary>
    public void Finish()
    {
        foreach (var node in _standing.Where(node => node.IsWithin(Whole)))
        {
            var depths = node.Subtree().Select(part => part.Position.Z).ToList();
            if (!node.Subtree().Exists(part => part.Has<Drawable>()))
            {
                continue;
            }
            var thickness = node.Position.Z - depths.Min();
            if (TablePosition.TopsOf(node) is [_, ..] tops)
            {
                node.Add(() => new TablePosition { m_Distance = thickness, Tops = tops });
            }
            else
            {
                node.Add(() => new StaticPosition { m_Distance = thickness });
            }
        }
        OffScreenRest.AddTo(this);
        CheckGround();
        NextWing?.Finish();
    }

    private void ReadDrawing(ArtPart drawing)
    {
        foreach (var (part, node) in drawing.Children.Select(part => (part, NodeOf(part))))
        {
            if (part.Number("data-z") is { } z)
            {
                node.Position = node.Position.WithZ(z);
            }
        }
        ReadParts(this, drawing);
        ReadProfile();
    }

    private void ReadParts(Piece piece, ArtPart parent)
    {
        foreach (var part in parent.Children)
        {
            var node = piece.NodeOf(part);
            ReadDepth(node, part);
            if (part.HasClass("carries"))
            {
                Grounds.Carry(Thing.Over(piece, part));
                continue;
            }
            ReadRole(node, part);
            ReadParts(piece, part);
        }
    }

    private void ReadDepth(Node node, ArtPart part)
    {
        if (part.HasClass("stands"))
        {
            Stand(node);
        }
        else if (part.HasClass("covers"))
        {
            Stand(node);
            _covers.Add(node);
        }
        else if (part.HasClass("front"))
        {
            node.Position = node.Position.WithZ(node.Position.Z - Depths.Backdrop + Depths.Foreground);
        }
    }

    private void ReadRole(Node node, ArtPart part)
    {
        if (Grounds.KindOf(part) is { } kind)
        {
            var ground = part.Number("data-line") is { } line
                ? Grounds.AddLine(node, part.Outline, line / Sprite.ArtPixelsPerUnit, kind, ThingsIn(part, kind))
                : Grounds.Add(node, part.Outline, kind, ThingsIn(part, kind));
            if (kind != GroundKind.Shelf)
            {
                Grounds.Lean(ground, this);
                if (part.Number("data-line") is not null)
                {
                    _waterlines.Add(ground);
                }
            }
            else
            {
                if (part.Number("data-above") is { } above)
                {
                    Grounds.CatchAbove(node, part.Outline, above / Sprite.ArtPixelsPerUnit, ground);
                }
                if (part.Number("data-below") is { } below)
                {
                    Grounds.CatchBelow(node, part.Outline, below / Sprite.ArtPixelsPerUnit, ground);
                }
            }
        }
        if (part.HasClass("toy"))
        {
            Island.FirstState.Add(part.Name.Split('-')[0], node, this);
        }
        if (part.HasClass("blocks"))
        {
            Bodies.Shaped(node, part, PhysicsBodyType.InteractionBlock, node);
        }
        if (part.HasClass("drifts"))
        {
            Drift(node, part.Number("data-speed") ?? DriftSpeed);
        }
        if (part.Number("data-parallax") is { } share)
        {
            FollowCamera(node, share);
        }
        if (part.Number("data-zoom") is { } extra)
        {
            AddZoomZone(node, part, extra);
        }
    }

    /// <summary>Water keeps what lies in it under a hub of its own, which wets, foams or muddies whoever bathes.</summary>
    private Node ThingsIn(ArtPart ground, GroundKind kind)
    {
        if (kind is not (GroundKind.Pool or GroundKind.Ocean))
        {
            return Things;
        }
        var water = new Node(Things.FreeName($"In{ground.Name}"), Things);
        PositionHub hub =
            ground.HasClass("foamy") ? water.Add<PutosPositionHub>()
            : ground.HasClass("muddy")
                ? water.Add(() => new PutosPositionHub { m_PutosType = PutosSpriteType.BrownDirt })
            : water.Add<WetPositionHub>();
        hub.m_Key = Things.Get<PositionHub>()!.m_Key;
        return water;
    }

    private void Stand(Node node)
    {
        node.Position = node.Position.WithZ(DepthAt(node.Position.Y));
        _standing.Add(node);
    }

    private void Drift(Node sky, float speed) =>
        sky.Add(() =>
            new CloudsMover
            {
                m_Speed = speed,
                m_Renderers = [.. sky.Children.Select(cloud => cloud.Get<Drawable>()).OfType<Drawable>()],
                m_L = Whole.MarkAt("CloudsLeft", new(Area.Left - Bleed, 0)),
                m_R = Whole.MarkAt("CloudsRight", new(Area.Right + Bleed, 0)),
            }
        );

    private void FollowCamera(Node layer, float share)
    {
        var parallax = Root.Get<Paralax>() ?? Root.Add<Paralax>(AimAtCentre);
        parallax.m_Transforms.Add(layer);
        parallax.m_Speeds.Add(share);

        void AimAtCentre(Paralax made)
        {
            made.m_Camera = Island.Camera;
            made.m_ParalaxCenter = Whole.MarkAt("Centre", Area.Center);
        }
    }

    private void AddZoomZone(Node marker, ArtPart line, float extra)
    {
        var zone = Island.Rig.MarkAt("Zoom", Vec3.Zero);
        var from = marker.Position.X + line.Bounds.Left;
        var to = marker.Position.X + line.Bounds.Right;
        zone.Add(() =>
            new CameraZoomerEntity
            {
                m_A = zone.MarkAt("A", new(from, Area.Center.Y)),
                m_B = zone.MarkAt("B", new(to, Area.Center.Y)),
                m_MaxDistance = ZoomFade,
                m_ZoomSize = extra,
            }
        );
    }

    private void ReadProfile()
    {
        var lowest = LineOfClass("lowest");
        var highest = LineOfClass("highest");
        if (lowest is null && highest is null)
        {
            return;
        }
        var profile = Island.Rig.MarkAt("Profile", Vec3.Zero);
        profile.Add(() =>
            new CameraFloorerEntity
            {
                m_Floor = Index,
                m_TransformsMin = [.. (lowest ?? [Area.Min]).Select(point => profile.MarkAt("Min", point))],
                m_TransformsMax = [.. (highest ?? [Area.Max]).Select(point => profile.MarkAt("Max", point))],
            }
        );
    }

    private IEnumerable<Vec2>? LineOfClass(string name) =>
        Art.Descendants().FirstOrDefault(part => part.HasClass(name)) is { } line
            ? line.Outline.Select(point => NodeOf(line).Position.XY + point).OrderBy(point => point.X)
            : null;

    /// <summary>A thing let go at the very bottom of the floor must find ground, or a way ashore.</summary>
    private void CheckGround()
    {
        const float Step = 0.25f;
        var grounds = Array.FindAll(
            Whole.GetAllBelow<Collider>(includeInactive: true),
            collider => collider.Node.Layer is GroundLayers.Ground or GroundLayers.Offshore or GroundLayers.Reserve
        );
        var lowest = LineOfClass("lowest")?.ToArray() ?? [Area.Min];
        for (var x = Area.Left + Step; x < Area.Right; x += Step)
        {
            var point = new Vec2(x, CameraFloorerEntity.Calc(x, lowest) + 0.1f);
            if (!Array.Exists(grounds, ground => ground.Contains(point)))
            {
                throw new ContentException(
                    $"Floor {Index} of {Island.Name} has no ground at its lower edge at x = {x * Sprite.ArtPixelsPerUnit} px."
                );
            }
        }
    }
}
