namespace Marrowvale.Engine.Platform;

/// <summary>Where analytics events end: the latest few stay in memory, and nothing is stored or sent anywhere.</summary>
public static class AnalyticsJournal
{
    private const int MostEvents = 500;

    private static readonly Queue<AnalyticsEntry> Latest = new();

    /// <summary>Oldest first.</summary>
    public static IReadOnlyCollection<AnalyticsEntry> Events => Latest;

    public static void Record(string name, IEnumerable<KeyValuePair<string, object?>>? attributes = null)
    {
        if (Latest.Count == MostEvents)
        {
            Latest.Dequeue();
        }
        Latest.Enqueue(new AnalyticsEntry(name, new Dictionary<string, object?>(attributes ?? [])));
    }
}

/// <summary>One analytics event, as it was when it was recorded.</summary>
public sealed record AnalyticsEntry(string Name, IReadOnlyDictionary<string, object?> Attributes);
