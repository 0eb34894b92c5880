/*
 * Asks the services for a version verdict at start-up and lets the game go on, warns, or holds it
 * at a forced update. CheckSDKVersion starts the request; its answer sets versioncallback and
 * calls ShowPopUpNow, which also waits for the splash video to end. A failed request skips both
 * the verdict and that wait, and goes on to LoadSettings4. Both ways pass through ConcludeOnce, so
 * start-up is concluded a single time. The two AtRuntime methods can also be called directly,
 * outside that guard.
 */
namespace Marrowvale.Learning.Shell;

/// <summary>Asks the services whether the game must or should be updated, and says so before play begins.</summary>
public sealed class BrindleSDKVerifyVersion : Component
{
    private const string Rule = "<color=green>==============================</color>";

    public static BrindleSDKVerifyVersion instance = null!;

    public string os = "";
    public bool versioncallback;
    public bool alreadyCalled;
    public float minGameVersion;
    public float currGameVersion;

    private static BrindlePopUp PopUp => BrindlePopUp.instance;

    public static string FindDeviceId() => BrindleSetupController.FindDeviceId();

    public static string GetStringSha256Hash(string? text) => BrindleSetupController.GetStringSha256Hash(text);

    /// <summary>
    /// The first living instance stays; a later one takes over if that one is gone.
    /// </summary>
    public override void OnCreate() => instance = instance.OrNull() ?? this;

    public void CheckSDKVersion()
    {
        os = "android";
        Facade.ForcedUpdate(
            Controller.GetBrindleSettings().BrindleGameName,
            BrindleSettings.VERSION,
            os,
            SdkVersionCallback,
            SdkVersionCallbackFailure
        );
    }

    public bool GotCallback() => versioncallback;

    /// <summary>
    /// Needs the answer and the end of the video, in whichever order they come. A call that is too
    /// early does nothing, so it has to be repeated once the video has ended.
    /// </summary>
    public void ShowPopUpNow()
    {
        if (BrindleSplashScreen.instance.videoEnded && versioncallback)
        {
            ConcludeOnce(ShowVerdict);
        }
    }

    /// <summary>
    /// Offers no cancel button, and nothing here starts time again after a pause.
    /// </summary>
    public void ShowForceUpdateAtRuntime(bool pause)
    {
        Controller.Reach(BrindleScreenNames.GameForceUpdateScreen, EventName.UpdateGamePromptScreen);
        PopUp.ShowPopUp(
            BrindleDynamicJsonKeys.Generic_Generic_KEY_FORCE_UPDATE_HEADER,
            BrindleDynamicJsonKeys.Generic_Generic_KEY_FORCE_UPDATE_MSG,
            BrindleDynamicJsonKeys.Generic_Generic_KEY_UPDATE_BTN,
            GoToStore
        );
        EngineLog.Info("Show force update screen");
        StopTimeIf(pause);
    }

    public void ShowSoftUpdateAtRuntime(bool pause)
    {
        ShowWarning(afterCancel: () => Clock.Scale = 1);
        StopTimeIf(pause);
    }

    private static void StopTimeIf(bool pause)
    {
        if (pause)
        {
            Clock.Scale = 0;
        }
    }

    /// <summary>
    /// Cancelling closes the pop-up before afterCancel runs: at start-up that loads the settings,
    /// during play it sets time running.
    /// </summary>
    private static void ShowWarning(Action afterCancel)
    {
        PopUp.ShowPopUp(
            BrindleDynamicJsonKeys.Generic_Generic_KEY_WARN_UPDATE_HEADER,
            BrindleDynamicJsonKeys.Generic_Generic_KEY_WARN_UPDATE_MSG,
            BrindleDynamicJsonKeys.Generic_Generic_KEY_UPDATE_BTN,
            GoToStore,
            BrindleDynamicJsonKeys.Generic_Generic_KEY_CANCEL,
            () =>
            {
                EngineLog.Info("YO WARNING");
                PopUp.HandlePopUp(false);
                afterCancel();
            }
        );
        EngineLog.Info("Show warning screen that new update is avialable");
    }

    // The pop-up comes back whatever happens at the gate, so a forced update can only be left by updating.
    private static void GoToStore()
    {
        EngineLog.Info("YO");
        // When the gate did not open, the pop-up is told to stay here instead.
        if (!OutsideLinks.OpenBehindGate(Controller.GetBrindleSettings().StoreAddress, () => PopUp.HandlePopUp(true)))
        {
            PopUp.StayOpen();
        }
    }

    private void SdkVersionCallback(string answer)
    {
        EngineLog.Info(Rule);
        versioncallback = true;
        Family.FetchParentalLockData();
        ShowPopUpNow();
    }

    // Not knowing of an update is no reason to keep a child from playing.
    private void SdkVersionCallbackFailure(string answer, int status)
    {
        EngineLog.Info(nameof(SdkVersionCallbackFailure) + answer);
        Family.FetchParentalLockData();
        ConcludeOnce(Controller.LoadSettings4);
    }

    private void ConcludeOnce(Action result)
    {
        if (alreadyCalled)
        {
            return;
        }

        // Set before the result runs, so a call made from inside it finds the matter settled.
        alreadyCalled = true;
        result();
        EngineLog.Info(Rule);
        BrindleSplashScreen.instance.DestroyCloneObjects();
    }

    private void ShowVerdict()
    {
        // A forced update is tested first and wins if both hold. It does not call LoadSettings4,
        // so start-up stops there; a warning calls it on cancel.
        if (Facade.IsForceUpdate())
        {
            ShowForceUpdateAtRuntime(pause: false);
        }
        else if (Facade.IsShowWarning())
        {
            ShowWarning(afterCancel: Controller.LoadSettings4);
        }
        else
        {
            EngineLog.Info("ENJOY YOUR DAY < NO NEED TO UPDATE");
            Controller.LoadSettings4();
        }
    }
}
