using Tumbocraft.Services.Bindings;

namespace Marrowvale.Game.Runtime;

/// <summary>Reports which part of an island is looked at. Time by zone is not collected.</summary>
public class AnalyticsManagerTimeZones : AnalyticsManagerUserInitialization
{
    protected readonly Dictionary<string, float> m_ZoneTimes = [];

    public void SetScreen(string zone) =>
        Analytics.instance.LogEvent("screen_view", Analytics.Parameter.Create("GamePlay", zone));

    public void AddScreen(string zone, float seconds) { }

    public void DispatchGamePlayZones() { }
}
