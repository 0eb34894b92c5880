namespace Marrowvale.Learning.Accounts.Players;

// From the confirm button to the refreshed list of players.
public sealed partial class BrindlePlayerCreator
{
    private string avatarName = "";
    private int grade;
    private Subject.SubjectType subject;
    private int avatarGender;

    // The services are told the avatar's gender, not the stepper's.
    private string GenderText => avatarGender != 0 ? "male" : "female";

    public void RegisterPlayer()
    {
        if (MustAskAboutName())
        {
            Log(EventName.SameNameScreen_Reached);
            Shell.SameNameMessegeScreen.SetActive(true);
            return;
        }
        BeginRequest(Subject.GetSubjectType(Sdk.GetSubjectIdentifierViaLocalize(currentSubjectTxt.Text)));
        LiftTouchBlocker();
        if (_editingPlayer)
        {
            UpdatePlayer();
        }
        else
        {
            CreatePlayer();
        }
    }

    public void SameNamePlayerYes()
    {
        BeginRequest(Subject.SubjectType.Math);
        CreatePlayer();
    }

    /// <summary>Keeps the current player's avatar for the screens that still read it from the settings.</summary>
    internal static void StoreAvatar() =>
        BrindlePlayerPrefs.SavePrefs(
            SdkKeys.AvatarOf(Family.CurrentPlayerID().AsText()),
            Family.CurrentPlayerAvatarIndex()
        );

    private bool MustAskAboutName()
    {
        if (Sdk == null || Sdk.PlayersCount() == 0)
        {
            return false;
        }
        if (Shell.AllowSameName)
        {
            Shell.AllowSameName = false;
            return false;
        }
        return _editingPlayer ? Sdk.IsPlayerNameExist(Nickname, editPlayer: true) : Sdk.IsPlayerNameExist(Nickname);
    }

    private void BeginRequest(Subject.SubjectType chosenSubject)
    {
        PlayClick();
        Overlay.ToggleWorkingScreen(true);
        var avatar = AvatarPictures.All[_avatarIndex];
        (subject, grade, avatarName, avatarGender) = (chosenSubject, ShownGrade, avatar.Name, avatar.gender);
    }

    private void CreatePlayer()
    {
        var body = NewPlayerBody.ForThisDevice();
        (body.nickname, body.gender, body.grade) = (Nickname, GenderText, grade);
        body.subject = Subject.GetStringFromSubjectType(subject);
        (body.avatar_name, body.avatar_index) = (avatarName, _avatarIndex);
        body.language = Family.ConvertedLang();
        Sdk.Create(SdkEntities.PLAYER, body, OnSuccessPlayerCretaed, OnFailurePlayerCretaed);
        Shell.previousScreen = BrindleScreenNames.AddPlayerScreen;
        Log(EventName.ParentScreenAddPlayer_ContinueClk);
    }

    private void UpdatePlayer()
    {
        var body = new BrindlePlayerUpdateAPIBody
        {
            id = Family.CurrentPlayerID(),
            nickname = Nickname,
            gender = GenderText,
            grade = grade,
            subject = Subject.GetStringFromSubjectType(subject),
            avatar_name = avatarName,
            avatar_index = _avatarIndex,
        };
        Sdk.UpdatePlayer(body, Family.GetAuthTokenFromAppsGroup(), OnSuccessUpdatePlayer, OnFailureUpdatePlayer);
        Log(EventName.EditPlayer_ContinueClk);
    }

    private void OnSuccessPlayerCretaed(string answer)
    {
        Family.UserLogInEvent(isAlreadyCreated: true);
        Family.SuccessPlayerRelatedEvent(
            nameof(EventName.AddPlayer_success),
            defaultPlayer: false,
            isPlayerCreated: true
        );
        FetchAllPlayers();
    }

    private void OnFailurePlayerCretaed(string answer, int code) => RenewOrTell(answer, code, CreatePlayer);

    private void OnSuccessUpdatePlayer(string answer)
    {
        Family.SuccessPlayerRelatedEvent(
            nameof(EventName.EditPlayer_success),
            defaultPlayer: false,
            isPlayerCreated: false
        );
        FetchAllPlayers();
    }

    private void OnFailureUpdatePlayer(string answer, int code)
    {
        Log(EventName.EditPlayer_failed);
        // Editing is otherwise left only by saving.
        _backFromCreatePlayerButton.SetActive(true);
        RenewOrTell(answer, code, UpdatePlayer);
    }

    private void FetchAllPlayers()
    {
        Family.KeepCurrentPlayer();
        Sdk.GetAllPlayersList(Family.GetAuthTokenFromAppsGroup(), OnSuccessPlayerList, OnFailurePlayersList);
        Family.ResetQuestionIndex();
    }

    // The player is saved by now, and confirming again would make a second one.
    private void OnFailurePlayersList(string answer, int code) => Family.RecoverOrAskToRetry(code, FetchAllPlayers);

    private void OnSuccessPlayerList(string answer)
    {
        var playerSubject = Family.SubjectType();
        BrindleNumbernook.Instance.UpdateAvatarFromParentScreen();
        StoreAvatar();
        BrindleHomeGameScreen.Instance.UpdateAvatarName();
        if (_editingPlayer)
        {
            FinishEditing();
        }
        else
        {
            FinishCreating();
        }
        Shell.DestroyandLoadQuestionsPanel(playerSubject);
        HidePanel();
    }

    private void FinishEditing()
    {
        Overlay.Release();
        _editingPlayer = false;
        if (!BrindleNumbernook.Instance.KidsContent.IsActiveSelf)
        {
            Log(EventName.HomeScreen_parentsReached);
            return;
        }
        HomeGameScreen.instance.ResumeMascot();
        Log(EventName.HomeScreen_Reached);
        Shell.previousScreen = BrindleScreenNames.HomeScreen;
    }

    private static void FinishCreating()
    {
        var isFirstScreen = Shell.cameFromLogin4 || Shell.cameFromAutoLogIN;
        if (Family.PlayerCount() >= 2 && !isFirstScreen)
        {
            BrindleNumbernook.Instance.StatisticData();
            return;
        }
        Shell.userPlayerProfileFetch = true;
        Shell.FetchGameRecommendation();
        Shell.DynamicOnboardingCompleted();
        Shell.cameFromLogin4 = Shell.cameFromAutoLogIN = false;
    }
}
