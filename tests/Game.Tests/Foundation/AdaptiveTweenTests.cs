/*
 * Checks two tween implementations on a toy that hangs below a shelf: TweenAdaptive, and the
 * library tween reached through the LibraryTween alias. Each test describes a tween, starts it
 * with Go, moves simulated time on through TestWorld and then reads the node's transform. xUnit
 * builds a new instance per test, so the world and the nodes are fresh every time.
 */
using LibraryTween = Tumbocraft.Services.Utils.TweenAdaptive;

namespace Marrowvale.Game.Tests.Foundation;

public sealed class AdaptiveTweenTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly Node _node = new("Toy", new Node("Shelf"));

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 3)]
    public void Only_a_tween_that_was_once_stopped_is_not_dragged_along_by_its_parent(bool wasStopped, float expectedX)
    {
        var tween = TweenAdaptive.Begin(_node);
        (wasStopped ? tween.Stop() : tween).LocalPosition(Vec3.Right * 2, 1).Go();
        _world.Run(0.5f);
        _node.Parent!.Position = Vec3.Right * 2;
        _world.Step();
        // Half way, the local X is about 1. The stopped tween keeps that as its world X although
        // the shelf jumped by 2; the other is carried along to 2 + 1 = 3.
        Assert.Equal(expectedX, _node.Position.X, 0.11f);

        _world.Run(0.6f);
        Assert.Equal(Vec3.Right * 2, _node.LocalPosition);
        Assert.False(tween.Enabled);
    }

    [Fact]
    public void Callbacks_wait_for_both_delays_and_the_finish_may_start_another_tween()
    {
        var calls = new List<string>();
        var tween = TweenAdaptive.Begin(_node);
        tween
            .DelayFrames(1.5f)
            .Delay(0.01f)
            .StartMethod(() => calls.Add("start"))
            .UpdateMethod(() => calls.Add("update"))
            .FinishMethod(() => tween.Position(Vec3.Up, 0).Go())
            .Go();
        _world.Step(3);
        Assert.Empty(calls);
        _world.Step();
        Assert.Equal(Vec3.Zero, _node.Position);
        _world.Step();
        // The exact list also shows that the second Go, made inside the finish callback, has not
        // run the start and update callbacks again.
        Assert.Equal(["start", "update"], calls);
        Assert.Equal(Vec3.Up, _node.Position);
    }

    [Fact]
    public void It_turns_the_short_way_flips_a_mirror_at_once_and_two_axes_share_one_time()
    {
        _node.LocalAngles = Vec3.Forward * 350;
        _node.LocalScale = new(-1, 1, 1);
        TweenAdaptive.Begin(_node).Stop().LocalRotation(Vec3.Forward * 10, 1).LocalScale(new(2, 2, 1), 1).Go();
        _world.Run(0.75f);
        // From 350 to 10 the short way is 20 degrees, so three quarters give 365, which is 5. The
        // scale jumps from -1 to 1 first and then grows to 1.75; without the flip it would be
        // 1.25.
        Assert.Equal(5, _node.LocalAngles.Z, 0.1f);
        Assert.Equal(1.75f, _node.LocalScale.X, 0.01f);

        TweenAdaptive.Begin(_node).Stop().LocalRotation(new(30, 0, 45), 1).Go();
        // Both turning axes advance the same time, so a turn of one second is over after 0.55.
        _world.Run(0.55f);
        Assert.Equal(new Vec3(30, 0, 45), _node.LocalAngles);
    }

    [Fact]
    public void The_library_tween_finishes_each_entity_in_turn_and_then_itself()
    {
        var calls = new List<string>();
        var tween = LibraryTween.Begin(_node);
        tween.New<LocalScaleTA>().Set(Vec3.One * 2, 0.4f).FinishMethod(() => calls.Add("scale"));
        tween.New<LocalRotationTA>().Set(Vec3.Forward * 90, 0.1f);
        tween
            .New<PositionTA>()
            .Set(Vec3.Up, 0.2f)
            .FinishMethod(() => calls.Add("move"))
            .Next()
            .DelayFixedUpdateFrames(10)
            .FinishMethod(() => calls.Add("all"))
            .Go();
        _world.Run(0.15f);
        Assert.Equal(Vec3.Zero, _node.Position);

        _world.Run(0.6f);
        Assert.Equal(["move", "scale", "all"], calls);
        Assert.Equal((Vec3.Up, 90f, 2f), (_node.Position, _node.LocalAngles.Z, _node.LocalScale.X));
        // A scale entity requested after the run must not bring the old "scale" callback with it.
        Assert.Null(tween.New<LocalScaleTA>().GetFinishMethod());
    }
}
