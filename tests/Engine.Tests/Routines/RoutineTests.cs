/*
 * Pins down the frame in which routines, delayed calls and tweens go on or end. A test starts them
 * on the shared _owner, moves the clock with Run in seconds or Step in frames, and compares the
 * frame numbers that Mark has put in _frames. The test world runs 60 frames to the second, so half
 * a second is 30 frames. xUnit makes a new instance for each test, so world, owner and list start
 * fresh.
 */
using Marrowvale.Engine.Tests.Tree;

namespace Marrowvale.Engine.Tests.Routines;

public sealed class RoutineTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly List<int> _frames = [];
    private readonly Probe _owner;

    /// <summary>
    /// Field initializers run before this body, so the world is already up when the owner is
    /// created in it.
    /// </summary>
    public RoutineTests() => _owner = Probe.On("owner", []);

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// The first 0 is marked at the start. No wait and zero seconds cost a frame each (1, 2), and
    /// half a second adds 30 (32). The first end of frame still falls in 32, but the second has to
    /// be that of 33. A condition that already holds and a physics step take one more frame each.
    /// </summary>
    [Fact]
    public void Each_wait_ends_in_its_frame()
    {
        _owner.StartRoutine(
            Waits(
                null,
                Wait.Seconds(0),
                Wait.Seconds(0.5f),
                Wait.EndOfFrame,
                Wait.EndOfFrame,
                Wait.Until(() => true),
                Wait.PhysicsStep
            )
        );

        _world.Run(1);

        Assert.Equal([0, 1, 2, 32, 32, 33, 34, 35], _frames);
    }

    /// <summary>
    /// Outer resumes in frame 1, right after the inner marks of 0 and 1, and the routine it then
    /// starts marks 1 at once. That one ends in frame 2, and Outer follows in the same frame.
    /// </summary>
    [Fact]
    public void A_routine_goes_on_in_the_frame_in_which_the_one_it_awaits_ends()
    {
        _owner.StartRoutine(Outer());

        _world.Run(1);

        Assert.Equal([0, 1, 1, 1, 2, 2], _frames);

        IEnumerator Outer()
        {
            yield return Waits(Wait.Frame);
            _frames.Add(Clock.Frame);
            yield return _owner.StartRoutine(Waits(Wait.Frame));
            _frames.Add(Clock.Frame);
        }
    }

    [Fact]
    public void Stopped_time_holds_game_waits_and_tweens_but_not_real_ones()
    {
        Clock.Scale = 0;
        var game = _owner.StartRoutine(Waits(Wait.Seconds(0.1f)));
        var real = _owner.StartRoutine(Waits(Wait.RealSeconds(0.1f)));
        var tween = ScreenTween.CallLater(_owner, 0.1f, null);
        var realTween = ScreenTween.CallLater(_owner, 0.1f, null).InRealTime();

        _world.Run(1);

        Assert.Equal((false, true, false, true), (game.IsDone, real.IsDone, tween.IsDone, realTween.IsDone));
    }

    [Fact]
    public void A_routine_outlives_disabling_dies_on_deactivation_and_can_be_taken_up_again()
    {
        var steps = Nested();
        _owner.StartRoutine(steps);
        _owner.Enabled = false;
        _world.Step();

        _owner.Node.SetActive(false);
        // On an inactive node the routine is over at once and the iterator is not advanced, so it
        // can still be continued later.
        Assert.True(_owner.StartRoutine(steps).IsDone);
        _owner.Node.SetActive(true);
        _world.Step(4);
        // Five steps have passed, and starting marks 5 without a further step. The inner iterator
        // goes on from where it stood, and stopping Nested by name ends it too.
        _owner.StartRoutine(steps);
        _owner.StopRoutinesNamed(nameof(Nested));
        _world.Step(4);

        Assert.Equal([0, 1, 5], _frames);
    }

    /// <summary>
    /// Cancelling by name removes both earlier calls. The one at 0.5 seconds fires in frame 30
    /// although routines were stopped and the node is inactive; the one at 1.5 comes too late, as
    /// the component is gone after 1.1.
    /// </summary>
    [Fact]
    public void Delayed_calls_fire_out_of_play_are_cancelled_by_name_and_die_with_their_component()
    {
        _owner.CallLater(Mark, 0.1f);
        _owner.CallLater(Mark, 0.2f);
        _owner.CancelCall(nameof(Mark));
        _owner.CallLater(Mark, 0.5f);
        _owner.CallLater(Mark, 1.5f);
        _owner.StopAllRoutines();
        _owner.Node.SetActive(false);
        _owner.Destroy(afterSeconds: 1.1f);

        _world.Run(2);

        Assert.Equal([30], _frames);
    }

    [Fact]
    public void A_method_is_called_by_name_with_the_argument_it_takes()
    {
        Assert.True(_owner.Node.Call(nameof(Probe.Note), "called"));
        Assert.True(_owner.Node.Call(nameof(Probe.OnQuit), 3));
        Assert.False(_owner.Node.Call("Nothing"));

        // The diary already holds entries from the owner's creation, so just its end is compared.
        Assert.EndsWith("owner.called owner.quit", _owner.Diary.Read());
    }

    [Fact]
    public void A_tween_reads_its_start_when_the_delay_ends_and_lands_exactly()
    {
        var node = _owner.Node;
        node.SetActive(false);
        ScreenTween.Move(node, new(0.3f, 0), 1).Delayed(1).Then(Mark);
        node.Position = new(10.3f, 0);

        _world.Run(1.5f);
        // Half a second into the move, the node is midway between 10.3, set after the tween was
        // made, and 0.3.
        Assert.Equal(5.3f, node.Position.X, 2);
        _world.Run(1);
        Assert.Equal(new Vec3(0.3f, 0), node.Position);
        Assert.Equal([120], _frames);
    }

    [Fact]
    public void Tweens_swing_back_follow_and_end_silently_when_cancelled_or_orphaned()
    {
        var swinging = new Node();
        var follower = new Node();
        var doomed = new Node();
        ScreenTween.Scale(swinging, Vec3.One * 2, 0.5f).Eased(Ease.OutBack).PingPong(1).Then(Mark);
        ScreenTween.Follow(follower, _owner.Node, 2);
        ScreenTween.Cancel(ScreenTween.CallLater(null, 0.1f, Mark).Id);
        ScreenTween.Move(doomed, Vec3.Up, 0.1f).Then(Mark);
        doomed.Destroy();

        _world.Run(1);
        _owner.Node.Position = new(9, 0);
        _world.Run(1);

        // Half a second out and half a second back make 60 frames; the cancelled and the orphaned
        // tween add no mark.
        Assert.Equal([60], _frames);
        Assert.Equal(Vec3.One, swinging.LocalScale);
        // The target has been at 9 for one second, and at a speed of 2 the follower has covered 2
        // units.
        Assert.Equal(2, follower.Position.X, 3);
    }

    private void Mark() => _frames.Add(Clock.Frame);

    private IEnumerator Nested()
    {
        yield return Waits(null, null, null, null);
    }

    /// <summary>
    /// Being an iterator, it runs nothing until first advanced. A lone null argument would be taken
    /// as the array itself and fail in the loop, so pass at least two nulls or a typed wait.
    /// </summary>
    private IEnumerator Waits(params Wait?[] waits)
    {
        Mark();
        foreach (var wait in waits)
        {
            yield return wait;
            Mark();
        }
    }
}
