/*
 * Signs the family in at start-up and picks the first screen, one server answer after another.
 * GetUserProfile uses a stored token, failing that the stored address and password, and failing
 * that opens onboarding. Both ways in meet in SuccessfullyGotUser, whose answer leads to
 * FetchConfiguration and then to the player picker or the main menu. When a step fails, its
 * handler usually passes the same request to the recovery methods, so the chain resumes where it
 * broke off. isZeroPlayer carries the finding that there are no players from the players request
 * to the main menu.
 */
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Shell;

/// <summary>Who is playing: signs the family in at start-up, and answers the screens' questions about them.</summary>
public sealed partial class SdkGameManager : Component
{
    public static SdkGameManager Instance = null!;

    /// <summary>The stored identity has no tokens, so an older version made it.</summary>
    public bool buildUpgraded;

    /// <summary>The services know no players for this family.</summary>
    public bool isZeroPlayer;

    public bool BuildUpgraded
    {
        get => buildUpgraded;
        set => buildUpgraded = value;
    }

    private static AnalyticsHandler Events => AnalyticsHandler.instance;

    /// <summary>
    /// True until AvatarShown is stored. It governs both the reporting of automatic sign-ins and
    /// the opening of the player picker, so storing the key earlier would change both.
    /// </summary>
    private static bool IsAvatarStepDue => !BrindlePlayerPrefs.HasKey(BrindleConstants.AvatarShown);

    /// <summary>
    /// The first component keeps the place; a later one takes it when OrNull finds the earlier one
    /// gone.
    /// </summary>
    public override void OnCreate() => Instance = Instance.OrNull() ?? this;

    /// <summary>Starts the chain: profile, players, configuration, first screen.</summary>
    public void GetUserProfile()
    {
        EngineLog.Info($"GetUserProfile; upgraded build: {buildUpgraded}");
        // A token that cannot be read arrives as an empty text, not null, so the length has to be
        // tested.
        if (GetAuthTokenFromAppsGroup() is { Length: > 0 } token)
        {
            Facade.GetUserProfile(token, OnSuccessGetUserProfile, OnFailureGetUserProfile);
        }
        else if (GetEmailFromAppsGroup() == "" || GetPasswordFromAppsGroup() == "")
        {
            Controller.ShowOnBoardingProcess();
        }
        else
        {
            SignInAgain(OnSuccessUserLogIN, OnFailureUserLogIN);
        }
    }

    /// <summary>
    /// Follows a fetched profile as well as a password sign-in, and is also its own retry. The
    /// token is read anew on each call, so a retry sends the renewed one.
    /// </summary>
    public void SuccessfullyGotUser() =>
        Facade.GetAllPlayersList(GetAuthTokenFromAppsGroup(), OnSuccessPlayerList, OnFailurePlayersList);

    public void FetchParentalLockData() => Facade.GetParentalGatewayData(OnSuccessParentalLock, OnFailureParentalLock);

    public void CheckUserLanguage()
    {
        if (!IsDeviceLanguage(UserLang()))
        {
            UpdateUserLang();
        }
    }

    public void CheckCurrentPlayerLang()
    {
        if (!IsDeviceLanguage(CurrentPlayerLang()))
        {
            UpdateCurrentPlayerLang();
        }
    }

    public void UpdateUserLang() =>
        Facade.UserLangChange(
            new BrindleUserLangChangeAPIBody { language = ConvertedLang() },
            GetAuthTokenFromAppsGroup(),
            OnSuccesUserLangUpdate,
            OnFailureUserLangUpdate
        );

    public void UpdateCurrentPlayerLang() =>
        Facade.PlayerLangChange(
            new BrindleCurrPlayerLangChangeAPIBody { id = Facade.GetCurrentPlayerID(), language = ConvertedLang() },
            GetAuthTokenFromAppsGroup(),
            OnSuccesUpdateCurrentPlayerLangUpdate,
            OnFailureUpdateCurrentPlayerLangUpdate
        );

    /// <summary>
    /// Case is ignored, so "EN_US" and "en_us" count as the same language and cause no update.
    /// </summary>
    private bool IsDeviceLanguage(string language) =>
        language.Equals(ConvertedLang(), StringComparison.OrdinalIgnoreCase);

    private void OnSuccessUserLogIN(string answer)
    {
        // Written first because SuccessfullyGotUser takes its token from the shared record where
        // that is valid.
        SaveDataOnAndroidAppsGroupFolder();
        SuccessfullyGotUser();
        OnSuccessUserLogINEvent();
    }

    private void OnFailureUserLogIN(string answer, int status)
    {
        OnFailureUserLogINEvent();
        Controller.ShowOnBoardingProcess();
        if (IsAvatarStepDue)
        {
            Events.LogOnBoardingBrindleEvent(EventName.AutoLogin_failure);
        }
    }

    private void OnSuccessGetUserProfile(string answer)
    {
        IntroduceUserToServices();
        // The language update and the parental lock are not waited for; SuccessfullyGotUser alone
        // carries the chain on.
        CheckUserLanguage();
        SuccessfullyGotUser();
        FetchParentalLockData();
    }

    private void OnFailureGetUserProfile(string answer, int status)
    {
        if (IsAvatarStepDue)
        {
            Events.LogOnBoardingBrindleEvent(EventName.AutoLogin_attempt);
        }

        // Repeating the whole of GetUserProfile lets it choose again between token, password and
        // onboarding.
        RecoverOrAskToRetry(status, GetUserProfile);
    }

    private void OnSuccessPlayerList(string answer)
    {
        // The event reports the current player's id and the player count, and the language check
        // needs that player, so both wait for the list.
        UserLogInEvent(isAlreadyCreated: true);
        CheckCurrentPlayerLang();
        FetchConfiguration();
    }

    private void OnFailurePlayersList(string answer, int status)
    {
        // A 400 is taken to mean that the family has no players, and the chain goes on; any other
        // status goes to recovery.
        if (status != HttpStatus.BadRequest)
        {
            RecoverOrAskToRetry(status, SuccessfullyGotUser, "need to restart the game");
            return;
        }

        isZeroPlayer = true;
        FetchConfiguration();
        // Without the key the avatar step is due again, so a family that adds players later can
        // still meet the picker.
        BrindlePlayerPrefs.DeleteKey(BrindleConstants.AvatarShown);
    }

    private void FetchConfiguration() =>
        Facade.GetConfiguration(GetGameName(), SuccessConfiguration, FailureConfiguration);

    private void SuccessConfiguration(string answer)
    {
        EngineLog.Info($"Opened before: {BrindlePlayerPrefs.HasKey(BrindlePlayerPrefs.FIRST_TIME_APP_OPEN)}");
        var cameThroughOnboarding = BrindlePlayerPrefs.GetIntPrefs(BrindleConstants.DEFAULT_PLAYER) == 1;
        if (IsAvatarStepDue && !cameThroughOnboarding)
        {
            Events.LogBrindleEvent(EventName.AutoLogin_success);
        }

        // The picker needs at least two players to choose between. One player or none leads to the
        // main menu, which handles the empty case itself.
        if (IsAvatarStepDue && PlayerCount() > 1)
        {
            OpenPlayerPicker(cameThroughOnboarding);
        }
        else
        {
            OpenMainMenu();
        }
    }

    private void FailureConfiguration(string answer, int status) =>
        RecoverOrAskToRetry(status, FetchConfiguration, "Need to restart the game");

    private void OpenPlayerPicker(bool cameThroughOnboarding)
    {
        // Outside onboarding, opening the picker counts as having shown it, so the next start goes
        // straight to the main menu. After onboarding the key is left unset here.
        if (!cameThroughOnboarding)
        {
            BrindlePlayerPrefs.SavePrefs(BrindleConstants.AvatarShown, 1);
        }

        Controller.cameFromAutoLogIN = true;
        Controller.LoadDefaultRegistrationPanels();
        BrindleRegistration.Instance.LoginUserSuccess(PlayerCount());
        BrindleFirebase.instance.SendDynamicLinkData(UserID().AsText());
    }

    /// <summary>
    /// Three cases share the menu. A family reported as having no players gets the questions panel
    /// if its stored subject is math, and otherwise just the menu. An empty list opens the player
    /// creator. A family with players gets recommendations and the questions for the current
    /// player's subject.
    /// </summary>
    private void OpenMainMenu()
    {
        Controller.userPlayerProfileFetch = true;
        Controller.LoadMainMenuPanels();
        if (isZeroPlayer)
        {
            // No player exists whose subject could be read, so the choice comes from the stored
            // setting instead of SubjectType.
            var chosen = Subject.GetSubjectType(BrindlePlayerPrefs.GetStringPrefs(BrindleConstants.SelectedSubject));
            if (chosen == Subject.SubjectType.Math)
            {
                Controller.LoadQuestionsPanel(chosen);
            }

            Overlay.Release();
            return;
        }

        if (PlayerCount() == 0)
        {
            BrindleRegistration.OpenPlayerCreator();
            return;
        }

        // Here the key's presence counts, whereas SuccessConfiguration tests for the value 1.
        if (!BrindlePlayerPrefs.HasKey(BrindleConstants.DEFAULT_PLAYER))
        {
            BrindlePlayerPrefs.SavePrefs(BrindleConstants.AvatarShown, 1);
        }

        Controller.FetchGameRecommendation();
        Controller.LoadQuestionsPanel(SubjectType());
    }

    private void OnSuccesUserLangUpdate(string answer) => EngineLog.Info(nameof(OnSuccesUserLangUpdate));

    /// <summary>
    /// The game can go on in the old language, so a failure is logged without a retry notice; a 401
    /// still renews the token and repeats the update.
    /// </summary>
    private void OnFailureUserLangUpdate(string answer, int status) => RecoverOrLog(status, UpdateUserLang);

    private void OnSuccesUpdateCurrentPlayerLangUpdate(string answer) =>
        EngineLog.Info(nameof(OnSuccesUpdateCurrentPlayerLangUpdate));

    private void OnFailureUpdateCurrentPlayerLangUpdate(string answer, int status) =>
        RecoverOrLog(status, UpdateCurrentPlayerLang);

    private void OnSuccessParentalLock(string answer) => EngineLog.Info(nameof(OnSuccessParentalLock));

    private void OnFailureParentalLock(string answer, int status) => RecoverOrLog(status, FetchParentalLockData);
}
