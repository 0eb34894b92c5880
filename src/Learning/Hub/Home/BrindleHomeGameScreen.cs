namespace Marrowvale.Learning.Hub.Home;

/// <summary>The learning layer's home screen, where the child chooses between the game, questions and videos.</summary>
public sealed partial class BrindleHomeGameScreen : Component
{
    public static BrindleHomeGameScreen Instance = null!;

    /// <summary>Set while a run is one that the child asked for with the balloon.</summary>
    public bool isLearningButtonCliked;

    public override void OnCreate() => Instance = Instance.OrNull() ?? this;

    public void LogEvent(string eventName, EventParameters? parameters = null) =>
        AnalyticsHandler.instance.LogBrindleEvent(eventName, parameters);
}
