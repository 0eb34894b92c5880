/*
 * Runs a question in which a child turns the two hands of a clock to an asked time. SetupQuestion
 * checks and stores the times and starts ShowClock, which moves the clock to its starting time and
 * subscribes the judge to userActionEvent. A release then leads to OnRight or OnWrong; two right
 * hands, too many wrong attempts or the end of the hint lead through DisablelowerPanel to
 * m_templateCompletion. The defaults hold the starting time and take over a hand once it is right.
 * ResetTemplate must run between questions, because times are appended and the asked one is read
 * from the front.
 */
using Brindle.Utility;
using Marrowvale.Learning.Sdk;

namespace Brindle.MathsTemplate;

/// <summary>Asks the child to set a clock, and judges each hand as it is let go.</summary>
public sealed class BrindleClockTemplate : DraggingTemplate
{
    private const int Hands = 2;
    private const int MostWrongAttempts = 3;
    private const float FirstDemonstrationSeconds = 12;
    private const float DemonstrationSeconds = 6;
    private const float HintSeconds = 3;

    public Node TouchBlocker = null!;
    public BrindleClockHandler brindleClock = null!;
    public BrindleHoverHandHandler brindleHoverHand = null!;

    /// <summary>Where the hands go back to after a wrong attempt.</summary>
    public int defaulthour,
        defaultMinute;
    public bool isHourHandCorrect;
    public bool isMinuteHandCorrect;
    public int m_totalCorrect = 1;

    /// <summary>The asked time, then the time at which the clock starts.</summary>
    private readonly List<BrindleClockTemplateClass> timeTemplateClasses = [];
    private readonly List<int> minList = [];
    private readonly List<int> hourList = [];

    /// <summary>The answer that follows the hint by itself.</summary>
    private int? tweenId1;
    private bool ismouseButtonDown;

    private BrindleClockTemplateClass Asked => timeTemplateClasses[0];

    /// <summary>
    /// A missing time would turn into 0:00 here, so this relies on SetupQuestion having checked
    /// that the entry parses.
    /// </summary>
    private (int Hour, int Minute) AskedTime => Asked.Time.GetValueOrDefault();

    public override void OnFrame()
    {
        // A touch ends the demonstration: the loop in progress is the last, the waiting call is
        // dropped, and the flag makes HoverHand return at once.
        if (Pointer.IsHeld && QuestionsOptionsCached)
        {
            ismouseButtonDown = true;
            brindleHoverHand.EndHandAnimation();
            CancelCall(nameof(HoverHand));
        }
        if (Pointer.WasReleased && QuestionsOptionsCached)
        {
            ismouseButtonDown = false;
            CallLater(HoverHand, DemonstrationSeconds);
        }
    }

    public override void OnDeactivate() => StopJudging();

    public override void SetupQuestion(QuestionDataJson JsonData)
    {
        var times = JsonData.OptionData.ConvertAll(entry => new BrindleClockTemplateClass(entry.Text1, entry.Text2));
        // The pattern needs at least two entries that parse. Further entries pass, but are not
        // read.
        JsonData.Require(times is [{ Time: not null }, { Time: not null }, ..], "a time to set and one to start from");
        timeTemplateClasses.AddRange(times);
        QuestionsOptionsCached = true;
        StartRoutine(ShowClock());
    }

    public override void ResetTemplate()
    {
        // Judging and routines stop before the list is cleared; a late release or a waiting
        // ShowClock would otherwise index an empty list and throw.
        StopJudging();
        StopAllRoutines();
        ForgetQuestion();
        timeTemplateClasses.Clear();
        TouchBlocker.SetActive(false);
        ismouseButtonDown = isHourHandCorrect = isMinuteHandCorrect = false;
        defaulthour = defaultMinute = 0;
        HideHintHand();

        // A hand that was still held when the clock solved itself has left it untouchable.
        brindleClock.candrag = brindleClock.canTouch = true;
        brindleClock.isdragging = false;
        brindleClock.hoverObject = null;
        brindleClock.isMinutehandSet(false);
        brindleClock.isHourhandSet(false);
        brindleClock.HintEnable(0, 0, enableHintPanel: false);
    }

    public void Init()
    {
        lowerPanel.SetActive(true);
        // With two options the limit is 1: the first wrong attempt brings the hint, the second the
        // solution.
        maximumWrongAllowed = totalOptions == 2 ? 1 : WrongUntilHint;
        lowerPanel.SetActive(false);
    }

    /// <summary>Shows a child who hesitates which hand to drag where.</summary>
    public void HoverHand()
    {
        if (ismouseButtonDown)
        {
            return;
        }
        brindleHoverHand.Node.SetActive(true);
        // A call that comes after ResetTemplate finds the list empty, and must not read AskedTime
        // then.
        if (totalCorrectAttemp <= 1 && totalWrongAttemp <= 1 && timeTemplateClasses.Count > 0)
        {
            brindleClock.HintEnable(AskedTime.Hour, AskedTime.Minute, enableHintPanel: false, Demonstrate);
        }
    }

    /// <summary>Any minute on the dial, from 5 to 55, but the asked one.</summary>
    public int ReturnMin() => PickOther(minList, step: 5, Asked.minute);

    /// <summary>Any hour from 1 to 11 but the asked one.</summary>
    public int ReturnHour() => PickOther(hourList, step: 1, Asked.hour);

    /// <summary>
    /// Builds eleven multiples of the step and drops the asked one, compared as text. Step 5 with
    /// "30" asked leaves ten values, 5 to 55 without 30; with "0" asked all eleven stay. The list
    /// is reused, so it is cleared first.
    /// </summary>
    private static int PickOther(List<int> choices, int step, string asked)
    {
        choices.Clear();
        choices.AddRange(Enumerable.Range(1, 11).Select(i => i * step).Where(value => value.AsText() != asked));
        return Rng.Pick(choices);
    }

    private static void Pulse(Node hand, float size, Action done) => hand.Pulse(1, size, done, Ease.OutBounce);

    private IEnumerator ShowClock()
    {
        yield return Wait.Until(() => QuestionsOptionsCached);
        (defaulthour, defaultMinute) = timeTemplateClasses[1].Time.GetValueOrDefault();
        brindleClock.Node.SetActive(true);
        lowerPanel.ScaleTo(1, 1);
        ScreenTween.Fade(lowerPanel.Group, 1, 1);
        // A second subscription would judge every release twice, so StopJudging must have run
        // since the last question.
        brindleClock.userActionEvent += BrindleClock_userActionEvent;
        // Dragging stays off until SetCurrentTime calls back, so that no hand is pulled while the
        // clock is still moving to its start.
        brindleClock.candrag = false;
        brindleClock.SetCurrentTime(defaulthour, defaultMinute, () => brindleClock.candrag = true);
        HideHintHand();
        lowerPanel.SetActive(true);
        TouchBlocker.SetActive(false);
        CancelCall(nameof(HoverHand));
        CallLater(HoverHand, FirstDemonstrationSeconds);
        totalCorrectOptions.Raise(m_totalCorrect);
    }

    private void BrindleClock_userActionEvent()
    {
        const float Swollen = 1.2f;
        // Read once and captured, so that the local functions, which run after a pulse, store the
        // time that was judged.
        var hour = brindleClock.GetCurrentHour();
        var minute = brindleClock.GetCurrentMinute();
        if ((hour, minute) == (defaulthour, defaultMinute))
        {
            // A hand that was not turned is no answer.
            return;
        }
        // A new answer stops the countdown to SolveAfterHint, or the solution could break in while
        // this answer is being judged.
        ScreenTween.Cancel(tweenId1);
        TouchBlocker.SetActive(true);
        // The hour is tried first, and the flags keep a hand from counting twice. Asked 3:30 from
        // 9:00, a reading of 3:00 locks the hour and makes the defaults 3:00. A reading of 3:30
        // then skips this branch and counts the minute hand. A reading of 3:20 instead fails both
        // tests, and the clock goes back to 3:00, not to 9:00.
        if (hour.AsText() == Asked.hour && !isHourHandCorrect)
        {
            Pulse(brindleClock.GetHourHandPivot(), Swollen, LockHourHand);
        }
        else if (minute.AsText() == Asked.minute && !isMinuteHandCorrect)
        {
            defaultMinute = minute;
            brindleClock.isMinutehandSet(true);
            Pulse(brindleClock.GetMinuteHandPivot(), Swollen, CountMinuteHand);
        }
        else
        {
            OnWrong();
        }

        void LockHourHand()
        {
            defaulthour = hour;
            isHourHandCorrect = true;
            brindleClock.isHourhandSet(true);
            OnRight();
        }

        void CountMinuteHand()
        {
            isMinuteHandCorrect = true;
            OnRight();
        }
    }

    private void OnRight()
    {
        m_correctAnswerVisualsAndSoundEffect.Raise();
        // After the first right hand touches are let through again for the other one; after the
        // second the blocker stays on while the panel closes.
        if (++totalCorrectAttemp == Hands)
        {
            StartRoutine(DisablelowerPanel(0.5f));
        }
        else
        {
            TouchBlocker.SetActive(false);
        }
    }

    private void OnWrong()
    {
        if (totalWrongAttemp == MostWrongAttempts)
        {
            return;
        }
        totalWrongAttemp++;
        if (
            brindleClock.hoverObject is { } hand
            && (hand == brindleClock.MinuteHandPivot || hand == brindleClock.HourHandPivot)
        )
        {
            Pulse(hand, 0.8f, Report);
        }
        // This timer does not wait for the pulse. A hand that is already right keeps its place,
        // since its default has moved with it.
        After(0.5f, () => brindleClock.SetCurrentTime(defaulthour, defaultMinute, FollowUpWrong));

        void Report()
        {
            m_wrongAnswerVisualsAndSoundEffect.Raise(totalWrongAttemp);
            brindleClock.hoverObject = null;
        }
    }

    private void FollowUpWrong()
    {
        if (totalWrongAttemp > maximumWrongAllowed)
        {
            Solve();
            return;
        }
        TouchBlocker.SetActive(false);
        // At the limit the child may still answer while the hint shows; one more wrong attempt
        // takes the branch above.
        if (totalWrongAttemp == maximumWrongAllowed)
        {
            brindleClock.HintEnable(AskedTime.Hour, AskedTime.Minute, enableHintPanel: true);
            onHintShow.Raise();
            tweenId1 = After(HintSeconds, SolveAfterHint);
        }
    }

    private void SolveAfterHint()
    {
        // DisablelowerPanel turns this on again after the collapse. A solution forced by a wrong
        // attempt skips this method, and so raises no correctAnswerHintVO.
        lowerPanel.Group.BlocksTouches = false;
        correctAnswerHintVO.Raise();
        Solve();
    }

    private void Solve()
    {
        // A hand let go a moment ago must not be judged any more, or the question would end twice.
        StopJudging();
        brindleClock.candrag = false;
        brindleClock.hoverObject = null;
        TouchBlocker.SetActive(true);
        // Closing starts from the callback, so the hands are set to the asked time before the
        // panel goes.
        brindleClock.SetCurrentTime(AskedTime.Hour, AskedTime.Minute, () => StartRoutine(DisablelowerPanel(1)));
    }

    private IEnumerator DisablelowerPanel(float f)
    {
        // The pause f comes on top of the collapse's own delay: 0.5 + 1.5 = 2 after the second
        // right hand, 1 + 1.5 = 2.5 after a solution. Completion is raised last, with the panel
        // already hidden.
        TouchBlocker.SetActive(true);
        yield return Wait.Seconds(f);
        lowerPanel
            .Collapse(Vec3.Zero, delay: 1.5f)
            .Then(() =>
            {
                lowerPanel.Group.BlocksTouches = true;
                lowerPanel.SetActive(false);
                m_templateCompletion.Raise();
            });
    }

    private void Demonstrate()
    {
        if (isHourHandCorrect && isMinuteHandCorrect)
        {
            return;
        }
        // The hour hand is demonstrated until it is right, then the minute hand. The loop is
        // endless, so it runs until EndHandAnimation is called.
        var (from, to) = isHourHandCorrect
            ? (brindleClock.GetMinuteHandPointStartPosition(), brindleClock.GetMinuteHandPointEndPosition())
            : (brindleClock.GetHourHandPointStartPosition(), brindleClock.GetHourHandPointEndPosition());
        brindleHoverHand.StartHandPathMovement(from, to, BrindleHoverHandHandler.Endless);
    }

    private void HideHintHand()
    {
        brindleHoverHand.EndHandAnimation();
        brindleHoverHand.Node.SetActive(false);
    }

    /// <summary>
    /// Removing a handler that is not subscribed does nothing, so this may run several times for
    /// one question.
    /// </summary>
    private void StopJudging() => brindleClock.userActionEvent -= BrindleClock_userActionEvent;
}

/// <summary>A time as the question writes it: whole numbers without leading zeros.</summary>
public sealed record BrindleClockTemplateClass(string hour, string minute)
{
    /// <summary>Null unless both texts are numbers.</summary>
    public (int Hour, int Minute)? Time => Parse(hour) is { } h && Parse(minute) is { } m ? (h, m) : null;

    /// <summary>
    /// Takes whole numbers: "30" gives 30, while "7.5" gives null and so fails the check in
    /// SetupQuestion.
    /// </summary>
    private static int? Parse(string text) =>
        int.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out var number) ? number : null;
}
