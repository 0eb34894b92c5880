using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

// A page that was on screen when the game went to the background is loaded again, with fresh progress.
public sealed partial class BrindleEngineJSBridge
{
    private bool isReloading;
    private bool isApplicationPause;

    // The page landed during a pause, and is shown on resume.
    private bool isReloaded;

    public override void OnPause(bool paused)
    {
        if (isReloading)
        {
            return;
        }

        isApplicationPause = paused;
        EngineLog.Info($"isApplication Pause in Webview: {paused}");
        if (paused)
        {
            return;
        }

        if (isReloaded)
        {
            isReloaded = false;
            EngineLog.Info("Show WebView from OnApplication Pause");
            ShowWebView();
        }
        else
        {
            EngineLog.Info("Webview Reload Start");
            ResumingWebView();
        }
    }

    public override void OnFocus(bool focused)
    {
        if (!focused)
        {
            webView?.Rect.Stretch();
        }
    }

    public void ResumingWebView()
    {
        if (isReloading || !IsWebviewVisible() || !Family.IsPreschoolSelected())
        {
            return;
        }

        Controller.EnablePlayerLoop();
        HideWebView();
        Overlay.Hold();
        AwaitPage();
        FetchUpdateTracingData();
        isReloading = true;
        EngineLog.Info("Webview Reloading");
    }

    public void FetchUpdateTracingData() => TracingProgress.Fetch(ReloadWith, OnReloadFailed);

    private void ReloadWith(string progression)
    {
        BrindleHomeGameScreen.Instance.UpdateTracingCachedJson(progression);
        webviewJson_1 =
            new TracingDataTransmission().GenerateDataToPass(progression, atRuntime: false) ?? webviewJson_1;
        webView?.Reload();
    }

    private void OnReloadFailed(string answer, int status)
    {
        if (status == HttpStatus.Unauthorised)
        {
            // Signing in again may take a grown-up longer than the page would be waited for.
            CancelCall(nameof(AbandonBreak));
        }
        else if (IsAwaited)
        {
            AbandonBreak();
        }

        WebPageAction.Recover(status, RepeatReload, DestroWebView);
    }

    private void RepeatReload()
    {
        AwaitPage();
        FetchUpdateTracingData();
    }
}
