namespace Marrowvale.Content.Building;

/// <summary>The kinds of ground. Each is also, in lower case, a class for a marker in a drawing.</summary>
internal enum GroundKind
{
    /// <summary>A band with depth: a thing let go inside it stays, one above it falls to its upper edge.</summary>
    Ground,

    /// <summary>A line, or the top of a table, at the depth of the picture it belongs to.</summary>
    Shelf,
    Sand,
    Pool,
    Ocean,
    Clouds,

    /// <summary>Nothing stays here: it goes to the nearest ground.</summary>
    Offshore,
}

/// <summary>Turns outlines into the colliders that falling things ask for.</summary>
internal static class Grounds
{
    private const float LineAbove = 0.02f;
    private const float LineBelow = 0.04f;
    private const float LineThickness = 0.08f;
    private const float NearMiss = 0.45f;
    private const float SoftInFront = 0.01f;

    /// <summary>
    /// A thing that is put down stands in front of older ones, whose depths a save rounds to a thousandth.
    /// </summary>
    private const float NewerInFront = 0.0004f;

    private static readonly Dictionary<GroundKind, Softness> Soft = new()
    {
        [GroundKind.Sand] = new(SubLayerType.Sand, DropSounds.Hay, ParticleType.FRS_DirtSplashEffectWidth),
        [GroundKind.Pool] = new(SubLayerType.Pool, CastleSounds.WaterSplash, ParticleType.FRS_WaterSplashEffectWidth),
        [GroundKind.Ocean] = new(
            SubLayerType.Ocean,
            CastleSounds.WaterSplashStronger,
            ParticleType.DRG_WaterSplash2_Width
        ),
        [GroundKind.Clouds] = new(SubLayerType.Clouds, DropSounds.Clothes, ParticleType.DRG_CloudSplashEffect1_Width),
    };

    public static GroundKind? KindOf(ArtPart part) =>
        Enum.GetValues<GroundKind>()
            .Cast<GroundKind?>()
            .FirstOrDefault(kind => part.HasClass($"{kind}".ToLowerInvariant()));

    /// <summary>
    /// Makes every ground marker of a piece a shelf that travels with it, as on a deck or a platform.
    /// </summary>
    /// <returns>The node that takes what lands there.</returns>
    public static Node Carry(Piece carrier)
    {
        var things = new Node("Things", carrier.Root);
        things.Add<PositionHub>();
        foreach (var part in carrier.Art.Descendants().Where(part => KindOf(part) is not null))
        {
            var node = carrier.NodeOf(part);
            var ground = Add(node, part.Outline, KindOf(part)!.Value, things);
            if (part.Number("data-below") is { } below)
            {
                CatchBelow(node, part.Outline, below / Sprite.ArtPixelsPerUnit, ground);
            }
        }
        return things;
    }

    /// <summary>Adds a collider below a marker, at the marker's depth.</summary>
    /// <param name="marker">The node that the outline is measured from.</param>
    /// <param name="outline">An area, or the two ends of a line.</param>
    /// <param name="kind">The kind of ground.</param>
    /// <param name="things">The parent of what lands here.</param>
    public static PolygonCollider Add(Node marker, Vec2[] outline, GroundKind kind, Node things)
    {
        if (outline.Length < 2)
        {
            throw new ContentException($"{marker.Name} is marked as {kind}, so it must be a line or a shape.");
        }
        var collider = AddCollider(
            marker,
            "Ground",
            outline.Length == 2 ? Band(outline, LineAbove, LineBelow) : outline
        );
        var node = collider.Node;
        if (kind == GroundKind.Offshore)
        {
            node.Layer = GroundLayers.Offshore;
            node.Add<GravityOffshore>();
            return collider;
        }

        var floats = kind is GroundKind.Pool or GroundKind.Ocean or GroundKind.Clouds;
        var bottom = floats ? ObjectBottomType.Body : ObjectBottomType.Ground;
        node.Layer = GroundLayers.Ground;
        node.LocalPosition += Vec3.Back * (kind == GroundKind.Shelf ? NewerInFront : 0);
        node.Add(() => new GravityParentRedirect { m_RedirectTransform = things, m_BottomType = bottom });
        if (Soft.TryGetValue(kind, out var softness))
        {
            Soften(kind == GroundKind.Sand ? node.Add<SandLayer>() : node.Add<GroundSubLayer>(), softness, bottom);
        }
        else if (outline.Length == 2)
        {
            CatchNearMisses(marker, outline, collider);
        }
        else
        {
            node.Add(() =>
                new GravityBetterFallPosition
                {
                    Count = 12,
                    Step = 0.06f,
                    UseOnlyThisCollider = true,
                }
            );
        }
        return collider;
    }

    /// <summary>Things that are let go up to a height above a table fall on it, and not on the ground behind.</summary>
    public static void CatchAbove(Node marker, Vec2[] outline, float height, Collider table)
    {
        var top = Rect.Around(outline);
        var left = new Vec2(top.Left, top.Top + LineAbove);
        var right = new Vec2(top.Right, top.Top + LineAbove);
        AddReserve(marker, [left, right, right + Vec2.Up * height, left + Vec2.Up * height], up: false, table);
    }

    /// <summary>
    /// Things that are let go up to so far below a shelf's line, as on a pedestal's front, hop up on it.
    /// </summary>
    public static void CatchBelow(Node marker, Vec2[] line, float height, Collider shelf) =>
        Lift(marker, Band(line, -LineBelow, height), shelf);

    /// <summary>Things that are let go within an outline hop up to whichever of some grounds is above them.</summary>
    public static void Lift(Node marker, Vec2[] outline, params Collider[] grounds) =>
        AddReserve(marker, outline, up: true, grounds);

    /// <summary>
    /// Things that would fall on an outline go to a ground beside it: to its nearest end, or near a point.
    /// </summary>
    public static Collider Lead(Node marker, Vec2[] outline, Collider ground, Vec2? near = null)
    {
        var zone = AddCollider(marker, "Way", outline);
        zone.Node.Layer = GroundLayers.Offshore;
        var end = new Node("End", zone.Node) { Position = ground.NearestPoint(near ?? zone.Bounds.Center.XY) };
        zone.Node.Add(() =>
            new GravityOffshoreToRandomLine
            {
                m_DestinationCollider = ground,
                m_Capsule = end.Add(() => new PhysicsCapsule { m_AObject = end, m_BObject = end }),
            }
        );
        return zone;
    }

    /// <summary>
    /// Water that holds things at one line, so that a drawn front can cover their lower parts. Things that are let go
    /// above or below the line, on the drawn water, go to the line.
    /// </summary>
    /// <param name="marker">The node that the outline is measured from.</param>
    /// <param name="outline">All of the drawn water.</param>
    /// <param name="depth">How far the line lies below the outline's top.</param>
    /// <param name="kind">The kind of ground.</param>
    /// <param name="things">The parent of what lands here.</param>
    public static PolygonCollider AddLine(Node marker, Vec2[] outline, float depth, GroundKind kind, Node things)
    {
        var line = Rect.Around(outline).Top - depth;
        var strip = Rect.Around(Half(Half(outline, line, keepsUpper: false), line - LineThickness, keepsUpper: true));
        var water = Add(
            marker,
            [strip.Min, new(strip.Right, strip.Bottom), strip.Max, new(strip.Left, strip.Top)],
            kind,
            things
        );
        AddReserve(marker, Half(outline, line, keepsUpper: true), up: false, water);
        AddReserve(marker, Half(outline, line - LineThickness, keepsUpper: false), up: true, water);
        return water;
    }

    /// <summary>Leans a collider back into a floor's ground, where higher on the screen is deeper.</summary>
    public static void Lean(PolygonCollider collider, Floor floor)
    {
        // Where grounds overlap the nearer node wins. With each node at its ground's upper edge, a pond wins over
        // the meadow around it, and a table over the ground it stands on.
        var node = collider.Node;
        var top = collider.Points.Max(point => point.Y);
        collider.Points = Array.ConvertAll(collider.Points, point => point + Vec2.Down * top);
        var origin = node.Position + Vec3.Up * top;
        node.Position = origin.WithZ(
            floor.DepthAt(origin.Y) - NewerInFront - (node.Has<GroundSubLayer>() ? SoftInFront : 0)
        );

        // The stretch undoes the foreshortening, so that the outline stays where it was drawn.
        var tilt = MathF.Atan(Depths.GroundSlope);
        node.LocalAngles = new(float.RadiansToDegrees(tilt), 0, 0);
        node.LocalScale = new(1, 1 / MathF.Cos(tilt), 1);
    }

    /// <summary>Holds all that floats at a line at one depth, so that the newest is in front.</summary>
    public static void Level(PolygonCollider waterline)
    {
        waterline.Node.LocalAngles = Vec3.Zero;
        waterline.Node.LocalScale = Vec3.One;
    }

    /// <summary>A child aims at a shelf, not above it, so a thing that is let go just below it hops up.</summary>
    private static void CatchNearMisses(Node marker, Vec2[] line, Collider shelf) =>
        CatchBelow(marker, line, NearMiss, shelf);

    private static void AddReserve(Node marker, Vec2[] outline, bool up, params Collider[] goals)
    {
        var reserve = AddCollider(marker, "Reserve", outline).Node;
        reserve.Layer = GroundLayers.Reserve;
        reserve.Add(() => new GravityUpReserve { Tolerance = [.. goals], Up = up });
    }

    /// <summary>The part of an outline above or below a height.</summary>
    private static Vec2[] Half(Vec2[] outline, float height, bool keepsUpper)
    {
        var half = new List<Vec2>();
        for (var i = 0; i < outline.Length; i++)
        {
            var a = outline[i];
            var b = outline[(i + 1) % outline.Length];
            if (a.Y == height || a.Y > height == keepsUpper)
            {
                half.Add(a);
            }
            if (a.Y > height != b.Y > height)
            {
                half.Add(Vec2.Lerp(a, b, (height - a.Y) / (b.Y - a.Y)));
            }
        }
        return [.. half];
    }

    private static PolygonCollider AddCollider(Node marker, string name, Vec2[] points) =>
        new Node(marker.FreeName(name), marker).Add(() => new PolygonCollider { Points = points });

    private static Vec2[] Band(Vec2[] line, float above, float below) =>
        [
            line[0] + Vec2.Up * above,
            line[1] + Vec2.Up * above,
            line[1] + Vec2.Down * below,
            line[0] + Vec2.Down * below,
        ];

    private static void Soften(GroundSubLayer layer, Softness softness, ObjectBottomType bottom)
    {
        (layer.m_SublayerType, layer.m_DropSound, layer.m_DropParticle) = softness;
        layer.m_WidthBottomType = bottom;
        layer.m_CharacterExpresion = softness.Type == SubLayerType.Sand ? ExpressionType.Default : ExpressionType.Laugh;
    }

    private sealed record Softness(SubLayerType Type, SoundType Sound, ParticleType Effect);
}
