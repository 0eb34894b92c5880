namespace Marrowvale.Learning.Hub;

/// <summary>The messages that the tracing page may send, by their paths.</summary>
public static class ChooseWebViewAction
{
    private static readonly Dictionary<string, Func<IBrindleEngineJS>> performAction = new()
    {
        ["CallBrindleAPI"] = () => new OnAPICall(),
        ["SendAnalytics"] = () => new SendAnalytics(),
        ["ExitFromWebView"] = () => new ExitFromWebView(),
        ["BrindleTracingPageLanded"] = () => new BrindleTracingPageLanded(),
        ["PlayGrownUpPrompt"] = () => new PlayEngineSound(),
    };

    public static IBrindleEngineJS? GetRightInterface(string path)
    {
        if (performAction.TryGetValue(path, out var make))
        {
            return make();
        }

        EngineLog.Warning($"ChooseWebViewAction: GetRightInterface() There is no action for {path}.");
        return null;
    }
}
