/*
 * Fills one level's result from a JSON table; if the table does not open both fields stay as they
 * were, but a key that yields null sets its field to 0.
 */
namespace Brindle.Core.Entities.Statistic;

/// <summary>How well a child did in one level.</summary>
public sealed class LevelSummary
{
    public int Level;
    public double CorrectAnswersPercent;

    public void Init(JsonTable? table)
    {
        if (SummaryReader.Open(nameof(LevelSummary), table, reportsMissing: true) is not { } read)
        {
            return;
        }

        Level = read.Whole("level", nameof(Level)) ?? 0;
        CorrectAnswersPercent = read.Number("correctAnswersPercent", nameof(CorrectAnswersPercent)) ?? 0;
    }
}
