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
