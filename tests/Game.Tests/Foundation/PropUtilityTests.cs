/*
 * Runs several small prop components together in one Sandbox, then turns one off and moves a node
 * out of its parent and back. The single test relies on order, since each later assertion reuses
 * the body placed earlier.
 */
namespace Marrowvale.Game.Tests.Foundation;

public class PropUtilityTests
{
    [Fact]
    public void Island_props_glint_bob_and_keep_their_bodies_along()
    {
        using var island = new Sandbox();
        var glint = new Node { Angles = new(0, 90, 0) }.Add<ScaleByAngle>();
        var buoy = new Node { Position = new(2, 5) }
            .Add<Tumbo.Game.Misc.AnimUpDown>()
            .Node;
        var body = Sandbox.AddBody(new Node("Part", island.Root), PhysicsBodyType.Click);
        var keeper = new Node().Add(() => new UpdateColliderWhenVisible { m_Body = body });
        island.Step();
        // Moved after the first step, so the body's bounds match (3, 1) only if they are brought
        // up to date during the run.
        body.Node.Position = new(3, 1);
        island.Run(0.3f);

        // At a Y angle of 90 the scale is 2 / (90 + m_Offset), so the expected value follows the
        // component's own offset.
        Assert.Equal(2 / (90 + glint.m_Offset), glint.Node.LocalScale.X, 0.0001f);
        Assert.Equal(0, buoy.Position.Y, 0.08f);
        Assert.Equal(new Vec2(3, 1), body.GetBoundingPosition());
        keeper.Enabled = false;
        Assert.False(body.IsEnabled());

        var borrowed = new Parentizer(body.Node);
        borrowed.UnParentize();
        Assert.Equal((null, Vec3.Zero), (body.Node.Parent, body.Node.Position));
        // UnParentize left the node at zero with no parent, so both values must come from what
        // Parentizer remembered.
        borrowed.ParentizeBack();
        Assert.Equal((island.Root, new Vec3(3, 1)), (body.Node.Parent, body.Node.Position));
    }
}
