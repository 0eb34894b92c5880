namespace Brindle.Core.Entities.Statistic;

/// <summary>The percentage of right answers in one week.</summary>
public sealed class WeekStat
{
    public int week;
    public int correct;
}
