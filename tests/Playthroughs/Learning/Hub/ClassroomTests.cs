/*
 * Checks the statistics part of the parents' screen: the classroom panel, the ratings and charts,
 * and the labels with server texts. The constructor opens that screen for each test. Replies from
 * the classroom service are imitated by calling the room's receiving methods directly, so the
 * tests decide when courses, students and results arrive, also too early or empty. What the panel
 * then shows or locks is read from its public fields.
 */
using Brindle.Core.Entities.Statistic;
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Hub;
using static Marrowvale.Playing.HubSteps;

namespace Marrowvale.Playthroughs.Learning.Hub;

public sealed class ClassroomTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so none shares this play. The initialiser runs
    /// before the constructor's body, which already needs it.
    /// </summary>
    private readonly LearningPlaytest _play = LearningPlaytest.SignedIn();

    public ClassroomTests() => _play.OpenParentsScreen();

    private static BrindleStatistics Statistics => BrindleStatistics.Instance;

    private static BrindleGoogleClassroom Room => Statistics.Get<BrindleGoogleClassroom>()!;

    public void Dispose() => _play.Dispose();

    [Fact]
    public void A_teacher_picks_a_course_and_a_student_and_the_courses_are_remembered()
    {
        // These courses come before the panel has asked for any and must be dropped: the panel
        // still waits below, and "x" is missing from the list at the end.
        Room.GoogleClassroomCoursesRecieved(new() { ["x"] = "Too early" });
        StoredSettings.Learning.SetInt(BrindleStatistics.ClassroomTypeKey, BrindleStatistics.Teacher);
        Nook.OpenStatistics();
        Assert.True(Room.ClassroomWaitingIndicator.IsActive);

        Room.GoogleClassroomCoursesRecieved(new() { ["a"] = "3 A", ["b"] = "3 B" });
        _play.Run(0.5f);
        _play.Click("3 A");
        Room.GoogleClassroomStudentsRecieved([]);
        Assert.True(Room.NoStudentsFoundText.Node.IsActive);

        // Choosing another course must replace the notice about missing students with the waiting
        // indicator until the new reply comes.
        _play.Click("3 B");
        Assert.Equal("b", Room._selectedClassroomId);
        Assert.True(Room.StudentWaitingIndicator.IsActive);
        Room.GoogleClassroomStudentsRecieved(new() { ["1"] = "Amara" });
        _play.Step();
        _play.Click("Amara");
        Assert.False(Room.AnnounmentToggle.Interactable);
        // Even empty data completes the choice of a student and closes the panel.
        Room.GoogleClassroomStudentDataRecieved([]);
        Assert.False(Room.ClassRoomPanel.IsActive);

        // With a student chosen, opening the statistics no longer brings up the classroom by
        // itself; it has to be opened explicitly, and then lists the earlier courses without a new
        // reply.
        Nook.OpenStatistics();
        Assert.False(Room.ClassRoomPanel.IsActive);
        Room.OpenGoogleClassroomPanel(true);
        _play.Step();
        Assert.Equal(["a", "b"], Room.ClassroomsContent.Children.Select(entry => entry.Name));
    }

    [Theory]
    [InlineData("done", "Announcement Posted")]
    [InlineData(null, "Announcement Failed")]
    public void An_announcement_locks_the_form_until_its_result_which_shows_for_three_seconds(
        string? result,
        string line
    )
    {
        Room.OpenGoogleClassroomPanel(false);
        // A single course is selected without a click, and the id asserted next depends on that.
        Room.GoogleClassroomCoursesRecieved(new() { ["a"] = "The only course" });
        Assert.Equal("a", Room._selectedClassroomId);
        Room.GoogleClassroomStudentsRecieved([]);
        _play.Run(0.5f);
        _play.Click("Tabs/Announcement");
        _play.TypeInto("Form/Body", "Well done");
        _play.Click("Form/Send");
        Assert.False(Room.ShareToGoogleButton.Interactable);

        Room.AnnouncementResponse(result);
        // The two runs lie on either side of three seconds: at 2.9 the line is still there, at 3.1
        // it is gone. The form is emptied and unlocked well before that, after a failure too.
        _play.Run(2.9f);
        Assert.Contains(line, _play.ShownTexts());
        Assert.Equal(("", true), (Room.AnnouncementBodyText.Text, Room.ShareToGoogleButton.Interactable));
        _play.Run(0.2f);
        Assert.DoesNotContain(line, _play.ShownTexts());
    }

    [Fact]
    public void Ratings_follow_the_chosen_skill_and_the_charts_take_what_they_have_room_for()
    {
        Nook.ParentScreen["Ratings"].SetActive(true);
        Statistics.UpdateStatisticsPanelDefault(1);
        _play.Run(0.5f);
        _play.Click("Skills/Good");
        _play.Click("Periods/Quarterly");
        Assert.Equal(BrindleStatistics.TimePeriod.Quarterly, Statistics.TimeP);

        List<SubtopicSummary> results =
        [
            .. new[] { 59.9, 60, 79.9, 80 }.Select(percent => new SubtopicSummary
            {
                LocalisedName = "Standalone",
                CorrectAnswersPercent = percent,
                GradeAnswersPercent = 70,
            }),
        ];
        Statistics.UpdateRatings(results);
        Statistics.StartRoutine(Statistics.UpdateProgressGraph(results));
        Statistics.StartRoutine(Statistics.UpdateQuestionStyleGraph(results));
        _play.Run(0.2f);
        Assert.Equal(["60% / 70%", "79.9% / 70%"], _play.ShownTexts().Where(text => text.Contains("% /")));
        // The progress chart has a column for each of the four results, whatever skill is chosen.
        Assert.Equal(4, Statistics._progressColumnNumbers.Count(label => label.Node.IsActive));
        // All four results carry the same style name and so share the middle point, which is
        // expected at 80, the last value, and not at their average.
        Assert.Equal([0, 80, 0], Statistics._questionStyleGraphSeries1.Points.Select(point => point.Y));

        // Showing the panel afresh must undo the earlier click on Good, in the stored level and in
        // the toggle alike.
        Statistics.UpdateStatisticsPanelDefault(1);
        Assert.Equal((BrindleStatistics.Skill.Strong, true), (Statistics.SkillLevel, Statistics._strongToggle.IsOn));
    }

    [Theory]
    [InlineData("Parents_Help", "Help")]
    [InlineData("No_such_key", "No_such_key")]
    public void A_label_shows_the_servers_text_or_else_its_key(string key, string shown)
    {
        var label = Nook.ParentScreen["Statistics/Totals/Title"];
        label.Add<BrindleGrownUPDynamicText>().UpdateText(key);
        Assert.Equal(shown, label.Get<UiLabel>()!.Text);
    }
}
