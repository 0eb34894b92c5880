/*
 * Checks how positions, angles and scales pass between a node's local space and the world. One
 * test builds random trees from a seed, moves a node to another parent and compares points before
 * and after; the others use chosen angles, mirrors and paths whose results can be worked out by
 * hand. Rotations are compared as rotations where several sets of angles describe the same one,
 * and as angles where the reading itself is under test.
 */
using CsCheck;

namespace Marrowvale.Engine.Tests.Tree;

public sealed class PoseTests : IDisposable
{
    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Random_trees_keep_their_world_pose_on_reparenting(bool withZeroScales) =>
        Gen.Int.Sample(
            seed =>
            {
                // The whole tree derives from this seed, so a failing sample can be repeated. The
                // generator is shared, which is why the sampling below is held to one thread.
                Rng.Seed(seed);
                var nodes = new List<Node>();
                for (var i = 0; i < 6; i++)
                {
                    // One size serves all three axes, so a scale is uniform apart from its signs.
                    // Rotated children then can't be sheared, and a new parent can reproduce the
                    // world pose exactly. With zero scales on, about three nodes in ten collapse
                    // to a point.
                    var size = withZeroScales && Rng.Value < 0.3f ? 0 : Rng.Range(0.7f, 1.4f);
                    // The first two nodes are roots and later ones pick a parent among those
                    // already listed, so no cycle can arise. Half the angles are multiples of 90,
                    // to hit the awkward cases often.
                    nodes.Add(
                        new Node("n", i < 2 ? null : Rng.Pick(nodes))
                        {
                            LocalPosition = Random(() => Rng.Range(-5f, 5f)),
                            LocalAngles = Random(() =>
                                Rng.Value < 0.5f ? Rng.Range(-4, 5) * 90 : Rng.Range(-400f, 400f)
                            ),
                            LocalScale = Random(() => Rng.Value < 0.3f ? -size : size),
                        }
                    );
                }
                var moved = Rng.Pick(nodes);
                // This may be the moved node itself or one of its descendants. Such a move is
                // refused, and the pose must then be unchanged as well.
                var parent = Rng.Pick(nodes);
                // The origin and one point on each axis fix the whole mapping to the world:
                // position, rotation, scale and mirroring.
                Vec3[] corners = [Vec3.Zero, Vec3.Right, Vec3.Up, Vec3.Forward];
                var before = Array.ConvertAll(corners, moved.ToWorld);
                // Under a parent of zero scale everything falls on one point, so the old pose
                // can't be kept. The values must still be finite, but the corners are not
                // compared.
                var hasRoom = parent.WorldScale != Vec3.Zero;

                moved.SetParent(parent);

                Assert.All(
                    nodes,
                    node =>
                        Assert.True(
                            node.Position.IsFinite
                                && node.Angles.IsFinite
                                && node.WorldScale.IsFinite
                                && node.ToLocal(Vec3.One).IsFinite
                        )
                );
                if (hasRoom)
                {
                    Assert.All(
                        corners.Zip(before),
                        pair => Assert.InRange(Vec3.Distance(moved.ToWorld(pair.First), pair.Second), 0, 1e-3f)
                    );
                }
                // Keeps the nodes of a thousand samples from piling up in the one world. Children
                // already destroyed with their parent tolerate the second call.
                nodes.ForEach(node => node.DestroyNow());
            },
            iter: 1000,
            threads: 1
        );

    [Fact]
    public void Angles_apply_z_then_x_then_y_and_read_back_as_set()
    {
        var node = new Node("n", new Node { LocalAngles = new(10, 20, 30) });

        Assert.True(Quat.FromAngles(0, 0, 90) * Vec3.Right == Vec3.Up);
        // Z turns right to up, X turns up to forward, and Y turns forward back to right.
        Assert.True(Quat.FromAngles(90, 90, 90) * Vec3.Right == Vec3.Right);
        node.LocalAngles = new(0, 180, -90);
        // Angles read back between 0 and 360, so -90 comes out as 270.
        Assert.Equal(new Vec3(0, 180, 270), node.LocalAngles);
        node.Angles = new(180, 0, 33.3333f);
        // (0, 180, 213.3333) is the same rotation, so getting 180 and 33.3333 back shows that the
        // angles set are preserved, even under a rotated parent.
        Assert.Equal(new Vec3(180, 0, 33.3333f), node.Angles);
        node.LocalRotation = Quat.FromAngles(0, 0, -90);
        Assert.Equal(new Vec3(0, 0, 270), node.LocalAngles);
    }

    [Fact]
    public void Any_rotation_survives_being_read_as_angles() =>
        Gen.Float[-360, 360]
            .Array[3]
            .Sample(angles =>
            {
                // At 90 and -90 about X, the turns about Y and Z share one axis and the angles are
                // no longer unique. Hence the rotations are compared below, not the angles.
                foreach (var x in (float[])[angles[0], 90, -90])
                {
                    var rotation = Quat.FromAngles(x, angles[1], angles[2]);
                    Assert.True(Quat.FromAngles(rotation.Angles) == rotation);
                }
            });

    [Fact]
    public void A_mirror_keeps_its_sign_and_reverses_turns()
    {
        var child = new Node("c", new Node { LocalScale = new(-2, 2, 2) }) { LocalAngles = new(0, 0, 30) };

        Assert.True(child.WorldScale == new Vec3(-2, 2, 2));
        // Mirroring along X reverses a turn about Z: 30 becomes -30, which reads as 330.
        Assert.Equal(330, child.Angles.Z, 3);
    }

    [Fact]
    public void Reparenting_appends_refuses_cycles_and_can_keep_the_local_pose()
    {
        var shelf = new Node("Shelf") { LocalPosition = new(3, 0) };
        var first = new Node("Cup", shelf);
        var second = new Node("Cup") { LocalPosition = Vec3.Up };

        second.SetParent(shelf, keepWorldPose: false);
        // The shelf is already the parent of second, so this would close a cycle; it is refused
        // and the shelf stays a root.
        shelf.SetParent(second);

        Assert.Equal([first, second], shelf.Children);
        Assert.Null(shelf.Parent);
        Assert.Equal(new Vec3(3, 1), second.Position);
        first.SetActive(false);
        // Searching from a node includes inactive children and takes the first match, whereas the
        // search from the stage below passes over the inactive cup and finds the second.
        Assert.Same(first, shelf.Find("Cup"));
        Assert.Same(shelf, shelf.Find(""));
        Assert.Same(second, Stage.Find("Shelf/Cup"));
    }

    [Fact]
    public void A_pose_that_is_no_number_is_refused_and_reported()
    {
        var node = new Node { LocalPosition = Vec3.One };

        // The refusal is reported as an exception to the world instead of reaching the caller, and
        // the old position stays.
        Assert.Single(_world.ExpectExceptions(() => node.Position = new(float.NaN, 0)));
        Assert.Equal(Vec3.One, node.Position);
    }

    /// <summary>
    /// Calls next once per axis, so each component gets a draw of its own.
    /// </summary>
    private static Vec3 Random(Func<float> next) => new(next(), next(), next());
}
