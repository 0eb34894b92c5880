/*
 * Runs a four-slot choice question in which each accepted tap locks further taps for a second. A
 * wrong tap goes through Regroup, which removes options and moves the dummies that the remaining
 * buttons glide after. When the hint is due, only the right options stay, and the panel then folds
 * and ends by itself. Finding the last right option cancels those pending steps and closes the
 * panel at once. ResetTemplate restores the places and the count that Regroup changes, so it comes
 * before each question.
 */
namespace Brindle.MathsTemplate;

/// <summary>Four options in a square. Those that a wrong tap leaves glide towards its middle.</summary>
public sealed class FourOptionGridPanel : ButtonTemplate
{
    private const int GlideSpeed = 500;

    /// <summary>The second removed option waits this long, so that the child sees which one was tapped.</summary>
    private const float SecondRemovalDelay = 1;

    /// <summary>
    /// In slot order: 0 and 1 share one row, 2 and 3 the other. MoveOntoMiddleLine relies on this.
    /// </summary>
    private static readonly Vec2[] GridPlaces =
    [
        new(-235.5f, 213.5f),
        new(239.5f, 213.5f),
        new(-235.5f, -261.5f),
        new(239.5f, -261.5f),
    ];

    public TemplateType type;

    /// <summary>One for <see cref="TemplateType.Type1"/>, and one for all other layouts.</summary>
    public Sprite[] buttonSprite = [];
    public int buttonSpriteIndex;

    // The hint's spark, fold, fade and voice; then the unlocking after a wrong and after a right tap.
    private int? tweenId1,
        tweenId2,
        tweenId3,
        tweenId4,
        tweenId5,
        tweenId6;
    /// <summary>
    /// Drops from four to two when a pair is removed, and tells Regroup whether the square is still
    /// whole.
    /// </summary>
    private int optionOnScreen = maxOptionsvalue;

    public override void ResetTemplate()
    {
        can_Click = false;
        optionOnScreen = maxOptionsvalue;
        ClearPanel();
        StaggerShowing(first: 0.3f, step: 0.5f);
        SetInteractable(true);
        foreach (var (option, place) in options.Zip(GridPlaces))
        {
            option.m_tweenButton.dummy.LocalPosition = place;
        }
        EngineLog.Info("Lower panel false");
    }

    public override void SetupQuestion(QuestionDataJson JsonData)
    {
        CheckOptions(JsonData);
        type = JsonData.ReadLayout();
        EngineLog.Error($"SetupQuestion: {JsonData.OptionData.Count}");
        buttonSpriteIndex = type == TemplateType.Type1 ? 0 : 1;
        FillOptions(JsonData);
        foreach (var option in options.Take(totalOptions))
        {
            option.m_buttonImage.Sprite = buttonSprite[buttonSpriteIndex];
        }
        // Needs the option count from FillOptions: two options allow one mistake, other counts
        // two.
        SetWrongLimit();
        ShowOrHideImages(JsonData);
        BindOptions();
        EngineLog.Info("Lower CanvasGroup 1");
        EngineLog.Info("Lower panel True");
        lowerPanel.RestoreAndShow();
        After(2, CloseButtonPanel);
        can_Click = true;
        totalCorrectOptions.Raise(rightIndex.Count);
    }

    public override void RightAnswer(int index)
    {
        var option = options[rightIndex[index]];
        // IsFound is asked first because AcceptsTap locks the taps, which a repeated tap on a
        // found option shouldn't do.
        if (IsFound(index) || !AcceptsTap(option, ref tweenId6))
        {
            return;
        }
        EngineLog.Info($"Right index :{index}");
        option.m_tweenButton.Click();
        option.m_tweenPanel.ScaleUp(true);
        if (CountRight(index))
        {
            // The unlocking that AcceptsTap has just scheduled must go too, or taps would open
            // again during the ending.
            PanelMotions.Cancel(tweenId6, tweenId1, tweenId2, tweenId3, tweenId4);
            Celebrate();
            ShrinkWrongOptions(cancelTweens: true);
            CloseOptions(step: 0.4f);
            FoldAndComplete();
        }
        onCorrectAnswer.Raise();
    }

    public override void WrongAnswer(int index)
    {
        if (!AcceptsTap(options[index], ref tweenId5))
        {
            return;
        }
        options[index].m_tweenButton.Click();
        if (animateLayout)
        {
            Regroup(index);
        }
        totalWrongAnswered++;
        if (HintIsDue)
        {
            // Counts the closing options first, as both delays below use ClosingTime. With one
            // right option it is 0.5, so the voice comes at 4.5 seconds and the fold at 7.5.
            tweenId1 = ShowHintOnRightOptions(sparkDelay: 1.5f);
            (tweenId2, tweenId3) = FoldAfterHint();
            tweenId4 = After(ClosingTime + 4, PlayCorrectAnswerHIntVO);
        }
        onWrongAnswer.Raise(totalWrongAnswered);
    }

    public void PlayCorrectAnswerHIntVO() => AskForHintVoice(tweenId5);

    private void Regroup(int tapped)
    {
        var allOnScreen = optionOnScreen == maxOptionsvalue;
        // If slot 2 is right and slot 1 is tapped, this gives slot 0. With no other wrong slot it
        // is -1, which matches no button, and just the tapped option leaves.
        var second = allOnScreen ? FirstOtherWrongSlot(tapped) : -1;
        EngineLog.Info($"second index: {second}");
        foreach (var button in ButtonsBut(tapped, second))
        {
            // The glide waits until the removed options are gone: a second removal ends at 1 + 0.5
            // seconds, a single one at 0.5, and each gets 0.2 more.
            button.FollowWithDelay(GlideSpeed, allOnScreen ? 1.7f : 0.7f);
            if (!allOnScreen && !button.deactivated)
            {
                // Once a pair has gone, a further mistake sends the option that is left to the
                // middle.
                button.dummy.LocalPosition = Vec3.Zero;
            }
        }
        if (second >= 0)
        {
            // Sorted, so that tapping 1 before 0 is still recognised as the row (0, 1).
            MoveOntoMiddleLine(Math.Min(tapped, second), Math.Max(tapped, second));
            optionOnScreen = 2;
            Remove(options[second], SecondRemovalDelay);
            options[second].m_tweenButton.Click();
        }
        Remove(options[tapped]);
    }

    /// <summary>When a whole row has gone the other two stay side by side; otherwise they end one above the other.</summary>
    private void MoveOntoMiddleLine(int removed, int alsoRemoved)
    {
        EngineLog.Info($"{removed} {alsoRemoved}");
        var rowHasGone = (removed, alsoRemoved) is (0, 1) or (2, 3);
        foreach (var dummy in ButtonsBut(removed, alsoRemoved).Select(button => button.dummy))
        {
            // Without slots 0 and 1, the others keep their x and meet at height 0. Without 0 and
            // 3, slots 1 and 2 keep their heights and move to x 0.
            dummy.LocalPosition = rowHasGone ? dummy.LocalPosition.WithY(0) : dummy.LocalPosition.WithX(0);
        }
    }
}
