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
        foreach (var (weeksAgo, percent) in Facade.WeeklyCorrectAnswerPercentage().Take(_weeklyStats.Length).Index())
        {
            _weeklyStats[^(weeksAgo + 1)].DisplayWeeklyStats((float)percent);
        }
    }

    public void DisplaySubjectsSummary(Summary? summary = null)
    {
        var answered = Facade.NoOfMathsQuestionsStat();
        var percent = Facade.MathsPercentage();
        _subjectDistribution[0].SetSubjectDistributionDisplay(answered, percent);
        _subjectStats[0].SetSubjectStatsDisplay(answered, percent);
        _subjectDistribution[1]
            .SetSubjectDistributionDisplay(Facade.NoOfPreSchoolQuestionsStat(), Facade.PreschoolPercentage());
    }
}
