/*
 * Runs the parents' side of the home screen and the ways from it to statistics, the player picker
 * and the edit page. ShowParentScreen goes through a connection check and the parental control
 * before EnterParentScreen swaps the kids' nodes for ParentScreen and asks for statistics. Whether
 * ParentScreen is active serves as the state: leaving and event reports both go by it. Editing
 * first starts a sync, and AfterSync opens the page once Controller.isSyncing has dropped.
 */
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;

namespace Marrowvale.Learning.Hub;

// The parents' screen: statistics, and changing or editing the player.
public sealed partial class BrindleNumbernook
{
    public Node ParentScreen = null!;
    public Node KidsContent = null!;

    /// <summary>The home panel. While it shows, the end of an older question cycle does not resume the game.</summary>
    public Node _homeGamesPanel = null!;
    public Node KidsScreenParentButton = null!;
    public UiImage avatarImage = null!;
    public UiLabel playerName5 = null!;

    /// <summary>Whom the picker showed when it opened, and goes back to if it is closed.</summary>
    public int SelectedPlayerIndex;

    /// <summary>
    /// Touches are blocked before the connection check, because its answer arrives through a
    /// callback and a second press could come in between. Without a connection, or when the
    /// parental control takes its second callback, LiftTouchBlocker lets touches through again.
    /// </summary>
    public void ShowParentScreen()
    {
        HomeGameScreen.instance.HandleRayCast(true);
        BrindleDownloadHandler.instance.IsInternetAvailable(connected =>
        {
            if (!connected)
            {
                LiftTouchBlocker();
                return;
            }

            ReportFrom(BrindleScreenNames.HomeScreen, EventName.HomeScreen_parentsBtnClk);
            BrindleParentalControl.INSTANCE.ShowParentalControl(EnterParentScreen, LiftTouchBlocker, true);
        });
    }

    /// <summary>
    /// Does nothing unless the parents' side is showing, so the mascot is resumed only after a
    /// visit that EnterParentScreen began. StatisticData also passes this method on as its way out
    /// when the request fails.
    /// </summary>
    public void LeaveParentScreen()
    {
        if (ParentScreen.IsActiveSelf)
        {
            ShowParentsSide(false);
            HomeGameScreen.instance.ResumeMascot();
        }
    }

    /// <summary>
    /// Gives the failure handler this method itself and LeaveParentScreen as the two ways on. The
    /// working screen that EnterParentScreen raised comes down in OnSuccessStatisticData.
    /// </summary>
    public void StatisticData() =>
        Facade.GetPlayerStatistics(
            Token,
            Facade.GetCurrentPlayerID().AsText(),
            OnSuccessStatisticData,
            HubCalls.OnFailure(StatisticData, LeaveParentScreen)
        );

    public void UpdateAvatarFromParentScreen() => SetUpAvatarImage();

    /// <summary>
    /// Fills the avatar and name of the parents' side from the current player. ShowTopicTopData
    /// calls it as well, so opening the hub also refreshes these two.
    /// </summary>
    public void SetUpAvatarImage()
    {
        BrindlePlayerCreator.Instance.ShowAvatarWithIndex(
            Family.CurrentPlayerAvatarIndex(),
            avatarImage,
            BrindleSettings.AvatarPose.Normal
        );
        playerName5.Text = Facade.GetCurrentPlayerName();
    }

    public void OpenStatistics()
    {
        DisableNumbernookPanel();
        BrindleStatistics.Instance.ShowStatisticsPanel(_grade, UserInterface.GetInstance.HasSignedUp(), ClassroomType);
    }

    public void ChangePlayer()
    {
        Overlay.ToggleWorkingScreen(true);
        ChangePlayerPanel();
    }

    public void ChangePlayerPanel()
    {
        ReportFrom(BrindleScreenNames.HomeScreenParent, EventName.Parents_ChangePlayer);
        Overlay.ToggleWorkingScreen(true);
        var picker = BrindlePickPlayer.Instance;
        StartRoutine(picker.ShowChoosePlayerPanel(true));
        // Kept apart from the picker's own index, which can move while the panel is open.
        SelectedPlayerIndex = picker.playerIndex;
        picker._pickPlayerPanel.SetActive(true);
        Controller.previousScreen = BrindleScreenNames.ParentChangePlayerScreen;
    }

    public IEnumerator WaitForPlayersSync() => AfterSync(ChangePlayerPanel);

    public IEnumerator WaitForPlayerInfoSync() => AfterSync(OpenUpdatePlayerPageSuccess);

    public void OpenUpdatePlayerPageFromStatistics()
    {
        BrindlePlayerCreator.Instance.SetCameFromStatistics(true);
        OpenUpdatePlayerPage();
    }

    /// <summary>
    /// Without a connection nothing further happens: no sync starts and the present screen stays.
    /// </summary>
    public void OpenUpdatePlayerPage() =>
        BrindleDownloadHandler.instance.IsInternetAvailable(connected =>
        {
            if (connected)
            {
                SyncForEditing();
            }
        });

    private static void LiftTouchBlocker() => HomeGameScreen.instance.HandleRayCast(false);

    /// <summary>
    /// Looks at the flag once a frame. If no sync is running at the first look, the action follows
    /// at once without a frame's wait.
    /// </summary>
    private static IEnumerator AfterSync(Action then)
    {
        while (Controller.isSyncing)
        {
            yield return null;
        }

        then();
    }

    /// <summary>
    /// The working screen goes up before the request, since the answer is what takes it down.
    /// </summary>
    private void EnterParentScreen()
    {
        HomeGameScreen.instance.StopMascot();
        Overlay.ToggleWorkingScreen(true);
        StatisticData();
        ShowParentsSide(true);
    }

    /// <summary>
    /// The kids' content and their parents button are always the opposite of ParentScreen, so
    /// change the three together here. Switching ParentScreen alone would mislead the checks on
    /// IsActiveSelf.
    /// </summary>
    private void ShowParentsSide(bool shown)
    {
        KidsContent.SetActive(!shown);
        KidsScreenParentButton.SetActive(!shown);
        ParentScreen.SetActive(shown);
    }

    private void OnSuccessStatisticData(string answer)
    {
        EngineLog.Info(nameof(OnSuccessStatisticData));
        Overlay.ToggleWorkingScreen(false);
        // An arrival straight from login is not reported. The flag is cleared below, so it
        // silences one visit and the next one is reported.
        if (!Controller.cameFromLogin4)
        {
            Report(EventName.HomeScreen_parentsReached);
        }

        Controller.cameFromLogin4 = false;
        BrindleStatistics.Instance.SetupSummary();
        SetUpAvatarImage();
    }

    private void SyncForEditing()
    {
        HubCalls.Click();
        BrindlePlayerCreator.Instance.SetSubjectIndex(Family.CurrentSubject());
        if (ParentScreen.IsActiveSelf)
        {
            ReportFrom(BrindleScreenNames.HomeScreenParent, EventName.HomeScreen_Parents_EditPlayer);
        }
        else
        {
            Report(EventName.HomeScreen_Kids_EditPlayer);
        }

        Overlay.ToggleWorkingScreen(true);
        // The request has to come before the wait, which only watches Controller.isSyncing. With
        // the flag still down, the routine would open the page without the fresh details.
        Controller.GetPlayerDetails(true);
        StartRoutine(WaitForPlayerInfoSync());
        HomeGameScreen.instance.HandleRayCast(true);
    }

    private void OpenUpdatePlayerPageSuccess()
    {
        Overlay.ToggleWorkingScreen(false);
        // A preschool player skips the reset. For the others it happens only if a question panel
        // exists at the moment.
        if (!Family.IsPreschoolSelected())
        {
            BrindleQuestionsBase.Instance.OrNull()?.ResetNextQuestion();
        }

        DisableNumbernookPanel();
        BrindleStatistics.Instance.TogglePanelActive(false);
        BrindlePlayerCreator.Instance.StartCreatingNewPlayer(
            true,
            Facade.GetCurrentPlayerGrade(),
            BrindlePickPlayer.Instance.LoginWithNewPlayerFromNumbernook,
            Controller.FinishedUpdatePlayer
        );
        // The edit may change the grade, so the remembered one is dropped and ReadGrade asks the
        // facade next time. Without this the hub would go on showing the old grade.
        _grade = UnknownGrade;
        // Hiding the hub and the statistics above does not touch ParentScreen, so it still tells
        // from which side the edit was started.
        ReportFrom(
            ParentScreen.IsActiveSelf ? BrindleScreenNames.HomeScreenParent : BrindleScreenNames.HomeScreen,
            EventName.EditPlayer_reached
        );
        Controller.previousScreen = BrindleScreenNames.EditPlayerScreen;
    }
}
