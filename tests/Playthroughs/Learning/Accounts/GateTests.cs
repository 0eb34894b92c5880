/*
 * Plays the parental gate through its sliders, its close button and a guarded link. Open asks for
 * the gate and hands over two actions that write to _calls, so the tests can read which action ran
 * and in what order. xUnit builds a new instance for each test, so the list starts empty.
 */
using Marrowvale.Learning.Accounts;
using static Marrowvale.Playing.LearningPlaytest;

namespace Marrowvale.Playthroughs.Learning.Accounts;

public sealed class GateTests
{
    private const string Route = "/parental/gateway";
    private readonly List<string> _calls = [];

    [Fact]
    public void Each_slider_has_to_come_within_three_of_the_other_trees_target()
    {
        using var play = SignedIn(before: play => play.Web.Answer(Route, """{"X":40,"Y":70,"text":"Grow them"}"""));
        var gate = Open(play);
        // The answer sets X to 40 and Y to 70, yet the first slider is held against Y and the
        // second against X. So 40 and 70 miss, and 67 with 44 misses too: 67 is three from 70, but
        // 44 is four from 40.
        foreach (var (first, second) in new[] { (40, 70), (67, 44) })
        {
            play.SlideUi(gate._slider1, first);
            play.SlideUi(gate._slider2, second);
            play.Run(1);
            Assert.Empty(_calls);
        }
        Assert.Equal(0.67f, gate.tree1.LocalScale.Y, 0.001f);

        play.SlideUi(gate._slider2, 60);
        play.SlideUi(gate._slider2, 43);
        play.Run(1);
        Assert.Equal(["passed", "closed"], _calls);
        Assert.False(BrindleParentalControl.INSTANCE.IsOpen);
        // The second tree was moved four times, but its drag is reported once.
        Assert.Single(play.Events, "ParentalControl_dragged_tree2");
    }

    [Fact]
    public void Closing_gives_the_game_back_and_a_second_request_is_dropped()
    {
        using var play = SignedIn();
        Open(play, inLayer: false);
        BrindleParentalControl.INSTANCE.ShowParentalControl(null, () => _calls.Add("second"), inBrindleUI: true);
        play.Click("Card/Close");
        // One press runs the closed action twice, while the action of the dropped request does not
        // run.
        Assert.Equal(["closed", "closed"], _calls);
        Assert.False(BrindleUI.uienabled || BrindleParentalControl.INSTANCE.IsOpen);
    }

    [Fact]
    public void Without_its_data_the_gate_names_its_own_heights_and_still_guards_a_link()
    {
        using var play = SignedIn(before: play => play.Break(Route, Fault.ServerError));
        // The call returns true although no address is open yet; that happens only once the gate
        // is passed.
        Assert.True(OutsideLinks.OpenBehindGate("https://example.org/"));
        play.Run(0.5f);
        Assert.Contains(play.ShownTexts(), text => text.Contains("left tree to one hundred"));
        Assert.Empty(play.OpenedAddresses);
        play.PassGate();
        Assert.Equal(["https://example.org/"], play.OpenedAddresses);
    }

    private BrindleParentalLock Open(LearningPlaytest play, bool inLayer = true)
    {
        BrindleParentalControl.INSTANCE.ShowParentalControl(
            () => _calls.Add("passed"),
            () => _calls.Add("closed"),
            inLayer
        );
        play.Run(0.5f);
        return Stage.Find<BrindleParentalLock>()!;
    }
}
