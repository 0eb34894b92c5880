/*
 * Reacts to right and wrong taps by shrinking, removing and closing options, with taps locked
 * until StartOnClick is called.
 */
namespace Brindle.MathsTemplate;

/// <summary>Options for a pattern question. It binds none of them and never reports an end, so no run uses it.</summary>
public sealed class ColorPatterButtonTemplate : ButtonTemplate
{
    public override void ResetTemplate()
    {
        totalWrongAnswered = totalcorrectAnswered = 0;
        can_Click = false;
    }

    public override void SetupQuestion(QuestionDataJson JsonData) => lowerPanel.SetActive(true);

    public override void RightAnswer(int index)
    {
        if (!can_Click)
        {
            return;
        }
        options[rightIndex[index]].m_tweenPanel.ScaleUp(true);
        if (CountRight(index))
        {
            Celebrate();
            ShrinkWrongOptions();
            CloseOptions();
            // CloseOptions has to run first, because ClosingTime depends on the number of options
            // it told to close.
            lowerPanel.FoldAway(ClosingTime + 1);
        }
        onCorrectAnswer.Raise();
    }

    public override void WrongAnswer(int index)
    {
        if (!can_Click)
        {
            return;
        }
        RemoveWrongOptions(index, glideSpeed: 0);
        totalWrongAnswered++;
        if (HintIsDue)
        {
            SparkRightOptions(delay: 1.5f);
            LeaveOnlyRightOptions(closeAfter: 3);
            // With one right option left, ClosingTime is 0.5 and the fold starts after 3.5
            // seconds.
            lowerPanel.FoldAway(ClosingTime + 3, seconds: 0.5f);
        }
        onWrongAnswer.Raise(totalWrongAnswered);
    }
}
