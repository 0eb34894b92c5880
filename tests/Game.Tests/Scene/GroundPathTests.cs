/*
 * Checks how GroundPath finds a way through connected boxes, how a walker moves along it, and how
 * seeds are reserved. The constructor builds one area of five boxes and keeps them in _boxes in
 * the order they are listed, so the tests name a box by its index. Three boxes form the short way,
 * one is a detour far above them, and one has no connection at all.
 */
namespace Marrowvale.Game.Tests.Scene;

public sealed class GroundPathTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly List<GroundPathEntity> _boxes = [];
    private readonly GroundPath _area;

    /// <summary>A yard, a ramp above its right end, a terrace to the right of that, and an island. A detour leads around the ramp.</summary>
    public GroundPathTests() =>
        _area = Stage.Build(() =>
        {
            var area = new Node("Area").Add<GroundPath>();
            area.m_TestCollieder = new Node("Probe").Add(() => new CircleCollider { Radius = 0.01f });
            foreach (
                var box in (Rect[])
                    [new(0, 0, 6, 1), new(4, 1, 2, 3), new(7, 3, 4, 2), new(30, 0, 2, 2), new(0, 20, 9, 1)]
            )
            {
                var node = new Node("Box", area.Node) { Position = box.Center };
                _boxes.Add(node.Add<GroundPathEntity>());
                _boxes[^1].m_Collider = node.Add(() => new BoxCollider { Size = box.Size });
            }
            // Links are given only on the ramp and the detour. A path from the yard has to use
            // them in the other direction too.
            _boxes[4].m_Connections = [_boxes[0], _boxes[2]];
            _boxes[1].m_Connections = [_boxes[0], _boxes[2]];
            return area;
        });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_path_takes_the_shorter_chain_and_crosses_where_boxes_face_each_other()
    {
        Assert.Equal(_boxes[..3], _area.GetPathList(_boxes[0], _boxes[2]));

        // The start lies below the yard and is first brought to its edge at (1, 0). Yard and ramp
        // meet at y = 1. Ramp and terrace have a gap from x = 6 to 7 and face each other only
        // between y = 3 and 4.
        var points = _area.GetPath(new(1, -2), new(10, 4)).Positions;
        Near.Equal(new(1, 0), points[1], within: 0.02f);
        Assert.Equal((1, 1, 6, 7), (points[2].Y, points[3].Y, points[4].X, points[5].X));
        Assert.InRange(points[2].X, 4, 5);
        Assert.InRange(points[4].Y, 3, 3.5f);
        Assert.Equal([new(10, 4), new(10, 4)], points[6..]);
    }

    [Fact]
    public void Without_a_way_the_walker_goes_straight_and_stops_at_the_end()
    {
        var path = _area.GetPath(new(1, 0.5f), new(31, 0.5f));
        Assert.Contains(_world.Logged, entry => entry.Message.Contains("too long 2"));

        Assert.True(path.Move(10));
        Assert.Equal((new Vec2(11, 0.5f), false), (path.GetPosition(), path.IsOnEnd()));
        // The way is 30 long, so 10 and 20 reach the end exactly. That call and the next still
        // answer true; only the one after it says that the walk is over.
        Assert.Equal([true, true, false], [path.Move(20), path.Move(1), path.Move(1)]);
        Assert.Equal((new Vec2(31, 0.5f), true), (path.GetPosition(), path.IsOnEnd()));
    }

    [Fact]
    public void Only_unreserved_seeds_are_free_and_a_seed_that_has_gone_cannot_be_reserved()
    {
        var first = new Node().Add<BehaviourModelBase>();
        var second = new Node().Add<BehaviourModelBase>();
        _area.RegisterSeed(first);
        _area.RegisterSeed(second);
        _area.ReserveSeed(first, 1);
        // Registering a seed again must not wipe out its reservation.
        _area.RegisterSeed(first);
        Assert.Same(second, _area.GetFreeSeed());

        _area.UnregisterSeed(second);
        _area.ReserveSeed(second, 0);
        Assert.False(_area.ContainsFreeSeeds());
        // Reserving with -1 gives the seed free again.
        _area.ReserveSeed(first, -1);
        Assert.Same(first, _area.GetFreeSeed());
    }
}
