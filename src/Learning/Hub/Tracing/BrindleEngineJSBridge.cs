/*
 * Runs the life of the tracing web page, from the script call that starts a break to the page's
 * removal. With no page at hand, LoadPageNow leads to CreatePage, OnPageFinished sends
 * webviewJson_1, and the page's own landing message then brings ShowWebView. A page kept from an
 * earlier break gets webviewJson_2 instead, and is shown as soon as that script succeeds. From
 * AwaitPage on, a timer calls AbandonBreak unless the page is shown or removed first. HideWebView
 * keeps the page loaded for a while, so that a break soon afterwards can use it again.
 */
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Hub.TracingDataTransmission;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

/// <summary>Hosts the web page on which pre-school players trace letters. It is kept for a while between breaks.</summary>
public sealed partial class BrindleEngineJSBridge : Component
{
    private const string Scheme = "brindlewebview";
    private const float HiddenSeconds = 60;
    private const string PagePath = "/tracing_letters_numbers/landscape/index.html";

    /// <summary>
    /// Set in OnCreate. The actions for the page's messages reach the bridge through it.
    /// </summary>
    public static BrindleEngineJSBridge instance = null!;

    public string webpath = "";
    public Template WebViewTemplate = null!;

    /// <summary>The rectangle that the page fills.</summary>
    public UiRect rectTransform = null!;
    public BrindleEngineJSEventHost jSEventHost = null!;

    /// <summary>How long the family is kept waiting for the page.</summary>
    public float patienceSeconds = 40;

    /// <summary>
    /// Sent whenever the page finishes loading, also after a reload, so it must hold a first-load
    /// call.
    /// </summary>
    private string webviewJson_1 = "";
    /// <summary>
    /// Sent to a page that is already loaded when a break starts.
    /// </summary>
    private string webviewJson_2 = "";
    private bool exitFromWeb;
    private Node? webviewObject;
    private WebView? webView;

    /// <summary>The page has taken its first-load call, so later breaks use the run-time one.</summary>
    public bool isCached { get; private set; }

    public bool ExitFromWeb
    {
        get => exitFromWeb;
        set => exitFromWeb = value;
    }

    private static string BuiltInAddress => Launch.ServicesRoot + PagePath;

    /// <summary>
    /// The pending timer doubles as the flag that the family is waiting, so cancelling it also ends
    /// the wait.
    /// </summary>
    private bool IsAwaited => IsCallPending(nameof(AbandonBreak));

    /// <summary>
    /// False while there is no page or no origin, so messages are refused until the origin can be
    /// compared.
    /// </summary>
    private bool ShowsOurPage =>
        webView?.Origin is { } origin
        && Network.TryParseAddress(BuiltInAddress, out var ours)
        && Network.IsSameOrigin(origin, ours);

    public override void OnCreate()
    {
        // The first bridge stays. A later one removes itself without taking over the shared
        // instance.
        if (instance != null)
        {
            Destroy();
            return;
        }

        instance = this;
    }

    public override void OnFirstFrame() => jSEventHost.stringEvent.ReplaceWith(LoadPageNow);

    /// <summary>Whatever the services name, the page that is loaded is the built-in one.</summary>
    public void SetTracingURL(string url)
    {
        EngineLog.Info("WebView Url:: " + url);
        // Needed before the first break: loadPage abandons the break if webpath holds no "http".
        webpath = BuiltInAddress;
    }

    /// <summary>
    /// Alpha decides, because CreatePage calls Show on a page that is still transparent.
    /// </summary>
    public bool IsWebviewVisible() => webView is { Alpha: 1 };

    public bool isWebViewCached() => isCached;

    /// <summary>Starts a break with one of the two calls that carry the page's data.</summary>
    public void LoadPageNow(string call)
    {
        BrindleUI.Instance.Toggle(true);
        EngineLog.Info(call);
        if (call.StartsWith(FirstLoadReceiver, StringComparison.Ordinal))
        {
            webviewJson_1 = call;
        }
        else if (call.StartsWith(RuntimeReceiver, StringComparison.Ordinal))
        {
            // For example, TracingRestart({...}); is kept as it is for a loaded page, and is also
            // stored as TracingMainScreen({...}); for a fresh load.
            webviewJson_2 = call;

            // A page that has to be loaded again must not get the data of an earlier break.
            webviewJson_1 = FirstLoadReceiver + call[RuntimeReceiver.Length..];
        }
        else
        {
            // A call for neither receiver is never run as a script; the break ends with an
            // apology.
            AbandonBreak();
            return;
        }

        loadPage();
    }

    public void ShowWebView()
    {
        // The page has landed, so the wait ends even if a pause delays showing it. Otherwise the
        // timer could abandon a page that is ready.
        CancelCall(nameof(AbandonBreak));
        if (isApplicationPause)
        {
            EngineLog.Info("ApplicationPause:: IsRelaoded True");
            // OnPause reads this on resume and calls ShowWebView again, instead of starting a
            // reload.
            isReloaded = true;
            return;
        }

        if (webView == null)
        {
            return;
        }

        EngineLog.Info("Show WebView");
        exitFromWeb = false;
        Overlay.Release();
        webView.Alpha = 1;
        webView.Show();
        PlaySound("Intro_Ollop_Short");
        webView.Run("ShowMascotAnim();");
        HomeGameScreen.instance.StopMascot();
        // The player loop stops one second after the page appears. Code that needs the game while
        // the page is up must enable the loop first, as OnAPICall and ExitFromWebView do.
        CallLater(KillLoop, 1);
    }

    public void HideWebView()
    {
        // The page stays loaded behind the game until the timer below removes it, or AwaitPage
        // cancels that timer for a new break.
        webView?.Alpha = 0;
        webView?.Hide();
        exitFromWeb = true;

        // A hidden page's browser takes more memory than the game.
        CallLater(WebView_OnShouldClose, HiddenSeconds);
    }

    public void DestroWebView()
    {
        if (webView == null)
        {
            return;
        }

        // Unlike WebView_OnShouldClose, this also forgets both stored calls, so a later load
        // cannot send them.
        exitFromWeb = false;
        isCached = false;
        webviewJson_1 = "";
        webviewJson_2 = "";
        EngineLog.Info("Web View Destroyed");
        RemovePage();
    }

    public void UpdateEngineRuntimeData(string call) => SendUpdatedAPIData(call);

    public void UpdateTracingStartupData(string call)
    {
        // Without a page there is nothing to prepare: the next break brings its own call through
        // LoadPageNow.
        if (webView != null)
        {
            webviewJson_1 = call;
        }
    }

    public void SendUpdatedAPIData(string call) => SendWebViewJson_1(call);

    public void SendApiDataToWeb(string call, bool cached)
    {
        EngineLog.Info(call);
        if (cached)
        {
            SendWebViewJson_2(call);
        }
        else
        {
            SendWebViewJson_1(call);
        }
    }

    public void SendWebViewJson_1(string call)
    {
        EngineLog.Info("NonCached:: " + call);
        // Success marks the page as cached but does not show it. That waits for the page's landing
        // message.
        Run(call, () => isCached = true);
    }

    public void SendWebViewJson_2(string call)
    {
        EngineLog.Info("Cached:: " + call);
        // A loaded page needs no landing message here, so the script's success is enough to show
        // it.
        Run(call, ShowWebView);
    }

    public void KillLoop() => Controller.TerminatePlayerLoop();

    private void loadPage()
    {
        // Started before either path, so that a page that never answers still ends in
        // AbandonBreak.
        AwaitPage();
        if (webviewObject != null)
        {
            Overlay.Hold();
            SendApiDataToWeb(webviewJson_2, cached: true);
        }
        else if (webpath.Contains("http", StringComparison.Ordinal))
        {
            CreatePage();
        }
        else
        {
            AbandonBreak();
        }
    }

    // It stays transparent until the page says that it has landed.
    private void CreatePage()
    {
        webviewObject = WebViewTemplate.Spawn(rectTransform.Node);
        webView = webviewObject.Get<WebView>()!;
        webView.Rect.Stretch();
        // Handlers are attached before Load, so that no early event of the page is missed.
        webView.Alpha = 0;
        webView.AddScheme(Scheme);
        webView.MessageReceived += WebViewTemplate_OnMessageReceived;
        webView.Started += () => EngineLog.Info("Page Load Started");
        webView.Finished += OnPageFinished;
        webView.Failed += OnPageFailed;
        webView.Load(webpath);
        webView.Show();
    }

    private void RemovePage()
    {
        // A timer left running would abandon a break whose page is already gone. The reload flags
        // are cleared too, since OnPause ignores pauses while isReloading is set.
        CancelCall(nameof(AbandonBreak));
        webviewObject?.Destroy();
        webView = null;
        webviewObject = null;
        isReloading = false;
        isReloaded = false;
    }

    /// <summary>
    /// Without a page neither outcome is called. A failed script ends the break only while the
    /// family is waiting; otherwise it is passed over.
    /// </summary>
    private void Run(string call, Action succeeded) =>
        webView?.Run(
            call,
            code =>
            {
                if (code == WebView.ScriptSucceeded)
                {
                    succeeded();
                }
                else if (IsAwaited)
                {
                    AbandonBreak();
                }
            }
        );

    private void AwaitPage()
    {
        // Restarts the wait rather than adding to it: with a patience of 40, a repeat after 30
        // seconds allows 40 more. Cancelling the removal keeps a hidden page from vanishing during
        // the new break.
        CancelCall(nameof(AbandonBreak));
        CancelCall(nameof(WebView_OnShouldClose));
        CallLater(AbandonBreak, patienceSeconds);
    }

    private void AbandonBreak()
    {
        CancelCall(nameof(AbandonBreak));
        // The page goes before Leave, whose HideWebView then finds none to hide. Leave gets false,
        // so no reward is given.
        DestroWebView();
        isCached = false;
        ExitFromWebView.Leave(attempted: false);
        Apologise(NoTracingKey);
    }

    private void OnPageFinished()
    {
        EngineLog.Info("Page Load Finished");
        // Runs after the first load and after reloads. Pauses count again from here, and the page
        // gets its data anew because loading has emptied it.
        isReloading = false;
        SendApiDataToWeb(webviewJson_1, cached: false);
    }

    private void OnPageFailed(string reason)
    {
        // A page that landed during a pause is neither awaited nor visible, so isReloaded has to
        // be tested as well.
        if (IsAwaited || IsWebviewVisible() || isReloaded)
        {
            AbandonBreak();
        }
        else
        {
            WebView_OnShouldClose();
        }
    }

    // Between two breaks nobody misses the page: the next one makes another.
    private void WebView_OnShouldClose()
    {
        EngineLog.Info("Web view Closed");
        RemovePage();
    }

    private void WebViewTemplate_OnMessageReceived(WebMessage message)
    {
        // Checked before the message is even logged, so a page of another origin cannot start an
        // action.
        if (!ShowsOurPage)
        {
            EngineLog.Warning("A message from a strange page was ignored.");
            return;
        }

        EngineLog.Info(message.Path);
        WebPageAction.LogArguments(message.Arguments, ":");
        try
        {
            // An unknown path gives null and does nothing. An action that looks up a missing
            // argument, as OnAPICall does with "subject", throws and ends in the warning below.
            ChooseWebViewAction.GetRightInterface(message.Path)?.DoBridgeAction(new(message.Arguments));
        }
        catch (KeyNotFoundException missing)
        {
            EngineLog.Warning(missing.Message);
        }
    }
}
