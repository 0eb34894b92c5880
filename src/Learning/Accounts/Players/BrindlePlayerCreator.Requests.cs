using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Accounts;

// From the confirm button to the refreshed list of players.
public sealed partial class BrindlePlayerCreator
{
    private string avatarName = "";
    private int grade;
    private Subject.SubjectType subject;
    private Gender.GenderType avatarGender;

    private string GenderText => $"{avatarGender}".ToLowerInvariant();

    public void RegisterPlayer()
    {
        if (MustAskAboutName())
        {
            Report(EventName.SameNameScreen_Reached);
            Controller.SameNameMessegeScreen.SetActive(true);
            return;
        }
        BeginRequest(Subject.GetSubjectType(Facade.GetSubjectIdentifierViaLocalize(currentSubjectTxt.Text)));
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
        if (Facade == null || Facade.PlayersCount() == 0)
        {
            return false;
        }
        if (Controller.AllowSameName)
        {
            Controller.AllowSameName = false;
            return false;
        }
        return _editingPlayer
            ? Facade.IsPlayerNameExist(Nickname, editPlayer: true)
            : Facade.IsPlayerNameExist(Nickname);
    }

    private void BeginRequest(Subject.SubjectType chosenSubject)
    {
        PlayClick();
        Overlay.ToggleWorkingScreen(true);
        (subject, grade, avatarName) = (chosenSubject, ShownGrade, AvatarPictures.All[_avatarIndex].Name);
        avatarGender =
            _boyGenderImage.Enabled ? Gender.GenderType.Male
            : _girlGenderImage.Enabled ? Gender.GenderType.Female
            : Gender.GenderType.Unknown;
    }

    private void CreatePlayer()
    {
        var body = NewPlayerBody.ForThisDevice();
        body.nickname = Nickname;
        body.gender = GenderText;
        body.grade = grade;
        body.subject = Subject.GetStringFromSubjectType(subject);
        body.avatar_name = avatarName;
        body.avatar_index = _avatarIndex;
        body.language = Family.ConvertedLang();
        Facade.Create(SdkEntities.PLAYER, body, OnSuccessPlayerCretaed, OnFailurePlayerCretaed);
        Controller.previousScreen = BrindleScreenNames.AddPlayerScreen;
        Report(EventName.ParentScreenAddPlayer_ContinueClk);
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
        Facade.UpdatePlayer(body, Family.GetAuthTokenFromAppsGroup(), OnSuccessUpdatePlayer, OnFailureUpdatePlayer);
        Report(EventName.EditPlayer_ContinueClk);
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
        Report(EventName.EditPlayer_failed);
        // Editing is otherwise left only by saving.
        _backFromCreatePlayerButton.SetActive(true);
        RenewOrTell(answer, code, UpdatePlayer);
    }

    private void FetchAllPlayers()
    {
        Facade.GetAllPlayersList(Family.GetAuthTokenFromAppsGroup(), OnSuccessPlayerList, OnFailurePlayersList);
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
        Controller.DestroyandLoadQuestionsPanel(playerSubject);
        HidePanel();
    }

    private void FinishEditing()
    {
        Overlay.Release();
        _editingPlayer = false;
        if (!BrindleNumbernook.Instance.KidsContent.IsActiveSelf)
        {
            Report(EventName.HomeScreen_parentsReached);
            return;
        }
        HomeGameScreen.instance.ResumeMascot();
        Report(EventName.HomeScreen_Reached);
        Controller.previousScreen = BrindleScreenNames.HomeScreen;
    }

    private static void FinishCreating()
    {
        var isFirstScreen = Controller.cameFromLogin4 || Controller.cameFromAutoLogIN;
        if (Family.PlayerCount() >= 2 && !isFirstScreen)
        {
            BrindleNumbernook.Instance.StatisticData();
            return;
        }
        Controller.userPlayerProfileFetch = true;
        Controller.FetchGameRecommendation();
        Controller.DynamicOnboardingCompleted();
        Controller.cameFromLogin4 = Controller.cameFromAutoLogIN = false;
    }
}
