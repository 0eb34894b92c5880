/*
 * Holds the legacy statistics records and the reader that fills some of them. An Init method opens
 * a SummaryReader on its table, returns at once if the table is null, and otherwise copies the
 * values field by field. OperationSummary goes one level deeper and has Records build a
 * LevelSummary for each row. The records differ on missing keys: ASummary keeps its present values
 * silently, while OperationSummary and LevelSummary report them and fall back to 0 or null.
 */
using System.Diagnostics;
using Marrowvale.Learning.Sdk;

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
        // Missing keys go unreported here, because the loop below tries two keys for one value and
        // the other fields simply keep what they hold.
        if (SummaryReader.Open(nameof(ASummary), table, reportsMissing: false) is not { } read)
        {
            return;
        }

        // The order matters, as the later key wins: with correctAnswersPercent 70 and correct 80
        // the result is 80, and with only the first key it stays 70.
        foreach (var key in new[] { "correctAnswersPercent", "correct" })
        {
            CorrectAnswersPercent = read.Number(key, nameof(CorrectAnswersPercent)) ?? CorrectAnswersPercent;
        }

        // Only a missing key keeps the old value; an unreadable one is reported and overwrites it
        // with 0.
        Grade = read.Whole("grade", nameof(Grade)) ?? Grade;
        AnswersCount = read.Whole("answersCount", nameof(AnswersCount)) ?? AnswersCount;
        FirstAttemptPercent = read.Number("firstAttemptPercent", nameof(FirstAttemptPercent)) ?? FirstAttemptPercent;
        PlayerId = read.Text("playerId", nameof(PlayerId)) ?? PlayerId;
    }
}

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
        // On a null table the reader has already reported the problem, and the fields stay as they
        // were.
        if (SummaryReader.Open(nameof(OperationSummary), table, reportsMissing: true) is not { } read)
        {
            return;
        }

        // The fallback is 0 and not the old value, so a second Init with a sparser table clears
        // the count.
        LevelsCovered = read.Whole("levelsCovered", nameof(LevelsCovered)) ?? 0;
        TotalLevelsCount = read.Whole("totalLevelsCount", nameof(TotalLevelsCount)) ?? 0;
        PlayerId = read.Text("playerId", nameof(PlayerId));
        // One key feeds both names, and a report about it calls the element Operation, which is no
        // field here.
        LocalisedName = EnglishName = read.Text("operation", "Operation");
        // Levels becomes null when the list is missing or of another type, and an empty array when
        // the list is empty.
        Levels = SummaryReader.Records<LevelSummary>(
            read.List("levels", nameof(Levels)),
            (level, row) => level.Init(row)
        );
    }
}

/// <summary>Reads the fields of a legacy statistics table, reporting each bad one and carrying on.</summary>
internal sealed class SummaryReader
{
    private readonly string record;
    private readonly JsonTable table;
    /// <summary>
    /// Affects only absent keys; values that cannot be converted are reported regardless.
    /// </summary>
    private readonly bool reportsMissing;

    private SummaryReader(string record, JsonTable table, bool reportsMissing)
    {
        this.record = record;
        this.table = table;
        this.reportsMissing = reportsMissing;
    }

    /// <summary>
    /// The only way to get a reader, since the constructor is private; a reader therefore has a
    /// table that was checked for null.
    /// </summary>
    public static SummaryReader? Open(string record, JsonTable? table, bool reportsMissing)
    {
        if (table is null)
        {
            ReportNoTable(record);
            return null;
        }

        return new SummaryReader(record, table, reportsMissing);
    }

    public static void ReportNoTable(string record) =>
        BrindleError.ThrowBrindleError($"{record} Error, Hashtable is null.", detailsTable: null, new StackTrace());

    /// <summary>
    /// One record for each element of the list; an element that is no table is read as a missing one.
    /// </summary>
    public static T[]? Records<T>(object? list, Action<T, JsonTable?> init)
        where T : new()
    {
        // ToArray runs Read at once, so each record is filled exactly once before the array is
        // returned.
        return (list as List<object?>)?.Select(Read).ToArray();

        T Read(object? element)
        {
            var item = new T();
            // An element that is no table turns into null here; init then gets to report it, and
            // the untouched new record still fills its place in the array.
            init(item, element as JsonTable);
            return item;
        }
    }

    /// <summary>
    /// Three outcomes: the number if it can be read, 0 after a report if it cannot, and null if the
    /// key is absent.
    /// </summary>
    public int? Whole(string key, string name) =>
        Has(key, name) ? table[key].AsWholeNumber() ?? Unreadable(name, "Int32") : null;

    /// <summary>
    /// Follows the same rule as Whole; the 0 from Unreadable widens to a double.
    /// </summary>
    public double? Number(string key, string name) =>
        Has(key, name) ? table[key].AsNumber() ?? Unreadable(name, "Double") : null;

    public string? Text(string key, string name) => Has(key, name) ? table[key].AsText() : null;

    public List<object?>? List(string key, string name)
    {
        // Has comes first so that the indexer is used only on a key that exists; a missing key is
        // left to Has to report.
        if (Has(key, name) && table[key] is not List<object?>)
        {
            Report($"'{name}' element is not an ArrayList.");
        }

        // Yields null for a missing key as well as for a value of another type, so callers need
        // only one null check.
        return table.GetValueOrDefault(key) as List<object?>;
    }

    /// <summary>
    /// Reports as a side effect, so a second call for the same missing key would report it again.
    /// </summary>
    private bool Has(string key, string name)
    {
        var isPresent = table.ContainsKey(key);
        if (!isPresent && reportsMissing)
        {
            Report($"Hashtable does not contain '{name}' element.");
        }

        return isPresent;
    }

    /// <summary>
    /// The type is only text for the message; the result is 0 whatever was asked for.
    /// </summary>
    private int Unreadable(string name, string type)
    {
        Report($"Cannot parse '{name}' element as {type}.");
        return 0;
    }

    /// <summary>
    /// The whole table goes along as details, and the stack trace is taken here, so it begins
    /// inside the reader with the record's Init further up.
    /// </summary>
    private void Report(string problem) =>
        BrindleError.ThrowBrindleError($"{record} Error, {problem}", table, new StackTrace());
}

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

        // Missing and unreadable both end as 0, so a Level of 0 can also mean that no level was
        // read.
        Level = read.Whole("level", nameof(Level)) ?? 0;
        CorrectAnswersPercent = read.Number("correctAnswersPercent", nameof(CorrectAnswersPercent)) ?? 0;
    }
}

/// <summary>One answered question in the legacy report form.</summary>
public sealed class StatItem : ADbObject
{
    public bool isDynamicTime;
    public string? SDKVersion;
    public string? subtopicId;
    public string? playerId;
    public string? questionId;
    public double date;
    public string? mode;
    public int grade;
    public int answer;
    public string? subject;
    public string? platform;
    public string? game;
    public float answertime;
    public int attempts;
    public bool hasBeenSaved;
    /// <summary>
    /// Starts as null, so code that walks the steps must allow for that as well as for an empty
    /// array.
    /// </summary>
    public SubquestionStatItem[]? subquestions;
    public string? sessionId;
}

/// <summary>The answer to one step of a question.</summary>
public sealed class SubquestionStatItem
{
    public int qnum;
    public int answer;
    public int useranswer;
    public float answertime;
}

/// <summary>A child's results in one subtopic.</summary>
public sealed class SubtopicStatistic : ADbObject
{
    public string? PlayerId;
    public int Grade;
    public string? LocalisedName;
    public string? EnglishName;
    public int AnswersCount;
    public double CorrectAnswersPercent;
    /// <summary>
    /// Separate from the lower-case id inherited from ADbObject; setting one leaves the other
    /// unchanged.
    /// </summary>
    public string? Id;
}

/// <summary>A child's answers in one subtopic beside those of the whole grade.</summary>
public sealed class SubtopicSummary : ASummary
{
    public string? LocalisedName;
    public double GradeAnswersPercent;
    public double GradeAverageTime;
    public double AverageTime;
}
