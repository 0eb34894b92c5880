/*
 * Runs the home panel of the learning layer: bringing it back into view, handling the arrival on
 * it, and passing a notification or deep link on to the screen it asks for. OnCreate claims
 * Instance and hooks up the scroll lists; OnFirstFrame subscribes to rewards and asks for a name
 * if no avatar has been shown yet. UpdateScreen refreshes the player and starts ReachHomeScreen,
 * which waits for the overlay and then hands over to TutorialManager. The AvatarShown preference
 * decides how far both of these paths go.
 */
using Marrowvale.Learning.Questions;
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;
using Screens = Marrowvale.Learning.Shell.BrindleWebEngageController.Screens;

namespace Marrowvale.Learning.Hub;

/// <summary>The learning layer's home screen, where the child chooses between the game, questions and videos.</summary>
public sealed partial class BrindleHomeGameScreen : Component
{
    /// <summary>
    /// Set by the first component to be created. A later one finds it taken and destroys itself
    /// before it adds a scroll callback.
    /// </summary>
    public static BrindleHomeGameScreen Instance = null!;

    public UiImage avatarImage = null!;
    public UiLabel playerName = null!;

    /// <summary>The home panel. This component lies outside it, and goes on working while the game is played.</summary>
    public Node homeGameScreen = null!;
    public Node topPanel = null!;
    public Node PlayButton = null!;
    public TutorialManager tutorialManager = null!;

    /// <summary>Set once the first display is over; a notification's target waits for it.</summary>
    public bool HomeGameScreenInitialized;

    /// <summary>
    /// Kept so that OnTearDown removes the handler that OnFirstFrame added. It is null until then,
    /// and removing null from a C# event changes nothing.
    /// </summary>
    private BrindleRewardSystem.RewardHandler? reward;
    /// <summary>
    /// 0 until the first completed arrival, then 1, so that later passes of ReachHomeScreen neither
    /// restart the tutorial nor report the arrival again.
    /// </summary>
    private int homescreenEvent;

    public override void OnCreate()
    {
        if (Instance != null)
        {
            EngineLog.Warning($"{nameof(BrindleHomeGameScreen)} already exists!");
            Destroy();
            return;
        }

        Instance = this;
        avatarScroll?.Changed.Add(ScrollReactCallBack);
        kidsScroll?.Changed.Add(KidsScroll);
        parentScroll?.Changed.Add(ParentsScroll);
        gamesPanelScrollReact?.Changed.Add(ScrollReactRecommendation);
    }

    public override void OnActivate() => ConfigPlayButton();

    public override void OnFirstFrame()
    {
        reward = CollectRewardThroughBallonCLicked;
        BrindleRewardSystem.RewardEvent += reward;
        gameLinkButtons = [];
        // ReachHomeScreen tests the same key and stops early while it is missing, so the tutorial
        // does not start on top of this question.
        if (!BrindlePlayerPrefs.HasKey(BrindleConstants.AvatarShown))
        {
            AskForFirstName();
        }
    }

    public override void OnTearDown() => BrindleRewardSystem.RewardEvent -= reward;

    /// <summary>Comes back from the hub or the game.</summary>
    public void ShowPanel()
    {
        // The hold spans the whole switch: the player's data is refreshed and the panel is active
        // before Release.
        Overlay.Hold();
        ShowCurrentPlayer();
        homeGameScreen.SetActive(true);
        BrindleUI.Instance.Toggle(true);
        Overlay.Release();
    }

    /// <summary>Comes back from the player picker. Before the first display, the overlay is left for that to lift.</summary>
    public void ShowPanel(bool playerWasPicked)
    {
        Overlay.Hold();
        // A panel that is already active is left alone, and so is avatarSelection, which is closed
        // here only together with opening the panel.
        if (!homeGameScreen.IsActiveSelf)
        {
            homeGameScreen.SetActive(true);
            avatarSelection.SetActive(false);
        }

        BrindleUI.Instance.Toggle(true);
        if (allImagesLoaded)
        {
            Overlay.Release();
        }
    }

    public void UpdateScreen()
    {
        UpdateScreenForPlayer();
        StartRoutine(ReachHomeScreen());
    }

    /// <summary>Opens what a tapped notification asked for.</summary>
    public void OpenScreen()
    {
        switch (Controller.screensToReach)
        {
            case Screens.In_GameScreen:
                ClosePanel();
                break;
            case Screens.VideoScreen:
                HomeGameScreen.instance.ShowVideosList();
                break;
            case Screens.GameRecommendation:
                HomeGameScreen.instance.ShowGameList();
                break;
            case Screens.LearningContent:
                ClickOnLearningButton();
                break;
        }

        // Reached from each case, and also when the wanted screen is none of the four, so the
        // request does not stay pending.
        Controller.isPushDataExist = false;
    }

    /// <summary>
    /// Compares with the closed value, 10. While a step from 0 to 5 is stored, the answer is false
    /// and the tour is not interrupted.
    /// </summary>
    public bool ApplicableForNotification() =>
        BrindlePlayerPrefs.GetIntPrefs(BrindlePlayerPrefs.TutIndex) == TutorialManager.Closed;

    public bool CheckAppleInAppEventExistence()
    {
        // The null test has to come before the flag is read, and an unfinished onboarding leaves
        // the flag set, so the link can still be followed on a later call.
        if (
            Device.Kind != DeviceKind.IPhone
            || !Controller.OnBoardingCompleted()
            || BrindleAppleInAppEvents.Instance == null
            || !BrindleAppleInAppEvents.deepLinkActivated
        )
        {
            return false;
        }

        ClickOnLearningButton();
        // Cleared once used, so one deep link opens the learning content once; the next call
        // returns false until the flag is set again.
        BrindleAppleInAppEvents.deepLinkActivated = false;
        Report(EventName.LearningBallonApple_InApp);
        return true;
    }

    public void LogEvent(string eventName, EventParameters? parameters = null) =>
        AnalyticsHandler.instance.LogBrindleEvent(eventName, parameters);

    public void HandleTopPanel(bool shown) => topPanel.SetActive(shown);

    public void ClickSoundPlay() => PlaySound("Button_pressed");

    /// <summary>Silent: the lists play sounds of their own.</summary>
    public void PlaybtnClickSound() { }

    public void ConfigPlayButton() => PlayButton.SetActive(true);

    private static void AskForRatingIfDue()
    {
        var rating = new AndroidInAppRating();
        // The session count is updated before the check, and on arrivals that show no popup as
        // well.
        rating.SetAndroidSessionCount();
        if (rating.CanShowRatingPopUp())
        {
            Controller.ShowRateMeAndroid();
        }
    }

    private IEnumerator ReachHomeScreen()
    {
        // Polls once per frame. The registration and onboarding panels are unloaded only after the
        // overlay's toggle is off.
        while (Overlay.GetToggleStatus())
        {
            yield return Wait.Frame;
        }

        Controller.UnloadRegistrationPanels();
        Controller.UnloadOnBoarding();
        BrindleEngineJSBridge.instance.SetTracingURL(Family.TracingURL());
        if (!BrindlePlayerPrefs.HasKey(BrindleConstants.AvatarShown))
        {
            yield break;
        }

        if (homescreenEvent == 0)
        {
            // Set before InitTut, so a second routine started by UpdateScreen skips this block but
            // still sets previousScreen and checks the rating.
            homescreenEvent = 1;
            tutorialManager.InitTut();
            Report(EventName.HomeScreen_Reached, []);
        }

        Controller.previousScreen = BrindleScreenNames.HomeScreen;
        AskForRatingIfDue();
    }
}
