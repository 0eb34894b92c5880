using System.Text;
using Marrowvale.Content.Main;
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;
using Marrowvale.Services;

namespace Marrowvale.Playing;

/// <summary>The real first scene against the real local services, played through real touches.</summary>
internal sealed class LearningPlaytest : Playtest
{
    public const string Email = "family@example.org";

    private readonly ServicesClock _servicesClock;
    private readonly int _seed;
    private readonly bool _withGame;
    private IDisposable? _media;

    private LearningPlaytest(bool withGame, int seed)
        : base(seed)
    {
        _withGame = withGame;
        _seed = seed;
        _servicesClock = new(Now);
        Services = StartServices();
    }

    public static BrindleSetupController Shell => BrindleSetupController.Instance;
    public static BrindleDLLManager Sdk => BrindleDLLManager.GetInstance;

    public LocalServices Services { get; }

    public bool OverlayIsUp => BrindleWorkingScreen.Instance.GetToggleStatus();

    /// <summary>The names of the analytics events so far.</summary>
    public string[] Events => [.. AnalyticsJournal.Events.Select(entry => entry.Name)];

    /// <summary>A first start, stopped at its first frame.</summary>
    /// <param name="before">Runs before the scene loads: script answers, set the device, add a family.</param>
    /// <param name="withGame">Without it, the game's scene is empty, which is quicker.</param>
    /// <param name="seed">For everything that is left to chance, the questions too.</param>
    public static LearningPlaytest Cold(Action<LearningPlaytest>? before = null, bool withGame = false, int seed = 1)
    {
        var play = new LearningPlaytest(withGame, seed);
        play.Start(before);
        return play;
    }

    /// <summary>A later start of a family that has seen the tutorial, run as far as the home screen.</summary>
    public static LearningPlaytest SignedIn(
        int grade = 1,
        string subject = "math",
        Action<LearningPlaytest>? before = null,
        bool withGame = false,
        int seed = 1
    )
    {
        var play = Cold(
            play =>
            {
                play.AddFamily(grade, subject);
                before?.Invoke(play);
            },
            withGame,
            seed
        );
        play.RunThroughStartUp();
        return play;
    }

    /// <summary>A signed-in family that has left the home screen and plays on an island.</summary>
    public static LearningPlaytest SignedInOn(string world, int grade = 1, string subject = "math")
    {
        var play = new LearningPlaytest(withGame: true, seed: 1);
        play.AddFamily(grade, subject);
        play.Begin(world, floor: null, more: null);
        return play;
    }

    /// <summary>Registers an account at the services and stores its tokens, as an earlier start would have.</summary>
    public void AddFamily(int grade = 1, string subject = "math", params string[] players)
    {
        var account = Post(
            "register",
            new BrindleUserAPIBodyDTO
            {
                email = Email,
                language = "en",
                locale = "EN-US",
                game = "marrowvale",
                sdk_version = BrindleSettings.VERSION,
                terms_confirmed = 1,
            }
        ).AnswerHeaders;
        foreach (var (index, name) in (players.Length > 0 ? players : ["Ada"]).Index())
        {
            Post(
                "player",
                new BrindlePlayerCreateBody
                {
                    nickname = name,
                    grade = grade,
                    subject = subject,
                    avatar_name = "Emma",
                    avatar_index = index,
                    gender = "0",
                    language = "en",
                },
                account["auth_token"]
            );
        }

        BrindlePlayerPrefs.SavePrefs(Constants.EmailID, Email);
        BrindlePlayerPrefs.SavePrefs(Constants.Auth_token, account["auth_token"]);
        BrindlePlayerPrefs.SavePrefs(Constants.Refresh_token, account["refresh_token"]);
        BrindlePlayerPrefs.SavePrefs(Constants.Passkey, account["passkey"]);
        BrindlePlayerPrefs.SavePrefs(BrindleConstants.AvatarShown, 1);
        BrindlePlayerPrefs.SavePrefs(BrindlePlayerPrefs.TutIndex, 10);
        Web.Calls.Clear();
    }

    /// <summary>Runs until the splash and the wait after it are over, or a message needs an answer.</summary>
    public void RunThroughStartUp()
    {
        RunUntil(() => ShowsMessage || (BrindleSDKVerifyVersion.instance.alreadyCalled && !OverlayIsUp), 60);
        Step(2);
    }

    /// <summary>Goes from the home screen into the game.</summary>
    public void PressPlay()
    {
        TapUi(BrindleHomeGameScreen.Instance.PlayButton);
        RunUntil(() => !BrindleUI.uienabled && !OverlayIsUp && Shell.canvasGroup.Interactable);
    }

    /// <summary>Whether one of the pop-ups, the retry notice or the error view is up.</summary>
    public bool ShowsMessage =>
        RetryNotice.IsShown
        || BrindlePopUp.instance.parentGO.IsActive
        || Shell.popUpOnboarding.parent.IsActive
        || ShowsUi("ErrorView/Panel");

    /// <summary>Makes the requests whose address holds <paramref name="urlPart"/> go wrong, until <see cref="Mend"/>.</summary>
    public void Break(string urlPart, Fault fault) =>
        Web.Answer(
            urlPart,
            _ =>
                fault switch
                {
                    Fault.ServerError => new WebAnswer(500, """{"Message":"Something went wrong."}"""),
                    Fault.Garbage => new WebAnswer(200, "<html>\u0001 not what was asked for"),
                    Fault.Hang => TestNetwork.Silence,
                    _ => WebAnswer.Failed("The connection was refused."),
                }
        );

    /// <summary>From here on films and web pages come from real programs, which take as long as they need.</summary>
    public void UseMedia(IDisposable programs)
    {
        _media = programs;
        BrindleEngineJSBridge.instance.patienceSeconds = float.MaxValue;
    }

    public void Mend(string urlPart) => Web.Forget(urlPart);

    public int CallsTo(string urlPart) => Web.Calls.Count(call => call.Url.Contains(urlPart));

    /// <summary>Moves only the services' clock: a token expires in 12 hours, a refresh token in a year.</summary>
    public void AgeServices(TimeSpan time) => _servicesClock.Now += time;

    /// <summary>Quits, and starts again on the same data as far as the first frame.</summary>
    public void StartCold(Action<LearningPlaytest>? before = null)
    {
        Restart();
        Start(before);
    }

    public override void Dispose()
    {
        _media?.Dispose();
        Services.Dispose();
        base.Dispose();
    }

    protected override void Launch()
    {
        LoadFirstScene();
        RunThroughStartUp();
        RunUntil(() => StateManager.Current is IntroState);
        PressPlay();
    }

    private static WebCall Post(string route, object body, string token = "")
    {
        var call = new WebCall(
            "POST",
            $"{Engine.Platform.Launch.ServicesRoot}/apis/userservice/v1/{route}?language=en",
            Encoding.UTF8.GetBytes(RecordJson.Write(body))
        )
        {
            Headers = { ["Content-Type"] = "application/json", ["Authorization"] = token },
        }.SendAndWait();
        return call.Error == "" ? call : throw new WorkbenchException($"{route}: {call.Error} {call.Text}");
    }

    private LocalServices StartServices()
    {
        var services = LocalServices.Start(DataFolder, new() { Clock = _servicesClock, Seed = _seed });
        Engine.Platform.Launch.ServicesRoot = services.Root;
        return services;
    }

    private void Start(Action<LearningPlaytest>? before)
    {
        Engine.Platform.Launch.ServicesRoot = Services.Root;
        GameContent.Install();
        if (!_withGame)
        {
            Stage.Register(GameScene.Name, () => { }, GameScene.Index);
        }

        before?.Invoke(this);
        LoadFirstScene();
    }

    private void LoadFirstScene()
    {
        Engine.Platform.Launch.ServicesRoot = Services.Root;
        Stage.Load(BrindleSetupController.FirstScene);
        Step();
    }

    private sealed class ServicesClock(DateTime start) : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = new(start.Ticks, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;
    }
}

/// <summary>The ways in which a request can go wrong.</summary>
internal enum Fault
{
    NoConnection,
    ServerError,
    Garbage,

    /// <summary>Nothing comes until the call's time-out has passed in game time.</summary>
    Hang,
}
