namespace Brindle.Core.Entities.Statistic;

/// <summary>A child's results, by subject and by week.</summary>
public sealed class StatisticObject
{
    public List<SubjectStat>? subjectStat;
    public List<WeekStat>? weekStat;
}
