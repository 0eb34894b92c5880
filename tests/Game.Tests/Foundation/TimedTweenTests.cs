/*
 * Checks the timing and easing that tweens share, then the values that particular tweens write.
 * Most timing tests go through Slide, which moves the node from x = 0 to x = 1 in one second, so
 * the x position is the eased factor itself. Settings such as delay, style and duration are
 * changed on the tween that Begin returns, before or between runs of the world. Other tests cover
 * zero duration, several GUI tweens on one node, and a component that keeps restarting a tween.
 */
using static Marrowvale.Game.Foundation.UITweener;

namespace Marrowvale.Game.Tests.Foundation;

public sealed class TimedTweenTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly Node _node = new("Toy");

    public void Dispose() => _world.Dispose();

    private TweenLocalPosition Slide(OnFinished? finished = null, Method method = Method.Linear) =>
        TweenLocalPosition.Begin(_node, 1, Vec3.Zero, Vec3.Right, finished, method);

    /// <summary>
    /// EaseIn at 0.5 is 1 - sin 45° = 0.292893, and steeper curves square it to 0.085786. EaseOut
    /// mirrors that: 1 - 0.085786 = 0.914214. EaseInOut at 0.25 is 0.25 - 1 / 2π = 0.090845.
    /// BounceIn at 0.3 is 7.5685 x 0.09 = 0.681165, and BounceOut at 0.7 is 1 minus that.
    /// </summary>
    [Theory]
    [InlineData(Method.EaseIn, false, 0.5f, 0.292893f)]
    [InlineData(Method.EaseIn, true, 0.5f, 0.085786f)]
    [InlineData(Method.EaseOut, true, 0.5f, 0.914214f)]
    [InlineData(Method.EaseInOut, false, 0.25f, 0.090845f)]
    [InlineData(Method.EaseInOut, true, 0.25f, 0.016506f)]
    [InlineData(Method.BounceIn, false, 0.3f, 0.681165f)]
    [InlineData(Method.BounceOut, false, 0.7f, 0.318835f)]
    public void Easing(Method method, bool steeper, float factor, float expected)
    {
        var tween = Slide(method: method);
        tween.steeperCurves = steeper;
        // Sample writes the value straight away, so the curve is tested without any time passing.
        tween.Sample(factor, false);
        Assert.Equal(expected, _node.LocalPosition.X, 0.00001f);
    }

    [Fact]
    public void It_runs_on_real_time_after_its_delay_and_ends_once()
    {
        var finishes = 0;
        // Game time stands still, so any movement has to come from real time.
        Clock.Scale = 0;
        var tween = Slide(() => finishes++);
        tween.delay = 0.5f;
        _world.Run(1);
        // One second less the 0.5 s delay leaves half of the slide done.
        Assert.Equal(0.5f, _node.LocalPosition.X, 0.03f);
        _world.Run(1);
        // The second run goes past the end by about half a second, so a finish that repeated would
        // push the count above 1.
        Assert.Equal((1f, 1, false), (_node.LocalPosition.X, finishes, tween.Enabled));
    }

    [Fact]
    public void Ping_pong_turns_round_and_a_new_duration_turns_it_forward_again()
    {
        var peaks = 0;
        var tween = Slide();
        tween.style = Style.PingPong;
        tween.onMaxValue = () => peaks++;
        _world.Run(1.5f);
        // After 1.5 s the factor has reached 1 and come back to about 0.5.
        Assert.Equal(AnimationOrTween.Direction.Reverse, tween.direction);
        // Setting the duration also turns the direction forward: 0.5 s at half the speed adds 0.25
        // to 0.5, giving 0.75.
        tween.duration = 2;
        _world.Run(0.5f);
        Assert.Equal(0.75f, tween.tweenFactor, 0.02f);
        _world.Run(1);
        // The last second would carry 0.75 past the top again, yet the expected count for the
        // whole run is one.
        Assert.Equal(1, peaks);
    }

    [Fact]
    public void With_no_duration_the_end_value_is_set_inside_the_call_and_no_finish_runs()
    {
        var view = _node.Add<SpriteView>();
        var camera = _node.Add<Camera>();
        var sound = _node.Add<SoundSource>();
        var emitter = new Node().Emits();
        var child = new Node("Child", _node);
        var animator = _node.Follows(new StateGraph().Parameter("Speed", 1));
        // A particle must be alive before the colour tween begins, because the tint is read from
        // Live[0].
        emitter.Emit(1);

        // No step follows these calls, so each Begin has to write its end value itself. The
        // callback fails the test if a finish is reported.
        TweenPositionY_NoOrder.Begin(_node, 0, 0, 0, 3, () => Assert.Fail("finished"), Method.Linear);
        TweenRotationLinear.Begin(_node, 0, Vec3.Forward * 45);
        TweenScaleWithIgnore.Begin(_node, 0, child, new Vec3(2, 4, 1));
        TweenSpriteColor.Begin(_node, 0, Rgba.Red);
        TweenMaterialPropertyColor.Begin(_node, ["_AddColor"], 0, [Rgba.Black], [Rgba.Blue]);
        TweenFloatProperty.Begin(_node, "_Factor", 0, 0, 0.5f);
        TweenCameraRect.Begin(_node, 0, new Rect(0.5f, 0, 0.5f, 1), default);
        TweenAudioVolume.Begin(_node, 0, 1, 0.25f);
        TweenAnimatorFloat.Begin(animator, 0, 0, 4, "Speed");
        TweenParticleColor.Begin(emitter.Node, 0, Rgba.Green);
        TweenParticleShapeRadius.Begin(emitter.Node, 0, 0, 2);

        // The child takes the inverse scale, 1/2 and 1/4, which cancels its parent's (2, 4, 1) and
        // keeps its size in the world.
        Assert.Equal(
            (3f, 45f, new Vec3(0.5f, 0.25f, 1)),
            (_node.LocalPosition.Y, _node.LocalAngles.Z, child.LocalScale)
        );
        Assert.Equal(
            (Rgba.Red, Rgba.Blue, 0.5f),
            (view.Tint, view.OwnMaterial.GetColour("_AddColor"), view.OwnMaterial.GetNumber("_Factor"))
        );
        Assert.Equal(
            (new Rect(0.5f, 0, 0.5f, 1), 0.25f, 4f),
            (camera.Viewport, sound.Volume, animator.GetFloat("Speed"))
        );
        Assert.Equal((Rgba.Green, 2f), (emitter.Live[0].StartColour, emitter.ShapeRadius));
        Assert.DoesNotContain(_node.GetAll<UITweener>(), tween => tween.Enabled);
    }

    [Fact]
    public void Gui_tweens_count_fill_fade_and_slide_together()
    {
        var label = _node.Add<UiLabel>();
        var image = _node.Add<UiImage>();
        // The postfix is set after Begin and still has to appear in the text: half way from 10 to
        // 0 reads 5%.
        TweenTextNumber.Begin(_node, 1, 10, 0).m_Postfix = "%";
        TweenFillAmount.Begin(_node, 1, 0);
        TweenTextColor.Begin(_node, 1, Rgba.Clear);
        TweenAnchorPosition.Begin(_node, 1, Vec3.Zero, Vec3.Right, 0);
        _world.Run(0.5f);
        Assert.Equal("5%", label.Text);
        // The single colour tween is read from the image as well as the label, so both must fade.
        Assert.All(
            [image.FillAmount, image.Alpha, label.Alpha, image.Rect.AnchoredPosition.X],
            value => Assert.Equal(0.5f, value, 0.02f)
        );
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 50)]
    public void A_wanderer_alternates_between_two_positions_and_stays_put_with_one(int positions, float farthest)
    {
        // The wanderer gets a tween to drive on the same node, added before it.
        _node.Add<TweenLocalPosition>();
        _node.Add(() => new RandomLocalTween { m_Positions = [.. new[] { Vec3.Zero, Vec3.Up * 50 }.Take(positions)] });
        // With one position both waits are met at 0. With two, the node has to arrive exactly at
        // 50 and then return.
        _world.RunUntil(() => _node.LocalPosition.Y == farthest);
        _world.Step(2);
        _world.RunUntil(() => _node.LocalPosition.Y == 0);
    }
}
