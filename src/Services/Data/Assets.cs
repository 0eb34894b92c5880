/*
 * Reads embedded resources whole, as bytes or as UTF-8 text, after listing their names once for
 * lookups and searches by ending.
 */
using System.Reflection;
using System.Text;

namespace Marrowvale.Services.Data;

/// <summary>The files of the Assets folder, built into the assembly and known by their bare names.</summary>
internal static class Assets
{
    private static readonly Assembly Home = typeof(Assets).Assembly;
    /// <summary>
    /// Names are compared exactly, upper and lower case included.
    /// </summary>
    private static readonly HashSet<string> Names = [.. Home.GetManifestResourceNames()];

    public static bool Has(string name) => Names.Contains(name);

    public static IEnumerable<string> EndingIn(string ending) =>
        Names.Where(name => name.EndsWith(ending, StringComparison.Ordinal)).Order(StringComparer.Ordinal);

    /// <summary>
    /// A missing name throws, so callers that are unsure should ask Has first.
    /// </summary>
    public static byte[] Bytes(string name)
    {
        using var stream =
            Home.GetManifestResourceStream(name) ?? throw new FileNotFoundException("No such asset", name);
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    public static string Text(string name) => Encoding.UTF8.GetString(Bytes(name));
}
