using Marrowvale.Game.WorldMap;

namespace Marrowvale.Content.Map;

/// <summary>The ship's routes from every island to every other, planned once from the drawings.</summary>
[ProcessWide]
internal static class MapRoutes
{
    /// <summary>The distance over which the ship climbs to a mooring in the air.</summary>
    private const float Climb = 4.5f;

    /// <summary>Half the ship, and a little water to spare.</summary>
    private static readonly Vec2 Clearance = new(0.7f, 0.3f);

    private static readonly Lazy<Vec2[][][]> Plans = new(Plan);

    /// <summary>The routes that leave an island. The one back to itself is only its mooring, so a tap enters at once.</summary>
    public static Node From(MapIsland island, Node parent)
    {
        var routes = new Node("From" + island.Name, parent);
        foreach (var goal in MapIsland.All)
        {
            var route = new Node("To" + goal.Name, routes)
                .Add(() => new MapTrack { m_ToProjectIndex = goal.Index })
                .Node;
            AddPoints(route, Plans.Value[island.Index][goal.Index], island.MooringHeight, goal.MooringHeight);
        }
        return routes;
    }

    private static void AddPoints(Node route, Vec2[] points, float startHeight, float endHeight)
    {
        var climb = MathF.Min(Climb, Vec2.Distance(points[0], points[^1]));
        foreach (var point in points)
        {
            var height = MathF.Max(
                HeightAt(Vec2.Distance(points[0], point), climb, startHeight),
                HeightAt(Vec2.Distance(points[^1], point), climb, endHeight)
            );
            _ = new Node("Point", route) { Position = Chart.ToWorld(point, height), LocalScale = new(height, 1, 1) };
        }
    }

    private static float HeightAt(float fromMooring, float climb, float mooringHeight) =>
        Maths.SmoothStep(mooringHeight, 0, Maths.Clamp01(Maths.DivideOrZero(fromMooring, climb)));

    private static Vec2[][][] Plan()
    {
        MapIsland[] islands = [.. MapIsland.All.OrderBy(island => island.Index)];
        var land = islands.Select(island => Rect.Around(island.Coast)).Concat(SeaLife.Obstacles());
        var planner = new RoutePlanner(
            land.Select(shore => Rect.FromCenter(shore.Center, shore.Size + Clearance * 2)),
            islands.Select(island => island.Mooring)
        );
        return Array.ConvertAll(
            islands,
            from => Array.ConvertAll(islands, to => planner.Between(from.Index, to.Index))
        );
    }
}
