/*
 * Runs a tap question with several right answers, from its timed opening to the closing that
 * raises onTemplateComplete. SetupQuestion fills the options and keeps them locked until
 * OpenOptions runs 4.5 seconds later; taps then arrive in RightAnswer and WrongAnswer. The
 * question ends in CloseSolved, once the right options are found, or in ShowHint, at the second
 * wrong tap. Both schedule the completion on a timer, so the stored tween ids decide which of the
 * two endings gets to raise it.
 */
namespace Brindle.MathsTemplate;

/// <summary>Five or ten options in two grids, of which several may be right.</summary>
public sealed class TenOptionPanel : ButtonTemplate
{
    private const int GridSize = 5;
    private const int WrongLimit = 2;

    public Node grid1 = null!;
    public Node grid2 = null!;

    // The hint's end and voice; then the unlocking after a wrong and after a right tap.
    private int? tweenId,
        tweenId1,
        tweenId5,
        tweenId6;

    public override void ResetTemplate()
    {
        can_Click = false;
        ClearPanel();
        StaggerShowing(first: 0.3f, step: 0.5f);
        SetInteractable(true);
        EngineLog.Info("Lower CanvasGroup 1");
        EngineLog.Info("Lower panel false");
    }

    public override void SetupQuestion(QuestionDataJson JsonData)
    {
        CheckOptions(JsonData);
        EngineLog.Error($"SetupQuestion: {JsonData.OptionData.Count}");
        FillOptions(JsonData);
        SetWrongLimit();
        grid1.SetActive(true);
        // Five options fit in the first grid, so the second is shown for any other total.
        grid2.SetActive(totalOptions != GridSize);
        ShowOrHideImages(JsonData);
        SetInteractable(false);
        BindOptions();
        EngineLog.Info("Lower panel True");
        After(0.2f, OpenLowerPanel);
        After(4.5f, OpenOptions);
        can_Click = true;
        totalCorrectOptions.Raise(rightIndex.Count);
    }

    /// <summary>
    /// Here index counts within rightIndex, whereas WrongAnswer takes a position in options itself.
    /// A right option that was already found is ignored, so it cannot be counted twice.
    /// </summary>
    public override void RightAnswer(int index)
    {
        var option = options[rightIndex[index]];
        if (IsFound(index) || !AcceptsTap(option, ref tweenId6))
        {
            return;
        }
        option.m_tweenButton.Click();
        var solved = CountRight(index);
        EngineLog.Info($"Right index :{index}");
        if (solved)
        {
            CloseSolved();
        }
        else if (totalWrongAnswered != WrongLimit)
        {
            option.m_tweenPanel.ScaleUp(true);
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
        option.m_tweenPanel.ScaleDown(false, 0);
        option.m_tweenPanel.AlphaDown(false, 0);
        option.m_button.Interactable = false;
        // Tested for equality, so the hint starts at the second wrong tap and a third does not
        // start it again.
        if (++totalWrongAnswered == WrongLimit)
        {
            ShowHint();
        }
        onWrongAnswer.Raise(totalWrongAnswered);
    }

    public void PlayCorrectAnswerHIntVO() => AskForHintVoice(tweenId5);

    private void OpenLowerPanel()
    {
        EngineLog.Info("Lower CanvasGroup 1");
        lowerPanel.RestoreAndShow();
    }

    private void OpenOptions()
    {
        CloseButtonPanel();
        SetInteractable(true);
    }

    private void CloseSolved()
    {
        const float step = 0.3f;
        // A solve may come while the hint is running. Its voice and its completion must be
        // cancelled first, or onTemplateComplete would be raised a second time.
        PanelMotions.Cancel(tweenId6, tweenId, tweenId1);
        Celebrate();
        foreach (var option in RightOptions)
        {
            option.m_tweenPanel.ScaleUp(false);
        }
        CloseOptions(step: step);
        After(step * closebutton + 0.8f, onTemplateComplete.Raise);
    }

    private void ShowHint()
    {
        const float step = 0.2f;
        onHintShow.Raise();
        closebutton = 0;
        HintAtRightOptions(delay: 1);
        CloseOptions(step: step, first: 5);
        After(5.3f, () => SetInteractable(false));
        // Both delays read closebutton at this moment, so they must stay below CloseOptions. With
        // closebutton at 5 the voice comes after 4 seconds and the completion after 6.5.
        tweenId1 = After(0.1f * closebutton + 3.5f, PlayCorrectAnswerHIntVO);
        tweenId = After(step * closebutton + 5.5f, onTemplateComplete.Raise);
        EngineLog.Error("Invoke this is correct answer");
    }
}
