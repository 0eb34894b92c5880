/*
 * Holds the hub's single instance, its panel and the name, grade and avatar at its top. OnCreate
 * finds the nodes that the list screen uses, and OnFirstFrame sets the texts and click listeners.
 * ShowNumbernookPanel is the way in: it refreshes the top, then either shows the panel at once or,
 * for maths, starts the requests that show it later. The grade is kept in _grade and read from the
 * facade only while it is UnknownGrade.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;

namespace Marrowvale.Learning.Hub;

/// <summary>The hub, where a grown-up chooses the player's subject, looks at its topics and follows the results.</summary>
public sealed partial class BrindleNumbernook : Component, IClickListener
{
    /// <summary>As a grade: ask the facade at the next use.</summary>
    public const int UnknownGrade = -1;

    private const string GradeKey = "Account_Player_KEY_GRADE_TEXT";

    public static BrindleNumbernook Instance = null!;

    public Node _topicsTop = null!;
    public Node _levelsTop = null!;
    public Node _scrollView = null!;
    public UiLabel _playerNameText = null!;
    public LocaliseText _playerGradeText = null!;
    public UiLabel _playerGradeLevelsText = null!;
    public UiImage _avatarImage = null!;
    public UiLabel ChooseSubject = null!;
    public UiLabel ChangeTopic = null!;
    public BrindleLangFlags langFlags = null!;
    /// <summary>
    /// Remembered between uses. Whoever changes the player or the grade must set the new value or
    /// UnknownGrade, or the old one stays on screen.
    /// </summary>
    public int _grade = UnknownGrade;
    public bool allowEditPlayer = true;

    /// <summary>
    /// The panel of the whole hub, although its node is called MathPanel. The maths page alone is
    /// mathsPanel.
    /// </summary>
    private Node _numbernookPanel = null!;

    private static BrindleNumberNookUIManager Grid => BrindleNumberNookUIManager.instance;

    private static SettingsStore Settings => StoredSettings.Learning;

    public override void OnCreate()
    {
        // A second hub destroys itself and returns before it touches Instance, so the first one
        // stays in charge.
        if (Instance != null)
        {
            EngineLog.Warning($"{nameof(BrindleNumbernook)} already exists!");
            Destroy();
            return;
        }

        Instance = this;

        // The shell may call on the hub in the very frame that makes it.
        _numbernookPanel = Node["MathPanel"];
        _levelsImage = _levelsTop["TopicImage"].Get<UiImage>()!;
        _startPlayButton = _levelsTop["PlayButton"].Get<UiButton>()!;
        // The first child of the viewport is the parent of all rows: AddRow spawns into it and
        // ClearRows empties it.
        _contentPanel = _scrollView["Viewport"].Children[0];
    }

    public override void OnFirstFrame()
    {
        // Restores the flag from earlier sessions, so a returning player's tiles are built without
        // loading pictures.
        _statsDownloadedFirstTime = Settings.GetInt(StatsShownKey) == 1;
        ChooseSubject.Text = "1." + Localise("Account_Player_KEY_CHOOSESUB");
        ChangeTopic.Text = "2." + Localise("Account_Player_KEY_CHANGETOPICS");
        // The log gets the enum member's name through nameof, so renaming a member also changes
        // the logged text.
        toddlerBtn.Clicked.Add(() => EventOnSubjectClicked(nameof(EventName.Numbernook_Toddler_Btn_Clicked)));
        progBtn.Clicked.Add(() => EventOnSubjectClicked(nameof(EventName.Numbernook_Prog_Btn_Clicked)));
        mathBtn.Clicked.Add(() => EventOnSubjectClicked(nameof(EventName.Numbernook_Math_Btn_Clicked)));
    }

    public void OnPointerClick(PointerEvent pointer) { }

    /// <summary>Opens the page of the player's subject. The maths page first waits for its topics.</summary>
    public void ShowNumbernookPanel()
    {
        Grid.SetNumbernookAvatar();
        clickedOnMath = false;
        ShowTopicTopData();
        if (Family.SubjectType() == Subject.SubjectType.Math)
        {
            // Set while the topics are on their way, so a press on the maths button does not start
            // a second chain of requests.
            clickedOnMath = true;
            Overlay.ToggleWorkingScreen(true);
            FetchCurrentSubtopic();
        }
        else
        {
            _numbernookPanel.SetActive(true);
            NoteReached();
        }

        // Runs for maths too, while the hub is still hidden, so the right page and buttons are in
        // place when the topics arrive.
        SwitchToCurrentSubject();
    }

    /// <summary>
    /// Starts the same requests as ShowNumbernookPanel for maths, but without raising the working
    /// screen, refreshing the top or choosing a page.
    /// </summary>
    public void ShowNumbernookPanel4() => FetchCurrentSubtopic();

    public void DisableNumbernookPanel() => _numbernookPanel.SetActive(false);

    /// <summary>
    /// Needs a BrindleHomeGameScreen that Get can find from this component; without one the call
    /// fails after the hub is already hidden.
    /// </summary>
    public void HideNumbernookAndMenuPanels()
    {
        DisableNumbernookPanel();
        Get<BrindleHomeGameScreen>()!.ShowPanel();
    }

    public bool IsShowing() => _numbernookPanel.IsActiveSelf;

    public Node GetMathPanel() => _numbernookPanel;

    public Sprite? GetAvatarSprite() => _avatarImage.Sprite;

    public int GetGrade() => _grade;

    public void SetPlayerGrade(int grade) => _grade = grade;

    public void DisableAllowEditPlayer() => allowEditPlayer = false;

    private static string Localise(string key) => LocalisationHandler.Localise(key);

    private static void NoteReached() => ReportFrom(BrindleScreenNames.HomeScreenParent, EventName.NumberNook_reached);

    private void ShowTopicTopData()
    {
        _topicsTop.SetActive(true);
        ShowNameAndGrade();
        SetUpAvatarImage();
    }

    private void ShowNameAndGrade()
    {
        _playerNameText.Text = Facade.GetCurrentPlayerName().ToUpperInvariant();
        SetupGrade();
    }

    /// <summary>
    /// The grade is read first, since both labels are made from _grade. Grade 3 gives the localised
    /// word followed by 3, while preschool replaces the number with a name.
    /// </summary>
    private void SetupGrade()
    {
        ReadGrade();
        BrindleHomeGameScreen.Instance.SetPlayerGrade(_playerGradeText, _grade);
        _playerGradeLevelsText.Text = NumberedGrade();
        if (_grade == SchoolGrades.Preschool)
        {
            // With no grades available yet the name is left empty, and the facade is not asked for
            // it.
            var name = Facade.AvailableGrades().Count > 0 ? Facade.GetLocalizedGrade(SchoolGrades.Preschool) : "";
            _playerGradeLevelsText.Text = $"{Localise(GradeKey)}   {name}";

            // The home screen has no name for this grade, and would leave the last player's standing.
            _playerGradeText.Text = name;
        }
    }

    private string NumberedGrade() => $"{Localise(GradeKey)} {_grade.AsText()}";

    /// <summary>
    /// Asks the facade only while the grade is unknown, so a value given through SetPlayerGrade
    /// stands until it is reset.
    /// </summary>
    private void ReadGrade()
    {
        if (_grade == UnknownGrade)
        {
            _grade = Facade.GetCurrentPlayerGrade();
        }
    }
}
