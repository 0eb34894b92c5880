/*
 * Decides whether the player's statistics can be shown yet, and fetches the summary for them.
 * StartupdatingStats downloads the figures and then enters ShowStatisticsPanel, which may first
 * open the user or classroom screen. A summary comes either from the statistics interface or from
 * a table kept in _summaryHashtable, and the UpdateStatisticsPanel methods store it and end in
 * SetupSummary. The toggles' handlers share two guard flags with the set-up methods, which move
 * the same toggles from code.
 */
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Hub;

/// <summary>The panel of the parents' screen that shows how the player is getting on.</summary>
public sealed partial class BrindleStatistics : Component
{
    public const string ClassroomTypeKey = "brindle_googleClassroomType";

    /// <summary>The classroom type of a teacher's account.</summary>
    public const int Teacher = 2;

    public static BrindleStatistics Instance = null!;

    public Node _statisticsPanel = null!;
    public UiToggle _weeklyToggle = null!;
    public UiToggle _monthlyToggle = null!;
    public UiToggle _quarterlyToggle = null!;
    public UiToggle _strongToggle = null!;
    public UiToggle _goodToggle = null!;
    public UiToggle _weakToggle = null!;

    // Set while the panel itself moves a toggle, so that it is not taken for the user's choice.
    private bool _dontSetTime;
    private bool _dontSetSkill;
    private Summary? _summary;
    /// <summary>
    /// While this is set, GetSummary(false) works from it instead of asking for the player's own
    /// statistics. Leaving for the hub or loading the default panel clears it.
    /// </summary>
    private JsonTable? _summaryHashtable;
    /// <summary>
    /// Set when the classroom panel has been opened for a teacher, so that later calls go straight
    /// to the statistics.
    /// </summary>
    private bool _googleClassroomTeacherFirstTime;

    /// <summary>
    /// The order must match the toggle array in SetupTimePeriod, because the value is used as its
    /// index.
    /// </summary>
    public enum TimePeriod
    {
        Weekly,
        Monthly,
        Quarterly,
    }

    /// <summary>
    /// The order must match the toggle array in SetupSkill, because the value is used as its index.
    /// </summary>
    public enum Skill
    {
        Strong,
        Good,
        Weak,
    }

    public int Grade { get; set; }

    public TimePeriod TimeP { get; set; }

    public Skill SkillLevel { get; set; }

    public override void OnCreate()
    {
        // The first instance stays in charge. A second one destroys itself and returns before it
        // can replace Instance.
        if (Instance != null)
        {
            EngineLog.Warning($"{nameof(BrindleStatistics)} already exists!");
            Destroy();
            return;
        }

        Instance = this;
    }

    public void ShowStatisticsPanel(int grade, bool signedUp, int googleClassroomType)
    {
        Grade = grade;
        if (!signedUp)
        {
            BrindleUpdateUser.ShowScreen();
        }
        else if (googleClassroomType != Teacher || _googleClassroomTeacherFirstTime)
        {
            FinishedDownloadingStats();
        }
        else
        {
            _googleClassroomTeacherFirstTime = true;
            Get<BrindleGoogleClassroom>()!.OpenGoogleClassroomPanel(false);
        }

        // Runs whichever branch was taken, so the panel is also filled when another screen has
        // been opened.
        UpdateStatisticsPanel(GetSummary(true));
    }

    public void FinishedDownloadingStats()
    {
        // Does nothing until both the statistics and the user's update are finished, so it can be
        // called after either of them.
        if (BrindleNumbernook.Instance.IsStatsDownloaded() && BrindleUpdateUser.GetFinishedUpdatingUser())
        {
            Overlay.ToggleWorkingScreen(false);
            UpdateStatisticsPanel(GetSummary(true));
        }
    }

    public IEnumerator StartupdatingStats()
    {
        var players = PlayerInterface.GetInstance;
        Overlay.ToggleWorkingScreen(true);
        yield return StartRoutine(StatisticInterface.GetInstance.DownloadSubtopicStatistic(players.GetPlayer()));
        // Must be set before ShowStatisticsPanel is called, because FinishedDownloadingStats
        // checks it on the way.
        BrindleUpdateUser.SetFinishedUpdatingUser(true);
        Overlay.ToggleWorkingScreen(false);
        ShowStatisticsPanel(players.GetPlayerGrade(), true, StoredSettings.Learning.GetInt(ClassroomTypeKey));
    }

    public void BackToNumbernook()
    {
        _summaryHashtable = null;
        BrindleNumbernook.Instance.ShowNumbernookPanel();
    }

    /// <summary>
    /// Passing true skips the stored table but does not clear it, so a later call with false uses
    /// it again. The result is an empty summary rather than null when there are no statistics.
    /// </summary>
    public Summary GetSummary(bool newSummary) =>
        _summaryHashtable != null && !newSummary
            ? GetSummaryWithHashtable(_summaryHashtable, Grade, false)
            : StatisticInterface.GetInstance.GetSummary(PlayerInterface.GetInstance.GetPlayerId(), Grade) ?? new();

    public Summary GetSummaryWithHashtable(JsonTable? table, int grade, bool useDefaultGrade)
    {
        // The table is remembered for later calls of GetSummary(false). Passing null here sends
        // those calls back to the player's own statistics.
        _summaryHashtable = table;
        return StatisticInterface.GetInstance.GetSummaryFromHashtable(table, grade, useDefaultGrade) ?? new();
    }

    public void UpdateStatisticsPanel(Summary summary)
    {
        _summary = summary;
        SetupSummary();
    }

    /// <summary>
    /// Unlike UpdateStatisticsPanel, this goes through BasicSetup, which puts the period back to
    /// weekly and the skill back to strong.
    /// </summary>
    public void UpdateStatisticsPanelGoogleClassroom(Summary summary, int grade)
    {
        _summary = summary;
        BasicSetup(grade);
    }

    public void UpdateStatisticsPanelDefault(int grade)
    {
        _summaryHashtable = null;
        _summary = GetSummary(true);
        BasicSetup(grade);
    }

    public void SetupPanel() => SetupSummary();

    /// <summary>
    /// Passes the summary on to the display component, which draws the facade's figures and not the
    /// ones in it.
    /// </summary>
    public void SetupSummary()
    {
        var display = _statisticsPanel.Get<BrindleStatsDisplayCreator>()!;
        display.DisplayStatsSummary(_summary);
        display.DisplayWeeklySummary(_summary);
        display.DisplaySubjectsSummary(_summary);
    }

    public void SetStrong() => SetSkill(_strongToggle, Skill.Strong);

    public void SetGood() => SetSkill(_goodToggle, Skill.Good);

    public void SetWeak() => SetSkill(_weakToggle, Skill.Weak);

    public void SetQuarterly()
    {
        // The handler also does nothing when the toggle goes off, so a guard that is up is kept
        // for the toggle that goes on.
        if (!_quarterlyToggle.IsOn)
        {
            return;
        }

        if (!_dontSetTime)
        {
            TimeP = TimePeriod.Quarterly;
            SetupSummary();
        }

        _dontSetTime = false;
    }

    public void SetWeekly() { }

    public void SetMonthly() { }

    public void TogglePanelActive(bool active) { }

    public void ToggleAllowEditPlayer(bool allowed) { }

    public void Setup() { }

    public void LocalisePanel() { }

    public void SetupRatings() { }

    public void SetupProgressGraph() { }

    public void SetupQuestionStyleGraph() { }

    private static void SwitchOnOnly(int chosen, UiToggle[] toggles, ref bool guard)
    {
        // Has to come before the loop, as moving a toggle may call its handler at once. The guard
        // is raised only if the chosen toggle is off, because one that is already on has no change
        // to report and nothing would lower the guard again.
        guard |= !toggles[chosen].IsOn;
        foreach (var (index, toggle) in toggles.Index())
        {
            toggle.IsOn = index == chosen;
        }
    }

    private void BasicSetup(int grade)
    {
        // The period and the skill are set first, since the two set-up methods below read them to
        // pick a toggle.
        TimeP = TimePeriod.Weekly;
        SkillLevel = Skill.Strong;
        Grade = grade;
        SetupSkill();
        SetupTimePeriod();
        SetupSummary();
    }

    private void SetupSkill() =>
        SwitchOnOnly((int)SkillLevel, [_strongToggle, _goodToggle, _weakToggle], ref _dontSetSkill);

    private void SetupTimePeriod()
    {
        SwitchOnOnly((int)TimeP, [_weeklyToggle, _monthlyToggle, _quarterlyToggle], ref _dontSetTime);

        // The weekly and monthly handlers never lower the guard, which would swallow the user's next choice.
        _dontSetTime = false;
    }

    private void SetSkill(UiToggle toggle, Skill level)
    {
        if (toggle.IsOn)
        {
            // With the guard up, the panel moved the toggle, so the current level is kept and the
            // guard is lowered. The user's next choice then counts.
            SkillLevel = _dontSetSkill ? SkillLevel : level;
            _dontSetSkill = false;
        }
    }
}
