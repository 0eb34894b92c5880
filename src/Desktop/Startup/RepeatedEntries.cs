namespace Marrowvale.Desktop.Startup;

/// <summary>Counts an entry that comes again at once, so that a fault in every frame cannot push all else out of the log.</summary>
internal sealed class RepeatedEntries(TimeProvider clock)
{
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(1);

    private readonly Dictionary<string, (int Repeats, DateTimeOffset Last)> _recent = [];

    /// <summary>Whether the entry is to be written now.</summary>
    public bool IsNew(string entry)
    {
        var now = clock.GetUtcNow();
        var isNew = !_recent.TryGetValue(entry, out var before);
        _recent[entry] = isNew ? (0, now) : (before.Repeats + 1, now);
        return isNew;
    }

    /// <summary>Lines for the entries that have stopped coming, or for all of them.</summary>
    public List<string> TakeCounts(bool all = false)
    {
        var oldest = clock.GetUtcNow() - Pause;
        var over = _recent.Where(entry => all || entry.Value.Last < oldest).ToList();
        over.ForEach(entry => _recent.Remove(entry.Key));
        return
        [
            .. over.Where(entry => entry.Value.Repeats > 0)
                .Select(entry => $"{entry.Value.Repeats}x again: {entry.Key.Split('\n')[0]}"),
        ];
    }
}
