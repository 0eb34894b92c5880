/*
 * Handles the ways out of the parents' area and turns raw scroll positions into reports. Sign-out
 * takes two steps: SignOutBtnClick only asks, and the popup then calls SignOut or StaySignedIn.
 * The scroll handlers keep latches so that a movement is reported once, and the two back buttons
 * clear them so that the next visit can report again. The back buttons and StaySignedIn also set
 * Controller.previousScreen to the screen that the user returns to.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

// The ways out of the parents' area, and what the scroll views report.
public sealed partial class BrindleHomeGameScreen
{
    private const float HomeEventSeconds = 0.2f;

    public UiScrollView? kidsScroll;
    public UiScrollView? parentScroll;

    /// <summary>1 once the children's area has reported a scroll.</summary>
    public int kidScroll;
    /// <summary>
    /// Separate from the Controller flag of the same name: SignOut sets both, while
    /// SendHomeScreenEvent clears the Controller's.
    /// </summary>
    public bool isSignoutBtnClick;

    private int parentsScroll;
    private bool isStartScrolled;
    private bool isStartScrolledToEnd;

    /// <summary>
    /// Clearing both latches here lets KidsScroll and ParentsScroll each report one more scroll
    /// after the return.
    /// </summary>
    public void BackFromParentScreen()
    {
        kidScroll = parentsScroll = 0;
        BrindleNumbernook.Instance.KidsContent.SetActive(true);
        BrindleNumbernook.Instance.KidsScreenParentButton.SetActive(true);
        ReportFrom(BrindleScreenNames.HomeScreenParent, EventName.ParentScreenBackBtn_Clk);
        LeaveCrumb(BreadCrumbs.Parent_Back_Button);
        StartRoutine(SendHomeScreenEvent());
    }

    /// <summary>
    /// Runs as a routine, so the arrival is reported 0.2 seconds after the back button, and
    /// previousScreen keeps its old value until then.
    /// </summary>
    public IEnumerator SendHomeScreenEvent()
    {
        yield return Wait.Seconds(HomeEventSeconds);
        Report(EventName.HomeScreen_Reached, []);
        Controller.isSignoutBtnClick = false;
        Controller.previousScreen = BrindleScreenNames.HomeScreen;
    }

    public void ShowNumbernookScreen()
    {
        homeGameScreen.SetActive(false);
        BrindleNumbernook.Instance.ShowNumbernookPanel();
        ReportFrom(BrindleScreenNames.HomeScreenParent, EventName.ParentScreen_changeTopicClk);
        LeaveCrumb(BreadCrumbs.ChangeTopics_Button);
    }

    /// <summary>
    /// Nothing is deleted at this point. The popup is given both outcomes as callbacks, and each of
    /// them closes it with HandlePopUp(false).
    /// </summary>
    public void SignOutBtnClick()
    {
        ReportFrom(BrindleScreenNames.HomeScreenParent, EventName.ParentScreen_signOutClk);
        LeaveCrumb(BreadCrumbs.LogOut_Button);
        BrindlePopUp.instance.ShowPopUp(
            BrindleDynamicJsonKeys.Generic_Generic_KEY_WARN_UPDATE_HEADER,
            "Generic_Account_LogoutConfirm",
            "Generic_Generic_KEY_YES",
            SignOut,
            "Generic_Generic_KEY_NO",
            StaySignedIn
        );
    }

    public void KidsScroll(Vec2 position)
    {
        if (IsScrolled(position) && kidScroll == 0)
        {
            kidScroll = 1;
            // The setting is stored under the event's own name, "Homescreen_scroll". It isn't read
            // here; kidScroll alone decides whether to report.
            BrindlePlayerPrefs.SavePrefs(nameof(EventName.Homescreen_scroll), 1);
            Report(EventName.Homescreen_scroll);
        }
    }

    public void ParentsScroll(Vec2 position)
    {
        if (IsScrolled(position) && parentsScroll == 0)
        {
            parentsScroll = 1;
            ReportFrom(BrindleScreenNames.HomeScreenParent, EventName.Parents_scroll);
        }
    }

    public void ScrollReactRecommendation(Vec2 position)
    {
        if (gamesPanelScrollReact == null)
        {
            return;
        }

        // The or joins the two patterns, so the latch guards both. Position (0, 1) matches neither
        // half, while (0, 0.95) matches the first and counts as a start.
        if (!isStartScrolled && position is { Y: < 1 } or { X: > 0.1f })
        {
            isStartScrolled = true;
            ReportFrom(BrindleScreenNames.RecommendationContentScreen, EventName.GameRecomScreen_user_scrolled);
        }

        // Checked independently of the start, so one jump to (0, 0.1) sends both reports in the
        // same call.
        if (!isStartScrolledToEnd && position is { X: > 1 } or { Y: < 0.2f })
        {
            isStartScrolledToEnd = true;
            ReportFrom(BrindleScreenNames.RecommendationContentScreen, EventName.GameRecomScreen_user_reached_end);
        }
    }

    public void BackButtonRecommendationEvent()
    {
        isStartScrolled = isStartScrolledToEnd = false;
        Report(EventName.GameRecomScreen_btn_back);
        LeaveCrumb(BreadCrumbs.Games_Back_Button);
        Report(EventName.HomeScreen_Reached, []);
        Controller.previousScreen = BrindleScreenNames.HomeScreen;
    }

    /// <summary>
    /// Only the axis that the layout scrolls along counts: (0.3, 0) is a scroll in landscape but
    /// not in portrait.
    /// </summary>
    private static bool IsScrolled(Vec2 position) => (Controller.IsPortraitMode ? position.Y : position.X) > 0;

    private static void StaySignedIn()
    {
        ReportFrom(BrindleScreenNames.SignoutScreen, EventName.ParentScreen_signOutConfirmation_noClk);
        LeaveCrumb(BreadCrumbs.LogOut_No_Button);
        Controller.previousScreen = BrindleScreenNames.HomeScreenParent;
        BrindlePopUp.instance.HandlePopUp(false);
    }

    // Only the learning layer's settings go: the islands and the game's own settings are not the account's.
    private void SignOut()
    {
        BrindlePopUp.instance.HandlePopUp(false);
        ReportFrom(BrindleScreenNames.SignoutScreen, EventName.ParentScreen_signOutConfirmation_okClk);
        LeaveCrumb(BreadCrumbs.LogOut_Yes_Button);
        Controller.isSignoutBtnClick = true;
        // The avatar screen's keys go too, among them AvatarShown, NAMESCREEN, SelectedAvatar and
        // POST_INTEREST, so the next sign-in starts without them.
        BrindlePlayerPrefs.DeleteAll();
        Overlay.ToggleWorkingScreen(true);
        Controller.BackToOnboardingScreen();
        Facade.SetUserServiceToNull();
        BrindleEngineJSBridge.instance.DestroWebView();
        isSignoutBtnClick = true;
        // This copy is in memory and isn't touched by DeleteAll. Left filled, it could be sent to
        // the tracing page for the next player.
        cachePreshoolJSON = "";
        Family.RemoveDataFromAppsGroupFolder();
        TokenManager.Instance.ForgetCredentials();
    }
}
