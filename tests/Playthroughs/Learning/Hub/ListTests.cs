/*
 * Walks through the Numbernook lists of topics, levels and subtopics, from opening them to leaving
 * for home, and checks stars, progress bars and remembered choices. OpenLists or OpenHub brings up
 * the screen, and AwaitFigures waits until fetched statistics have reached the rows. The helper
 * properties read titles and stars from the rows present at that moment. SlowTopics holds back an
 * answer so that one fetch can be overtaken by another.
 */
using Brindle.Core;
using Brindle.Core.Entities;
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Playing.HubSteps;
using static Marrowvale.Playing.LearningPlaytest;

namespace Marrowvale.Playthroughs.Learning.Hub;

public sealed class ListTests
{
    /// <summary>
    /// The rows are collected anew on each read, because opening or closing a level changes them;
    /// an index such as Rows[3] is valid just for the list as it stands.
    /// </summary>
    private static BrindleTopic[] Rows => Nook._scrollView.GetAllBelow<BrindleTopic>();

    private static IEnumerable<string> Titles => Rows.Select(row => row.Node["TopicName"].Get<UiLabel>()!.Text);

    private static IEnumerable<int> Stars =>
        Rows.Select(row => row.GetAllBelow<UiImage>().Count(image => image.Name.StartsWith("Star ") && image.Enabled));

    [Fact]
    public void Topics_lead_to_levels_and_subtopics_each_with_their_stars()
    {
        using var play = SignedIn();
        play.OpenLists();
        Assert.Equal(["Start here", "Addition", "Subtraction", "Geometry", "Division"], Titles);
        Assert.Equal([0, 3, 2, 1, 0], Stars);
        Assert.Equal([0, 320, 240, 80, 0], Rows.Select(row => MathF.Round(row.Node["Progress"].UiRect.Width)));

        play.TapUi(Rows[1].Node);
        play.AwaitFigures();
        // The first and last rows are groups, levels 1 to 3 and 7 to 9, and cannot be opened; the
        // single levels between them can.
        Assert.Equal([false, true, true, true, false], Rows.Select(row => row.Get<UiButton>()!.Interactable));
        play.Click("Level 4");
        Assert.Equal(["Level 1 - 3", "Level 4", "Up to ten", "Doubles", "Level 5", "Level 6", "Level 7 - 9"], Titles);
        Assert.Equal([0, 2, 3, 0, 0, 0, 0], Stars);

        // With level 4 open, its subtopics are rows 2 and 3, so this ticks "Doubles".
        play.TapUi(Rows[3].Node["Toggle"]);
        play.Click("Level 4");
        Assert.Equal(5, Rows.Length);
        play.Click("Level 4");
        // Closing level 4 took the list back to five rows and opening it again restored seven; the
        // tick on "Doubles" must survive that.
        Assert.True(Rows[3].GetBelow<UiToggle>()!.IsOn);

        play.Click("PlayButton");
        Assert.Equal("4", StoredSettings.Learning.GetText("SelecteLevelNum"));
        Assert.Contains("NumberNook_okBtnClk", play.Events);
        Assert.True(play.CanTapUi("ChangeTopics"));
    }

    [Theory]
    [InlineData(11, 200, new[] { "Level 1 - 3", "Level 4 - 5", "Level 6", "Level 7 - 9" })]
    [InlineData(20, 380, new[] { "Level 1 - 3", "Level 4 - 5", "Level 6" })]
    public void A_programmer_has_only_the_latest_level_open(int level, float barWidth, string[] levels)
    {
        using var play = SignedIn();
        PlayerManager.Instance.SaveCurrentPlayer(new() { id = "7", Subject = Subject.SubjectType.Programming });
        // The key ends with the player's id, so it must match the player saved just before or the
        // level would not be found.
        StoredSettings.Learning.SetInt("brindle_CurrentProgrammingLevel7", level);
        play.OpenLists();
        Assert.Equal("Addition", Titles.First());

        play.TapUi(Rows[0].Node);
        play.AwaitFigures();
        Assert.Equal(levels, Titles);
        Assert.Equal(barWidth, Nook._levelsTop["Progress"].UiRect.Width, 2);
    }

    [Fact]
    public void A_fetch_that_was_overtaken_changes_nothing()
    {
        using var play = SignedIn();
        play.OpenLists();
        var slow = new SlowTopics();
        Nook.Queries = slow;
        var overtaken = Nook.StartRoutine(Nook.FetchStats());
        // The test waits until the slow query has really begun. Swapping the queries earlier could
        // let the first fetch use the fast ones, and nothing would be overtaken.
        slow.Asked.Wait();
        Nook.Queries = new SampleTopics();
        play.AwaitFigures();

        // The late answer is released after the newer figures are in place. It must be thrown
        // away, so the topics shown afterwards keep the newer stars.
        slow.MayAnswer.Set();
        play.AwaitFetch(overtaken);
        Nook.ShowTopics(true);
        play.Step();
        Assert.Equal([0, 3, 2, 1, 0], Stars);
    }

    [Fact]
    public void With_the_real_queries_nothing_is_listed_and_the_subjects_stay_in_view()
    {
        using var play = SignedIn();
        play.OpenHub();
        // These queries supply no topics here, so the subjects must stay open and usable instead
        // of giving way to an empty list.
        Nook.NewGradeShowTopics();
        play.AwaitFigures();
        Assert.True(play.CanTapUi("Subjects/Ok"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Leaving_the_lists_leads_home_whether_or_not_the_choice_is_saved(bool fails)
    {
        using var play = SignedIn();
        play.OpenLists();
        if (fails)
        {
            play.Break("/player/subtopic", Fault.ServerError);
        }
        Nook.Home();
        play.Run(1);
        // A failed save adds a message and nothing else: in both cases the overlay is gone and the
        // lists are closed.
        Assert.Equal((fails, false, false), (play.ShowsMessage, play.OverlayIsUp, Nook.IsShowing()));
    }

    [Fact]
    public void The_question_panel_waits_for_the_store_and_a_teacher_sees_the_classroom_first()
    {
        using var play = SignedIn();
        StoredSettings.Learning.SetInt("brindle_googleClassroomType", 2);
        Nook.LoadQuestionOnHomeScreen();
        play.Run(1);
        Assert.False(Nook.ParentScreen["Classroom"].IsActiveSelf);

        // The panel held back for a full second because this value was missing; once it is stored,
        // 0.3 seconds must be enough for the classroom to appear.
        StoredSettings.Learning.SetFloat("brindle_baseSaved", 2);
        play.Run(0.3f);
        Assert.True(Nook.ParentScreen["Classroom"].IsActiveSelf);
        Nook.StartRoutine(Nook.SaveQuestionsThenShowNumbernook());
        play.Run(1);
        Assert.True(play.CanTapUi("Subjects/Ok"));
    }

    [Fact]
    public void Of_selectable_subtopics_only_the_last_tapped_is_marked()
    {
        using var play = SignedIn();
        play.OpenHub();
        // The chosen name is set before the rows are made, so that "Row 1" starts out marked and
        // the click has a mark to move.
        BrindleNumberNookUIManager.instance.SubtopicName = "Row 1";
        var rows = Array.ConvertAll([1, 2], AddRow);
        play.Step();
        Assert.Equal([true, false], rows.Select(row => row.image.Enabled));

        play.Click("Row 2");
        Assert.Equal([false, true], rows.Select(row => row.image.Enabled));
        Assert.Contains("NumberNook_SubtopicClk", play.Events);

        static BrindleSelectSubtopicButton AddRow(int number)
        {
            var button = Nook.GetMathPanel().AddPillButton("Row", "", icon: Icon.Tick).At(0, number * 150);
            var row = button.Node.Add(() =>
                new BrindleSelectSubtopicButton
                {
                    subtopicButton = button,
                    image = button.IconImage,
                    subtopicNameText = button.Label,
                }
            );
            // The row's name is what is compared with the chosen subtopic, so it has to be
            // different for each number.
            row.SetData("Addition", 1, number, $"Row {number}");
            return row;
        }
    }

    /// <summary>
    /// Blocks inside the query until the test lets it go. Its answer has Division complete, where
    /// the sample topics give it no stars, so a late answer that slipped through would be seen.
    /// </summary>
    private sealed class SlowTopics : SampleTopics
    {
        public ManualResetEventSlim Asked { get; } = new();

        public ManualResetEventSlim MayAnswer { get; } = new();

        public override List<Operation>? GetOperations(bool includeStats, Player? player)
        {
            // Signalling comes before waiting; the other way round the test and the query would
            // wait for each other for ever.
            Asked.Set();
            MayAnswer.Wait();
            return
            [
                new()
                {
                    LocalisedName = "Division",
                    LevelsCovered = 5,
                    LevelsTotal = 5,
                },
            ];
        }
    }
}
