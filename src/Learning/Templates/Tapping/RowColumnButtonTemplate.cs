/*
 * Runs a choice among options laid out in a row or a column, of which several may be right.
 * SetupQuestion checks the question, resets the panel itself, fills and sizes the options, and
 * opens the lower panel 0.4 seconds later. RightAnswer and WrongAnswer both ask AcceptsTap before
 * they act; the completing right tap closes the template, and a wrong tap for which a hint is due
 * starts one that folds the panel. The hint's ids stay in fields so that the completing right tap
 * can cancel it.
 */
namespace Brindle.MathsTemplate;

/// <summary>Two to four options in a row or a column.</summary>
public sealed class RowColumnButtonTemplate : ButtonTemplate
{
    /// <summary>Whether size and sprite follow the number of options. Both lists start at one option.</summary>
    public bool overrideButtonSize = true;
    public Sprite[] buttonSprite = [];
    public Vec2[] buttonSizesAccordingToTotalButton = [];

    // The hint's spark, fold, fade and voice; then the unlocking after a wrong and after a right tap.
    private int? tweenId1,
        tweenId2,
        tweenId3,
        tweenId4,
        tweenId5,
        tweenId6;

    public override void ResetTemplate()
    {
        can_Click = false;
        ClearPanel();
        StaggerShowing(first: 0.3f, step: 0.5f);
        MakeOptionsOpaque();
        SetInteractable(true);
    }

    public override void SetupQuestion(QuestionDataJson JsonData)
    {
        CheckOptions(JsonData);
        // The reset comes before the filling, so what it clears belongs to the previous question.
        ResetTemplate();
        EngineLog.Error($"SetupQuestion: {JsonData.OptionData.Count}");
        FillOptions(JsonData);
        SetWrongLimit();
        if (overrideButtonSize)
        {
            Array.ForEach(options, FitToOptionCount);
        }
        ShowOrHideImages(JsonData);
        BindOptions();
        EngineLog.Info("Lower panel True");
        After(0.4f, OpenLowerPanel);
        // One second after the lower panel is opened.
        After(1.4f, CloseButtonPanel);
        can_Click = true;
        totalCorrectOptions.Raise(rightIndex.Count);
    }

    public override void RightAnswer(int index)
    {
        // The index counts within rightIndex; WrongAnswer's points into options directly.
        var option = options[rightIndex[index]];
        if (!AcceptsTap(option, ref tweenId6))
        {
            return;
        }
        option.m_tweenButton.Click();
        option.m_button.Interactable = false;
        option.m_tweenPanel.ScaleUp(true);
        if (CountRight(index))
        {
            // The hint's fold and voice would otherwise run alongside the closing started below.
            PanelMotions.Cancel(tweenId6, tweenId1, tweenId2, tweenId3, tweenId4);
            Celebrate();
            ShrinkWrongOptions();
            CloseOptions();
            FoldAndComplete();
        }
        onCorrectAnswer.Raise();
    }

    public override void WrongAnswer(int index)
    {
        var option = options[index];
        if (!AcceptsTap(option, ref tweenId5))
        {
            return;
        }
        option.m_tweenButton.Click();
        option.m_button.Interactable = false;
        RemoveWrongOptions(index, glideSpeed: 0);
        totalWrongAnswered++;
        if (HintIsDue)
        {
            tweenId1 = ShowHintOnRightOptions(sparkDelay: 1.7f);
            tweenId4 = After(ClosingTime + 4, PlayCorrectAnswerHIntVO);
            (tweenId2, tweenId3) = FoldAfterHint();
        }
        onWrongAnswer.Raise(totalWrongAnswered);
    }

    public void PlayCorrectAnswerHIntVO() => AskForHintVoice(tweenId5);

    private void FitToOptionCount(OptionData option)
    {
        // Three options read entry 2 of each list, so with overrideButtonSize on, both lists must
        // reach that far.
        var size = buttonSizesAccordingToTotalButton[totalOptions - 1];
        option.m_buttonObject.UiRect.Size = option.m_tweenButton.dummy.UiRect.Size = size;
        option.m_buttonImage.Sprite = buttonSprite[totalOptions - 1];
    }

    private void OpenLowerPanel()
    {
        MakeOptionsOpaque();
        EngineLog.Info("Lower CanvasGroup 1");
        lowerPanel.RestoreAndShow();
    }
}
