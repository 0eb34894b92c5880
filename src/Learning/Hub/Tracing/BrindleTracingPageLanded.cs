namespace Marrowvale.Learning.Hub;

/// <summary>Shows the tracing page, which has said that it is ready.</summary>
public sealed class BrindleTracingPageLanded : IBrindleEngineJS
{
    public void DoBridgeAction(Dictionary<string, string> arguments)
    {
        EngineLog.Info("BrindleTracingPageLanded   DoBridgeAction ");
        WebPageAction.LogArguments(arguments, ":ExitFromWebView:");
        BrindleEngineJSBridge.instance.ShowWebView();
    }
}
