/*
 * Turns the hands of a clock question by touch and checks snapping, judging, the waiting hint and
 * the hand-over to the next question. The constructor puts the same question for all tests, and
 * xUnit builds a new instance for each case, so no hand position carries over. Tests either use
 * Turn for a whole movement or drive single fingers through the playtest when the order of touches
 * matters. Dial.timeText gives the time as the panel reads it, while Rights and Wrongs tell
 * whether that reading was judged.
 */
using Brindle.MathsTemplate;
using Marrowvale.Services.Questions;
using static Marrowvale.Playing.ClockSetter;

namespace Marrowvale.Playthroughs.Learning.AnswerPanels;

public sealed class ClockTests : IDisposable
{
    private readonly LearningPlaytest _play = LearningPlaytest.SignedIn();
    private readonly AnswerRun _run;
    private readonly AskedQuestion _asked;

    /// <summary>Asks for 3:15, starting from 9:00.</summary>
    public ClockTests()
    {
        var question = AnswerRun.Sample(new Panel("Clock"));
        // The first option is the time to set and the second the time the hands start from.
        question.OptionData = [new() { Text1 = "3", Text2 = "15" }, new() { Text1 = "9", Text2 = "0" }];
        _run = new(_play, new("Clock"), question);
        _asked = _run.Next().Ready();
    }

    /// <summary>
    /// Looked up from the asked question at each use and not kept in a field.
    /// </summary>
    private BrindleClockHandler Dial => ClockOf(_asked);

    public void Dispose() => _play.Dispose();

    [Fact]
    public void Hands_snap_and_a_right_one_stays_while_a_wrong_one_goes_back()
    {
        // Tapping a numeral moves no hand and is no mistake. The 1.1 seconds after it let the
        // pause that follows a touch run out before the next turn.
        _asked.Glass.Tap(Numeral(_asked, 6));
        _play.Run(1.1f);
        Assert.Empty(_asked.Wrongs);

        // Positions are counted in numerals. 3.5 snaps to 3, which is right, so the later turn to
        // 7 no longer moves the hour hand.
        Turn(_asked, Dial.HourHandPivot, 3.5f);
        _play.Run(1.1f);
        Turn(_asked, Dial.HourHandPivot, 7);
        _play.Run(1.1f);
        Assert.Equal(("03:00", 1), (Dial.timeText.Text, _asked.Rights));

        // 0.3 of a numeral is 1.5 minutes and snaps back to 0, which is no answer. 0.7 is 3.5
        // minutes and snaps to 5, which is judged wrong.
        Turn(_asked, Dial.MinuteHandPivot, 0.3f);
        _play.Step(2);
        Assert.Equal("03:00", Dial.timeText.Text);
        _play.Run(2);
        Turn(_asked, Dial.MinuteHandPivot, 0.7f);
        // The reading is taken within two steps, because the wrong hand has gone back once two
        // more seconds have run.
        _play.Step(2);
        Assert.Equal("03:05", Dial.timeText.Text);
        _play.Run(2);
        Assert.Equal("03:00", Dial.timeText.Text);
        Assert.Equal([1], _asked.Wrongs);
    }

    [Fact]
    public void Touching_a_hand_is_no_answer_and_a_refused_touch_delays_nothing()
    {
        for (var touches = 0; touches < 3; touches++)
        {
            // A little beside the hand's middle.
            _asked.Glass.Tap(Dial.HourHandPivot.ToWorld(new(50, 60)).XY);
            _play.Run(1.1f);
        }
        Assert.Equal("09:00", Dial.timeText.Text);
        _asked.Glass.Tap(Numeral(_asked, 6));
        _play.Run(0.8f);
        // This tap falls within the pause begun 0.8 seconds earlier and is refused. The turn
        // starts a full second after the first tap but only 0.2 after this one, so it would fail
        // if a refused touch prolonged the pause.
        _asked.Glass.Tap(Numeral(_asked, 6));
        _play.Run(0.2f);

        // A numeral spans 30 degrees, so this stops 8 degrees short of 3 and still snaps to it.
        Turn(_asked, Dial.HourHandPivot, 3 - 8 / 30f);
        _play.Run(1);

        Assert.Equal((1, 0), (_asked.Rights, _asked.Wrongs.Count));
    }

    [Fact]
    public void A_hand_ignores_a_touch_beside_another_and_waits_under_two_fingers()
    {
        // The first point lies away from the hands, near the edge; the second is where the hour
        // hand is grasped.
        var (beside, tip) = (new Vec2(2, 300), Dial.GetHourHandPointStartPosition().XY);
        _play.FingerDown(beside);
        _play.FingerDown(tip, finger: 1);
        // Lifting the first finger does not hand the hour hand to the second, which came down
        // while another touch was held.
        _play.FingerUp();
        _play.FingerMove(Numeral(_asked, 3), finger: 1);
        _play.FingerUp(finger: 1);
        Assert.Equal("09:00", Dial.timeText.Text);

        _play.FingerDown(tip);
        _play.FingerDown(beside, finger: 1);
        _play.FingerMove(Numeral(_asked, 3));
        Assert.Equal("09:00", Dial.timeText.Text);
        // Now the hand was grasped first. It waits while two fingers are down and catches up with
        // the moved finger one step after the other is lifted.
        _play.FingerUp(finger: 1);
        _play.Step();
        Assert.Equal("03:00", Dial.timeText.Text);
    }

    [Fact]
    public void A_child_who_waits_is_shown_the_way_of_the_hour_hand()
    {
        var hand = _asked.Panel<BrindleClockTemplate>().brindleHoverHand;
        _play.Run(10.5f);
        Assert.False(hand.Node.IsActive);

        _play.Run(1.8f);
        Assert.Equal(Dial.GetHourHandPointStartPosition().XY, hand.Node.Position.XY);
        _play.Run(1.2f);
        // The hint hand set out from the hour hand at 9 and must now be straight to the right of
        // the centre, where 3 is.
        Assert.True(Vec2.Angle((hand.Node.Position - Dial.Node.Position).XY, Vec2.Right) < 1);

        _asked.Glass.Tap(Numeral(_asked, 6));
        _play.Run(2);
        Assert.Equal(0, hand.HandOB.Get<UiGroup>()!.Alpha);
    }

    /// <summary>
    /// Two mistakes bring the hint, then the hour hand is dragged slowly towards 6 while the hint
    /// runs. The panel must still finish by showing 03:15, whatever the finger was doing.
    /// </summary>
    [Theory]
    [InlineData(2.9f)]
    [InlineData(3.5f)]
    public void A_hand_held_while_the_hint_runs_out_spoils_neither_this_question_nor_the_next(float heldFor)
    {
        _asked.TryMistake();
        Turn(_asked, Dial.HourHandPivot, 5);
        _play.RunUntil(() => _asked.Hints > 0);
        _play.FingerDown(Dial.GetHourHandPointStartPosition().XY);
        _play.FingerMove(Numeral(_asked, 6), heldFor);
        _play.FingerUp();
        _asked.AwaitEnd();
        Assert.Equal("03:15", Dial.timeText.Text);

        _run.Next().Ready().AnswerRight();
        // Moving on once more lets the second verdict come in, and a stray second end of the first
        // question would show in Ends.
        _run.Next();

        Assert.Equal((1, 1), (_asked.Ends, _asked.HintVoices));
        Assert.Equal([false, true], _run.Verdicts);
    }
}
