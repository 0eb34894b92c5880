/*
 * Checks the moving parts of the interface over simulated time: a bouncing button, panels that
 * grow and shrink, a blinking image and an underlined label. The world plays the finger and runs
 * the frames, and the tests look at scales, sprites and clicks between runs. The lengths of the
 * runs matter, as each must reach past the end of one movement or stop within it.
 */
using Brindle.Tween.Utility;

namespace Marrowvale.Learning.Tests.Shell;

public sealed class MotionTests : IDisposable
{
    private readonly TestWorld _world = new();
    /// <summary>
    /// Starts at 0 for each case, since xUnit creates a new instance of the class for every one.
    /// </summary>
    private int _clicks;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_bouncing_button_clicks_once_when_it_has_sprung_back()
    {
        var button = BouncingButton();
        _world.FingerDown(_world.PointOn(button.Node));
        _world.Run(0.06f);
        // Caught in mid-press: the button is smaller than full size but has not collapsed.
        Assert.InRange(button.Node.LocalScale.X, 0.79f, 0.95f);
        _world.FingerUp();
        // Letting go does not click at once; the click comes during the run below, in which the
        // scale returns to 1.
        Assert.Equal(0, _clicks);
        _world.Run(0.5f);
        Assert.Equal((1, Vec3.One), (_clicks, button.Node.LocalScale));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_button_that_its_own_click_hides_or_locks_under_the_finger_works_again(bool hides)
    {
        var button = BouncingButton();
        Action<bool> allow = hides ? button.Node.SetActive : on => button.Interactable = on;
        // Added after the counter, so the press is counted before the button is hidden or locked
        // by its own click.
        button.Clicked.Add(() => allow(false));
        // The second round is the real check: a press state left over from the first would keep
        // the count at 1.
        for (var press = 1; press <= 2; press++)
        {
            _world.FingerDown(_world.PointOn(button.Node));
            _world.Run(0.5f);
            _world.FingerUp();
            _world.Run(0.3f);
            Assert.Equal(press, _clicks);
            allow(true);
            _world.Step();
        }
    }

    [Theory]
    [InlineData(typeof(Learning.Shell.TweenPanel), true)]
    [InlineData(typeof(PlaneTweener), false)]
    public void A_panel_grows_from_most_of_its_size_and_closes_at_once(Type kind, bool staysActive)
    {
        var panel = (TweenMe)new Node().Add(kind);
        panel.showEffect = PanelTweenBase.ShowEffect.Scale0to1;
        panel.showTime = 0.4f;
        panel.closeTime = 0.3f;
        panel.showDelay = 1;
        panel.Show();
        // The starting size of 0.6 applies at once, before the delay of one second has passed, and
        // despite the effect's name it is not 0.
        Assert.Equal(0.6f, panel.Node.LocalScale.X);
        // 1.5 seconds covers the delay and the growth, 1 + 0.4. The 0.4 below likewise covers the
        // closing time of 0.3.
        _world.Run(1.5f);
        Assert.Equal(Vec3.One, panel.Node.LocalScale);
        panel.Close();
        _world.Run(0.4f);
        Assert.Equal((Vec3.One * 0.6f, staysActive), (panel.Node.LocalScale, panel.Node.IsActive));
    }

    [Fact]
    public void A_blinker_goes_on_while_the_game_stands_still()
    {
        var node = new Node();
        var view = node.Add<SpriteView>();
        Sprite[] frames = [.. Enumerable.Range(1, 3).Select(size => Sprite.Of(new PixelTexture(size, size)))];
        node.Add(() => new ImageBlinker { images = frames });
        // With the clock's scale at 0 game time stands still, so the blinker must go by real time.
        Clock.Scale = 0;
        // The blinker starts at frame 0, and each run must cross one change; the last one wraps
        // from 2 back to 0.
        foreach (var expected in (int[])[1, 2, 0])
        {
            _world.Run(0.55f);
            Assert.Same(frames[expected], view.Sprite);
        }
    }

    [Fact]
    public void An_underline_is_as_long_as_its_text()
    {
        var label = _world
            .ShowUi(() => new Node("Label").Add(() => new UiLabel { Text = "Sign in", Wraps = false }).Node)
            .GetBelow<UiLabel>()!;
        label.Node.Add<Underline>();
        _world.Step(2);
        var line = label.Node["Underline"].UiRect;
        // Compared with the width of the text and not with that of the label's box, which may
        // differ.
        Assert.Equal(label.PreferredWidth, line.Width, tolerance: 2);
        Assert.True(line.AnchoredPosition.Y < 0);
    }

    private UiButton BouncingButton()
    {
        var root = _world.ShowUi(() =>
        {
            var node = new Node("Button").Add<UiImage>().Node;
            node.Add<UiButton>();
            node.Add<ButtonBounceAnimationScript>();
            return node;
        });
        var button = root.GetBelow<UiButton>()!;
        button.Clicked.Add(() => _clicks++);
        _world.Step();
        return button;
    }
}
