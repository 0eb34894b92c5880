/*
 * Sets a subject's bar to the height of its percentage, and labels it with either the number of
 * questions or the percentage, depending on which method is called.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Hub;

/// <summary>One subject's bar on the statistics panel.</summary>
public sealed class BrindleSubjectStats : Component
{
    public UiImage _bar = null!;
    public UiLabel _numberOfQuestions = null!;
    public UiLabel _percent = null!;

    public void SetSubjectDistributionDisplay(int numberOfQuestions, float percent)
    {
        PercentBar.Raise(_bar, percent);
        _numberOfQuestions.Text =
            $"{numberOfQuestions.AsText()} {LocalisationHandler.Localise("Account_Statistics_KEY_QUES_ANSWERED")}";
    }

    /// <summary>
    /// Leaves the label for the number of questions untouched, and ignores that argument.
    /// </summary>
    public void SetSubjectStatsDisplay(int numberOfQuestions, float percent)
    {
        PercentBar.Raise(_bar, percent);
        _percent.Text = PercentBar.Caption(percent);
    }
}
