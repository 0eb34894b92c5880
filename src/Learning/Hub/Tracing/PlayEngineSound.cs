namespace Marrowvale.Learning.Hub;

/// <summary>Says aloud, for the tracing page, that the child should get a grown-up.</summary>
public sealed class PlayEngineSound : IBrindleEngineJS
{
    public void DoBridgeAction(Dictionary<string, string> arguments)
    {
        if (WebPageAction.Required(arguments, WebPageAction.EventNameKey) is { } name)
        {
            AnalyticsHandler.instance.LogBrindleEvent(name);
            BrindleAudioManager.Instance.PlayVoiceOverSound();
        }
    }
}
