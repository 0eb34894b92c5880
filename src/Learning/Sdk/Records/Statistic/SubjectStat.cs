namespace Brindle.Core.Entities.Statistic;

/// <summary>How many questions of a subject were answered, and what percentage rightly.</summary>
public sealed class SubjectStat
{
    public string? subject;
    public int amount;
    public int correct;
}
