/*
 * Decides at start-up whether a family goes to the game or through onboarding. LoadSettings4 first
 * lets ReviewStoredIdentity compare the stored credentials with the saved completion flag, and
 * correct that flag, before OnBoardingCompleted reads it. The onboarding branch runs a chain of
 * requests, interests, then grades, then subjects, in which each success starts the next step and
 * MyOnboardingStarts shows the pages at the end. ResetScenes wipes what is stored and, after a
 * short wait, comes back to the same decision with haveNotUpdatedTokens set, which turns the
 * outcome into the sign-in screen.
 */
namespace Marrowvale.Learning.Shell;

// The choice between signing in and onboarding, the data that onboarding needs, and the way back to that choice.
public sealed partial class BrindleSetupController
{
    public const int FirstScene = 0;
    public const int GameScene = 1;

    private const string Completed = "true";
    private const float OnboardingBuildSeconds = 3;
    private const float RestartSeconds = 0.5f;

    /// <summary>The family could not be signed in again, so the sign-in screen opens next.</summary>
    public bool haveNotUpdatedTokens;

    /// <summary>
    /// These are plain delegate fields, not events, so assigning with = replaces earlier listeners.
    /// Unset ones are skipped.
    /// </summary>
    public Action<string>? GetStartedFetch;
    public Action<string>? PlayerInterestFetch;
    public Action<string>? GradeDataFetch;
    public Action<string>? TotalSubjectFetch;
    public Action<string>? SignupEmailData;

    /// <summary>The game is about to be loaded anew, so whatever is being played must be saved now.</summary>
    public static event Action? Restarting;

    /// <summary>Signs a known family in or starts onboarding, and loads the game behind either.</summary>
    public void LoadSettings4()
    {
        Overlay.ToggleWorkingScreen(true);
        // Has to run before the check below, because it may set or delete the flag. A stored
        // e-mail without a flag, for instance, sets it and so leads to the profile branch.
        ReviewStoredIdentity();
        if (OnBoardingCompleted())
        {
            EngineLog.Info("Jump to the app home screen or enter name screen");
            Family.GetUserProfile();
            FetchGradesAndSubjects();
        }
        else
        {
            ShowOnBoardingProcess();
        }

        if (!isSignoutBtnClick)
        {
            Stage.Load(GameScene);
        }
    }

    public bool OnBoardingCompleted() =>
        BrindlePlayerPrefs.GetStringPrefs(BrindleConstants.ONBOARDINGCOMPLETED) == Completed;

    public void DynamicOnboardingCompleted() =>
        BrindlePlayerPrefs.SavePrefs(BrindleConstants.ONBOARDINGCOMPLETED, Completed);

    public void ShowOnBoardingProcess()
    {
        // Starts the request chain. Its last step waits three seconds, so the registration panels
        // requested below are in place before ShowLogin may need them.
        FetchInterests();
        GetStartedFetch?.Invoke("");
        LoadDefaultRegistrationPanels();
    }

    public IEnumerator WaitForPlayersSync()
    {
        // Whoever raises userPlayerProfileFetch must lower it again, as the game loads only then.
        yield return Wait.While(() => userPlayerProfileFetch);
        Stage.Load(GameScene);
    }

    /// <summary>Forgets the family and starts again at the sign-in screen.</summary>
    public void ResetScenes()
    {
        BrindleUI.Instance.Toggle(true);
        StartOverWithOnboarding();
        // Set before the delayed restart, because LoadRegistrationPanels and MyOnboardingStarts
        // read it to open the login.
        haveNotUpdatedTokens = true;
        Facade.DeleteAppsGroupFolder();
        // The half-second wait inside the routine lets the two clean-ups below finish before
        // LoadSettings4 looks at the stored identity again.
        StartRoutine(RestartScene());
        BrindlePlayerPrefs.DeleteAll();

        // The refused tokens are also held in memory, where the decision would find them again.
        Facade.SetUserServiceToNull();
    }

    private static void FetchGradesAndSubjects() =>
        Facade.AvailableGradeForPlayer(
            _ =>
            {
                EngineLog.Info("Fetchgrade");
                Facade.AvailableSubjectsForPlayer(
                    _ => EngineLog.Info("fetchsubject"),
                    (_, _) => EngineLog.Info("fetchsubject errror")
                );
            },
            (_, _) => EngineLog.Info("Fetchgrade errror")
        );

    /// <summary>
    /// Nothing stored clears an old completion flag, a recorded sign-out clears the preferences,
    /// and anything else counts as a known family. An e-mail alone, without tokens or a sign-out,
    /// therefore marks onboarding as completed and also sets BuildUpgraded.
    /// </summary>
    private void ReviewStoredIdentity()
    {
        var hasEmail = Family.GetEmailFromAppsGroup() != "";
        var hasPassword = Family.GetPasswordFromAppsGroup() != "";
        var hasRefresh = Family.GetRefreshTokenFromAppsGroup() != "";
        var hasAuth = Family.GetAuthTokenFromAppsGroup() != "";
        // The log gets only true or false for each item, so no e-mail or token text ends up in it.
        EngineLog.Info(
            $"Stored e-mail: {hasEmail}, password: {hasPassword}, refresh token: {hasRefresh}, auth token: {hasAuth}"
        );

        var hasToken = hasRefresh || hasAuth;
        if (!hasEmail && !hasPassword && !hasToken)
        {
            ForgetEarlierOnboarding();
        }
        else if (Family.AndroidUserSignedOut())
        {
            EngineLog.Info("User previously signed out from one of the brindle app");
            BrindlePlayerPrefs.DeleteAll();
        }
        else
        {
            EngineLog.Info("savedEmail and password found");
            DynamicOnboardingCompleted();
        }

        // The |= keeps a true that was set earlier, even if a token is present now.
        Family.BuildUpgraded |= !hasToken;
    }

    private void ForgetEarlierOnboarding()
    {
        if (!OnBoardingCompleted())
        {
            EngineLog.Info("Need to show onboarding");
            return;
        }

        // This clears the markers of stored sound bundles too, so StoreSounds will write those
        // files again.
        BrindlePlayerPrefs.DeleteAll();
        EngineLog.Info("savedEmail, pass, auth, refresth tokens all are  nill from appgroups ");
    }

    private void FetchInterests() => Facade.SelectPlayerInterest(OnSuccesPlayerInterest, OnFailurePlayerInterest);

    private void FetchGrades() => Facade.AvailableGradeForPlayer(OnSuccesGrades, OnFailureGrades);

    private void FetchSubjects() => Facade.AvailableSubjectsForPlayer(OnSuccesSubjects, OnFailureSubjects);

    private void OnSuccesPlayerInterest(string data)
    {
        FetchGrades();
        PlayerInterestFetch?.Invoke(data);
    }

    private void OnSuccesGrades(string data) => FetchSubjects();

    private void OnSuccesSubjects(string data)
    {
        if (data == "")
        {
            EngineLog.Error("The subjects answer is empty.");
        }

        GradeDataFetch?.Invoke(data);
        TotalSubjectFetch?.Invoke(data);
        SignupEmailData?.Invoke("");
        StartRoutine(MyOnboardingStarts());
    }

    /// <summary>
    /// Each failure hands over only its own step, so a retry resumes there and the answers before
    /// it are not requested again.
    /// </summary>
    private void OnFailurePlayerInterest(string answer, int status) => RetryNotice.Insist(FetchInterests);

    private void OnFailureGrades(string answer, int status) => RetryNotice.Insist(FetchGrades);

    private void OnFailureSubjects(string answer, int status) => RetryNotice.Insist(FetchSubjects);

    private IEnumerator MyOnboardingStarts()
    {
        yield return Wait.Seconds(OnboardingBuildSeconds);
        Overlay.Release();
        // Comes before ShowLogin, which hides the onboarding panel again. The flag is cleared
        // last, so the detour to the login happens once per reset.
        DynamicOnBoardingManager.Instance.ShowOnBoarding();
        if (haveNotUpdatedTokens)
        {
            ShowLogin();
            haveNotUpdatedTokens = false;
        }
    }

    private IEnumerator RestartScene()
    {
        yield return Wait.Seconds(RestartSeconds);
        if (!isSignoutBtnClick)
        {
            // Raised before the scene is replaced, while listeners still have their state to save.
            Restarting?.Invoke();
            Stage.Load(FirstScene);
        }

        LoadSettings4();
    }
}
