using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Shell.BrindleEventParameters;

namespace Brindle.OnBoarding;

// The two requests that end the onboarding, and the hand-over to the home screen.
public sealed partial class DynamicOnBoardingManager
{
    private const string PlaceholderName = "DefaultPlayer";

    /// <summary>The status of the last failed registration.</summary>
    public int responsecode;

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
