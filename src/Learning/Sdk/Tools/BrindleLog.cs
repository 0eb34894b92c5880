namespace Marrowvale.Learning.Sdk;

/// <summary>The learning layer's log, which drops lines above the chosen level.</summary>
public static class BrindleLog
{
    private const string quotes = "\"";
    private const string commaQuotes = ", \"";

    public static BrindleLogType CurrentLogLevel = BrindleLogType.Error;

    public static void SetLogLevel(string? loglevel) =>
        CurrentLogLevel = loglevel?.ToLowerInvariant() switch
        {
            "error" => BrindleLogType.Error,
            "warning" => BrindleLogType.Warning,
            "debug" or "" or null => BrindleLogType.Debug,
            "verbose" => BrindleLogType.Verbose,
            _ => CurrentLogLevel,
        };

    public static void write(string? log, BrindleLogType level)
    {
        if (level > CurrentLogLevel)
        {
            return;
        }

        Action<string, object?> print = level switch
        {
            BrindleLogType.Error => EngineLog.Error,
            BrindleLogType.Warning => EngineLog.Warning,
            _ => EngineLog.Info,
        };
        print($"Brindle SDK | {level} | {Clock.Now.AsText()} | {log} \n", null);
    }

    public static void write(Exception ex) => EngineLog.Exception(ex);

    public static void write(BrindleError error) =>
        EngineLog.Error(
            $"BrindleError| {Clock.Now.AsText()} | {error.ErrorMessage} | {error.ErrorDetails} | {error.ErrorStackTrace}"
        );

    public static string DictToString<TValue>(IDictionary<string, TValue> dictionary) =>
        "{" + string.Join(",", dictionary.Select(entry => $"{entry.Key}={entry.Value.AsText()}")) + "}";

    public static string DictToString(IDictionary<string, string> dictionary)
    {
        var entries = dictionary.Select(entry => $"{entry.Key}{quotes} = {quotes}{entry.Value}{quotes}");
        return "{ " + quotes + string.Join(commaQuotes, entries) + " }";
    }
}

/// <summary>How much the learning layer logs; a higher level says more.</summary>
public enum BrindleLogType
{
    Error = 0,
    Warning = 1,
    Debug = 2,
    Verbose = 3,
}
