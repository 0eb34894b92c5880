/*
 * Forwards both kinds of event through one private method to Engagement, sends login attributes
 * only from the EventParameters overload, and on Init records the first opening of the app.
 */
namespace Marrowvale.Learning.Shell;

/// <summary>The sink that passes events to the engagement service, whose stand-in keeps them on this machine.</summary>
public sealed class WebEngageAnalytics : Component, IAnalytics
{
    public void Init()
    {
        Engagement.Start();
        // The presence of the key decides, not its value, so the event is logged on the first Init
        // only.
        if (!BrindlePlayerPrefs.HasKey(BrindleConstants.first_app_open))
        {
            AnalyticsHandler.instance.LogBrindleEvent(EventName.first_app_open);
            // Saved after logging, so an exception while logging leaves the key absent and the
            // next Init tries again.
            BrindlePlayerPrefs.SavePrefs(BrindleConstants.first_app_open, 1);
        }
    }

    public void LogBrindleEvent(string eventName, EventParameters eventMetaData) =>
        LogWebEngageEvent(eventName, eventMetaData);

    public void LogOnBoardingBrindleEvent(string eventName, EventParameters eventMetaData) =>
        LogWebEngageEvent(eventName, eventMetaData);

    public void BrindleLogInEvent(Dictionary<string, string> eventMetaData) { }

    public void BrindleLogInEvent(EventParameters eventMetaData)
    {
        EngineLog.Info("Sendig User Attributes to the Web enage Dashboard ===========>");
        Engagement.SetUserAttributes(eventMetaData);
    }

    private static void LogWebEngageEvent(string eventName, EventParameters eventMetaData)
    {
        EngineLog.Info("Sendig User Events  to the Web enage Dashboard ===========>" + eventName);
        Engagement.Track(eventName, eventMetaData);
    }
}
