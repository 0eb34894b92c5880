using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Accounts;

/// <summary>The screen on which a grown-up adds a player, or changes the current one.</summary>
public sealed partial class BrindlePlayerCreator : AccountComponent
{
    public static BrindlePlayerCreator Instance = null!;

    public UiLabel GradeAndNumberText = null!;
    public UiLabel currentSubjectTxt = null!;
    public bool _editingPlayer;
    public bool cameFromNumbernook;
    public Action? OnLoginWithNewPlayer;
    public Action? OnFinishedDownloadingSubtopics;

    private Node _createPlayerScreen = null!;
    private UiButton _createPlayerButton = null!;
    private Node _backFromCreatePlayerButton = null!;
    private UiImage _avatarImage = null!;
    private UiInputField _nicknameFieldCreatePlayer = null!;
    private UiLabel _gradeNumberText = null!;
    private UiImage _boyGenderImage = null!;
    private UiImage _girlGenderImage = null!;
    private UiImage _noGenderImage = null!;
    private bool _cameFromStatistics;
    private bool _numbernookAddButton;

    public bool CameFromNumberNookAddButton
    {
        get => _numbernookAddButton;
        set => _numbernookAddButton = value;
    }

    private string Nickname => _nicknameFieldCreatePlayer.Text;

    private static bool HasChoices => Facade.gradeObject != null && Facade.subjectObject != null;

    public override void OnCreate()
    {
        if (Claim(ref Instance))
        {
            FindWidgets();
            ShowAvatar(_avatarIndex);
        }
    }

    public bool GetCameFromStatistics() => _cameFromStatistics;

    public void SetCameFromStatistics(bool value) => _cameFromStatistics = value;

    public bool GetCameFromNumbernook() => cameFromNumbernook;

    public void SetCameFromNumbernook(bool value) => cameFromNumbernook = value;

    public bool IsCreatePlayerPanelActive() => _createPlayerScreen.IsActiveSelf;

    public void HidePanel() => _createPlayerScreen.SetActive(false);

    public void EnableMathGO() { }

    public void EnableButtonsCreatePlayer() => _createPlayerButton.Interactable = Nickname != "";

    public void ShowAvatarWithIndex(int index, UiImage target, BrindleSettings.AvatarPose pose) =>
        AvatarPictures.Show(index, target);

    public void StartCreatingNewPlayer(
        bool editingPlayer,
        int playerGrade,
        Action? loginWithNewPlayer,
        Action? finishedDownloadingSubtopics
    )
    {
        OnLoginWithNewPlayer = loginWithNewPlayer;
        OnFinishedDownloadingSubtopics = finishedDownloadingSubtopics;
        BrindleTerms.Instance.CheckTerms();
        BrindleRegistration.Instance.OrNull()?.HidePanels();
        if (HasChoices)
        {
            Open(editingPlayer, playerGrade);
            return;
        }
        FetchChoices(
            () =>
            {
                SetSubjectIndex(Family.CurrentSubject());
                Open(editingPlayer, playerGrade);
            },
            (answer, _) => Fail(answer)
        );
    }

    public IEnumerator ShowCreatePlayerScreen(Action? loginWithNewPlayer, Action? finishedDownloadingSubtopics)
    {
        OnLoginWithNewPlayer = loginWithNewPlayer;
        OnFinishedDownloadingSubtopics = finishedDownloadingSubtopics;
        yield return Wait.EndOfFrame;
        OpenAsFirstScreen();
    }

    public void BackFromCreatePlayerScreen()
    {
        _backFromCreatePlayerButton.SetActive(false);
        HidePanel();
        if (_editingPlayer)
        {
            _cameFromStatistics = false;
        }
        else
        {
            _numbernookAddButton = false;
        }
        _editingPlayer = false;
        BrindleHomeGameScreen.Instance.LogEvent(nameof(EventName.ParentScreen_addPlayerCloseClk));
        LiftTouchBlocker();
    }

    private static void LiftTouchBlocker() => HomeGameScreen.instance.OrNull()?.HandleRayCast(false);

    private static void Fail(string answer)
    {
        LiftTouchBlocker();
        Tell(MessageOf(answer));
    }

    // The start-up goes on without these lists when they fail, but the steppers cannot.
    private static void FetchChoices(Action fetched, Action<string, int> failed)
    {
        Overlay.ToggleWorkingScreen(true);
        Facade.AvailableGradeForPlayer(
            _ =>
                Facade.AvailableSubjectsForPlayer(
                    _ =>
                    {
                        Overlay.ToggleWorkingScreen(false);
                        fetched();
                    },
                    failed
                ),
            failed
        );
    }

    private void Open(bool editingPlayer, int playerGrade)
    {
        _editingPlayer = editingPlayer;
        _backFromCreatePlayerButton.SetActive(!editingPlayer);
        _nicknameFieldCreatePlayer.Text = editingPlayer ? Family.CurrentPlayerName() : "";
        EnableButtonsCreatePlayer();
        if (editingPlayer)
        {
            StepToGrade(ShownGrade, playerGrade);
            StepToAvatar(Family.CurrentPlayerAvatarIndex());
            ShowGender(Gender.GetGenderType(Facade.GetCurrentPlayerGender()));
        }
        else
        {
            SetSubjectIndex(Subject.GetStringFromSubjectType(Subject.SubjectType.PreSchool));
            StepToGrade(SchoolGrades.Preschool, 0);
            StepToAvatar(0);
            ShowGender(Gender.GenderType.Male);
        }
        _createPlayerScreen.SetActive(true);
    }

    // Saving is the only way out of an edit, and a child who wiped the name may not be able to write it.
    private void BringBackName()
    {
        if (_editingPlayer && Nickname == "")
        {
            _nicknameFieldCreatePlayer.Text = Family.CurrentPlayerName();
            EnableButtonsCreatePlayer();
        }
    }

    private void OpenAsFirstScreen()
    {
        if (!HasChoices)
        {
            FetchChoices(OpenAsFirstScreen, (_, _) => RetryNotice.Insist(OpenAsFirstScreen));
            return;
        }
        BrindleRegistration.Instance.OrNull()?.HidePanels();
        Overlay.ToggleWorkingScreen(false);
        _createPlayerScreen.SetActive(true);
        if (Family.PlayerCount() == 0)
        {
            ShowSubject(0);
            ShowGrade(SchoolGrades.Preschool);
        }
    }

    private void FindWidgets()
    {
        _createPlayerScreen = Node["CreatePlayerScreen"];
        _createPlayerButton = _createPlayerScreen["CreatePlayerButton"].Get<UiButton>()!;
        _backFromCreatePlayerButton = _createPlayerScreen["BackButton"];

        var container = _createPlayerScreen["Container"];
        _avatarImage = container["Avatar"].Children[0]["AvatarImage"].Get<UiImage>()!;
        _nicknameFieldCreatePlayer = container["Avatar/NicknameField"].Get<UiInputField>()!;
        _nicknameFieldCreatePlayer.Placeholder ??= _nicknameFieldCreatePlayer.Node["Placeholder"].Get<UiLabel>();
        _nicknameFieldCreatePlayer.EditEnded.Add(_ => BringBackName());
        _gradeNumberText = container["Grade/NumberText"].Get<UiLabel>()!;
        _boyGenderImage = container["Gender/BoyImage"].Get<UiImage>()!;
        _girlGenderImage = container["Gender/GirlImage"].Get<UiImage>()!;
        _noGenderImage = container["Gender/NoGenderImage"].Get<UiImage>()!;
    }
}

/// <summary>The avatars of the settings, whose pictures are loaded when they are first shown.</summary>
internal static class AvatarPictures
{
    public static List<BrindleSettings.QuestionEntity> All
    {
        get
        {
            var settings = Controller.GetBrindleSettings();
            settings.SetupAvatarLists();
            return settings.Avatars;
        }
    }

    /// <summary>An index that is not in the list shows the first avatar.</summary>
    public static void Show(int index, UiImage image)
    {
        if ((All.ElementAtOrDefault(index) ?? All.FirstOrDefault()) is not { } avatar)
        {
            return;
        }
        if (avatar.ImagePath != "")
        {
            avatar.Image ??= Catalog.Load<Sprite>(avatar.ImagePath);
        }
        image.Sprite = avatar.Image ?? image.Sprite;
    }
}

/// <summary>What every request for a new player says about the game and the device.</summary>
public static class NewPlayerBody
{
    /// <summary>The longest name that the services take. Every field for a name must have room for it.</summary>
    public const int LongestName = 40;

    public static BrindlePlayerCreateBody ForThisDevice()
    {
        var shell = Controller;
        var offset = Clock.Calendar.GetLocalNow().Offset;
        return new()
        {
            level = 1,
            os_version = Device.SystemDescription,
            game = shell.GetBrindleSettings().BrindleGameName,
            device_id = shell.DeviceId(),
            device_model = Device.Model,
            time_zone = Maths.RoundToInt((float)offset.TotalHours).AsText(),
            sdk_version = BrindleSettings.VERSION,
        };
    }
}
