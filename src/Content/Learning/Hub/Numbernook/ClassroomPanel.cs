/*
 * Builds the classroom dialog and fills the fields of a BrindleGoogleClassroom, which it adds to
 * the node of the given statistics. The courses and students are not made here: the component gets
 * two empty lists and one entry template for them. On the right, the student list and the
 * announcement form share one place, and two tabs report to the component which of them is wanted.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Hub;
using static Marrowvale.Content.Learning.HubArt;

namespace Marrowvale.Content.Learning;

/// <summary>A teacher's courses on the left, and on the right a course's students or a note to them.</summary>
internal static class ClassroomPanel
{
    /// <summary>
    /// The centre of all that stands on the right. The wells there are 1000 wide and so begin at
    /// 340 - 500 = -160, while the courses end at -520 + 320 = -200, which leaves a gap of 40.
    /// </summary>
    private const float TabX = 340;

    public static void Add(Node screen, BrindleStatistics statistics)
    {
        var room = statistics.Node.Add<BrindleGoogleClassroom>();
        var dialog = screen.AddDialog("Classroom", Text("Classroom"), 1800, 1000);
        var card = dialog.Card;
        // The component sits on the statistics node and not in this dialog, so hiding the dialog
        // does not switch it off.
        room.ClassRoomPanel = dialog.Node.Hidden();
        room.GoogleClassroomToggleTemplate = new("Entry", Entry);
        dialog.Close.OnClick(room.CloseGoogleClassroomPanel);

        room.ClassroomsContent = AddList(card.AddWell("Courses", 640, 680).At(-520, 40));
        room.ClassroomWaitingIndicator = card.AddSpinner("CoursesAwaited").At(-520, 40).Node;
        room.OpenGCButton = card.AddPillButton("Open", Text("OpenClassroom"), Tone.Blue, 640, Icon.School)
            .At(-520, -390);

        var tabs = card.AddRow("Tabs").At(TabX, 325).Node.Add<UiToggleGroup>();
        room.StudentsToggle = AddTab(tabs, "Students", room.ToogleStudentPanel);
        room.AnnounmentToggle = AddTab(tabs, "Announcement", room.ToogleAnnouncementPanel);

        var students = card.AddWell("StudentList", 1000, 690).At(TabX, -105);
        room.StudentProgressPanel = students.Node;
        room.StudentsContent = AddList(students);
        room.NoStudentsFoundText = students.AddLabel("None", Text("NoStudents"), 880, 140);
        room.StudentWaitingIndicator = card.AddSpinner("StudentsAwaited").At(TabX, 40).Node;
        AddAnnouncement(card, room);

        // The warning is a child of the dialog's node, added after the card, so it lies over the
        // card and disappears with the dialog.
        var warning = dialog.Node.AddDialog("NoConnection", Key("Home_Trouble_Header"), 1100, 480);
        warning.Card.AddLabel("Text", Key("Home_Trouble_NoAnswer"), 940, 260).At(0, -30);
        warning.Close.OnClick(room.CloseInternetConnectionWarning);
        room.NoInternetConnectionPanel = warning.Node.Hidden();
    }

    /// <summary>
    /// The list is a little smaller than its well: 640 by 680 gives 630 by 660. The toggle group
    /// sits on the content node that is returned, and lets no entry be chosen.
    /// </summary>
    private static Node AddList(UiImage well)
    {
        var content = well.AddScrollList("List", well.Rect.Width - 10, well.Rect.Height - 20).Content;
        content.Get<UiStack>()!.Alignment = Alignment.Top;
        return content.Node.Add(() => new UiToggleGroup { AllowsNone = true }).Node;
    }

    private static Node Entry()
    {
        var entry = Ui.Root.AddChoice("Entry", 500, 124);
        // Rich text is off, so a name that contains tags is shown as it was written.
        entry.AddCaption("", 44).RichText = false;
        return entry.Node;
    }

    /// <summary>
    /// The handler gets the toggle's new value, so it is called for the tab that goes off as well
    /// as for the one that comes on.
    /// </summary>
    private static UiToggle AddTab(UiToggleGroup tabs, string name, Action<bool> changed)
    {
        var tab = tabs.AddChoice(name, 484, 110, tabs);
        tab.AddCaption(Text(name), 44);
        tab.Changed.Bind(changed);
        return tab;
    }

    private static void AddAnnouncement(UiImage card, BrindleGoogleClassroom room)
    {
        var form = card.AddWell("Form", 1000, 690).At(TabX, -105);
        room.AnnouncementPanel = form.Node;
        room.AnnouncementTitleText = form.AddField("Heading", Text("AnnouncementTitle")).At(0, 230);
        room.AnnouncementBodyText = form.AddField("Body", Text("AnnouncementBody")).At(0, 70);
        room.AnnouncementStatus = form.AddLabel("Status", "", 880, 70).At(0, -70).Hidden();
        room.ShareToGoogleButton = form.AddPillButton("Send", Text("Send")).At(0, -220).OnClick(room.MakeAnnouncement);
    }
}
