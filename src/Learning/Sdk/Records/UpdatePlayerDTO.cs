/*
 * Groups the data sent to the legacy service with the reading of its statistics answer. The
 * request classes are bare fields for the caller to fill. StatisticSummaryDTO does the work: its
 * Init checks the table, has SummaryReader.Records build the arrays, and collects the subject rows
 * in a dictionary.
 */
using Marrowvale.Learning.Sdk;

namespace Brindle.Core.Entities.DTO;

/// <summary>Tells the legacy service about a changed player.</summary>
public sealed class UpdatePlayerDTO
{
    public string? username;
    public string? userId;
    public string? playerId;
    public int avatarIndex;
    public string? avatarName;
    public string? SDKVersion;
    public string? gender;
    /// <summary>
    /// An int cannot show that it was left unset: 0 stands for both, as with avatarIndex.
    /// </summary>
    public int grade;
    public string? language;
    public string? subject;
    public string? mobileVersion;
    public string? deviceId;
    public string? token;
    public string? defaultSubtopicId;
    public string? game;
    public string? timeZone;
    public string? deviceModel;
}

/// <summary>Asks the legacy service for a child's results.</summary>
public sealed class GetSubtopicStatisticDTO
{
    public string? playerId;
    public string? subject;
}

/// <summary>Asks the legacy service for a password-reset e-mail.</summary>
public sealed class ResetPasswordDTO
{
    public string? email;
    public string? language;
}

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

        // Falls back to the present array only when Records returns null, that is when the value
        // is absent or no list.
        Summary = Summaries(table.GetValueOrDefault("summary")) ?? Summary;
        Weekly = Summaries(table.GetValueOrDefault("weekly")) ?? Weekly;
        // No fallback to the old figures here: without a list, an earlier dictionary gives way to
        // an empty one.
        Subjects = SubjectFigures(table.GetValueOrDefault("subjects") as List<object?> ?? []);
        // Rows that are no tables still yield an OperationSummary, with its default values.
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
        // Rows of another type or without a subject key are skipped silently, so they add no
        // entries.
        foreach (var row in rows.OfType<JsonTable>().Where(row => row.ContainsKey("subject")))
        {
            var subject = row["subject"].AsText();
            // The suffix keeps the two figures of a subject apart: for Maths, the keys are
            // Mathscorrect and Mathsamount. A null from the conversion is stored as 0, and a
            // repeated subject keeps its last row.
            figures[subject + "correct"] = (float)(row.GetValueOrDefault("correct").AsNumber() ?? 0);
            figures[subject + "amount"] = row.GetValueOrDefault("amount").AsWholeNumber() ?? 0;
        }

        return figures;
    }
}

/// <summary>A subtopic request without any values.</summary>
public sealed class SubtopicDTO;
