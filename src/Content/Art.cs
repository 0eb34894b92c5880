using System.Reflection;

namespace Marrowvale.Content;

/// <summary>The game's drawings: every SVG file of this project, by its path without the extension.</summary>
[ProcessWide]
public static class Art
{
    private const string Extension = ".svg";

    private static readonly Dictionary<string, ArtSheet> Sheets = [];

    // Resource names hold the slashes of the system that built them.
    private static readonly Dictionary<string, string> Resources = typeof(Art)
        .Assembly.GetManifestResourceNames()
        .Where(name => name.EndsWith(Extension, StringComparison.Ordinal))
        .ToDictionary(name => name[..^Extension.Length].Replace('\\', '/'));

    public static IEnumerable<string> Paths => Resources.Keys.Order(StringComparer.Ordinal);

    /// <summary>A drawing such as "Islands/Castle/Kitchen". It is read once, when first asked for.</summary>
    public static ArtSheet Sheet(string path) =>
        Sheet(path, typeof(Art).Assembly, Resources.GetValueOrDefault(path, path + Extension));

    /// <summary>A drawing that a tool or a test has embedded under this path.</summary>
    public static ArtSheet Sheet(string path, Assembly assembly) => Sheet(path, assembly, path + Extension);

    private static ArtSheet Sheet(string path, Assembly assembly, string resource)
    {
        return Sheets.TryGetValue(path, out var sheet) ? sheet : Sheets[path] = new ArtSheet(path, Read);

        string Read()
        {
            using var reader = new StreamReader(
                assembly.GetManifestResourceStream(resource)
                    ?? throw new KeyNotFoundException($"There is no {path}{Extension}.")
            );
            return reader.ReadToEnd();
        }
    }
}
