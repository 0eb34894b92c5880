/*
 * Fills the ratings list, the summary labels and the two charts from values that the caller passes
 * in. The ratings depend on SkillLevel, which the toggles set, so UpdateRatings must be called
 * again after that changes. The two chart methods are routines that wait briefly before plotting,
 * and do nothing unless they are started as such. Missing values are drawn as zero, so that no bar
 * from an earlier call is left standing.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Hub;

// The page of ratings and charts, which the panel's own set-up leaves alone.
public sealed partial class BrindleStatistics
{
    public const int ProgressColumns = 12;

    private const double StrongPercent = 80;
    private const double GoodPercent = 60;
    private const float ChartDelaySeconds = 0.1f;

    /// <summary>
    /// A style's position here is its point in both charts, and its name must equal the summary's
    /// LocalisedName exactly.
    /// </summary>
    private static readonly string[] QuestionStyles = ["Integrated", "Standalone", "Language"];

    public Template RatingsTemplate = null!;
    public Template RatingsEndTemplate = null!;
    public Node _scrollContent = null!;
    public UiSeriesChart _progressGraphSeries = null!;
    public UiSeriesChart _questionStyleGraphSeries1 = null!;
    public UiSeriesChart _questionStyleGraphSeries2 = null!;
    public UiLabel[] _progressColumnNumbers = [];
    public UiLabel _numberOfQuestionsText = null!;
    public UiLabel _percentageCorrectText = null!;
    public UiLabel _firstAttemptText = null!;

    /// <summary>
    /// Holds the spawned rows, the closing one included, so that the next update can destroy them.
    /// </summary>
    private readonly List<Node> _ratingObjects = [];

    public void UpdateRatings(List<SubtopicSummary> subtopics)
    {
        _ratingObjects.ForEach(rating => rating.Destroy());
        _ratingObjects.Clear();
        foreach (var subtopic in subtopics.Where(subtopic => SkillOf(subtopic) == SkillLevel))
        {
            var row = AddRating(RatingsTemplate);
            Write(row, "Subtopic", subtopic.LocalisedName ?? "");
            Write(row, "TimeAverage", $"{subtopic.AverageTime.AsText()}s / {subtopic.GradeAverageTime.AsText()}s");
            Write(
                row,
                "GradePercentage",
                $"{subtopic.CorrectAnswersPercent.AsText()}% / {subtopic.GradeAnswersPercent.AsText()}%"
            );
        }

        // Added last so that it ends the list, even when no subtopic has the selected skill.
        AddRating(RatingsEndTemplate);
    }

    public void UpdateSummary(int numberOfQuestions, double percentage, double attempt)
    {
        _numberOfQuestionsText.Text = numberOfQuestions.AsText();
        _percentageCorrectText.Text = percentage.AsText() + "%";
        _firstAttemptText.Text = attempt.AsText() + "%";
    }

    public IEnumerator UpdateProgressGraph(IReadOnlyList<ASummary?>? values)
    {
        yield return Wait.Seconds(ChartDelaySeconds);
        for (var column = 0; column < ProgressColumns; column++)
        {
            // With five values, columns 0 to 4 show them, while columns 5 to 11 drop to zero and
            // have their numbers hidden. A null period inside the list is treated the same way.
            var period = values?.ElementAtOrDefault(column);
            Plot(_progressGraphSeries, column, period?.CorrectAnswersPercent);
            _progressColumnNumbers.ElementAtOrDefault(column)?.Node.SetActive(period != null);
        }
    }

    public IEnumerator UpdateQuestionStyleGraph(List<SubtopicSummary>? values)
    {
        yield return Wait.Seconds(ChartDelaySeconds);
        foreach (var (point, name) in QuestionStyles.Index())
        {
            // If a name occurs twice, the later entry wins. A style that is not found sets both of
            // its points to zero.
            var style = values?.FindLast(value => value.LocalisedName == name);
            Plot(_questionStyleGraphSeries1, point, style?.CorrectAnswersPercent);
            Plot(_questionStyleGraphSeries2, point, style?.GradeAnswersPercent);
        }
    }

    /// <summary>
    /// The limits are inclusive and tested from the top, so 80 is Strong, 79 and 60 are Good, and
    /// 59 is Weak.
    /// </summary>
    private static Skill SkillOf(SubtopicSummary subtopic) =>
        subtopic.CorrectAnswersPercent switch
        {
            >= StrongPercent => Skill.Strong,
            >= GoodPercent => Skill.Good,
            _ => Skill.Weak,
        };

    /// <summary>
    /// A row without this child or label is left as it is, so a template may omit a text.
    /// </summary>
    private static void Write(Node row, string child, string text) =>
        row.Find("Panel/" + child)?.Get<UiLabel>()?.Text = text;

    private static void Plot(UiSeriesChart series, int point, double? percent)
    {
        // Points that the chart does not have are skipped, so a chart with fewer points than
        // values still works.
        if (point < series.Points.Count)
        {
            series.SetValue(point, (float)(percent ?? 0));
        }
    }

    private Node AddRating(Template template)
    {
        var row = template.Spawn(_scrollContent);
        row.LocalScale = Vec3.One;
        _ratingObjects.Add(row);
        return row;
    }
}
