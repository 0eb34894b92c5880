/*
 * Fills a summary from a JSON table through SummaryReader; a key that yields null leaves its field
 * as it was, so a repeated Init can keep earlier values.
 */
namespace Brindle.Core.Entities.Statistic;

/// <summary>A count of answers and how many were right, as the legacy service sums them up.</summary>
public class ASummary
{
    public int Grade;
    public int AnswersCount;
    public double FirstAttemptPercent;
    public double CorrectAnswersPercent;
    public string? PlayerId;

    public virtual void Init(JsonTable? table)
    {
        if (SummaryReader.Open(nameof(ASummary), table, reportsMissing: false) is not { } read)
        {
            return;
        }

        // Both names are tried in turn and the later one wins: with correctAnswersPercent 70 and
        // correct 80 the field ends at 80, and with only the first it stays 70.
        foreach (var key in new[] { "correctAnswersPercent", "correct" })
        {
            CorrectAnswersPercent = read.Number(key, nameof(CorrectAnswersPercent)) ?? CorrectAnswersPercent;
        }

        Grade = read.Whole("grade", nameof(Grade)) ?? Grade;
        AnswersCount = read.Whole("answersCount", nameof(AnswersCount)) ?? AnswersCount;
        FirstAttemptPercent = read.Number("firstAttemptPercent", nameof(FirstAttemptPercent)) ?? FirstAttemptPercent;
        PlayerId = read.Text("playerId", nameof(PlayerId)) ?? PlayerId;
    }
}
