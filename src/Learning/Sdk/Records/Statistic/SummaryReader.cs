/*
 * Wraps one legacy table so that a record can draw typed values from it. The record calls Open and
 * stops on null; the reading methods then ask Has about the key, convert the value and send
 * problems to Report. A missing number comes back as null but an unreadable one as 0, so a caller
 * can keep its old value in the first case only.
 */
using System.Diagnostics;
using Marrowvale.Learning.Sdk;

namespace Brindle.Core.Entities.Statistic;

/// <summary>Reads the fields of a legacy statistics table, reporting each bad one and carrying on.</summary>
internal sealed class SummaryReader
{
    private readonly string record;
    private readonly JsonTable table;
    /// <summary>
    /// Governs missing keys only; unreadable values are reported either way.
    /// </summary>
    private readonly bool reportsMissing;

    private SummaryReader(string record, JsonTable table, bool reportsMissing)
    {
        this.record = record;
        this.table = table;
        this.reportsMissing = reportsMissing;
    }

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
        // A value that is no List<object?> gives null, while an empty list gives an empty array.
        return (list as List<object?>)?.Select(Read).ToArray();

        T Read(object? element)
        {
            var item = new T();
            // A bad element passes null to init but keeps its place, so three elements always give
            // three records.
            init(item, element as JsonTable);
            return item;
        }
    }

    public int? Whole(string key, string name) =>
        Has(key, name) ? table[key].AsWholeNumber() ?? Unreadable(name, "Int32") : null;

    public double? Number(string key, string name) =>
        Has(key, name) ? table[key].AsNumber() ?? Unreadable(name, "Double") : null;

    public string? Text(string key, string name) => Has(key, name) ? table[key].AsText() : null;

    public List<object?>? List(string key, string name)
    {
        // A key that is present with a null value also counts as no list and is reported.
        if (Has(key, name) && table[key] is not List<object?>)
        {
            Report($"'{name}' element is not an ArrayList.");
        }

        return table.GetValueOrDefault(key) as List<object?>;
    }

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
    /// Returns 0 rather than null, so that the caller's ?? fallback is not taken for a value that
    /// was present but bad.
    /// </summary>
    private int Unreadable(string name, string type)
    {
        Report($"Cannot parse '{name}' element as {type}.");
        return 0;
    }

    private void Report(string problem) =>
        BrindleError.ThrowBrindleError($"{record} Error, {problem}", table, new StackTrace());
}
