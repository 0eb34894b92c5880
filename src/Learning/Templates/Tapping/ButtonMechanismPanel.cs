using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Brindle.MathsTemplate;

/// <summary>A question on a board, in one of five layouts, with option buttons beneath it.</summary>
public sealed partial class ButtonMechanismPanel : ButtonTemplate
{
    private const int GlideSpeed = 600;

    public TweenPanel m_bottomPanel = null!;
    public TemplateType m_templateType;
    public QuestionBoards boards = null!;

    // The hint's spark, its six closing tweens and its voice; then the unlocking after a right and after a wrong tap.
    private int? tweenId1,
        tweenId2,
        tweenId3,
        tweenId4,
        tweenId5,
        tweenId6,
        tweenId7,
        tweenId8,
        tweenId9,
        tweenId10;

    public override void ResetTemplate()
    {
        can_Click = true;
        boards.HidePanels();
        boards.HideHeadings();
        ClearPanel();
        ShowBottomPanel(true);
        MakeOptionsOpaque();
        SetInteractable(true);
        Array.ForEach(options, option => option.m_tweenPanel.CancelTween());
        DestroyFactorCells();
    }

    public override void SetupQuestion(QuestionDataJson JsonData)
    {
        CheckOptions(JsonData);
        m_templateType = QuestionBoards.LayoutOf(JsonData);
        boards.HidePanels();
        lowerPanel.RestoreAndHide();
        boards.Show(m_templateType, JsonData.QuestionData);
        if (m_templateType == TemplateType.Type5)
        {
            StartFactorQuestion(JsonData);
        }

        var readingTime = QuestionBoards.ReadingTime(m_templateType);
        m_bottomPanel.Node.Restore();
        m_bottomPanel.showDelay = readingTime;
        rightIndex.Clear();
        FillOptions(JsonData);
        SetWrongLimit();
        BindOptions();
        MakeOptionsOpaque();
        StaggerShowing(first: readingTime + 0.3f, step: 0.3f);
        After(1, CloseButtonPanel);
        lowerPanel.SetActive(true);
        totalCorrectOptions.Raise(rightIndex.Count);
    }

    public override void RightAnswer(int index)
    {
        var option = options[rightIndex[index]];
        if (IsFound(index) || !AcceptsTap(option, ref tweenId9))
        {
            return;
        }
        option.m_tweenButton.Click();
        option.m_tweenPanel.ScaleUp(true);
        if (CountRight(index))
        {
            CloseSolved();
        }
        onCorrectAnswer.Raise();
    }

    public override void WrongAnswer(int index)
    {
        if (!AcceptsTap(options[index], ref tweenId10))
        {
            return;
        }
        options[index].m_tweenButton.Click();
        RemoveWrongOptions(index, GlideSpeed);
        totalWrongAnswered++;
        if (HintIsDue)
        {
            tweenId1 = ShowHintOnRightOptions(sparkDelay: 1.7f);
            tweenId8 = After(ClosingTime + 3.5f, PlayCorrectAnswerHIntVO);
        }
        onWrongAnswer.Raise(totalWrongAnswered);
    }

    public void PlayCorrectAnswerHIntVO()
    {
        AskForHintVoice(tweenId10);
        (tweenId2, tweenId3) = RightOptions.First().m_buttonObject.ShrinkAway(ClosingTime + 3).Ids;
        (tweenId4, tweenId5) = boards[m_templateType].ShrinkAway(ClosingTime + 3.5f).Ids;
        (tweenId6, tweenId7) = m_bottomPanel.Node.ShrinkAway(ClosingTime + 3.5f).Then(onTemplateComplete.Raise).Ids;
    }

    private void CloseSolved()
    {
        ScreenTween.Cancel(tweenId9);
        Celebrate();
        ShrinkWrongOptions();
        CloseOptions();
        PanelMotions.Cancel(tweenId1, tweenId2, tweenId3, tweenId4, tweenId5, tweenId6, tweenId7, tweenId8);
        boards[m_templateType].ShrinkAway(ClosingTime + 1);
        m_bottomPanel.Node.ShrinkAway(ClosingTime + 1).Then(onTemplateComplete.Raise);
    }

    private void ShowBottomPanel(bool shown)
    {
        m_bottomPanel.Node.SetActive(shown);
        EngineLog.Error(shown ? "m_bottomPanel true" : "m_bottomPanel false");
    }
}
