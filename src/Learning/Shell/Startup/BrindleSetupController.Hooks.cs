/*
 * Takes in signals from notifications, crash reporting and attribution, and passes them to the
 * screens or to analytics. A push notification's target is kept in screensToReach; update screens
 * are shown at once, while other targets wait in OpenScreens until the home screen is ready. That
 * routine opens the target only if isPushDataExist is true at that moment, so
 * WebEngagePushDataAvailable must have been called by then. The members with empty bodies or fixed
 * answers can be called without effect.
 */
using Marrowvale.Learning.Hub;

namespace Marrowvale.Learning.Shell;

// What the outside may tell the controller (notifications, crashes, attribution), and the hooks this edition leaves empty.
public sealed partial class BrindleSetupController
{
    private const float OpenScreenSeconds = 1;

    public BrindleWebEngageController.Screens screensToReach = BrindleWebEngageController.Screens.SplashScreen;
    public bool isPushDataExist;
    public string crashReport = "";
    public string pushNotificationToken = "";
    public BrindleAttributionManager attributionManager = null!;

    public static void CustomUpdate() { }

    public void WebEngagePushDataAvailable(bool available) => isPushDataExist = available;

    public void WebEngagePushData(BrindleWebEngageController.Screens screen)
    {
        EngineLog.Info("Subbed to the Web callback event");
        screensToReach = screen;
        // The two update notices do not depend on the home screen, so they skip the wait that the
        // default branch needs.
        switch (screen)
        {
            case BrindleWebEngageController.Screens.SoftGameForceUpdateScreen:
                BrindleSDKVerifyVersion.instance.ShowSoftUpdateAtRuntime(pause: true);
                break;
            case BrindleWebEngageController.Screens.HardGameForceUpdateScreen:
                BrindleSDKVerifyVersion.instance.ShowForceUpdateAtRuntime(pause: true);
                break;
            default:
                StartRoutine(OpenScreens());
                break;
        }
    }

    public void TempMethod()
    {
        BrindleWebEngageController.HandleScreen(nameof(BrindleWebEngageController.Screens.LearningContent));
        screensToReach = BrindleWebEngageController.Screens.LearningContent;
    }

    public void SusbcribeCrashReport(string report)
    {
        EngineLog.Info("SusbcribeCrashReport:: " + report);
        // Only the latest report is kept. SendCrashEvent sends whatever stands here, so this has
        // to be called first.
        crashReport = report;
    }

    public void SendCrashEvent() =>
        AnalyticsHandler.instance.LogOnBoardingBrindleEvent(
            EventName.Crash_Report,
            new() { [BrindleEventParameters.crash_report] = crashReport }
        );

    public string PushNotificationToken() => pushNotificationToken;

    public void InitialisePushNotifications() => EngineLog.Info("<color=green>InitialisePushNotifications</color>");

    public void SendEvent(EventParameters? parameters, string eventName)
    {
        EngineLog.Info($"<color=green>{eventName}</color>");
        AnalyticsHandler.instance.LogBrindleEvent(eventName, parameters);
    }

    public void SendAtrributionData(int attribution, string data)
    {
        if (Device.Kind is DeviceKind.Android or DeviceKind.IPhone)
        {
            // The cast does not check the number, so callers must pass one that AttributionType
            // defines.
            attributionManager.PostAttributionData((AttributionType)attribution, data);
        }
    }

    public bool IsAttributionSessionID() => false;

    public void CampaignAvailability(bool available) => EngineLog.Info($"CampaignAvailability {available}");

    public IEnumerator SendAdsAttribution()
    {
        yield return Wait.Seconds(1);
    }

    public bool IsPreSchoolObjectActive() => false;

    public void ShowBrindle() { }

    public void TerminatePlayerLoop() { }

    public void EnablePlayerLoop() { }

    public void DisablePreschoolObject() { }

    public void OnLginnUpdatePlayer() { }

    private IEnumerator OpenScreens()
    {
        // Waits before the first check, so even a ready home screen is opened a second later. One
        // that becomes ready after 2.5 seconds is found at the third check, after about three. A
        // missing instance counts as not ready.
        do
        {
            yield return Wait.Seconds(OpenScreenSeconds);
        } while (BrindleHomeGameScreen.Instance.OrNull() is not { HomeGameScreenInitialized: true });

        // The first display may have opened the target meanwhile.
        if (isPushDataExist)
        {
            BrindleHomeGameScreen.Instance.OpenScreen();
        }
    }
}
