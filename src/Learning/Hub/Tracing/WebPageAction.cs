using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

/// <summary>What the actions of the tracing page share: reading a message, and failing.</summary>
internal static class WebPageAction
{
    public const string EventNameKey = "EventName";

    /// <summary>Null, with a line in the log, when the page left it out.</summary>
    public static string? Required(Dictionary<string, string> arguments, string key)
    {
        if (!arguments.TryGetValue(key, out var value))
        {
            EngineLog.Warning($"The page's message has no {key}.");
        }

        return value;
    }

    public static void LogArguments(IReadOnlyDictionary<string, string> arguments, string between)
    {
        foreach (var (key, value) in arguments)
        {
            EngineLog.Info(key + between + value);
        }
    }

    /// <summary>The usual answer to a failure, except that the page is taken away before the shell restarts.</summary>
    public static void Recover(int status, Action request, Action? removePage = null)
    {
        if (status != HttpStatus.Unauthorised)
        {
            Family.RecoverOrLog(status, request);
            return;
        }

        Family.RefreshTokenExtenstion(
            _ => request(),
            _ =>
            {
                EngineLog.Info("Restart the game ");
                (removePage ?? BrindleEngineJSBridge.instance.HideWebView)();
                Controller.ResetScenes();
            }
        );
    }
}
