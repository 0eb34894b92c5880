/*
 * Runs the home panel from which the games and videos lists open, along with its mascot and help
 * popups. Both lists take one path: IfListCanOpen checks the connection and the panel's state,
 * Open locks the panel and starts a timed routine, and that routine moves the mascot before the
 * list appears. The inherited flag justGameNVidBtnClk bars a second opening until HandleTopPanel
 * clears it, usually through CloseContent. Recommendations are fetched separately, with a retry on
 * failure.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

/// <summary>The home screen's panel with the games and videos buttons, the mascot and the touch blocker.</summary>
public sealed class HomeGameScreen : HomeGameScreenTweens
{
    /// <summary>
    /// How long the canvas ignores touches once a list begins to open.
    /// </summary>
    private const float DeafSeconds = 0.2f;

    public static HomeGameScreen instance = null!;

    /// <summary>The tiles of the open video list, in the order in which they play.</summary>
    [Transient]
    public List<VideoIcon> videoIcons = [];

    public override void OnCreate()
    {
        // A later copy destroys its whole node, so the static reference stays with the first.
        if (instance != null)
        {
            Node.Destroy();
            return;
        }

        instance = this;
    }

    public void ShowGameList() =>
        IfListCanOpen(() =>
        {
            BrindleHomeGameScreen.Instance.gamesPanelScrollReact?.HorizontalPosition = 0;
            ReportFrom(BrindleScreenNames.HomeScreen, EventName.HomeScreen_btn_gamerecommendation);
            LeaveCrumb(BreadCrumbs.AppHome_Games_Button);
            Open(showGameList());
            Controller.previousScreen = BrindleScreenNames.RecommendationContentScreen;
        });

    public void ShowVideosList() =>
        IfListCanOpen(() =>
        {
            ReportFrom(BrindleScreenNames.HomeScreen, EventName.HomeScreen_btn_video);
            LeaveCrumb(BreadCrumbs.AppHome_Videos_Button);
            StartMoment(Moments.AppHome_Videos);
            Open(showVideoList());
        });

    /// <summary>Back from either list.</summary>
    public void CloseContent(bool isVideoScreenActive)
    {
        HandleTopPanel();
        Reset();
        videoIcons.Clear();
    }

    /// <summary>
    /// Besides bringing the top panel back, this clears the flag that keeps lists from opening.
    /// Without it neither button would work again.
    /// </summary>
    public void HandleTopPanel()
    {
        BrindleHomeGameScreen.Instance.OrNull()?.HandleTopPanel(true);
        justGameNVidBtnClk = false;
    }

    public void HandleMainContent(bool shown) => HomegameScreenContent.SetActive(shown);

    public void DeleteVideoTemplates() => videoContentRef.DeleteChilds();

    public bool IsVideoContentEnable() => VideosList.IsActiveSelf;

    public bool IsVidScreenActive() => VideosList.IsActiveSelf;

    public void EnableEventSytem() => Controller.canvasGroup.Interactable = true;

    public void BaloonPress()
    {
        // The mascot's current action ends before the balloon's begins.
        StopMascot();
        balloonPess();
        HandleRayCast(true);
    }

    public void OnMascotClick()
    {
        Mascots.instance.SetCharecterState(MascotAnimation.Startled);
        PlaySound("PokeSFX");
        Report(EventName.HomeScreen_tap_mascot);
    }

    /// <summary>Opens the videos list's help; the name is that of what its button does.</summary>
    public void CloseHelpMenu()
    {
        ReportFrom(BrindleScreenNames.VideoContentScreen, EventName.VideoScreen_information_btn_clicked);
        LeaveCrumb(BreadCrumbs.Videos_Help_Button);
        Inform(
            "Video_VideoScreen_InfoPopUpHeader",
            "Video_VideoScreen_InfoPopUpBody",
            EventName.VideoScreen_info_close_btn_clk
        );
    }

    public void GameCloseHelpMenu()
    {
        ReportFrom(BrindleScreenNames.RecommendationContentScreen, EventName.GameRecomScreen_information_btn_Clicked);
        LeaveCrumb(BreadCrumbs.Games_Help_Button);
        Inform(
            "Game_GameScreen_InfoPopUpHeader",
            "Game_GameScreen_InfoPopUpBody",
            EventName.GameRecomScreen_info_close_ok_btn_clk
        );
    }

    public void RevokeAccessPopUp()
    {
        ReportFrom(BrindleScreenNames.HomeScreenParent, EventName.Revoke_access_button_click);
        Inform(
            "Generic_DeleteData_ HEADER",
            "Generic_DeleteData_ DESCRIPTION",
            EventName.Revoke_access_close_button_click,
            "Generic_DeleteData_ BUTTON_TEXT"
        );
    }

    /// <summary>
    /// Passes itself as the action to repeat after a recovery, and closing the list as the way out
    /// if there is none.
    /// </summary>
    public void FetchGameRecommendationNow() =>
        RecommendedGames.Fetch(
            _ => loadThePanels(),
            (_, status) => RecoverOrApologise(status, FetchGameRecommendationNow, () => CloseContent(false))
        );

    public void SentEvents(string eventName, EventParameters? parameters = null) =>
        AnalyticsHandler.instance.LogBrindleEvent(eventName, parameters);

    /// <summary>
    /// Takes text keys, not finished texts, and reports the given event when the popup's button is
    /// pressed. Callers that name no button key get the general OK.
    /// </summary>
    private static void Inform(
        string headerKey,
        string bodyKey,
        EventName closed,
        string buttonKey = BrindleDynamicJsonKeys.Generic_Generic_KEY_OK
    ) => BrindlePopUp.instance.ShowPopUp(headerKey, bodyKey, buttonKey, () => Report(closed));

    /// <summary>
    /// The conditions are tested when the connection answer arrives, not at the tap. If both
    /// buttons are tapped before it, the first answer opens its list and sets the flag, and the
    /// second is dropped.
    /// </summary>
    private void IfListCanOpen(Action open) =>
        BrindleDownloadHandler.instance.IsInternetAvailable(connected =>
        {
            // While the game is played the panel is hidden, and a notification's list could never finish opening.
            if (connected && !justGameNVidBtnClk && Node.IsActive)
            {
                open();
            }
        });

    private void Open(IEnumerator opening)
    {
        BrindleHomeGameScreen.Instance.PlaybtnClickSound();
        PlaySound("Pobble_Video_Game");
        HandleRayCast(true);
        BrindleHomeGameScreen.Instance.HandleTopPanel(false);
        SavePos();
        // Set before the routine starts, so the bar already holds during the mascot's pause.
        justGameNVidBtnClk = true;
        StartRoutine(opening);
        // Touches are off for 0.2 s only, less than the first wait of either routine, so the
        // canvas responds again before a list appears.
        Controller.canvasGroup.Interactable = false;
        CallLater(EnableEventSytem, DeafSeconds);
    }

    /// <summary>
    /// The panel loads about 1.2 s after the tap: 1 s for the mascot to point, then 0.2 s after the
    /// Games flag is set.
    /// </summary>
    private IEnumerator showGameList()
    {
        Mascots.instance.SetCharecterState(MascotAnimation.Pointing_Right);
        yield return Wait.Seconds(1);
        Games = true;
        yield return Wait.Seconds(0.2f);
        ReportFrom(BrindleScreenNames.HomeScreen, EventName.GameRecomScreen_Reached);
        Controller.previousScreen = BrindleScreenNames.RecommendationContentScreen;
        LoadThePanel();
    }

    private IEnumerator showVideoList()
    {
        Mascots.instance.SetCharecterState(MascotAnimation.Pointing_Left);
        yield return Wait.Seconds(0.5f);
        // Set before the list is requested, because the check after the next wait reads it to
        // learn whether the opening is still wanted.
        Videos = true;
        ShowVidListEventCall();
        yield return Wait.Seconds(0.5f);

        // By now the list may be there already, or may have failed.
        if (!Videos)
        {
            yield break;
        }

        VideoButton.SetActive(false);
        // The overlay is needed only while the list is still missing; over a visible list it would
        // just block it.
        if (!VideosList.IsActiveSelf)
        {
            Overlay.ToggleWorkingScreen(true);
        }
    }
}

/// <summary>Asks which of the publisher's other games suit the current player.</summary>
internal static class RecommendedGames
{
    /// <summary>
    /// Reads the token and player when called, so a retry after a renewal or a change of player
    /// uses the current ones.
    /// </summary>
    public static void Fetch(Action<string> success, Action<string, int> failure) =>
        Facade.GameRecommendation(
            Family.GetAuthorizationToken(),
            GameName,
            Family.CurrentPlayerID().AsText(),
            ServicePlatform,
            success,
            failure
        );
}
