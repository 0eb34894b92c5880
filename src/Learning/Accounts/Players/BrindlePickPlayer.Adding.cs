using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Questions;

namespace Marrowvale.Learning.Accounts;

// The ways from the picker to the player creator.
public sealed partial class BrindlePickPlayer
{
    // Without the configuration the limit is left to the services.
    private static bool HasRoom => Facade.globalConfig is null || Facade.PlayersCount() < Facade.MaxPlayerCount();

    public void NewPlayer()
    {
        PlayClick();
        LogFromParentScreen(EventName.ParentScreen_addPlayerClk);
        if (!HasRoom)
        {
            LogFromParentScreen(EventName.PlayerLimitReached);
            Tell("Account_Player_MaxPlayerReached");
            return;
        }
        Overlay.ToggleWorkingScreen(true);
        StartRoutine(AddPlayerPanel(true, LoginWithNewPlayerFromNumbernook, Controller.FinishedUpdatePlayer));
        Creator.cameFromNumbernook = true;
        Creator._editingPlayer = false;
        HidePanel();
        OpenCreator();
        Overlay.ToggleWorkingScreen(false);
        LogFromParentScreen(EventName.AddPlayer_reached);
        Controller.previousScreen = BrindleScreenNames.AddPlayerScreen;
    }

    /// <summary>Unlike <see cref="NewPlayer"/>, this does not count the players first.</summary>
    public void AddPlayer()
    {
        PlayClick();
        Creator.CameFromNumberNookAddButton = true;
        OpenCreator();
    }

    /// <summary>After a sign-in, backing out of the creator leaves the question of who plays still open.</summary>
    public void ReturnIfUndecided()
    {
        if (_undecidedAmong == Facade.PlayersCount())
        {
            _pickPlayerPanel.SetActive(true);
        }
    }

    public void LoginWithNewPlayerFromNumbernook()
    {
        HidePanel();
        if (BrindleQuestionsBase.Instance == null)
        {
            Controller.LoadQuestionsPanel(Family.SubjectType());
        }
        Hub.ShowLoadScreenForNumbernook();
    }

    public void OnFinishedDownloadingSubtopicsPlayer() => Hub.LoadQuestionOnHomeScreen();

    private static void LogFromParentScreen(EventName name)
    {
        Controller.previousScreen = BrindleScreenNames.HomeScreenParent;
        BrindleHomeGameScreen.Instance.LogEvent(name.ToString());
    }

    private IEnumerator AddPlayerPanel(
        bool cameFromNumbernook,
        Action loginWithNewPlayer,
        Action finishedDownloadingSubtopics
    )
    {
        Begin(loginWithNewPlayer, finishedDownloadingSubtopics);
        yield return Wait.PhysicsStep;
        BrindleRegistration.Instance.OrNull()?.HidePanels();
        Creator.cameFromNumbernook = cameFromNumbernook;
    }

    private void OpenCreator()
    {
        Hub.SetPlayerGrade(UnknownGrade);
        BrindleQuestionsBase.Instance.OrNull()?.ResetNextQuestion();
        Creator.StartCreatingNewPlayer(editingPlayer: false, 0, OnLoginWithNewPlayer, OnFinishedDownloadingSubtopics);
    }
}
