namespace Tumbocraft.Services.Utils.Logging;

/// <summary>The game's log, with hooks that a crash reporter can listen to.</summary>
public static class Log
{
    public static event Action<string>? infoEvent;
    public static event Action<string>? warningEvent;
    public static event Action<string>? errorEvent;
    public static event Action<Exception>? exceptionEvent;
    public static event Action<CustomKey>? setCustomKeyEvent;

    public static void Debug(string message, Entity? context = null) => EngineLog.Info(message, context);

    public static void Info(string message)
    {
        EngineLog.Info(message);
        infoEvent?.Invoke(message);
    }

    public static void Warning(string message, Entity? context = null)
    {
        EngineLog.Warning(message, context);
        warningEvent?.Invoke(message);
    }

    public static void Error(string message)
    {
        EngineLog.Error(message);
        errorEvent?.Invoke(message);
    }

    public static void Error(string message, string customKey, string customValue)
    {
        SetCustomKey(customKey, customValue);
        EngineLog.Error($"{message}. {Context(customKey, customValue)}");
        errorEvent?.Invoke(message);
    }

    public static void Exception(Exception exception)
    {
        EngineLog.Exception(exception);
        exceptionEvent?.Invoke(exception);
    }

    public static void Exception(Exception exception, string customKey, string customValue)
    {
        SetCustomKey(customKey, customValue);
        EngineLog.Exception(new Exception(Context(customKey, customValue), exception));
        exceptionEvent?.Invoke(exception);
    }

    /// <summary>Attaches a named value, such as the current island, to later reports.</summary>
    public static void SetCustomKey(string key, string value) => setCustomKeyEvent?.Invoke(new CustomKey(key, value));

    private static string Context(string key, string value) => $"Context=[{key}, {value}]";

    /// <summary>A named value for crash reports.</summary>
    public readonly record struct CustomKey(string key, string value);
}
