/*
 * Leads through the storage permission before start-up goes on. ShowAndroidPermission passes
 * straight to the version check if there is no valid shared folder or the permission is already
 * granted. Otherwise ExplainPermission shows a pop-up, whose button calls RequestPermission for
 * the system's own question. Its three possible answers are reported to analytics, and a lasting
 * refusal gets one more pop-up before CheckSDKVersion is called.
 */
namespace Marrowvale.Learning.Shell;

// Asking for the storage that older phones share between the publisher's apps. Every answer leads on to the version check.
public sealed partial class BrindleSetupController
{
    public void ShowAndroidPermission()
    {
        if (Family.IsAppsGroupFolderValid())
        {
            var granted = Facade.IsPermissionGranted();
            EngineLog.Info(
                $"Permission granted: {granted}, refused for good: {Facade.IsPermissionDeniedAndDontAskAgain()}"
            );
            if (!granted)
            {
                ExplainPermission();
                // The version check is left to the answer callbacks. Going on from here would
                // start it while the pop-up is still open.
                return;
            }

            // With the permission granted, an earlier lasting refusal no longer applies, so its
            // record is cleared.
            Facade.ResetDeniedAndDontAskPermission();
        }

        BrindleSDKVerifyVersion.instance.CheckSDKVersion();
    }

    /// <summary>Notes the screen that start-up has come to, and reports it.</summary>
    public void Reach(string screen, EventName reached)
    {
        previousScreen = screen;
        AnalyticsHandler.instance.LogOnBoardingBrindleEvent(reached);
    }

    private static void PermissionAnswered(string logLine, EventName answer)
    {
        EngineLog.Info(logLine);
        AnalyticsHandler.instance.LogOnBoardingBrindleEvent(answer);
        BrindleSDKVerifyVersion.instance.CheckSDKVersion();
    }

    private void ExplainPermission()
    {
        EngineLog.Info("Asking Android Permission Now1");
        Reach(BrindleScreenNames.BrindleAndroidPermissionPopUp, EventName.BrindleAndroidPermissionScreen_reached);
        EngineLog.Info("Asking Android Permission Now2");
        BrindlePopUp.instance.ShowPopUp(
            BrindleDynamicJsonKeys.Generic_Generic_AndroidPermissionsHeader,
            BrindleDynamicJsonKeys.Generic_Generic_AndroidPermissionsBody,
            BrindleDynamicJsonKeys.Generic_Generic_KEY_OK,
            RequestPermission
        );
    }

    private void RequestPermission()
    {
        EngineLog.Info("Asking Android Permission Now3");
        // Our own explanation is closed before the system's question is requested.
        BrindlePopUp.instance.HandlePopUp(false);
        Reach(BrindleScreenNames.AndroidNativePermissionPopUp, EventName.AndroidNativePermissionScreen_reached);
        // The callbacks stand for granted, denied and denied for good. The first two continue at
        // once through PermissionAnswered, while the third has something to explain first.
        Facade.RequestPermissions(
            _ => PermissionAnswered("Permission Is Granted", EventName.AndroidpermissionGranted),
            _ => PermissionAnswered("Permission Denied", EventName.AndroidPermissionDenied),
            _ => PermissionRefusedForGood()
        );
    }

    private void PermissionRefusedForGood()
    {
        EngineLog.Info("Permission Denied and dont ask again");
        AnalyticsHandler.instance.LogOnBoardingBrindleEvent(EventName.AndroidPermissionDeniedDontAsk);
        BrindlePopUp.instance.ShowPopUp(
            BrindleDynamicJsonKeys.Generic_Generic_AndroidPermissionsDeniedHeader,
            BrindleDynamicJsonKeys.Generic_Generic_AndroidPermissionsDeniedBody,
            BrindleDynamicJsonKeys.Generic_Generic_KEY_OK,
            () =>
            {
                Reach(
                    BrindleScreenNames.BrindleAndroidermissionDontAskScreen,
                    EventName.BrindleAndroidPermissionDontAskScreen_reached
                );
                BrindleSDKVerifyVersion.instance.CheckSDKVersion();
            }
        );
    }
}
