namespace Marrowvale.Learning.Accounts.Players;

/// <summary>Shows the family's players one at a time, to choose who plays.</summary>
public sealed partial class BrindlePickPlayer : AccountComponent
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
        _undecidedAmong = cameFromNumbernook ? null : Sdk.PlayersCount();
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

    public void HidePanel() => _pickPlayerPanel.SetActive(false);

    public void IncreasePlayer() => IncreasePlayer4();

    public void DecreasePlayer()
    {
        EngineLog.Info(nameof(DecreasePlayer));
        DecreasePlayer4();
    }

    public void SetPlayer(BrindleDLLManager facade)
    {
        var (id, name) = (facade.GetPlayerIDOfIndex(_playerIndex), facade.GetPlayerNameOfIndex(_playerIndex));
        var avatar = facade.GetPlayerAvatarOfIndex(_playerIndex);
        Show(avatar, name);
        BrindlePlayerPrefs.SavePrefs(SdkKeys.CurrentPlayerId, id);
        SelectPlayerTogglEvent(id, name, facade.GetPlayerAvatarNameOfIndex(_playerIndex), avatar);
    }

    public void SelectPlayerTogglEvent(int playerID, string playerName, string avatarName, int avatarIndex)
    {
        Shell.previousScreen = BrindleScreenNames.SelectPlayerScreen;
        if (Shell.cameFromLogin4)
        {
            LogOnboarding(EventName.SelectPlayer_toggle);
        }
        else
        {
            Log(EventName.ParentScreenChangePlayer_togglePlayer);
        }
    }

    public void SelectPlayer()
    {
        PlayClick();
        Hub.SetPlayerGrade(UnknownGrade);
        Overlay.ToggleWorkingScreen(true);
        _undecidedAmong = null;
        Sdk.SetCurrentPlayer(_playerIndex);
        ClosePanel();
        UpdateScreen();
        Overlay.ToggleWorkingScreen(true);
        Hub.StatisticData();
        if (Shell.cameFromLogin4 || Shell.cameFromAutoLogIN)
        {
            EnterHomeScreen();
        }
        else
        {
            LogForPlayer(EventName.ParentScreenChangePlayer_success);
        }
        Family.CheckCurrentPlayerLang();
        Shell.DestroyandLoadQuestionsPanel(Family.SubjectType());
        Family.ResetQuestionIndex();
    }

    public void ClosePanel()
    {
        PlayClick();
        Log(EventName.ParentScreenChangePlayer_ContinueClk);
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
        Shell.LoadQuestionsPanel(Family.SubjectType());
        BrindlePlayerPrefs.SavePrefs(BrindleConstants.AvatarShown, 1);
        Shell.userPlayerProfileFetch = true;
        Shell.FetchGameRecommendation();
        Shell.cameFromAutoLogIN = false;
        BrindleHomeGameScreen.Instance.ShowPanel(playerWasPicked: true);
        Shell.DynamicOnboardingCompleted();
        Shell.previousScreen = BrindleScreenNames.SelectPlayerScreen;
        LogForPlayer(EventName.SelectPlayer_continue);
    }

    private void IncreasePlayer4() => StepTo(_playerIndex + 1 < Sdk.PlayersCount() ? _playerIndex + 1 : 0);

    private void DecreasePlayer4() => StepTo(_playerIndex > 0 ? _playerIndex - 1 : Sdk.PlayersCount() - 1);

    private void StepTo(int index)
    {
        _playerIndex = index;
        SetPlayer(Sdk);
    }

    private void Begin(Action? loginWithNewPlayer, Action? finishedDownloadingSubtopics)
    {
        (OnLoginWithNewPlayer, OnFinishedDownloadingSubtopics) = (loginWithNewPlayer, finishedDownloadingSubtopics);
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
            .Range(0, Sdk.PlayersCount())
            .LastOrDefault(index => Sdk.GetPlayerIDOfIndex(index) == Sdk.GetCurrentPlayerID());
        Show(Sdk.GetCurrentPlayerAvatarIndex(), Sdk.GetCurrentPlayerName());
    }

    private void Show(int avatar, string name)
    {
        Creator.ShowAvatarWithIndex(avatar, _avatarImage, BrindleSettings.AvatarPose.Normal);
        _playerName.Text = name;
    }
}
