using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Accounts;

/// <summary>Shows the family's players one at a time, to choose who plays.</summary>
public sealed class BrindlePickPlayer : AccountComponent
{
    private const int UnknownGrade = -1;
    private const float ChooserDelay = 0.5f;

    public static BrindlePickPlayer Instance = null!;

    public UiLabel _playerName = null!;

    /// <summary>The hub shows it itself, after starting <see cref="ShowChoosePlayerPanel(bool)"/>.</summary>
    public Node _pickPlayerPanel = null!;
    public Action? OnLoginWithNewPlayer;
    public Action? OnFinishedDownloadingSubtopics;

    private Node _closePanelButton = null!;
    private UiImage _avatarImage = null!;
    private int _playerIndex;

    // How many players there were when the picker opened without a way to close it. Cleared by a choice.
    private int? _undecidedAmong;

    private static BrindleNumbernook Hub => BrindleNumbernook.Instance;

    private static BrindlePlayerCreator Creator => BrindlePlayerCreator.Instance;

    public int playerIndex => _playerIndex;

    public override void OnCreate()
    {
        if (Claim(ref Instance))
        {
            _pickPlayerPanel = Node["PickPlayerPanel"];
            _closePanelButton = _pickPlayerPanel["PickPlayerCloseButton"];
            _avatarImage = _pickPlayerPanel["Avatar"].Children[0]["AvatarImage"].Get<UiImage>()!;
        }
    }

    public IEnumerator ShowPickPlayerPanel(
        bool cameFromNumbernook,
        Action? loginWithNewPlayer,
        Action? finishedDownloadingSubtopics
    )
    {
        Begin(loginWithNewPlayer, finishedDownloadingSubtopics);
        yield return Wait.PhysicsStep;
        Prepare(cameFromNumbernook);
        _undecidedAmong = cameFromNumbernook ? null : Facade.PlayersCount();
        _pickPlayerPanel.SetActive(true);
        ShowCurrentPlayer();
        LogForPlayer(EventName.SelectPlayer_reached);
    }

    public IEnumerator ShowChoosePlayerPanel(bool cameFromNumbernook)
    {
        BrindleTerms.Instance.CheckTerms();
        yield return Wait.Seconds(ChooserDelay);
        Prepare(cameFromNumbernook);
        ShowCurrentPlayer();
    }

    /// <summary>The same over the client's older records.</summary>
    public IEnumerator ShowChoosePlayerPanel(
        bool cameFromNumbernook,
        Action? loginWithNewPlayer,
        Action? finishedDownloadingSubtopics
    )
    {
        Begin(loginWithNewPlayer, finishedDownloadingSubtopics);
        yield return Wait.PhysicsStep;
        Prepare(cameFromNumbernook);
        var older = PlayerInterface.GetInstance;
        var id = older.GetPlayerId();
        _playerIndex = Math.Max(older.GetUsersPlayers()?.FindLastIndex(player => player.id == id) ?? 0, 0);
        Show(BrindlePlayerPrefs.GetIntPrefs(SdkKeys.AvatarOf(id)), older.GetPlayerName());
    }

    /// <summary>The steppers remember whoever they show, and only a choice may outlast the picker.</summary>
    public void HidePanel()
    {
        _pickPlayerPanel.SetActive(false);
        if (Facade.GetCurrentPlayerID() is not 0 and var id)
        {
            BrindlePlayerPrefs.SavePrefs(SdkKeys.CurrentPlayerId, id);
        }
    }

    public override void OnQuit() => HidePanel();

    public void IncreasePlayer() => IncreasePlayer4();

    public void DecreasePlayer()
    {
        EngineLog.Info(nameof(DecreasePlayer));
        DecreasePlayer4();
    }

    public void SetPlayer(BrindleDLLManager facade)
    {
        var id = facade.GetPlayerIDOfIndex(_playerIndex);
        var name = facade.GetPlayerNameOfIndex(_playerIndex);
        var avatar = facade.GetPlayerAvatarOfIndex(_playerIndex);
        Show(avatar, name);
        BrindlePlayerPrefs.SavePrefs(SdkKeys.CurrentPlayerId, id);
        SelectPlayerTogglEvent(id, name, facade.GetPlayerAvatarNameOfIndex(_playerIndex), avatar);
    }

    public void SelectPlayerTogglEvent(int playerID, string playerName, string avatarName, int avatarIndex)
    {
        Controller.previousScreen = BrindleScreenNames.SelectPlayerScreen;
        if (Controller.cameFromLogin4)
        {
            LogOnboarding(EventName.SelectPlayer_toggle);
        }
        else
        {
            Report(EventName.ParentScreenChangePlayer_togglePlayer);
        }
    }

    public void SelectPlayer()
    {
        PlayClick();
        Hub.SetPlayerGrade(UnknownGrade);
        Overlay.ToggleWorkingScreen(true);
        _undecidedAmong = null;
        Facade.SetCurrentPlayer(_playerIndex);
        ClosePanel();
        UpdateScreen();
        Overlay.ToggleWorkingScreen(true);
        Hub.StatisticData();
        if (Controller.cameFromLogin4 || Controller.cameFromAutoLogIN)
        {
            EnterHomeScreen();
        }
        else
        {
            LogForPlayer(EventName.ParentScreenChangePlayer_success);
        }
        Family.CheckCurrentPlayerLang();
        Controller.DestroyandLoadQuestionsPanel(Family.SubjectType());
        Family.ResetQuestionIndex();
    }

    public void ClosePanel()
    {
        PlayClick();
        Report(EventName.ParentScreenChangePlayer_ContinueClk);
        _playerIndex = Hub.SelectedPlayerIndex;
        HidePanel();
    }

    public void UpdateScreen()
    {
        BrindlePlayerCreator.StoreAvatar();
        BrindleHomeGameScreen.Instance.UpdateScreenForPlayer();
    }

    public bool MatchingPlayerId(string id) => id != "" && BrindlePlayerPrefs.GetStringPrefs(SdkKeys.PlayerId) == id;

    private static void LogForPlayer(EventName name) =>
        Family.SuccessPlayerRelatedEvent(name.ToString(), defaultPlayer: false, isPlayerCreated: false);

    private static void EnterHomeScreen()
    {
        Controller.LoadQuestionsPanel(Family.SubjectType());
        BrindlePlayerPrefs.SavePrefs(BrindleConstants.AvatarShown, 1);
        Controller.userPlayerProfileFetch = true;
        Controller.FetchGameRecommendation();
        Controller.cameFromAutoLogIN = false;
        BrindleHomeGameScreen.Instance.ShowPanel(playerWasPicked: true);
        Controller.DynamicOnboardingCompleted();
        Controller.previousScreen = BrindleScreenNames.SelectPlayerScreen;
        LogForPlayer(EventName.SelectPlayer_continue);
    }

    private void IncreasePlayer4() => StepTo(_playerIndex + 1 < Facade.PlayersCount() ? _playerIndex + 1 : 0);

    private void DecreasePlayer4() => StepTo(_playerIndex > 0 ? _playerIndex - 1 : Facade.PlayersCount() - 1);

    private void StepTo(int index)
    {
        _playerIndex = index;
        SetPlayer(Facade);
    }

    private void Begin(Action? loginWithNewPlayer, Action? finishedDownloadingSubtopics)
    {
        OnLoginWithNewPlayer = loginWithNewPlayer;
        OnFinishedDownloadingSubtopics = finishedDownloadingSubtopics;
        BrindleTerms.Instance.CheckTerms();
    }

    private void Prepare(bool cameFromNumbernook)
    {
        BrindleRegistration.Instance.OrNull()?.HidePanels();
        Creator.cameFromNumbernook = cameFromNumbernook;
        _closePanelButton.SetActive(cameFromNumbernook);
        Overlay.ToggleWorkingScreen(false);
    }

    private void ShowCurrentPlayer()
    {
        _playerIndex = Enumerable
            .Range(0, Facade.PlayersCount())
            .LastOrDefault(index => Facade.GetPlayerIDOfIndex(index) == Facade.GetCurrentPlayerID());
        Show(Facade.GetCurrentPlayerAvatarIndex(), Facade.GetCurrentPlayerName());
    }

    private void Show(int avatar, string name)
    {
        Creator.ShowAvatarWithIndex(avatar, _avatarImage, BrindleSettings.AvatarPose.Normal);
        _playerName.Text = name;
    }

    // The ways from the picker to the player creator.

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
