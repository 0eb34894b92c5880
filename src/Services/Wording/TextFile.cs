/*
 * Loads the three text files once, on first use of the class, and keeps their lines in file order.
 * Find and Has look keys up in a dictionary, and TextLine.In then picks the value for a language.
 */
namespace Marrowvale.Services.Wording;

/// <summary>Reads the files of Assets/Texts: lines of "key | English | Spanish" under "[Section]" headings.</summary>
internal static class TextFile
{
    public static readonly TextLine[] Screens = Read("screens.txt");
    public static readonly TextLine[] Service = Read("service.txt");
    public static readonly TextLine[] Questions = Read("questions.txt");

    /// <summary>
    /// Must stay below the arrays, because static fields are set in the order they are written.
    /// Screens is left out, so Find does not see its keys. A key used twice in these two files
    /// throws here.
    /// </summary>
    private static readonly Dictionary<string, TextLine> ByKey = Service
        .Concat(Questions)
        .ToDictionary(line => line.Key);

    /// <summary>
    /// Throws on an unknown key; ask Has first where a key is optional.
    /// </summary>
    public static TextLine Find(string key) => ByKey[key];

    public static bool Has(string key) => ByKey.ContainsKey(key);

    private static TextLine[] Read(string asset)
    {
        var section = "";
        var lines = new List<TextLine>();
        foreach (var line in Assets.Text(asset).Split('\n', StringSplitOptions.TrimEntries))
        {
            if (line.StartsWith('['))
            {
                section = line.Trim('[', ']');
            }
            else if (line.Length > 0 && !line.StartsWith('#'))
            {
                var cells = line.Split('|', StringSplitOptions.TrimEntries);
                lines.Add(new TextLine(section, cells[0], [.. cells[1..].Select(Unescape)]));
            }
        }
        return [.. lines];
    }

    /// <summary>
    /// Cells are trimmed before this, so \s is how a text keeps a space at its edge.
    /// </summary>
    private static string Unescape(string cell) => cell.Replace(@"\n", "\n").Replace(@"\s", " ");
}

/// <summary>One key with its text in each language; a line with a single value serves them all.</summary>
internal sealed record TextLine(string Section, string Key, string[] Values)
{
    public string In(Language language) => Values[Math.Min(language.Column, Values.Length - 1)];
}
