using static Marrowvale.Learning.Hub.WebPageAction;

namespace Marrowvale.Learning.Hub;

/// <summary>Passes on an analytics event of the tracing page, with its other arguments as parameters.</summary>
public sealed class SendAnalytics : IBrindleEngineJS
{
    public void DoBridgeAction(Dictionary<string, string> arguments)
    {
        if (Required(arguments, EventNameKey) is not { } name)
        {
            return;
        }

        var parameters = arguments
            .Where(argument => argument.Key != EventNameKey)
            .ToDictionary(argument => argument.Key, object? (argument) => argument.Value);
        EngineLog.Info("TIME>TIMESCALE ==0");
        AnalyticsHandler.instance.LogBrindleEvent(name, parameters);
    }
}
