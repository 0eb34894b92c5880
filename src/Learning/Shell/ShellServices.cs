using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Shell;

/// <summary>What every learning screen asks of the shell, under one name each.</summary>
internal static class ShellServices
{
    public static BrindleSetupController Controller => BrindleSetupController.Instance;

    /// <summary>The client of the publisher's services.</summary>
    public static BrindleDLLManager Facade => BrindleDLLManager.GetInstance;

    /// <summary>Who is signed in, and who plays.</summary>
    public static SdkGameManager Family => SdkGameManager.Instance;

    public static BrindleWorkingScreen Overlay => BrindleWorkingScreen.Instance;

    public static string GameName => Controller.GetBrindleSettings().BrindleGameName;

    public static void Report(EventName name, EventParameters? parameters = null) =>
        AnalyticsHandler.instance.LogBrindleEvent(name, parameters);

    public static void PlaySound(string name) => BrindleAudioManager.Instance.Play(name);
}
