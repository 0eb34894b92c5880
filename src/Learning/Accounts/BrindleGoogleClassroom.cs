/*
 * Drives the classroom panel as a chain of requests and answers. Opening it lists the courses,
 * choosing one locks the controls and records its id, and the students' arrival unlocks them;
 * choosing a student locks them again until that student's data replaces the panel with the
 * statistics. An announcement follows the same pattern, locked by MakeAnnouncement and released by
 * AnnouncementResponse. The methods that take an answer return at once when the panel is hidden,
 * so a late answer changes nothing.
 */
using Marrowvale.Learning.Hub;

namespace Marrowvale.Learning.Accounts;

/// <summary>Shows a teacher's courses and students as a classroom service hands them over. It fetches nothing itself.</summary>
public sealed class BrindleGoogleClassroom : Component
{
    private const float StatusSeconds = 3;

    public Template GoogleClassroomToggleTemplate = null!;
    public Node ClassRoomPanel = null!;
    public Node ClassroomsContent = null!;
    public Node StudentsContent = null!;
    public Node StudentProgressPanel = null!;
    public Node AnnouncementPanel = null!;
    public UiButton OpenGCButton = null!;
    public UiButton ShareToGoogleButton = null!;
    public UiToggle StudentsToggle = null!;
    public UiToggle AnnounmentToggle = null!;
    public UiInputField AnnouncementTitleText = null!;
    public UiInputField AnnouncementBodyText = null!;
    public UiLabel AnnouncementStatus = null!;
    public UiLabel NoStudentsFoundText = null!;
    public Node ClassroomWaitingIndicator = null!;
    public Node StudentWaitingIndicator = null!;
    public Node NoInternetConnectionPanel = null!;

    /// <summary>The course that the service's requests are about.</summary>
    public string _selectedClassroomId = "";

    /// <summary>
    /// Guards SelectClassroom against repeats. Reopening the panel spawns new toggles, so an entry
    /// from an earlier opening does not match them.
    /// </summary>
    private UiToggle? _lastClickedClassroomToggle;
    /// <summary>
    /// Null until a first answer arrives while the panel is shown. Later openings list these
    /// courses without waiting, and further answers do not replace them.
    /// </summary>
    private Dictionary<string, string>? _courses;

    private bool IsShown => ClassRoomPanel.IsActiveSelf;

    public void OpenGoogleClassroomPanel(bool playSound)
    {
        Clear(ClassroomsContent);
        Clear(StudentsContent);
        AllowTabs(false);
        ShowTabSelectors(false);
        StudentProgressPanel.SetActive(false);
        AnnouncementPanel.SetActive(false);
        OpenGCButton.Node.SetActive(true);
        // The panel must be active before the cached courses are passed on below, because
        // GoogleClassroomCoursesRecieved ignores them while it is hidden.
        ClassRoomPanel.SetActive(true);
        EmptyAnnouncement();
        StudentWaitingIndicator.SetActive(false);
        NoStudentsFoundText.Node.SetActive(false);
        ClassroomWaitingIndicator.SetActive(_courses is null);
        if (_courses is not null)
        {
            GoogleClassroomCoursesRecieved(_courses);
        }
    }

    public void CloseGoogleClassroomPanel()
    {
        BrindleStatistics.Instance.UpdateStatisticsPanelDefault(Family.CurrentPlayerGrade());
        ClassRoomPanel.SetActive(false);
    }

    public void GoogleClassroomCoursesRecieved(Dictionary<string, string> courses)
    {
        if (!IsShown)
        {
            return;
        }

        _courses ??= courses;
        var entries = AddEntries(ClassroomsContent, courses, SelectClassroom);
        ClassroomWaitingIndicator.SetActive(false);
        // Matches exactly one entry. With a single course there is nothing to choose, so it is
        // switched on as a click would do, and its Changed handler leads to SelectClassroom.
        if (entries is [var only])
        {
            only.IsOn = true;
        }
    }

    public void SelectClassroom(UiToggle classroomToggle, string classroomId, string classroomName)
    {
        // The entry that its group switches off calls too.
        if (classroomToggle == _lastClickedClassroomToggle)
        {
            return;
        }

        // Stored before anything else changes, so that further calls from this same toggle stop at
        // the check above.
        _lastClickedClassroomToggle = classroomToggle;
        Clear(StudentsContent);
        // Keeps a second course from being chosen while the first one's students are awaited.
        // GoogleClassroomStudentsRecieved lifts the lock.
        AllowCoursesAndTabs(false);
        NoStudentsFoundText.Node.SetActive(false);
        StudentWaitingIndicator.SetActive(true);
        _selectedClassroomId = classroomId;
    }

    public void GoogleClassroomStudentsRecieved(Dictionary<string, string> students)
    {
        if (!IsShown)
        {
            return;
        }

        AllowCoursesAndTabs(true);
        ToogleStudentPanel(true);
        ShowTabSelectors(true);
        // Brings the selector into step with the student tab, which may have been left on
        // announcements by the previous course.
        StudentsToggle.IsOn = true;
        StudentWaitingIndicator.SetActive(false);
        AddEntries(StudentsContent, students, (_, id, name) => SelectStudent(id, name));
        // An empty answer still unlocks the panel and shows the tabs, with this text in place of
        // entries.
        NoStudentsFoundText.Node.SetActive(students.Count == 0);
    }

    public void SelectStudent(string studentId, string studentName)
    {
        // These locks are not lifted here: the student's data hides the panel, the next opening
        // rebuilds the entries, and the next list of students frees the tab selectors.
        AllowEntries(ClassroomsContent, false);
        AllowEntries(StudentsContent, false);
        StudentsToggle.Interactable = AnnounmentToggle.Interactable = false;
    }

    public void GoogleClassroomStudentDataRecieved(JsonTable data)
    {
        if (!IsShown)
        {
            return;
        }

        var summary = BrindleStatistics.Instance.GetSummaryWithHashtable(data, 0, true);
        BrindleStatistics.Instance.UpdateStatisticsPanelGoogleClassroom(summary, summary.Grade);
        ClassRoomPanel.SetActive(false);
    }

    public void ToogleStudentPanel(bool value) => ShowTabIf(value, StudentProgressPanel, AnnouncementPanel);

    public void ToogleAnnouncementPanel(bool value) => ShowTabIf(value, AnnouncementPanel, StudentProgressPanel);

    /// <summary>
    /// Holds the course entries and the tabs, including the title and body fields, until
    /// AnnouncementResponse frees them.
    /// </summary>
    public void MakeAnnouncement() => AllowCoursesAndTabs(false);

    /// <summary>The result is absent when the posting failed.</summary>
    public void AnnouncementResponse(object? result)
    {
        if (!IsShown)
        {
            return;
        }

        AllowCoursesAndTabs(true);
        EmptyAnnouncement();
        AnnouncementStatus.Text = result is null ? "Announcement Failed" : "Announcement Posted";
        StartRoutine(ShowStatusForAWhile());
    }

    public bool HasInternetConnection() => Network.IsReachable;

    public void CloseInternetConnectionWarning() => NoInternetConnectionPanel.SetActive(false);

    /// <summary>
    /// Walks a snapshot, since destroying entries alters the list's own children.
    /// </summary>
    private static void Clear(Node list) => Array.ForEach(list.ChildrenSnapshot(), entry => entry.Destroy());

    private static void AllowEntries(Node list, bool allowed) =>
        Array.ForEach(list.GetAllBelow<UiToggle>(includeInactive: true), entry => entry.Interactable = allowed);

    /// <summary>
    /// Acts only on true. When the user moves from one tab to the other, the toggle going off
    /// passes false and is ignored, and the one going on swaps both panels.
    /// </summary>
    private static void ShowTabIf(bool chosen, Node tab, Node other)
    {
        if (chosen)
        {
            tab.SetActive(true);
            other.SetActive(false);
        }
    }

    /// <summary>
    /// Spawns one toggle per pair, with the id as key and the name as value, and returns them so
    /// that the caller can count them. An empty dictionary gives an empty list.
    /// </summary>
    private List<UiToggle> AddEntries(
        Node list,
        Dictionary<string, string> namesById,
        Action<UiToggle, string, string> changed
    )
    {
        List<UiToggle> entries = [];
        foreach (var (id, name) in namesById)
        {
            var toggle = GoogleClassroomToggleTemplate.Spawn(list).Get<UiToggle>()!;
            toggle.Node.Name = id;
            toggle.GetBelow<UiLabel>(includeInactive: true)!.Text = name;
            toggle.Group = list.Get<UiToggleGroup>();
            // Subscribed after the name, label and group are set. The loop variables are new for
            // each pair, so each handler keeps its own id and name.
            toggle.Changed.Add(_ => changed(toggle, id, name));
            entries.Add(toggle);
        }

        return entries;
    }

    private void AllowCoursesAndTabs(bool allowed)
    {
        AllowEntries(ClassroomsContent, allowed);
        AllowTabs(allowed);
    }

    private void AllowTabs(bool allowed) =>
        Array.ForEach<UiControl>(
            [ShareToGoogleButton, AnnouncementTitleText, AnnouncementBodyText, StudentsToggle, AnnounmentToggle],
            control => control.Interactable = allowed
        );

    private void ShowTabSelectors(bool shown)
    {
        StudentsToggle.Node.SetActive(shown);
        AnnounmentToggle.Node.SetActive(shown);
    }

    private void EmptyAnnouncement() => AnnouncementTitleText.Text = AnnouncementBodyText.Text = "";

    private IEnumerator ShowStatusForAWhile()
    {
        AnnouncementStatus.Node.SetActive(true);
        yield return Wait.Seconds(StatusSeconds);
        AnnouncementStatus.Node.SetActive(false);
    }
}
