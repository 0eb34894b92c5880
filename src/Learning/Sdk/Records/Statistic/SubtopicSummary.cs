namespace Brindle.Core.Entities.Statistic;

/// <summary>A child's answers in one subtopic beside those of the whole grade.</summary>
public sealed class SubtopicSummary : ASummary
{
    public string? LocalisedName;
    public double GradeAnswersPercent;
    public double GradeAverageTime;
    public double AverageTime;
}
