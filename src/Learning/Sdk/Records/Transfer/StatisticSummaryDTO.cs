/*
 * Turns the service's statistics table into typed records. Init hands the summary, weekly and
 * operations lists to SummaryReader.Records, which lets each new record read its own row, and
 * flattens the subject rows into one dictionary through SubjectFigures.
 */
using Marrowvale.Learning.Sdk;

namespace Brindle.Core.Entities.DTO;

/// <summary>The legacy service's whole statistics answer.</summary>
public sealed class StatisticSummaryDTO
{
    public ASummary[]? Summary;
    public ASummary[]? Weekly;

    /// <summary>Two entries for each subject: its name followed by "correct", and by "amount".</summary>
    public Dictionary<string, float>? Subjects;
    public OperationSummary[]? Operations;

    public void Init(JsonTable? table)
    {
        if (table is null)
        {
            SummaryReader.ReportNoTable(nameof(StatisticSummaryDTO));
            return;
        }

        // A missing list, or a value that is no list, gives null and keeps the present array; an
        // empty list replaces it.
        Summary = Summaries(table.GetValueOrDefault("summary")) ?? Summary;
        Weekly = Summaries(table.GetValueOrDefault("weekly")) ?? Weekly;
        // Unlike the arrays, this is replaced every time, by an empty dictionary if there is no
        // list.
        Subjects = SubjectFigures(table.GetValueOrDefault("subjects") as List<object?> ?? []);
        Operations =
            SummaryReader.Records<OperationSummary>(
                table.GetValueOrDefault("operations"),
                (item, row) => item.Init(row)
            ) ?? Operations;
    }

    private static ASummary[]? Summaries(object? list) =>
        SummaryReader.Records<ASummary>(list, (item, row) => item.Init(row));

    private static Dictionary<string, float> SubjectFigures(List<object?> rows)
    {
        Dictionary<string, float> figures = [];
        foreach (var row in rows.OfType<JsonTable>().Where(row => row.ContainsKey("subject")))
        {
            var subject = row["subject"].AsText();
            // A Maths row with correct 80 and amount 12 gives Mathscorrect = 80 and Mathsamount =
            // 12; a later row for the same subject overwrites both.
            figures[subject + "correct"] = (float)(row.GetValueOrDefault("correct").AsNumber() ?? 0);
            figures[subject + "amount"] = row.GetValueOrDefault("amount").AsWholeNumber() ?? 0;
        }

        return figures;
    }
}
