namespace Marrowvale.Learning.Shell;

/// <summary>A sink for the learning layer's events. The maps it is given are emptied afterwards.</summary>
public interface IAnalytics
{
    void Init();

    void LogBrindleEvent(string eventName, EventParameters eventMetaData);

    void LogOnBoardingBrindleEvent(string eventName, EventParameters eventMetaData);

    void BrindleLogInEvent(Dictionary<string, string> eventMetaData);

    void BrindleLogInEvent(EventParameters eventMetaData);
}
