using Marrowvale.Learning.Hub;

namespace Marrowvale.Learning.Shell;

/// <summary>For a screen that covers the home screen: a second after it opens, the mascot's timer and the slides stop.</summary>
public sealed class StopResumeMascotScript : Component
{
    public override void OnActivate()
    {
        EngineLog.Info("On Enable StopResumeMascotScript");
        CallLater(StopHomeScreen, 1);
    }

    private static void StopHomeScreen() => HomeGameScreen.instance.OrNull()?.Enabled = false;
}
