/*
 * Turns the results of account, player and subtopic requests into notices and overlay changes. The
 * Info callbacks pass on the message they are given, while some Error callbacks put a fixed text
 * in its place and others show no notice. The private helpers do the shared work: Report raises
 * the notice, ReportAndHide also asks the overlay to hide, and EscapeAndHide asks for the default
 * panels without a notice.
 */
namespace Marrowvale.Learning.Shell;

/// <summary>Ready-made callbacks for the legacy requests: each shows the outcome as a notice and tidies the overlay.</summary>
public static class BrindleErrorHandler
{
    public static void OnDownloadAssetbundleInfo(string msg) => Report(msg);

    public static void OnDownloadAssetbundleError(string msg, object? info) { }

    public static void OnSetPlayerSubtopicInfo(string msg)
    {
        EngineLog.Info("msg" + msg);
        Report(msg);
    }

    public static void OnSetPlayerSubtopicError(string msg, object? info) => EngineLog.Info("msg" + msg);

    public static void OnLoginWithPlayerInfo(string msg) => ReportAndHide(msg);

    public static void OnLoginWithPlayerError(string msg, object? info) => Overlay.ToggleWorkingScreen(false);

    public static void OnRegisterNewPlayerInfo(string msg) => ReportAndHide(msg);

    public static void OnRegisterNewPlayerError(string msg, object? info) =>
        ReportAndHide("Player registration failed.");

    public static void OnUpdatePlayerFromQuestionsInfo(string msg) => Report(msg);

    public static void OnUpdatePlayerFromQuestionsError(string msg, object? info) { }

    public static void OnSkipSignupInfo(string msg) => ReportAndHide(msg);

    public static void OnSkipSignupError(string msg, object? info) => ReportAndHide("Failed to skip signup.");

    public static void OnResetPasswordInfo(string msg) => ReportAndHide(msg);

    public static void OnResetPasswordError(string msg, object? info) => ReportAndHide("Failed to reset password.");

    public static void OnUpdateUserInfo(string msg) => ReportAndHide(msg);

    public static void OnUpdateUserError(string msg, object? info) => ReportAndHide("Updating player profile failed.");

    public static void OnRegisterUserInfo(string msg)
    {
        Report(msg);
        // Release unfreezes the overlay before hiding it, whereas ToggleWorkingScreen(false) on
        // the main thread is ignored while the overlay is frozen.
        Overlay.Release();
    }

    /// <summary>
    /// Borrows the Info callback for its notice and its Release, with a fixed text in place of msg.
    /// </summary>
    public static void OnRegisterUserError(string msg, object? info) =>
        OnRegisterUserInfo("Account registration failed.");

    public static void OnLoginUserInfo(string msg)
    {
        EngineLog.Info(msg);
        ReportAndHide(msg);
    }

    public static void OnLoginUserError(string msg, object? info)
    {
        Report("Account login failed.");
        EscapeAndHide();
    }

    public static void OnDownloadSubtopicsInfo(string msg) => Report(msg);

    public static void OnDownloadSubtopicsError(string msg, object? info) => EscapeAndHide();

    /// <summary>
    /// Sends isError as false for failures too, so BrindleErrorView shows the text itself, with no
    /// button for details.
    /// </summary>
    private static void Report(string message) => BrindleError.ThrowBrindleError(message, "", null, isError: false);

    private static void ReportAndHide(string message)
    {
        Report(message);
        Overlay.ToggleWorkingScreen(false);
    }

    private static void EscapeAndHide()
    {
        // Off the main thread this call does nothing. The hide request below is then applied in
        // the overlay's next frame, which loads the same panels unless a ThreadAction is set.
        Overlay.TryToLoadDefaultEscapeMethod();
        Overlay.ToggleWorkingScreen(false);
    }
}
