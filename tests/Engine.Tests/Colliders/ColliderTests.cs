/*
 * Casts rays, tests points and measures gaps against colliders in a world made afresh for each
 * test. The constructor lays down a polygon with a notched top around x = 10, which the ray and
 * point tests share. The gap and pick tests put their own shapes near the origin, away from it.
 */
namespace Marrowvale.Engine.Tests.Colliders;

public sealed class ColliderTests : IDisposable
{
    private const int Ground = 15;

    private readonly TestWorld _world = new();
    private readonly PolygonCollider _valley;

    public ColliderTests() =>
        _valley = new Node("Valley") { Layer = Ground, LocalPosition = new(10, 0) }.Add(() =>
            new PolygonCollider { Points = [(-2, 2), (0, 1), (2, 2), (2, 0), (-2, 0)] }
        );

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// One unit right of the centre the slope is 1.5 high, so a ray from 5 travels 3.5. A ray that
    /// starts inside the shape travels 0.
    /// </summary>
    [Theory]
    [InlineData(11, 5, 3.5f)]
    [InlineData(10, 5, 4)]
    [InlineData(11, 1, 0)]
    public void A_ray_lands_on_the_edge_or_at_its_start_inside(float x, float y, float distance)
    {
        var hit = ColliderQuery.Cast(new(x, y), Vec2.Down, 100, 1 << Ground)!.Value;

        Assert.Equal(distance, hit.Distance, 4);
        Assert.Same(_valley, ColliderQuery.At(hit.Point));
    }

    [Fact]
    public void Queries_heed_hollows_masks_switches_and_moves_at_once()
    {
        Assert.Null(ColliderQuery.At(new(10, 1.5f)));
        Assert.Null(ColliderQuery.At(new(10, 0.5f), ~(1 << Ground)));
        // The bottom of the notch is 4 below the start, just out of this reach.
        Assert.Null(ColliderQuery.Cast(new(10, 5), Vec2.Down, 3.9f));

        // No step runs between a change and its query, so queries must read the present state.
        // Raised by 1, the solid part covers y = 1.5.
        _valley.Node.Position += Vec3.Up;
        Assert.NotNull(ColliderQuery.At(new(10, 1.5f)));
        _valley.Enabled = false;
        Assert.Null(ColliderQuery.At(new(10, 1.5f)));
    }

    /// <summary>
    /// The box ends at x = 1 and the circle's radius is 0.5: 3 - 0.5 - 1 = 1.5, while 0.8 - 0.5 - 1
    /// = -0.7 is the depth of an overlap.
    /// </summary>
    [Theory]
    [InlineData(3, 1.5f)]
    [InlineData(0.8f, -0.7f)]
    public void The_gap_between_a_circle_and_a_box_has_its_nearest_points(float x, float gap)
    {
        var box = new Node().Add(() => new BoxCollider { Size = new(2, 4) });
        var circle = new Node { LocalPosition = new(x, 1) }.Add<CircleCollider>();

        var measured = ColliderQuery.Gap(box, circle);

        Assert.Equal(gap, measured.Distance, 4);
        Assert.True(measured.PointA == new Vec2(1, 1) && measured.PointB == new Vec2(x - 0.5f, 1));
    }

    [Fact]
    public void A_ray_in_space_picks_the_nearest_collider_in_its_own_plane()
    {
        var lying = new Node { LocalAngles = new(90, 0, 0) }.Add<CircleCollider>();
        new Node { LocalPosition = Vec3.Down, LocalAngles = new(90, 0, 0) }.Add<BoxCollider>();

        // Turned by 90 degrees, the circle lies flat above the box. At z = 0.4 the ray is within
        // the circle's radius and meets it first; at 0.6 it passes both.
        Assert.Same(lying, ColliderQuery.Pick(new(new(0, 5, 0.4f), Vec3.Down)));
        Assert.Null(ColliderQuery.Pick(new(new(0, 5, 0.6f), Vec3.Down)));
    }
}
