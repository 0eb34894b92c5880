namespace Brindle.Core.Entities.Statistic;

/// <summary>A child's results, by subject and by week.</summary>
public sealed class StatisticObject
{
    public List<SubjectStat>? subjectStat;
    public List<WeekStat>? weekStat;
}

/// <summary>How many questions of a subject were answered, and what percentage rightly.</summary>
public sealed class SubjectStat
{
    public string? subject;
    public int amount;
    public int correct;
}

/// <summary>The percentage of right answers in one week.</summary>
public sealed class WeekStat
{
    public int week;
    public int correct;
}
