/*
 * Brings the learning layer up in a chain of server calls, each started by the answer to the one
 * before. OnCreate registers a single Instance, and OnFirstFrame passes the settings and session
 * on and asks for the server status if there is a connection. An online status leads to
 * onboarding, analytics and the locale request; the locale's answer then starts the configuration,
 * the splash film and the server texts. Failed requests go to RetryNotice with the method to
 * repeat, except the splash film, which falls back to an animation. Afterwards OnFrame only
 * watches for a lost connection.
 */
using System.Diagnostics;
using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Shell;

/// <summary>Runs the learning layer: starts it before the game, and switches between its groups of screens.</summary>
public sealed partial class BrindleSetupController : Component
{
    private const int FastestFrameRate = 400;

    /// <summary>
    /// Starts as true, so a device that is offline on the very first frame is reported as having
    /// lost its connection.
    /// </summary>
    public bool isConnectionBack = true;

    /// <summary>The server's texts have arrived.</summary>
    public Action<string>? DynamicJsonLoaded;

    /// <summary>
    /// Set by the first controller to be created and null again once that one is torn down.
    /// </summary>
    public static BrindleSetupController Instance { get; private set; } = null!;

    private string GameName => GetBrindleSettings().BrindleGameName;

    /// <summary>Runs before the first scene. The engine gathers no statistics, so there are none to switch off.</summary>
    public static void OnRuntimeMethodLoad() =>
        EngineLog.Info("Engine analytics, device statistics, performance reporting and user tracking are off.");

    public override void OnCreate()
    {
        GameLoop.TargetRate = FastestFrameRate;
        // The first controller wins and a later one destroys itself. The lines after the branch
        // run for both, and GameName reads the settings through Instance, so registration has to
        // come before them.
        if (Instance == null)
        {
            Register();
        }
        else
        {
            EngineLog.Info($"{nameof(BrindleSetupController)} already exists!");
            Destroy();
        }

        previousScreen = BrindleScreenNames.AppLaunched;
        Constants.CurrentSDKVersion = BrindleSettings.VERSION;
        Constants.CurrentGameID = GameName;
        DynamicJsonLoaded += DataBrindle;
    }

    public override void OnFirstFrame()
    {
        EngineLog.Info("Brindlesetupcontroller:: start:: 1");
        SetupBrindle();
        // The session id must exist before SetSesssionID hands it on two lines below.
        FindGuid();
        Facade.SetRunningPlatform(GetCurrentPlatform());
        Facade.SetSesssionID(sessionId);
        BrindleDownloadHandler.instance.IsInternetAvailable(isConnected =>
        {
            if (isConnected)
            {
                EngineLog.Info($"isConnected:: {isConnected}");
                GetServerStatus();
            }
        });
        BrindleWebEngageController.brindleWebEngageNotfiData += WebEngagePushDataAvailable;
        BrindleWebEngageController.brindleWebEngageNotificationHandler += WebEngagePushData;
    }

    public override void OnFrame()
    {
        var wasConnected = isConnectionBack;
        isConnectionBack = Network.IsReachable;
        // Reports only the change from connected to unreachable. With true, false, false, true,
        // false over five frames, the notice goes out on the second and the fifth.
        if (wasConnected && !isConnectionBack)
        {
            BrindleDownloadHandler.ReportNoInternet();
        }
    }

    public override void OnDeactivate()
    {
        // These handlers sit on static members, which would keep this controller reachable and go
        // on calling it if they were left in place.
        BrindleWebEngageController.brindleWebEngageNotfiData -= WebEngagePushDataAvailable;
        BrindleWebEngageController.brindleWebEngageNotificationHandler -= WebEngagePushData;
    }

    public override void OnTearDown()
    {
        // A duplicate that destroys itself is torn down too, and it must not clear the Instance
        // that the first controller holds.
        if (ReferenceEquals(Instance, this))
        {
            Instance = null!;
        }
    }

    public void SetupBrindle()
    {
        var settings = GetBrindleSettings();
        SetupInterface.GetInstance.Setup(
            settings.TestServerEnabled,
            settings.LocalHost,
            settings.BrindleGameName,
            settings.BrindleAccountName,
            settings.BrindleAccountPassword,
            settings.BrindleLogLevel
        );
    }

    /// <summary>
    /// Passes itself on as the action to repeat, so a failed request leads back here and not to a
    /// later step of the start.
    /// </summary>
    public void GetServerStatus() =>
        Facade.BackendServerStatus(OnServerStatus, (_, _) => RetryNotice.Insist(GetServerStatus));

    public void LocaleToLang() =>
        Facade.LangConverter(CurrentLocale(), GameName, BrindleSettings.VERSION, OnSuccessLocale, OnFailureLocale);

    public void GlobalConfiguration() => Facade.GetConfiguration(GameName, SuccessConfiguration, FailureConfiguration);

    private static void DataBrindle(string data) => EngineLog.Info("");

    /// <summary>
    /// Turns malformed JSON into null, which OnServerStatus handles like a status without a
    /// message, by retrying.
    /// </summary>
    private static ServerStatus? ReadStatus(string answer)
    {
        try
        {
            return RecordJson.Read<ServerStatus>(answer);
        }
        catch (System.Text.Json.JsonException)
        {
            return null;
        }
    }

    private void Register()
    {
        // Instance comes first, because the components created at the end may already look it up.
        // The controller's node needs a parent: the menu panels and the canvas are both taken from
        // it.
        Instance = this;
        var root = Node.Parent!;
        Stage.Keep(root);
        BrindleQuestionsBase.RandomTopics = true;
        _menuPanels = root["MenuPanels"];
        BrindleCanvasTemplate = root.Get<UiCanvas>();
        SdkComponents.CreateAll(this);
    }

    private void OnServerStatus(string answer)
    {
        EngineLog.Error(answer);
        var status = ReadStatus(answer);
        // There are three outcomes. "online", in any letter case, carries on with the start.
        // Another non-empty status, such as "offline", shows its message if there is one in the
        // current language. An unreadable answer, an empty status or a missing message asks for
        // the status again.
        if (status?.IsOnline() == true)
        {
            LoadOnBoarding();
            LocaleToLang();
            FindGuid();
            AnalyticsHandler.instance.Init();
        }
        else if (
            status is { serverstatus.Length: > 0 }
            && status.MessageIn(LocalisationHandler.GetLanguage()) is { Length: > 0 } message
        )
        {
            BrindleError.ThrowBrindleError(message, message, new StackTrace(), isError: false);
        }
        else
        {
            RetryNotice.Insist(GetServerStatus);
        }
    }

    private void OnSuccessLocale(string answer)
    {
        EngineLog.Info("OnSuccessLocale  " + answer);
        // The three requests are started one after another without waiting for answers, and each
        // has its own callbacks, so a failed film does not hold back the configuration or the
        // texts.
        GlobalConfiguration();
        Facade.SplashVideo(GameName, GetOrientation(), OnSuccesVideoSplash, OnFailureVideoSplash);
        FetchServerTexts();
    }

    private void OnFailureLocale(string answer, int status)
    {
        EngineLog.Info($"OnFailureLocale  {status}");
        RetryNotice.Insist(LocaleToLang);
    }

    private void SuccessConfiguration(string answer) => EngineLog.Info(nameof(SuccessConfiguration));

    private void FailureConfiguration(string answer, int status)
    {
        // A 401 means that the sign-in has to be renewed, after which the request is repeated.
        // Another status, such as 500, only brings up the offer to retry.
        if (status == HttpStatus.Unauthorised)
        {
            Family.RenewAndRepeat(GlobalConfiguration, "Need to restart the game");
            return;
        }

        // Without the configuration a sign-up would create no player.
        EngineLog.Info($"FailureConfiguration:: {status}");
        RetryNotice.Offer(GlobalConfiguration);
    }

    private void OnSuccesVideoSplash(string answer)
    {
        EngineLog.Info("OnSuccesVideoSplash  " + answer);
        BrindleSplashScreen.instance.CheckAndPlayVideo();
    }

    /// <summary>
    /// The animation stands in for the film, so that the splash still reaches its end and the
    /// permission request that follows it.
    /// </summary>
    private void OnFailureVideoSplash(string answer, int status)
    {
        EngineLog.Info($"OnFailureVideoSplash  {status}");
        BrindleSplashScreen.instance.PlayLocalAnimation();
    }

    private void FetchServerTexts() => Facade.DynamicLanguageJson(GameName, OnSuccesDynamicJson, OnFailureDynamicJson);

    private void OnSuccesDynamicJson(string answer)
    {
        EngineLog.Info(nameof(OnSuccesDynamicJson));
        // Listeners are told only that the texts have arrived: they receive an empty text, not the
        // answer.
        DynamicJsonLoaded?.Invoke("");
        StartRoutine(WaitAndLoad());
    }

    private void OnFailureDynamicJson(string answer, int status)
    {
        EngineLog.Info($"OnFailureDynamicJson  {status}");
        RetryNotice.Offer(FetchServerTexts);
    }

    private IEnumerator WaitAndLoad()
    {
        // The frame's pause lets the rating setup start after the listeners of DynamicJsonLoaded
        // have run.
        yield return Wait.Frame;
        EngineLog.Info("WaitAndLoad called");
        SetupRateMe();
        SetupRateMeAndroid();
    }
}
