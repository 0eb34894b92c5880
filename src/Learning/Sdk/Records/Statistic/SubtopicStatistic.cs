/*
 * Plain data holder in which Id is a field of its own, separate from the inherited lower-case id.
 */
namespace Brindle.Core.Entities.Statistic;

/// <summary>A child's results in one subtopic.</summary>
public sealed class SubtopicStatistic : ADbObject
{
    public string? PlayerId;
    public int Grade;
    public string? LocalisedName;
    public string? EnglishName;
    public int AnswersCount;
    public double CorrectAnswersPercent;
    public string? Id;
}
