/*
 * Runs a question with two amounts, in which the child taps the sign that belongs between them.
 * ResetTemplate locks taps and stages the bottom panel and the options; SetupQuestion fills the
 * labels and unlocks. The right tap that completes the answer sends its sign to buttonTargetPos
 * and closes the template, while the wrong tap that reaches the limit starts a hint that closes it
 * by itself. Both endings go through ShrinkAndComplete, so a completing right tap first cancels
 * the hint's pending steps.
 */
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Brindle.MathsTemplate;

/// <summary>Two amounts to compare: the right one of the signs flies into the gap between them.</summary>
public sealed class GreateLessButtonTemplate : ButtonTemplate
{
    private const int FlightSpeed = 1500;
    private const int HintGlideSpeed = 300;
    private const float LandingDelay = 1.5f;
    private const float FadeSeconds = 0.2f;

    public TweenPanel m_bottomPanel = null!;
    public TemplateType m_templateType;
    public UiLabel questionTextLeft = null!;
    public UiLabel questionTextRight = null!;
    public Node buttonTargetPos = null!;

    // The hint's fade, shrinking and voice.
    private int? tweenId,
        tweenId2,
        tweenId3;

    public override void ResetTemplate()
    {
        can_Click = false;
        ClearPanel();
        // The delay is set before the panel is activated, and the options follow it: the first at
        // 2.3 seconds, 0.3 after the panel.
        m_bottomPanel.showDelay = 2;
        m_bottomPanel.Node.SetActive(true);
        StaggerShowing(first: 2.3f, step: 0.3f);
        MakeOptionsOpaque();
    }

    public override void SetupQuestion(QuestionDataJson JsonData)
    {
        CheckOptions(JsonData);
        JsonData.Require(JsonData.QuestionData.Count > 0, "two amounts");
        m_templateType = JsonData.ReadLayout();
        FindRightOptions(JsonData);
        questionTextLeft.Alignment = questionTextRight.Alignment =
            m_templateType == TemplateType.Type1 ? Alignment.Top : Alignment.Center;
        questionTextLeft.Text = JsonData.QuestionData[0].Text1;
        questionTextRight.Text = JsonData.QuestionData[0].Text2;
        BindOptions();
        lowerPanel.SetActive(true);
        After(1, CloseButtonPanel);
        can_Click = true;
        totalCorrectOptions.Raise(rightIndex.Count);
    }

    /// <summary>
    /// The index counts within rightIndex, whereas WrongAnswer's index points straight into
    /// options.
    /// </summary>
    public override void RightAnswer(int index)
    {
        if (!can_Click)
        {
            return;
        }
        var option = options[rightIndex[index]];
        option.m_tweenButton.Click();
        option.m_tweenPanel.ScaleUp(true);
        if (CountRight(index))
        {
            option.m_tweenButton.FollowTarget(FlightSpeed, buttonTargetPos);
            Celebrate(LandingDelay);
            // A hint may already be counting down to its own closing; left running, that would
            // raise onTemplateComplete a second time.
            PanelMotions.Cancel(tweenId, tweenId2, tweenId3);
            // Closing at 3.5 seconds leaves two seconds after the landing delay of 1.5.
            ShrinkAndComplete(delay: 3.5f);
        }
        After(LandingDelay, onCorrectAnswer.Raise);
    }

    public override void WrongAnswer(int index)
    {
        if (!can_Click)
        {
            return;
        }
        options[index].m_tweenButton.Click();
        if (animateLayout)
        {
            foreach (var button in ButtonsBut(index))
            {
                button.Follow(0);
            }
            Remove(options[index]);
        }
        // Tested for equality, so wrong taps beyond the limit do not start a second hint.
        if (++totalWrongAnswered == maximumWrongAllowed)
        {
            ShowHint();
        }
        onWrongAnswer.Raise(totalWrongAnswered);
    }

    public void PlayCorrectAnswerHIntVO() => AskForHintVoice();

    private void ShowHint()
    {
        onHintShow.Raise();
        var right = RightOptions.First().m_tweenButton;
        After(2, () => right.HintSpark(true));
        right.Follow(HintGlideSpeed);
        (tweenId2, tweenId) = ShrinkAndComplete(delay: 7);
        tweenId3 = After(5, PlayCorrectAnswerHIntVO);
    }

    /// <summary>
    /// ShowHint keeps the returned ids so that its closing can be cancelled; RightAnswer drops
    /// them.
    /// </summary>
    private (int Scale, int Fade) ShrinkAndComplete(float delay) =>
        lowerPanel.ShrinkAway(delay, FadeSeconds).Then(onTemplateComplete.Raise).Ids;
}
