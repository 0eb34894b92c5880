/*
 * Wraps each log call in a LogEntry and hands it to the subscribers of Written, on the calling
 * thread and before the call returns. The public methods differ in severity and meet in Write.
 * Nothing is stored, so an entry without a subscriber is lost.
 */
namespace Marrowvale.Engine.Loop;

public enum LogSeverity
{
    Info,
    Warning,
    Error,
    Exception,
}

/// <summary>One entry of the log.</summary>
public sealed record LogEntry(LogSeverity Severity, string Message, Exception? Exception = null, string? Context = null)
{
    /// <summary>
    /// An exception's full text, stack trace included, replaces Message.
    /// </summary>
    public override string ToString() =>
        $"{Severity}: {Exception?.ToString() ?? Message}{(Context is null ? "" : $" [{Context}]")}";
}

/// <summary>The one log of the program. The host decides where it goes. It may be written from any thread.</summary>
public static class EngineLog
{
    public static event Action<LogEntry>? Written;

    public static void Info(string message, object? context = null) => Write(LogSeverity.Info, message, null, context);

    public static void Warning(string message, object? context = null) =>
        Write(LogSeverity.Warning, message, null, context);

    public static void Error(string message, object? context = null) =>
        Write(LogSeverity.Error, message, null, context);

    public static void Exception(Exception exception, object? context = null) =>
        Write(LogSeverity.Exception, exception.Message, exception, context);

    /// <summary>
    /// The context is kept as text, so entries hold no reference to the object. Without
    /// subscribers, its ToString is not even called.
    /// </summary>
    private static void Write(LogSeverity severity, string message, Exception? exception, object? context) =>
        Written?.Invoke(new(severity, message, exception, context?.ToString()));
}
