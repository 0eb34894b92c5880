/*
 * Spawns, swaps and removes the large groups of screens, and keeps a reference to the current one
 * of each. Onboarding, registration and question panels stand on their own and are kept across
 * scene loads, while the main menu hangs below _menuPanels. The LoadMainMenuShow methods first
 * make sure that the menu exists and then open one screen in it. Question panels are replaced in a
 * routine at the end of the frame, because a destroyed panel does not vanish at once.
 * StartOverWithOnboarding is the common way back for ResetScenes and BackToOnboardingScreen.
 */
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Questions;

namespace Marrowvale.Learning.Shell;

// The four groups of screens, of which at most one each exists: onboarding, registration, main menu and questions.
public sealed partial class BrindleSetupController
{
    public const float LandscapeMatch = 0.6f;

    private const float SignOutSeconds = 1;
    private const string AlreadyLoaded = "this question panel for this subject type is already loaded.";

    public Template? BrindleOnboardingTemplate;
    public Template? BrindleRegistrationTemplate;
    public Template? BrindleMainMenuTemplate;
    public Template? BrindleQuestionsMathTemplate;
    public Template? BrindleQuestionsProgTemplate;
    public Template? BrindleQuestionsPreschoolTemplate;
    public Node brindleMessageScreen = null!;
    public BrindleErrorPopUpOnboarding popUpOnboarding = null!;
    public UiCanvas canvas = null!;
    public UiGroup canvasGroup = null!;

    /// <summary>
    /// Destroying a panel does not clear these references, so later uses go through OrNull() or a
    /// null check, which treat a destroyed node as missing.
    /// </summary>
    private Node? _brindleOnboardingInstance;
    private Node? _brindleRegistrationInstance;
    private Node? _mainMenuPanelInstance;
    private Node? _brindleQuestionsInstance;
    private Node _menuPanels = null!;

    /// <summary>
    /// Serves as the test for a loaded main menu. EnsureMainMenu relies on it, and
    /// LoadMainMenuShowNumbernook uses the instance right after.
    /// </summary>
    private static bool HubExists => BrindleNumbernook.Instance != null;

    private static bool RegistrationExists => BrindleRegistration.Instance != null;

    public void LoadOnBoarding()
    {
        _brindleOnboardingInstance = SpawnKept(BrindleOnboardingTemplate);
        EngineLog.Error("LoadOnBoarding LoadOnBoarding");
    }

    public void UnloadOnBoarding() => _brindleOnboardingInstance.OrNull()?.Destroy();

    /// <summary>
    /// Unlike ResetScenes, this leaves preferences and stored identity alone. It rebuilds the
    /// onboarding pages now and starts the requests a second later, without going through
    /// LoadSettings4.
    /// </summary>
    public void BackToOnboardingScreen()
    {
        StartOverWithOnboarding();
        CallLater(DelayInOnBoardingProcess, SignOutSeconds);
    }

    public void LoadRegistrationPanels(
        bool hideInitScreen,
        Action? OnLoginUser,
        Action? OnRegisterNewUser,
        Action? OnUpdateUser
    )
    {
        // Stored even if the panel exists already, so the latest caller decides what follows a
        // login. The shorter overload leaves the callbacks of an existing panel as they are.
        StoreRegistrationCallbacks(OnLoginUser, OnRegisterNewUser, OnUpdateUser);
        if (!RegistrationExists)
        {
            _brindleRegistrationInstance = SpawnKept(BrindleRegistrationTemplate);
            // Applies only to a panel spawned just now; one that was there before keeps its state.
            if (hideInitScreen)
            {
                _brindleRegistrationInstance?["InitialScreen"].SetActive(false);
                _brindleRegistrationInstance?["CreateAccountScreen/BackButton"].SetActive(false);
            }
        }

        _brindleRegistrationInstance.OrNull()?.MakeLastSibling();
        // The flag stays set here, because MyOnboardingStarts shows the onboarding pages later and
        // must then open the login once more.
        if (haveNotUpdatedTokens)
        {
            ShowLogin();
        }
    }

    public void LoadRegistrationPanels(Action? OnLoginUser, Action? OnRegisterNewUser, Action? OnUpdateUser)
    {
        if (!RegistrationExists)
        {
            StoreRegistrationCallbacks(OnLoginUser, OnRegisterNewUser, OnUpdateUser);
        }
        _brindleRegistrationInstance.OrNull()?.MakeLastSibling();
    }

    /// <summary>However the family gets in, the main menu comes next.</summary>
    public void LoadDefaultRegistrationPanels() =>
        LoadRegistrationPanels(
            false,
            LoadMainMenuShowNumbernook,
            LoadMainMenuShowNumbernook,
            LoadMainMenuShowNumbernook
        );

    public void UnloadRegistrationPanels() => _brindleRegistrationInstance.OrNull()?.Destroy();

    /// <summary>
    /// Needs living instances of the onboarding manager and the registration panel, as both are
    /// used unchecked. The carousel, the onboarding panel and the message screen are put away
    /// first, so that they do not compete with the login.
    /// </summary>
    public void ShowLogin()
    {
        DynamicOnBoardingGetStarted.Current?.Stopcorousel();
        DynamicOnBoardingManager.Instance.HandleOnBoardingPanel(false);
        brindleMessageScreen.SetActive(false);
        BrindleRegistration.Instance.GoToLoginScreen();
    }

    public void LoadMainMenuPanels()
    {
        LoadMainMenuPanelsNotNow();
        UnloadRegistrationPanels();
    }

    /// <summary>
    /// Leaves the registration panel standing, whereas LoadMainMenuPanels removes it once the menu
    /// has been spawned.
    /// </summary>
    public void LoadMainMenuPanelsNotNow() => _mainMenuPanelInstance = BrindleMainMenuTemplate?.Spawn(_menuPanels);

    public void LoadMainMenuShowNumbernook()
    {
        // The two panels belong to a menu that is already loaded. Without one, their instances
        // could not be used here.
        if (HubExists)
        {
            BrindlePlayerCreator.Instance.HidePanel();
            BrindlePickPlayer.Instance.HidePanel();
        }
        EnsureMainMenu();
        BrindleNumbernook.Instance.ShowLoadScreenForNumbernook();
    }

    public void LoadMainMenuShowPickPlayer(
        bool cameFromNumbernook,
        Action? loginWithNewPlayer,
        Action? finishedDownloadingSubtopics
    )
    {
        EnsureMainMenu();
        StartRoutine(
            BrindlePickPlayer.Instance.ShowPickPlayerPanel(
                cameFromNumbernook,
                loginWithNewPlayer,
                finishedDownloadingSubtopics
            )
        );
    }

    public void LoadMainMenuShowCreatePlayer(Action? loginWithNewPlayer, Action? finishedDownloadingSubtopics)
    {
        EnsureMainMenu();
        StartRoutine(
            BrindlePlayerCreator.Instance.ShowCreatePlayerScreen(loginWithNewPlayer, finishedDownloadingSubtopics)
        );
    }

    /// <summary>
    /// Asking for the subject that is already shown changes nothing but the log.
    /// DestroyandLoadQuestionsPanel skips that check, so a Math panel is built afresh even if Math
    /// is showing.
    /// </summary>
    public void LoadQuestionsPanel(Subject.SubjectType subjectType)
    {
        if (HasQuestionPanelFor(subjectType))
        {
            EngineLog.Error(AlreadyLoaded);
            return;
        }

        ReplaceQuestionPanel(subjectType, "The question panel of another subject is removed.");
    }

    public void DestroyandLoadQuestionsPanel(Subject.SubjectType subjectType) =>
        ReplaceQuestionPanel(subjectType, "Deleted and loaded .........");

    public void DestroyQuestionsPanel() => _brindleQuestionsInstance.OrNull()?.Destroy();

    public void ShowErrorPopUp(string errorPop, string? eventName = null, EventParameters? parameters = null)
    {
        popUpOnboarding.SetText(errorPop);
        popUpOnboarding.ShowPanel();
        // A null or empty event name falls back to "OnBoardingErrorPopUp", so the pop-up is
        // reported in either case.
        AnalyticsHandler.instance.LogOnBoardingBrindleEvent(
            string.IsNullOrEmpty(eventName) ? nameof(EventName.OnBoardingErrorPopUp) : eventName,
            parameters
        );
    }

    public void HideErrorPopUp()
    {
        popUpOnboarding.SetText("");
        popUpOnboarding.ClosePanel();
        Overlay.Release();
        EngineLog.Info(nameof(HideErrorPopUp));
    }

    public void HandleMainCanvas(bool disable)
    {
        canvasGroup.Alpha = disable ? 0 : 1;
        // An invisible group could still take touches, so these two are switched together with the
        // transparency.
        canvasGroup.Interactable = canvasGroup.BlocksTouches = !disable;
    }

    public void CanvasLandSize()
    {
        if (IsPortraitMode)
        {
            return;
        }

        canvas.ReferenceSize = new(2340, 1080);
        canvas.Match = LandscapeMatch;
        EngineLog.Info("canvas land size");
    }

    public void LoadStateChanged(bool state) => Overlay.ToggleWorkingScreen(state);

    public IEnumerator DisableWorkingScreen()
    {
        yield return Wait.Seconds(1.5f);
        Overlay.Release();
    }

    // These panels have no parent, so loading the game or leaving an island would take them along.
    private static Node? SpawnKept(Template? template)
    {
        // Without a template the result is null, which callers must allow for.
        var panel = template?.Spawn();
        if (panel != null)
        {
            Stage.Keep(panel);
        }

        return panel;
    }

    private static void StoreRegistrationCallbacks(Action? login, Action? register, Action? update)
    {
        BrindleRegistration.OnLoginUser = login;
        BrindleRegistration.OnRegisterNewUser = register;
        BrindleRegistration.OnUpdateUser = update;
    }

    /// <summary>
    /// The registration panel is not removed here, so LoadRegistrationPanels can find it again and
    /// bring it to the front.
    /// </summary>
    private void StartOverWithOnboarding()
    {
        DestroyQuestionsPanel();
        _mainMenuPanelInstance.OrNull()?.Destroy();

        // At once: the new pages become the single instances only if the old ones are gone.
        _brindleOnboardingInstance.OrNull()?.DestroyNow();
        LoadOnBoarding();
    }

    private void DelayInOnBoardingProcess() => ShowOnBoardingProcess();

    private void EnsureMainMenu()
    {
        if (!HubExists)
        {
            LoadMainMenuPanels();
        }
    }

    /// <summary>
    /// A panel that is marked for destruction counts as absent although its node still exists. If
    /// no question screen is registered, the comparison with null is false as well.
    /// </summary>
    private bool HasQuestionPanelFor(Subject.SubjectType subjectType) =>
        _brindleQuestionsInstance is { IsDoomed: false }
        && _brindleQuestionsInstance != null
        && BrindleQuestionsBase.Instance.OrNull()?.GetSubjectType() == subjectType;

    private void ReplaceQuestionPanel(Subject.SubjectType subjectType, string logLine)
    {
        if (_brindleQuestionsInstance != null)
        {
            EngineLog.Info(logLine);
            DestroyQuestionsPanel();
        }

        StartRoutine(CreateQuestionPanel(subjectType));
    }

    private IEnumerator CreateQuestionPanel(Subject.SubjectType subjectType)
    {
        // By then a panel that was just destroyed is gone.
        yield return Wait.EndOfFrame;
        // Checked again because two requests may have been made in the same frame. The first one
        // to get here builds the panel, and the second finds it and stops.
        if (HasQuestionPanelFor(subjectType))
        {
            EngineLog.Info(AlreadyLoaded);
        }
        else if (subjectType == Subject.SubjectType.Math)
        {
            // Whatever panel still stands must go before the reference is overwritten, or nothing
            // would be left to remove it by.
            _brindleQuestionsInstance.OrNull()?.DestroyNow();
            _brindleQuestionsInstance = SpawnKept(BrindleQuestionsMathTemplate);
        }
    }
}
