using System.Globalization;

namespace Marrowvale.Engine.Platform;

/// <summary>Values that the machine's owner gives and that never ship with the game, such as a PIN or a browser's path.</summary>
public static class LocalConfig
{
    private const string FileName = "config.json";
    private const string VariablePrefix = "MARROWVALE_";

    private static readonly Dictionary<string, string> Values = new(StringComparer.OrdinalIgnoreCase);

    public static string Get(string key, string fallback = "") => Values.GetValueOrDefault(key, fallback);

    public static void Set(string key, string value) => Values[key] = value;

    /// <summary>Reads config.json in the data folder, then the MARROWVALE_KEY environment variables, which win.</summary>
    public static void Load()
    {
        if (BackgroundFiles.TryRead(DataFolder.PathOf(FileName)) is { } bytes)
        {
            LoadText(System.Text.Encoding.UTF8.GetString(bytes));
        }
        foreach (DictionaryEntry variable in Environment.GetEnvironmentVariables())
        {
            if (
                variable is { Key: string name, Value: string value }
                && name.StartsWith(VariablePrefix, StringComparison.Ordinal)
            )
            {
                Set(name[VariablePrefix.Length..], value);
            }
        }
    }

    private static void LoadText(string text)
    {
        if (UntypedJson.TryRead(text) is not Dictionary<string, object?> table)
        {
            EngineLog.Warning($"{FileName} is not a JSON object and is ignored.");
            return;
        }
        foreach (var (key, value) in table)
        {
            Set(key, Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");
        }
    }
}
