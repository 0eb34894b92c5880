/*
 * Checks a state graph driving the pose of one arm: transitions, layers, blending, pacing and
 * restarts. A test builds a graph, hands it to the root with Follows, sets parameters, and lets
 * time pass through the world or through Advance. Most results are read from Reach, the arm's
 * local X, which rests at 0, so a clip made by At shows its own number there. The event log
 * records events and entered callbacks.
 */
namespace Marrowvale.Engine.Tests.Animation;

public sealed class StateAnimatorTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly Node _root = new("Body");
    private readonly Node _arm;
    private readonly EventLog _log;

    public StateAnimatorTests() => (_arm, _log) = (new Node("Arm", _root), _root.Add<EventLog>());

    private float Reach => _arm.LocalPosition.X;

    public void Dispose() => _world.Dispose();

    private static MotionClip At(string name, float x) => new MotionClip(name, 1).MoveX("Arm", x);

    [Fact]
    public void A_trigger_moves_every_layer_once_and_the_state_exits_when_its_clip_ends()
    {
        var animator = _root.Follows(
            new StateGraph()
                .State("Idle", entered: entered => entered.Get<EventLog>()!.Mark("idle"))
                .OnTrigger("Poke", At("Wave", 1))
                .Layer("Face")
                .State("Calm")
                .OnTrigger("Poke", new MotionClip("Blink", 1))
        );
        animator.SetTrigger("Poke");
        animator.SetBool("Unknown", true);
        _world.Run(0.5f);
        Assert.Equal(("Wave", "Blink", 1f), (animator.Current().Name, animator.Current(1).Name, Reach));

        _world.Run(1);
        // The 1 s Wave has ended by 1.5 s. Idle is noted twice: at the start and on the return.
        Assert.Equal(("Idle", 0f, "idle idle"), (animator.Current().Name, Reach, _log.Marks));
    }

    [Fact]
    public void Layers_cover_or_add_by_weight_and_only_on_what_they_key()
    {
        var animator = _root.Follows(
            new StateGraph()
                .State(At("Base", 2).MoveY("Arm", 5))
                .Layer("Over", 0.5f)
                .State(At("Over", 4))
                .Layer("Plus", 0, additive: true)
                .State(At("Plus", 10))
        );
        _world.Step();
        // Over covers half of Base in X, (2 + 4) / 2 = 3. It does not key Y, so the 5 stays whole.
        Assert.Equal(new Vec3(3, 5, 0), _arm.LocalPosition);

        // Layers count from 0 in the order declared, so 2 is Plus. Being additive, it puts its 10
        // on top of the 3.
        animator.SetLayerWeight(2, 1);
        _world.Step();
        Assert.Equal(13, Reach);
    }

    /// <summary>
    /// Half way from Still to Right gives 5, with no share for Up. A point far beyond Right, at 9,
    /// stays at that clip's 10 and does not extrapolate.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0.5f, 0, 5)]
    [InlineData(9, 0, 10)]
    [InlineData(0, 1, -4)]
    public void Two_floats_blend_clips_by_nearness(float x, float y, float expected)
    {
        var animator = _root.Follows(
            new StateGraph().Blend(
                "Drag",
                "X",
                "Y",
                (Vec2.Zero, At("Still", 0)),
                (Vec2.Right, At("Right", 10)),
                (Vec2.Up, At("Up", -4))
            )
        );
        animator.SetFloat("X", x);
        animator.SetFloat("Y", y);
        _world.Step();
        Assert.Equal(expected, Reach, 0.001f);
    }

    [Fact]
    public void Advancing_runs_a_chain_of_states_with_its_events_inside_the_call()
    {
        var animator = _root.Follows(
            new StateGraph()
                .State("Shut")
                .State(At("Opening", 1).Event(1, "Mark", "opened"))
                .State(At("Open", 2))
                .Link("Shut", "Opening", When.On("Open") & When.Is("Key", 3))
                .Link("Opening", "Open", When.Finished)
        );
        animator.SetBool("Open", true);
        animator.Advance(10);
        // Open alone is not enough, as the link also asks for Key to be 3.
        Assert.Equal("Shut", animator.Current().Name);

        animator.SetInt("Key", 3);
        animator.Advance(10);
        Assert.Equal(("Open", 2f, "opened"), (animator.Current().Name, Reach, _log.Marks));
        // Opening uses 1 s of the 10 and the rest carries over, so Open has run about 9 times its
        // length of 1 s. Normalized time is not cut off at 1.
        Assert.True(animator.Current().NormalizedTime > 8);
    }

    [Fact]
    public void A_state_can_be_scrubbed_or_paced_by_a_parameter_and_the_graph_swapped()
    {
        var slide = new MotionClip("Slide", 2).MoveX("Arm", 0, 1).Eased(Ease.Linear);
        var animator = _root.Follows(new StateGraph().State(slide, speedFrom: "Speed"));
        // Speed has not been set, and the state then stands still at the quarter it was put at.
        animator.Play("Slide", 0, 0.25f);
        _world.Run(1);
        Assert.Equal(0.25f, Reach, 0.001f);

        animator.SetFloat("Speed", 2);
        // Half a second at speed 2 is 1 s of a 2 s clip, which adds 0.5 to the 0.25.
        _world.Run(0.5f);
        Assert.Equal(0.75f, Reach, 0.001f);

        animator.Graph = new StateGraph().State(At("Other", 7));
        _world.Step();
        Assert.Equal(7, Reach);
    }

    [Theory]
    [InlineData(false, "Idle")]
    [InlineData(true, "Sit")]
    public void Deactivating_the_node_starts_it_afresh_unless_it_keeps_its_state(bool keeps, string expected)
    {
        var animator = _root.Follows(new StateGraph().State("Idle").While("Chair", At("Sit", 1)));
        animator.KeepsState = keeps;
        animator.SetBool("Chair", true);
        _world.Run(0.5f);
        _root.SetActive(false);
        _root.SetActive(true);
        // Chair is not set again after the node returns. Without KeepsState the old value must be
        // gone too, or this step could lead back to Sit.
        _world.Step();
        Assert.Equal(expected, animator.Current().Name);
    }
}
