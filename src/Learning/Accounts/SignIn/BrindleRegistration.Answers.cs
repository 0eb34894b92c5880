using System.Globalization;
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Shell.BrindleEventParameters;

namespace Marrowvale.Learning.Accounts;

// The way from the login request, through the list of players, to the family's first screen.
public sealed partial class BrindleRegistration
{
    public void OnSuccessLogin40(string answer)
    {
        RefreshSubjects();
        Controller.skipOnboarding = true;
        Controller.OnBoardingCompletedAction?.Invoke(true);
        Family.SaveAndroidAppsGroupData(enteredEmail, enteredPassword);
        Controller.DynamicOnboardingCompleted();
        Family.CheckUserLanguage();
        Family.UserLogInEvent(isAlreadyCreated: true);
        Family.FetchParentalLockData();
        Family.LogInToEngagement();
        BrindleFirebase.instance.SendDynamicLinkData(Family.UserID().AsText());
        OnSuccessLogInEvent();
        FetchPlayerList();
    }

    public void OnFailureLogin40(string answer, int code)
    {
        var message = MessageOf(answer);
        LogOnboarding(
            EventName.LoginScreen_loginFailure,
            new() { [entered_email] = enteredEmail, ["message"] = message }
        );
        Controller.ShowErrorPopUp(message, nameof(EventName.LoginScreen_loginFailureInformationOk));
    }

    public void OnSuccessOTPLogin()
    {
        Family.LogInToEngagement();
        Family.SaveAndroidAppsGroupData(Family.UserEmailID());
        Family.CheckUserLanguage();
        Controller.DynamicOnboardingCompleted();
        BrindleFirebase.instance.SendDynamicLinkData(Family.UserID().AsText());
        SendLoginParameters();
        FetchPlayerList();
    }

    public void OnSuccessPlayerList(string answer)
    {
        Controller.cameFromLogin4 = true;
        SuccessConfiguration(answer);
    }

    public void OnFailurePlayersList(string answer, int code)
    {
        if (Controller.GetBrindleSettings().TestServerEnabled)
        {
            BrindlePopUp.instance.ShowPopUp("ALERT", $"{answer} {code.AsText()}", "CREATE PLAYER", OpenPlayerCreator);
        }
        else if (code == HttpStatus.BadRequest)
        {
            // As at start-up, a refusal means that the account has no players.
            OpenPlayerCreator();
        }
        else
        {
            Family.RecoverOrAskToRetry(code, FetchPlayerList);
        }
    }

    public void SuccessConfiguration(string text)
    {
        LoginUserSuccess(Facade.PlayersCount());
        Controller.DynamicOnboardingCompleted();
    }

    public void FailureConfiguration(string text, int code) => EngineLog.Info($"{nameof(FailureConfiguration)} {code}");

    public void LoginUserSuccess(int playerCount)
    {
        BrindlePlayerPrefs.SavePrefs(BrindleConstants.AvatarShown, 1);
        switch (playerCount)
        {
            case 0:
                OpenPlayerCreator();
                break;
            case 1:
                Controller.userPlayerProfileFetch = true;
                Controller.FetchGameRecommendation();
                Controller.LoadMainMenuPanels();
                Controller.LoadQuestionsPanel(Family.SubjectType());
                break;
            default:
                Controller.LoadMainMenuShowPickPlayer(cameFromNumbernook: false, OnLoginUser, DoNothing);
                break;
        }
    }

    public void FinishedRegisterUser()
    {
        Controller.LoadMainMenuShowCreatePlayer(OnRegisterNewUser, Controller.FinishedDownloadingAndSavingSubtopics);
        var parameters = VisitParameters();
        parameters["userid"] = UserInterface.GetInstance.GetUser()?.id;
        parameters["skip"] = Controller.HasSkipped();
        if (Family.PlayerCount() > 0)
        {
            parameters["playerid"] = Family.CurrentPlayerID();
        }
        Report(EventName.UserRegistered, parameters);
    }

    /// <summary>For an account without players.</summary>
    internal static void OpenPlayerCreator()
    {
        BrindlePlayerPrefs.SavePrefs(BrindleConstants.AvatarShown, 1);
        Controller.LoadMainMenuShowCreatePlayer(OnRegisterNewUser, Controller.FinishedDownloadingAndSavingSubtopics);
        Overlay.ToggleWorkingScreen(false);
    }

    private static EventParameters VisitParameters() =>
        new()
        {
            ["game"] = GameName,
            ["date"] = Clock.UtcNow.ToString("d", DeviceCulture()),
            ["deviceid"] = Controller.DeviceId(),
        };

    private static CultureInfo DeviceCulture() => Device.FindCulture(Device.Locale) ?? CultureInfo.InvariantCulture;

    private static void OnSuccessLogInEvent()
    {
        SendLoginParameters();
        LogOnboarding(EventName.LoginScreen_loginSuccess);
    }

    private static void SendLoginParameters() =>
        AnalyticsHandler.instance.BrindleLogInEvent(
            new Dictionary<string, string>
            {
                ["Identity"] = Family.GetUserIdForEvent(isPlayer: false),
                [is_player] = "0",
                [is_user] = "1",
                [player_count] = Family.PlayerCount().AsText(),
                ["Email"] = Family.GetEmailIdForEvent(isPlayer: false),
                [email_verified] = Family.UserEmailVerfication(),
                [registration_language] = Family.ConvertedLang(),
                [registration_locale] = Controller.CurrentLocale(),
                [registration_platform] = Controller.GetCurrentPlatform(),
                [registration_game] = GameName,
                [registration_date] = Family.UserCreatedDate(),
                [registered_sdk_version] = BrindleSettings.VERSION,
            }
        );

    private void SendLogin()
    {
        Overlay.ToggleWorkingScreen(true);
        if (BrindleQuestionsBase.Instance != null)
        {
            BrindleNumbernook.Instance.OrNull()?.SetPlayerGrade(-1);
            BrindlePlayerPrefs.SavePrefs(SdkKeys.BaseSaved, 0f);
        }
        enteredEmail = _emailFieldSignin.Text;
        enteredPassword = _passwordFieldSignin.Text;
        Facade.UserLogin(
            new BrindleLogInAPIBody { email = enteredEmail, password = enteredPassword },
            OnSuccessLogin40,
            OnFailureLogin40
        );
        LogOnboardingFrom(ScreenName, EventName.LoginScreen_continueBtnClk, new() { [entered_email] = enteredEmail });
    }

    private void FetchPlayerList() =>
        Facade.GetAllPlayersList(
            BrindlePlayerPrefs.GetStringPrefs(Constants.Auth_token),
            OnSuccessPlayerList,
            OnFailurePlayersList
        );
}
