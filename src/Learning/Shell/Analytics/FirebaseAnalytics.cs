namespace Marrowvale.Learning.Shell;

/// <summary>A sink that this edition keeps in the list, though it sends nothing.</summary>
public sealed class FirebaseAnalytics : Component, IAnalytics
{
    public bool isInitialised;
    public bool isGenerated;
    public Node? firebasePN;

    public override void OnFrame() => isGenerated |= isInitialised;

    public void Init() { }

    public void LogBrindleEvent(string eventName) => LogBrindleEvent(eventName, []);

    public void LogBrindleEvent(string eventName, EventParameters eventMetaData)
    {
        if (!Controller.GetBrindleSettings().EnabledWebEngage)
        {
            LogFirebaseEvent(eventName, eventMetaData);
        }
    }

    public void LogOnBoardingBrindleEvent(string eventName, EventParameters eventMetaData) { }

    public void BrindleLogInEvent(Dictionary<string, string> eventMetaData) { }

    public void BrindleLogInEvent(EventParameters eventMetaData) { }

    public void LogFirebaseEvent(string eventName, EventParameters eventMetaData) { }

    public void GeneratePNObject() { }
}

/// <summary>A sink for the learning layer's events. The maps it is given are emptied afterwards.</summary>
public interface IAnalytics
{
    void Init();

    void LogBrindleEvent(string eventName, EventParameters eventMetaData);

    void LogOnBoardingBrindleEvent(string eventName, EventParameters eventMetaData);

    void BrindleLogInEvent(Dictionary<string, string> eventMetaData);

    void BrindleLogInEvent(EventParameters eventMetaData);
}

/// <summary>Starts the engine's online services. This engine has none, so the log only says that they stay off.</summary>
public sealed class InitializeGamingServices : Component
{
    public override void OnFirstFrame() => EngineLog.Info("The engine has no online services to start.");
}

/// <summary>The sink that passes events to the engagement service, whose stand-in keeps them on this machine.</summary>
public sealed class WebEngageAnalytics : Component, IAnalytics
{
    public void Init()
    {
        Engagement.Start();
        if (!BrindlePlayerPrefs.HasKey(BrindleConstants.first_app_open))
        {
            AnalyticsHandler.instance.LogBrindleEvent(EventName.first_app_open);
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
