/*
 * Fills one topic's results from a legacy table: Init opens a SummaryReader on the table, stops if
 * there is none, and then copies the fields and builds a LevelSummary for each row of the level
 * list.
 */
namespace Brindle.Core.Entities.Statistic;

/// <summary>How well a child did in the levels of one topic.</summary>
public sealed class OperationSummary
{
    public string? PlayerId;
    public string? LocalisedName;
    public string? EnglishName;
    public int LevelsCovered;
    public int TotalLevelsCount;
    public LevelSummary[]? Levels;

    public void Init(JsonTable? table)
    {
        if (SummaryReader.Open(nameof(OperationSummary), table, reportsMissing: true) is not { } read)
        {
            return;
        }

        // A missing count is reported and becomes 0, even if an earlier Init had set it.
        LevelsCovered = read.Whole("levelsCovered", nameof(LevelsCovered)) ?? 0;
        TotalLevelsCount = read.Whole("totalLevelsCount", nameof(TotalLevelsCount)) ?? 0;
        PlayerId = read.Text("playerId", nameof(PlayerId));
        // Both names take the same text, or null when the key is missing.
        LocalisedName = EnglishName = read.Text("operation", "Operation");
        Levels = SummaryReader.Records<LevelSummary>(
            read.List("levels", nameof(Levels)),
            (level, row) => level.Init(row)
        );
    }
}
