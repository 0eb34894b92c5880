using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Building;

/// <summary>The words for where an island's animals walk and find their food.</summary>
internal static class WalkingAreas
{
    // Boxes that touch would be crossed by their upper and lower edges, so each is drawn in by a hair.
    private const float Hair = 0.02f;
    private const float WidestGap = 0.5f;
    private const float KeepOffEdge = 0.2f;
    private const float LeastNook = 0.5f;
    private const float LeastWay = 0.15f;

    /// <summary>
    /// The island's one walking area, over wings of any floors. A wing's boxes are its markers of class "walk", or else
    /// its grounds. Call it once the wings are furnished.
    /// </summary>
    public static GroundPath AddWalkingArea(this Island island, params Floor[] wings)
    {
        // Outside the floors, since only one of them is active at a time.
        var area = new Node("WalkingArea", island.World);
        var boxes = wings.SelectMany(BoxesOf).ToList();
        island.Finishing += () =>
        {
            // Walkers take their depth from the ground under them, so behind a barn they would cross its wall.
            var notches = wings.SelectMany(wing => wing.Notches).Distinct().ToList();
            AddBoxes(area, boxes.SelectMany(box => Below(notches, box)));
        };

        var all = boxes.Aggregate((a, b) => a.Union(b));
        var home = area.MarkAt("Home", all.Center);
        return area.Add(() =>
            new GroundPath
            {
                m_TestCollieder = new Node("Probe", area).Add(() => new CircleCollider { Radius = Hair }),
                m_PerimeterPolygon = Region(
                    area,
                    MarkedAs("perimeter", wings).FirstOrDefault() ?? Corners(all.Grown(WidestGap))
                ),
                m_DragPerimeterPolygon = Region(
                    area,
                    MarkedAs("dragperimeter", wings).FirstOrDefault() ?? Corners(all.Grown(Floor.Height / 2))
                ),
                m_HomePoint = home,
                m_HomeCapsule = Bodies.Capsule(home, Vec2.Zero, Vec2.Zero, 0, PhysicsBodyType.Undefined, home),
            }
        );
    }

    /// <summary>Chicks without a home of their own go to this marker; within the radius they take its depth.</summary>
    public static void HomeAt(this GroundPath path, Node marker, float radius)
    {
        path.m_HomePoint.Position = marker.Position;
        path.m_HomeCapsule.m_Radius = radius;
    }

    /// <summary>
    /// On the ground of this whole floor, animals keep busy and fetch what food lies there. What is on a shelf or in
    /// water is out of their reach. Once to an island.
    /// </summary>
    public static void FeedsAnimals(this Floor floor)
    {
        var meadow = new Node("Meadow", floor.Things);
        meadow.Add(() => new FoodHub { m_Key = floor.Things.Get<PositionHub>()!.m_Key });
        meadow.Add<GardenActivityMarker>();
        floor.Island.Finishing += () =>
        {
            foreach (var ground in floor.Whole.GetAllBelow<GravityParentRedirect>(includeInactive: true))
            {
                // Only the ground itself leans back into the picture.
                if (ground.m_RedirectTransform == floor.Things && ground.Node.LocalAngles.X != 0)
                {
                    ground.m_RedirectTransform = meadow;
                }
            }
        };
    }

    private static IEnumerable<Rect> BoxesOf(Floor wing)
    {
        var drawn = MarkedAs("walk", [wing]).Select(outline => Rect.Around(outline)).ToList();
        var boxes =
            drawn.Count > 0 ? drawn : MarkedAs("ground", [wing]).Select(outline => Rect.Around(outline)).Select(Inset);
        return boxes.Select(box => box.Intersection(wing.Area)).Where(box => !box.IsEmpty);

        Rect Inset(Rect ground) =>
            Rect.Around([new(ground.Left, wing.Area.Bottom + KeepOffEdge), ground.Max + Vec2.Down * KeepOffEdge]);
    }

    private static IEnumerable<Vec2[]> MarkedAs(string role, Floor[] wings) =>
        from wing in wings
        from part in wing.Art.Descendants()
        where part.HasClass(role)
        select Array.ConvertAll(part.Outline, point => wing.NodeOf(part).Position.XY + point);

    /// <summary>
    /// Lowers a box where notches reach into it from above. Parts that differ little become one, since a way must not
    /// lead through many.
    /// </summary>
    private static List<Rect> Below(List<Notch> notches, Rect box)
    {
        var cuts = notches.FindAll(notch =>
            notch.Overlaps(box) && notch.IsOpen && notch.Bottom > box.Bottom + LeastWay
        );
        var stops = cuts.SelectMany(notch => (float[])[notch.Left, notch.Right])
            .Where(x => x > box.Left && x < box.Right)
            .Append(box.Left)
            .Append(box.Right)
            .Distinct()
            .Order()
            .ToList();
        var parts = new List<Rect>();
        foreach (var (left, right) in stops.Zip(stops.Skip(1)))
        {
            var top = cuts.Where(notch => notch.Left < right && notch.Right > left)
                .Select(notch => notch.Bottom)
                .Append(box.Top)
                .Min();
            var part = new Rect(left, box.Bottom, right - left, top - box.Bottom);
            if (parts is [.., var last] && AreAlike(last, part))
            {
                parts[^1] = last with { Width = right - last.Left, Height = MathF.Min(last.Height, part.Height) };
            }
            else
            {
                parts.Add(part);
            }
        }
        return parts;

        static bool AreAlike(Rect a, Rect b) =>
            MathF.Abs(a.Height - b.Height) < LeastNook || MathF.Min(a.Width, b.Width) < LeastNook;
    }

    private static void AddBoxes(Node area, IEnumerable<Rect> places)
    {
        var boxes = places.Select(box => box.Grown(-Hair)).Where(box => !box.IsEmpty).ToArray();
        var entities = Array.ConvertAll(boxes, box => AddBox(area, box));
        foreach (var (index, entity) in entities.Index())
        {
            entity.m_Connections =
            [
                .. entities.Where((_, other) => other < index && AreNeighbours(boxes[index], boxes[other])),
            ];
        }
    }

    private static GroundPathEntity AddBox(Node area, Rect box)
    {
        var node = area.MarkAt("Box", box.Center);
        var collider = node.Add(() => new BoxCollider { Size = box.Size });
        return node.Add(() => new GroundPathEntity { m_Collider = collider });
    }

    private static bool AreNeighbours(Rect a, Rect b)
    {
        var shared = a.Intersection(b);
        return MathF.Max(shared.Width, shared.Height) >= 0 && MathF.Min(shared.Width, shared.Height) > -WidestGap;
    }

    private static Vec2[] Corners(Rect box) => [box.Min, new(box.Right, box.Bottom), box.Max, new(box.Left, box.Top)];

    private static PhysicsPolygon Region(Node area, Vec2[] outline) =>
        Bodies.Polygon(area, outline, PhysicsBodyType.Undefined, area);
}
