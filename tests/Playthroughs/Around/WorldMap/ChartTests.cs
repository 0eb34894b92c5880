/*
 * Samples the sea chart to prove that nothing which sails crosses land and that its animals, ice
 * and boats really move. The constructor opens the map for each test. Ship routes depend on where
 * the ship is moored, so they are fetched anew for every mooring, while the boats' and shoals'
 * courses are closed loops sampled by share. Both kinds of path go through AssertAfloat, which
 * looks for ground beneath a point.
 */
using Marrowvale.Content.Main;
using Marrowvale.Content.Map;
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Playthroughs.Around.WorldMap;

public sealed class ChartTests : IDisposable
{
    private readonly TestWorld _world = new();

    public ChartTests() => _world.StartOnMap();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_route_leads_from_every_mooring_to_every_other_and_none_crosses_land()
    {
        var start = MapStartComponent.Instance;
        Assert.Equal(GameScene.WorldNames, MapIsland.All.Select(island => island.World));
        foreach (var from in MapIsland.All)
        {
            start.SetShipPositionIndex(from.Index);
            var routes = start.GetAllBelow<MapTrack>();
            // The order matters as well as the count: the Zip below pairs each route with its
            // island by position alone.
            Assert.Equal(Enumerable.Range(0, 9), routes.Select(route => route.GetProjectIndex()));
            foreach (var (route, to) in routes.Zip(MapIsland.All))
            {
                // Distances outside the route are held to its ends, so -1 gives the ship's place
                // and 1000 the destination's mooring.
                Assert.Equal(start.GetShip().GetPosition(), route.GetPosition(-1));
                Assert.InRange(
                    Vec3.Distance(Chart.ToWorld(to.Mooring, to.MooringHeight), route.GetPosition(1000)),
                    0,
                    0.001f
                );
                for (var along = 0f; along < route.GetLength(); along += 0.5f)
                {
                    // The route's own height is taken off, scaled to world units, before the point
                    // is tested for land.
                    AssertAfloat(
                        route.GetPosition(along) + Vec3.Down * (route.GetHeight(along) * Chart.Scale),
                        route.Node
                    );
                }
            }
        }
    }

    [Fact]
    public void Boats_and_shoals_keep_to_the_water_all_the_way_round()
    {
        // Obstacles are given in chart coordinates; two opposite corners of each are converted so
        // that they can be compared with course points in the world.
        var sights = SeaLife
            .Obstacles()
            .Select(area => Rect.FromCorners(Chart.ToWorld(area.Min).XY, Chart.ToWorld(area.Max).XY))
            .ToList();
        foreach (var course in Stage.FindAll<MapTrackMaster>())
        {
            // Steps of 0.004 give about 250 points on each course, whatever its length.
            for (var share = 0f; share < 1; share += 0.004f)
            {
                var point = course.GetPosition(share);
                AssertAfloat(point, course.Node);
                Assert.False(
                    sights.Exists(sight => sight.Contains(point.XY)),
                    $"{course.Name} runs aground at {point}."
                );
            }
        }
    }

    [Fact]
    public void Birds_ice_and_boats_move_by_themselves_and_fish_swim_head_first()
    {
        Node[] fish = [.. Stage.FindAll<MapCompany>().SelectMany(shoal => shoal.m_Entities)];
        Node[] things =
        [
            .. fish,
            .. Stage.FindAll<BirdEntity>().Select(bird => bird.Node),
            .. Stage.FindAll<MapIce>().Select(ice => ice.m_Transform),
            .. Stage.FindAll<MapSimpleLine>().SelectMany(line => line.m_Transforms),
        ];
        // The nodes serve as keys, so one that appeared in two of the groups above would make this
        // throw.
        var before = things.ToDictionary(thing => thing, thing => thing.Position);
        _world.Run(0.5f);

        // The lower bound catches things that stand still, the upper one things that jump across
        // the chart.
        Assert.All(things, thing => Assert.InRange(Vec3.Distance(before[thing], thing.Position), 1e-4f, 8));
        // A fish's Right is the way its head points; up to 80 degrees from its path is allowed,
        // since it may turn during the half second.
        Assert.All(fish, one => Assert.InRange(Vec3.Angle(one.Right, one.Position - before[one]), 0, 80));
        Assert.All(
            Stage.FindAll<BirdEntity>(),
            bird => Assert.True(bird.Get<SpriteView>()!.Sprite != null && bird.Node.LocalPosition.Length < 2)
        );
    }

    private static void AssertAfloat(Vec3 point, Node course)
    {
        // The ray starts one unit above the point and runs down, both along the chart's own axes,
        // so that land level with the point is met too.
        var plumb = new Ray(point + Chart.Frame * Vec3.Up, Chart.Frame * Vec3.Down);
        foreach (var island in MapStartComponent.Instance.Node["Islands"].Children)
        {
            if (island["Ground"].Get<Collider>()!.Meet(plumb) is not null)
            {
                Assert.Fail($"{course.Path} crosses {island.Name}.");
            }
        }
    }
}
