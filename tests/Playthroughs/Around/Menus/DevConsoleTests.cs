/*
 * Works the developer console through touches, taps and keys. A swipe over the unlock regions
 * brings up the PIN pad, and the right PIN leads on to the buttons and options that a test has
 * registered. Enter builds on Swipe, and both wait half a second at the end so that the screen can
 * catch up before a test looks at it.
 */
using Tumbocraft.Services.DevConsole;

namespace Marrowvale.Playthroughs.Around.Menus;

public sealed class DevConsoleTests : IDisposable
{
    private readonly TestWorld _world = new();

    public DevConsoleTests() => GameContent.Install();

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// The first case has a quick gesture but no PIN, the second a PIN but a slow gesture; only
    /// both conditions together open the pad.
    /// </summary>
    [Theory]
    [InlineData("", 0.1f, false)]
    [InlineData("4072", 0.2f, false)]
    [InlineData("4072", 0.1f, true)]
    public void The_pad_needs_a_pin_in_the_settings_and_a_quick_gesture(string pin, float secondsEach, bool opens)
    {
        LocalConfig.Set(DevConsole.PinSetting, pin);
        // The value is discarded: the read is there to bring the console into being, after the PIN
        // has been set and before the swipe.
        _ = DevConsole.Instance;
        Swipe(secondsEach);
        Assert.Equal(opens, _world.ShowsUi("PinPad"));
    }

    [Fact]
    public void The_right_pin_opens_the_buttons_and_options()
    {
        var coins = 3;
        LocalConfig.Set(DevConsole.PinSetting, "4072");
        DevConsole.Instance.CreateOption("Coins", "Shop", () => coins, value => coins = value);
        DevConsole.Instance.CreateButton("Double", "Shop", () => coins *= 2);
        Enter("4071");
        Assert.Empty(_world.ShownTexts());

        Enter("4072");
        _world.TapUi("Double");
        Assert.Contains("6", _world.ShownTexts());
        // Doubling 3 coins gave 6. Typing "x" makes the field no number, so the value stays 6;
        // then "1" after the caret has gone to the end turns "6" into "61".
        foreach (var (typed, expected) in new[] { ("x", 6), ("1", 61) })
        {
            _world.TapUi("Value");
            _world.Press(Key.End);
            _world.Type(typed);
            _world.Press(Key.Enter);
            Assert.Equal(expected, coins);
        }
    }

    [Fact]
    public void Messages_share_one_popup()
    {
        DevConsole.Instance.ShowMessage("First", "", PopupMessage.MessageStyle.Success);
        DevConsole.Instance.ShowMessage("Second", "Oh dear", PopupMessage.MessageStyle.Error);
        _world.Step();
        // The second message replaces the first instead of queueing behind it, so one OK is enough
        // to clear the screen.
        Assert.Equal(["Second", "Oh dear", "OK"], _world.ShownTexts());
        _world.TapUi("OK");
        Assert.Empty(_world.ShownTexts());
    }

    private void Enter(string pin)
    {
        // The gesture ends where it begins, and a region only counts when it is entered anew.
        _world.Tap(new(1800, 1000));
        Swipe(0.1f);
        foreach (var digit in pin)
        {
            _world.TapUi($"Keys/{digit}");
        }

        _world.Run(0.5f);
    }

    private void Swipe(float secondsEach)
    {
        // Regions are numbered row by row, two to a row: region 0 lies at (480, 270), region 1 at
        // (1440, 270) and region 3 at (1440, 810).
        Vec2[] points =
        [
            .. DevConsole.UnlockGesture.Select(region => new Vec2(480 + 960 * (region % 2), 270 + 540 * (region / 2))),
        ];
        _world.FingerDown(points[0]);
        Array.ForEach(points[1..], point => _world.FingerMove(point, secondsEach));
        _world.FingerUp();
        _world.Run(0.5f);
    }
}
