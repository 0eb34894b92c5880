using Marrowvale.Engine.Drawing.Batching;

namespace Marrowvale.Engine.Scenes;

/// <summary>
/// The game's resources by path, such as "Templates/Food/Apple". Each is made when first asked for. Paths have no
/// extension, ignore case and take either slash.
/// </summary>
public static class Catalog
{
    private static readonly Dictionary<string, List<Entry>> Entries = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Raised with the path of each resource that is asked for and not there.</summary>
    public static Signal<string> Missed { get; } = new();

    /// <summary>Registers a resource, in place of an earlier one of that path and type.</summary>
    public static void Add<T>(string path, Func<T> make)
        where T : class
    {
        path = Tidy(path);
        if (!Entries.TryGetValue(path, out var entries))
        {
            entries = Entries[path] = [];
        }
        entries.RemoveAll(entry => entry.Type == typeof(T));
        entries.Add(new(path, typeof(T), make));
    }

    /// <summary>Registers a template whose root is named after the end of the path.</summary>
    public static void AddTemplate(string path, Func<Node> build) => Add(path, () => new Template(NameOf(path), build));

    public static void AddText(string path, Func<string> text) => Add(path, () => new TextResource(text()));

    public static bool Has<T>(string path)
        where T : class => EntryAt<T>(path) is not null;

    /// <summary>The resource, or null if there is none of that type.</summary>
    public static T? Load<T>(string path)
        where T : class
    {
        if (EntryAt<T>(path) is { } entry)
        {
            return (T)entry.Value;
        }
        Missed.Raise(path);
        return null;
    }

    public static string? LoadText(string path) => Load<TextResource>(path)?.Text;

    public static ResourceRequest<T> Request<T>(string path)
        where T : class => new(path);

    /// <summary>All resources of a type in a folder and its subfolders, in order of their paths.</summary>
    public static T[] LoadFolder<T>(string folder)
        where T : class => [.. Paths<T>(folder).Select(path => Load<T>(path)!)];

    /// <summary>The paths that <see cref="LoadFolder"/> would load, without making anything.</summary>
    public static string[] Paths<T>(string folder = "")
        where T : class
    {
        var prefix = Tidy(folder) is { Length: > 0 } tidy ? tidy + "/" : "";
        return
        [
            .. Entries
                .Keys.Where(path => path.StartsWith(prefix, StringComparison.OrdinalIgnoreCase) && Has<T>(path))
                .Order(StringComparer.Ordinal),
        ];
    }

    /// <summary>Lets the memory of resources that nothing else refers to be collected, with baked art and silent clips.</summary>
    public static void ReleaseUnused()
    {
        foreach (var entry in Entries.Values.SelectMany(entries => entries))
        {
            entry.Release();
        }
        SoundSystem.ForgetUnheard();
        PageCache.ReleaseUnused();
    }

    public static string NameOf(string path) => path[(path.LastIndexOfAny(['/', '\\']) + 1)..];

    private static string Tidy(string path) => path.Replace('\\', '/').Trim('/');

    private static Entry? EntryAt<T>(string path) =>
        Entries.GetValueOrDefault(Tidy(path))?.Find(entry => entry.Type.IsAssignableTo(typeof(T)));

    private sealed class Entry(string path, Type type, Func<object> make)
    {
        private object? _held;
        private WeakReference? _released;

        public Type Type => type;

        public object Value => _held ??= _released?.Target ?? Make();

        public void Release() => (_held, _released) = (null, _held is null ? _released : new(_held));

        private object Make()
        {
            var value = make();
            if (value is Asset { Name: "" } asset)
            {
                asset.Name = NameOf(path);
            }
            return value;
        }
    }
}
