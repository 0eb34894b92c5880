/*
 * Drives small trees of nodes through creation, switching, frames, destruction and quitting, and
 * checks the exact order of the callbacks that result. Probes write "name.what" entries into the
 * diary of the test, the test steps or restarts the world, and a reading returns the entries
 * joined by spaces and empties the diary. An assertion therefore sees what happened since the last
 * reading or Clear, which is why set-up is often followed by Clear. xUnit makes a new instance for
 * each test, so world and diary start fresh, and Dispose ends the world afterwards.
 */
namespace Marrowvale.Engine.Tests.Tree;

public sealed class LifeCycleTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly Diary _diary = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_tree_is_created_whole_before_it_is_activated_and_inactive_parts_wait()
    {
        var root = Stage.Build(() =>
        {
            var a = Probe.On("a", _diary).Node;
            // Disabled before the tree is finished, so b gets its create but no on.
            Probe.On("b", _diary, a).Enabled = false;
            // The node is switched off before the build ends, so c gets no create at all until it
            // is activated below.
            Probe.On("c", _diary, a).Node.SetActive(false);
            // Here the node goes off inside the create callback itself: create has run, on has
            // not, and activation later yields d.on alone.
            Probe.On("d", _diary, a, "create", probe => probe.Node.SetActive(false));
            return a;
        });
        Assert.Equal("a.create b.create d.create a.on", _diary.Read());

        root["c"].SetActive(true);
        root["d"].SetActive(true);
        Assert.Equal("c.create c.on d.on", _diary.Read());
    }

    [Fact]
    public void A_frame_runs_its_phases_in_order()
    {
        // The act runs inside a's frame callback, so "new" is created and doomed in mid frame. It
        // still gets first and late, and is torn down after the late phase but before drawing.
        var probe = Probe.On("a", _diary, actsIn: "frame", act: probe => Probe.On("new", _diary).Node.Destroy());
        probe.StartRoutine(Steps(null, "routine"));
        probe.StartRoutine(Steps(Wait.EndOfFrame, "end"));
        probe.CallLater(() => probe.Note("call"), 0);
        GameLoop.Draw = () => probe.Note("draw");
        _diary.Clear();

        // A step of 0.045 covers two physics steps but a single frame, hence a.physics twice and
        // a.frame once.
        _world.StepBy(0.045f);

        Assert.Equal(
            "a.first a.physics a.physics a.frame new.create new.on a.routine a.call new.first a.late new.late new.off new.down a.draw a.end",
            _diary.Read()
        );

        // The yielded value picks the phase in which the note is written: null resumes after the
        // frame callbacks, EndOfFrame after the drawing.
        IEnumerator Steps(Wait? wait, string note)
        {
            yield return wait;
            probe.Note(note);
        }
    }

    [Fact]
    public void Switching_acts_at_once_and_keeps_the_order_of_components()
    {
        var a = Probe.On("a", _diary);
        var b = Probe.On("b", _diary);
        var cupboard = new Node();
        cupboard.SetActive(false);
        // A step this short brings no physics entry, and it uses up the first-frame callbacks so
        // that they can't appear in the later reading.
        _world.StepBy(0.001f);
        _diary.Clear();

        a.Node.SetParent(cupboard);
        b.Enabled = false;
        Assert.Equal("a.off b.off", _diary.Read());
        Assert.Same(b, b.Node.Get<Probe>());

        b.Enabled = true;
        cupboard.SetActive(true);
        _world.StepBy(0.001f);
        // The on entries follow the order of switching, b before a, while frame and late keep the
        // order of creation, a before b.
        Assert.Equal("b.on a.on a.frame b.frame a.late b.late", _diary.Read());
    }

    [Fact]
    public void A_doomed_tree_stays_until_later_in_the_frame_and_then_equals_null()
    {
        var parent = new Node();
        var a = Probe.On("a", _diary, parent);
        var b = Probe.On("b", _diary, a.Node);
        var registry = new Dictionary<Probe, int> { [b] = 7 };
        _diary.Clear();

        a.Node.Destroy();
        // Dooming a node twice must tear it down once, as the single a.down below shows.
        a.Node.Destroy();
        Assert.True(b.IsDoomed && b != null && parent.Children.Count == 1);

        _world.StepBy(0.001f);
        // The frame callbacks of the doomed pair come earlier in the same step, so just the end of
        // the reading is compared.
        Assert.EndsWith("a.off b.off a.down b.down", _diary.Read());
        // The references still point at objects, but comparison treats a destroyed component as
        // null. Through a variable of type object that comparison is not used, so Exists has to
        // give the answer.
        Assert.True(a == null && b == null && !((object?)b).Exists());
        Assert.Empty(parent.Children);
        // Equality and hash code of a destroyed component still serve as a dictionary key.
        Assert.Equal(7, registry[b!]);

        // Calls on a destroyed node must neither throw nor change anything: it does not come back
        // under its parent, and Add returns something equal to null.
        b!.Node.Position = Vec3.One;
        b.Node.SetParent(parent);
        b.Node.SetActive(false);
        b.DestroyNow();
        Assert.True(b.Node.Add<Probe>() == null);
        Assert.Empty(parent.Children);
        Assert.Empty(_diary);
    }

    [Fact]
    public void Destroying_in_mid_walk_skips_nobody_else()
    {
        Probe.On(
            "a",
            _diary,
            actsIn: "frame",
            act: probe =>
            {
                // b goes before its turn and gets no frame. a is then removed during its own
                // callback, which still runs to its end, and c is reached as usual.
                Stage.Find("b")!.DestroyNow();
                probe.DestroyNow();
                probe.Note("runs on");
            }
        );
        Probe.On("b", _diary);
        Probe.On("c", _diary);

        _world.StepBy(0.001f);

        Assert.EndsWith("a.frame b.off b.down a.off a.down a.runs on c.frame c.late", _diary.Read());
        // The act destroyed a's component but not its node, so the node is still found.
        Assert.NotNull(Stage.Find("a"));
    }

    [Fact]
    public void A_child_moved_out_during_tear_down_survives()
    {
        // The parent's tear-down callback comes before that of its children, so the toy can leave
        // while it is still whole.
        var box = Probe.On("box", _diary, actsIn: "down", act: probe => probe.Node["toy"].SetParent(null));
        var toy = Probe.On("toy", _diary, box.Node);

        box.Node.DestroyNow();

        Assert.True(toy is { IsRunning: true, IsDoomed: false });
    }

    [Fact]
    public void A_failing_callback_ends_only_itself_and_fails_a_test_that_did_not_expect_it()
    {
        var a = Probe.On("a", _diary, actsIn: "frame", act: _ => throw new FormatException());
        Probe.On("b", _diary);

        Assert.IsType<FormatException>(Assert.Single(_world.ExpectExceptions(() => _world.Step())));
        // After the throw, b still gets its frame and a its late callback.
        Assert.Contains("a.frame b.frame a.late", _diary.Read());
        Assert.Throws<InvalidOperationException>(() => _world.Step());
        // Switched off so that no later frame calls the throwing act again.
        a.Enabled = false;
    }

    [Fact]
    public void Hash_codes_are_unique_and_copies_have_both_parities()
    {
        var template = new Template(() => Probe.On("a", _diary).Node);

        var codes = Enumerable.Range(0, 20).Select(_ => template.Spawn().Get<Probe>()!.GetHashCode()).ToList();

        // Filtering the distinct codes by range checks both rules at once: a duplicate or a code
        // outside 0 to 999 would bring the count below 20.
        Assert.Equal(20, codes.Distinct().Count(code => code is >= 0 and < 1000));
        Assert.InRange(codes.Count(code => code % 2 == 0), 4, 16);
    }

    [Fact]
    public void Quitting_tells_everyone_before_anything_is_torn_down_and_the_next_world_is_fresh()
    {
        Stage.Keep(Probe.On("kept", _diary).Node);
        Probe.On("a", _diary);
        Layers.Define(3, "Mine");
        Clock.Scale = 0;
        _diary.Clear();

        _world.Restart();

        // Both hear quit first. Then a is torn down completely before the kept node, although the
        // kept one was created earlier.
        Assert.Equal("kept.quit a.quit a.off a.down kept.off kept.down", _diary.Read());
        Assert.Equal((-1, 1f, false), (Layers.Named("Mine"), Clock.Scale, GameLoop.HasQuit));
    }
}
