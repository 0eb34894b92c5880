/*
 * Reads the totals, weekly figures and subject figures from the facade and hands them to the bar
 * components, which use PercentBar for their captions and heights. The three display methods do
 * not depend on each other and can run in any order, but the facade must have received its
 * statistics first. The bar arrays are addressed by position, so their order decides which figure
 * each bar shows.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Hub;

/// <summary>Draws the statistics that the facade last received. An older summary, if one is passed, is ignored.</summary>
public sealed class BrindleStatsDisplayCreator : Component
{
    public UiLabel _summaryQuestions = null!;
    public UiLabel _summaryPercent = null!;

    /// <summary>Maths.</summary>
    public BrindleSubjectStats[] _subjectStats = [];

    /// <summary>Maths, then pre-school.</summary>
    public BrindleSubjectStats[] _subjectDistribution = [];

    /// <summary>Four bars, the latest week last.</summary>
    public BrindleWeekStatsDisplay[] _weeklyStats = [];

    public void DisplayStatsSummary(Summary? summary = null)
    {
        _summaryQuestions.Text = Facade.TotalAmountOfQuestionsStat().AsText();
        _summaryPercent.Text = PercentBar.Caption(Facade.QuestionsAnswerPercentage());
    }

    public void DisplayWeeklySummary(Summary? summary = null)
    {
        // The facade's list starts with the latest week, and weeks beyond the number of bars are
        // dropped.
        foreach (var (weeksAgo, percent) in Facade.WeeklyCorrectAnswerPercentage().Take(_weeklyStats.Length).Index())
        {
            // Counts from the end, so with four bars week 0 goes to index 3 and week 3 to index 0.
            // If only two weeks arrive, the bars at 0 and 1 are not touched.
            _weeklyStats[^(weeksAgo + 1)].DisplayWeeklyStats((float)percent);
        }
    }

    public void DisplaySubjectsSummary(Summary? summary = null)
    {
        var answered = Facade.NoOfMathsQuestionsStat();
        var percent = Facade.MathsPercentage();
        // Maths fills a bar in both arrays, with the number of questions in one and the percentage
        // in the other. The distribution array needs at least two entries and the other at least
        // one, or the indexing throws.
        _subjectDistribution[0].SetSubjectDistributionDisplay(answered, percent);
        _subjectStats[0].SetSubjectStatsDisplay(answered, percent);
        _subjectDistribution[1]
            .SetSubjectDistributionDisplay(Facade.NoOfPreSchoolQuestionsStat(), Facade.PreschoolPercentage());
    }
}

/// <summary>One subject's bar on the statistics panel.</summary>
public sealed class BrindleSubjectStats : Component
{
    public UiImage _bar = null!;
    public UiLabel _numberOfQuestions = null!;
    public UiLabel _percent = null!;

    /// <summary>
    /// Writes the number of questions and leaves the percentage label alone, so a bar used only for
    /// the distribution does not need that label.
    /// </summary>
    public void SetSubjectDistributionDisplay(int numberOfQuestions, float percent)
    {
        PercentBar.Raise(_bar, percent);
        _numberOfQuestions.Text =
            $"{numberOfQuestions.AsText()} {LocalisationHandler.Localise("Account_Statistics_KEY_QUES_ANSWERED")}";
    }

    /// <summary>
    /// The counterpart for the percentage. The number of questions is accepted but not shown.
    /// </summary>
    public void SetSubjectStatsDisplay(int numberOfQuestions, float percent)
    {
        PercentBar.Raise(_bar, percent);
        _percent.Text = PercentBar.Caption(percent);
    }
}

/// <summary>One week's bar on the statistics panel.</summary>
public sealed class BrindleWeekStatsDisplay : Component
{
    public UiImage _bar = null!;
    public UiLabel _percent = null!;

    public void DisplayWeeklyStats(float percent)
    {
        // A bar may start out hidden. It appears only when its week has a figure.
        _bar.Node.SetActive(true);
        _percent.Text = PercentBar.Caption(percent);
        PercentBar.Raise(_bar, percent);
    }

    public void DisplayWeeklyStats(int percent) => DisplayWeeklyStats((float)percent);
}

/// <summary>How the statistics panel shows a percentage.</summary>
public static class PercentBar
{
    /// <summary>
    /// The height of a bar at 100 percent.
    /// </summary>
    public const float FullHeight = 450;

    /// <summary>
    /// Halves go to the even number, so 62.5 becomes "62%" and 63.5 becomes "64%".
    /// </summary>
    public static string Caption(float percent) => ((int)MathF.Round(percent)).AsText() + "%";

    /// <summary>
    /// Only the height changes. At 40 percent it is 0.4 times 450, which is 180.
    /// </summary>
    public static void Raise(UiImage bar, float percent) =>
        bar.Rect.Size = new(bar.Rect.Width, percent / 100 * FullHeight);
}
