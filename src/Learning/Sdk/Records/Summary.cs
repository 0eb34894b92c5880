namespace Brindle.Core.Entities.Statistic;

/// <summary>A child's results as the legacy service sums them up.</summary>
public sealed class Summary : ADbObject
{
    public string? PlayerId;
    public int Grade;
    public int QuestionsAnswered;
    public double FirstAttemptPercent;
    public double CorrectPercent;
    public ASummary[]? Weekly;
    public Dictionary<string, float>? Subjects;
    public OperationSummary[]? Operations;
}
