using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Sdk;
using static Brindle.OnBoarding.DynamicOnBoardingConstant;
using static Marrowvale.Learning.Shell.BrindleEventParameters;

namespace Brindle.OnBoarding;

/// <summary>Leads a new family through the onboarding pages, and makes their account and first player.</summary>
public sealed class DynamicOnBoardingManager : AccountComponent
{
    private const string PlaceholderName = "DefaultPlayer";

    public static DynamicOnBoardingManager Instance = null!;

    public UiCanvas? canvas;
    public List<DynamicOnBoardingPanels> dynamicOnBoardingPanels = [];

    /// <summary>The ticked interests, in the order in which they were ticked.</summary>
    public List<int> interestIDS = [];
    public List<Node> subjectsCached = [];
    public string PlayersPreviousInterest = "";

    /// <summary>The middle of the age wheel. The other two mark the places above and below it.</summary>
    public Node Selector1 = null!;
    public Node Selector2 = null!;
    public Node Selector3 = null!;
    public UiButton continueAge = null!;
    public UiLabel ageContainer = null!;

    /// <summary>The status of the last failed registration.</summary>
    public int responsecode;

    private bool onBoardingStarted;
    private string currOnBoardingScreenName = "";

    /// <summary>Set once onboarding has been resumed at a saved page.</summary>
    public bool IsOnboardingStarted
    {
        get => onBoardingStarted;
        set => onBoardingStarted = value;
    }

    public string CurrentScreenName
    {
        get => currOnBoardingScreenName;
        set => currOnBoardingScreenName = value;
    }

    public override void OnCreate() => Instance = Instance.OrNull() ?? this;

    public override void OnFirstFrame() => PlayersPreviousInterest = OnboardingChoices.Interests;

    public void ShowOnBoarding()
    {
        if (BrindleAppleInAppEvents.deepLinkActivated)
        {
            BrindleAppleInAppEvents.deepLinkActivated = false;
            LogOnboarding(EventName.OnBoardingApple_InApp);
        }
        Node.SetActive(true);
        Controller.videoUrl = Facade.OnboardingVideoURL();

        var saved = BrindlePlayerPrefs.GetStringPrefs(SAVEDONBOARDINGPANEL);
        if (saved != "")
        {
            Resume(PageNamed(saved));
            IsOnboardingStarted = true;
            return;
        }
        PageNamed(GETSTARTED)?.HandleRoot(true);
        DynamicOnBoardingGetStarted.Current?.Startcorousel();
        LogOnboarding(EventName.GetStarted_reached);
    }

    /// <summary>Shows or hides the current page.</summary>
    public void HandleOnBoardingPanel(bool value) => PageNamed(CurrentScreenName)?.HandleRoot(value);

    public void OnBoardingEvents(string eventName, EventParameters parameters) =>
        AnalyticsHandler.instance.LogOnBoardingBrindleEvent(eventName, parameters);

    public void OnBoardingEvents(string eventName) => OnBoardingEvents(eventName, []);

    /// <summary>Ticks the first subject for a child who is young enough to be asked.</summary>
    public void ByDefaultSubject()
    {
        if (subjectsCached is [var first, ..] && OnboardingChoices.IsPreschoolAge)
        {
            var item = first.Get<OnBoardingPageSpecific>()!;
            item.Tick();
            item.GetActiveToggleSubject();
        }
    }

    public void DeleteGeneratedTemplates()
    {
        foreach (var page in PagesNamed(SIGNUPEMAIL).OfType<DynamicOnBoardingEmail>())
        {
            page.OffToggleButtton();
        }
        Controller.OnBoardingCompletedAction?.Invoke(true);
    }

    public void DisableTopBanner() { }

    internal List<DynamicOnBoardingPanels> PagesNamed(string name) =>
        dynamicOnBoardingPanels.FindAll(page => page.panelName == name);

    private DynamicOnBoardingPanels? PageNamed(string name) => PagesNamed(name).FirstOrDefault();

    // The page becomes current before the subject page may skip itself, so that the page in view is the current one.
    private static void Resume(DynamicOnBoardingPanels? page)
    {
        page?.HandleRoot(true);
        page?.FillTopBar(page.panelNumber - 1);
        (page as DynamicOnBoardingGetStarted)?.Startcorousel();
        (page as DynamicOnBoardingSubject)?.HandleSubjectToShow();
    }

    // The two requests that end the onboarding, and the hand-over to the home screen.

    private static bool WantsDefaultPlayer => Facade.globalConfig != null && Facade.CanCreateDefaultPlayer();

    public void StartNow()
    {
        Overlay.Hold();
        var body = new BrindleUserAPIBodyDTO
        {
            email = BrindlePlayerPrefs.GetStringPrefs(OnBoardingPageSpecific.PlayersEmail),
            language = Facade.ConvertedCurrLang(),
            locale = BrindleConstants.LOCALE_WITHOUT_FALLBACK,
            game = GameName,
            terms_confirmed = 1,
            sdk_version = BrindleSettings.VERSION,
            onboarding_collection_id = LocalisationHandler.Localise(
                BrindleDynamicJsonKeys.Onboarding_Settings_OnboardingCollections
            ),
        };
        Facade.Create(SdkEntities.USER, body, OnSuccessRegister, OnFailureRegister);
    }

    public void OnSuccessRegister(string answer)
    {
        RefreshSubjects();
        PagesNamed(DynamicOnBoardingConstant.SIGNUPEMAIL).ForEach(page => page.HandleRoot(false));
        Family.SaveValueInAppGroupsFolder();
        Family.FetchParentalLockData();
        OnSuccessRegisterEvent();
        if (WantsDefaultPlayer)
        {
            CreatePlayer();
        }
        else
        {
            LetFamilyCreatePlayer();
        }
        Controller.DynamicOnboardingCompleted();
        BrindleFirebase.instance.SendDynamicLinkData(Family.UserID().AsText());
    }

    public void OnFailureRegister(string answer, int code)
    {
        responsecode = code;
        if (code is HttpStatus.Unauthorised or HttpStatus.BadRequest)
        {
            OnFailureRegisterEvent();
        }
        Tell(MessageOf(answer));
    }

    public void OnSuccessRegisterEvent()
    {
        Family.UserLogInEvent(isAlreadyCreated: false);
        Report(EventName.RegistrationSuccess);
        Family.LogInToEngagement();
    }

    public void OnFailureRegisterEvent() =>
        LogOnboarding(EventName.RegistrationFailed, new() { [response_code] = responsecode });

    public void CreatePlayer()
    {
        var body = NewPlayerBody.ForThisDevice();
        body.nickname = PlaceholderName;
        body.gender = "female";
        body.grade = BrindlePlayerPrefs.GetIntPrefs(BrindleConstants.SELECTEDGRADENO);
        body.subject = Subject.GetStringFromSubjectType(OnboardingChoices.SubjectType);
        body.avatar_name = AvatarPictures.All[0].Name;
        body.avatar_index = 0;
        body.language = LocalisationHandler.GetLanguageString().ToLowerInvariant();
        Facade.Create(SdkEntities.PLAYER, body, OnSuccessPlayerCretaed, OnFailurePlayerCretaed);
    }

    public void OnSuccessPlayerCretaed(string answer)
    {
        OnSuccessPlayerCretaedEvent();
        BrindlePlayerPrefs.SavePrefs(BrindleConstants.DEFAULT_PLAYER, 1);
        Leave();
        // Still frozen: the home screen lifts it.
        Overlay.ToggleWorkingScreen(true);
        Controller.DynamicOnboardingCompleted();
        Controller.LoadMainMenuPanels();
        Controller.LoadQuestionsPanel(OnboardingChoices.SubjectType);
    }

    // The account exists by now, so the e-mail page is no way back: the family can only try again.
    public void OnFailurePlayerCretaed(string answer, int code)
    {
        LogOnboarding(EventName.DefaultPlayer_Failure, new() { [response_code] = code, [default_player] = true });
        Family.RecoverOrAskToRetry(code, CreatePlayer);
    }

    public void OnSuccessPlayerCretaedEvent()
    {
        Family.UserLogInEvent(isAlreadyCreated: true);
        Family.SuccessPlayerRelatedEvent(
            nameof(EventName.DefaultPlayer_Created),
            defaultPlayer: true,
            isPlayerCreated: true
        );
    }

    /// <summary>The shell fetches the configuration at start-up, so there is nothing to ask for.</summary>
    public void GetGlobalConfig() { }

    public void SuccessConfiguration(string answer)
    {
        if (WantsDefaultPlayer)
        {
            CreatePlayer();
        }
    }

    public void FailureConfiguration(string answer, int code) => Family.RecoverOrLog(code, GetGlobalConfig);

    private void LetFamilyCreatePlayer()
    {
        Leave();
        Overlay.FreezeScreen = false;
        BrindleRegistration.OpenPlayerCreator();
    }

    private void Leave()
    {
        DeleteGeneratedTemplates();
        Node.SetActive(false);
    }
}
