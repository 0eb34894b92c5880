/*
 * Covers choosing a subject, a topic and a language in the hub, including what happens when a
 * request fails or hangs. The tests steer the services by scripting, breaking or ageing them, and
 * then count the recorded calls to see what was really sent. Going to preschool takes a tap on its
 * entry and then Ok, while the maths entry changes the subject by itself. Several checks rest on
 * that difference.
 */
using Marrowvale.Learning.Hub;
using static Marrowvale.Playing.HubSteps;
using static Marrowvale.Playing.LearningPlaytest;

namespace Marrowvale.Playthroughs.Learning.Hub;

public sealed class SubjectTests
{
    private const string Tree = "/v2/subject/description";
    private const string SubjectChange = "/player/subject";
    /// <summary>
    /// The question mark sets the request for the list apart from the longer player routes, which
    /// go on with a slash.
    /// </summary>
    private const string Players = "/player?";
    /// <summary>
    /// The query part marks the reading of the subtopic; setting it is recognised below by its PUT
    /// method.
    /// </summary>
    private const string CurrentSubtopic = "/player/subtopic?playerId";

    private static BrindleNumberNookUIManager Grid => BrindleNumberNookUIManager.instance;

    [Fact]
    public void A_topic_folds_open_to_its_subtopics_and_ok_without_a_change_sends_nothing()
    {
        using var play = SignedIn(grade: 5, before: _ => Device.Locale = "es-ES");
        play.OpenHub();
        var tiles = Grid.parentTransform.GetAllBelow<BrindleTopicButton>();
        Assert.Equal(Sdk.GetAllTopics(), tiles.Select(tile => tile.topicName));
        Assert.Equal(tiles.Length, tiles.Select(tile => tile.topicImage.Sprite).Distinct().Count());
        // The picture returned for no topic must not appear, so each tile has one chosen for its
        // own topic.
        Assert.DoesNotContain(TopicLooks.Picture(null), tiles.Select(tile => tile.topicImage.Sprite));

        play.Click(tiles[1].topicName);
        Assert.Equal(Sdk.GetSubtopics(tiles[1].sequenceNumber).Values, Rows());
        play.TapUi(tiles[1].topicButton.Node);
        play.Run(0.2f);
        Assert.Empty(Rows());

        play.Click("Subjects/Ok");
        Assert.Equal(0, play.CallsTo(SubjectChange));
        Assert.True(play.CanTapUi("ChangeTopics"));

        // Inactive rows are included, so an empty result means that the rows are gone and not
        // merely hidden. The query runs again at each call.
        IEnumerable<string> Rows() =>
            tiles[1].GetAllBelow<BrindleTopicLevelButton>(includeInactive: true).Select(row => row.topicName);
    }

    [Fact]
    public void The_subject_changes_both_ways_and_is_still_so_at_the_next_start()
    {
        using var play = SignedIn();
        play.OpenHub();
        play.Click("Entries/Preschool");
        play.Click("Subjects/Ok");
        Assert.True(play.CanTapUi("ChangeTopics"));

        play.StartCold();
        play.RunThroughStartUp();
        Assert.Equal("preschool", Sdk.GetCurrentPlayerSubject());
        // Cleared so that the counts below leave out the calls made during start-up.
        play.Web.Calls.Clear();
        play.OpenHub();
        Assert.Equal(0, play.CallsTo(Tree));

        // Ageing the services by a day makes them refuse the next change once.
        play.AgeServices(TimeSpan.FromDays(1));
        play.Click("Entries/Maths");
        Assert.Equal("math", Sdk.GetCurrentPlayerSubject());
        Assert.True(play.CanTapUi("Addition"));
        play.Click("Entries/Preschool");
        play.Click("Entries/Maths");
        // The total also shows that the last two taps sent nothing: preschool was not confirmed
        // with Ok, and maths was already the subject.
        Assert.Equal(2, play.CallsTo(SubjectChange)); // the refused one, and its repeat with a new token
    }

    [Fact]
    public void Ok_for_maths_sets_the_subtopic_even_before_the_players_are_back()
    {
        using var play = SignedIn(subject: "preschool");
        play.OpenHub();
        Nook.SwitchToMathSubject();
        // The request for the players never returns, so the subtopic can only be set if the code
        // does not wait for it.
        play.Break(Players, Fault.Hang);
        play.Click("Subjects/Ok");
        Assert.Contains(play.Web.Calls, call => call.Method == "PUT" && call.Url.Contains("/player/subtopic"));
    }

    [Fact]
    public void A_single_tile_is_not_built_twice()
    {
        using var play = SignedIn();
        play.Web.Answer(Tree, """{"data":[{"topic":"Addition","sequence":0,"subtopic":{}}]}""");
        play.OpenHub();
        // Shows the panel a second time, when the grid already holds its one tile.
        Nook.ShowNumbernookPanel();
        play.Run(0.5f);
        Assert.Single(Grid.parentTransform.Children);
    }

    [Theory]
    [InlineData("math", "/statistics", "", "TopPanel/Parents")]
    [InlineData("math", CurrentSubtopic, "ChangeTopics", "ChangeTopics")]
    [InlineData("math", Tree, "ChangeTopics", "ChangeTopics")]
    [InlineData("math", SubjectChange, "ChangeTopics Entries/Preschool Subjects/Ok", "Subjects/Ok")]
    [InlineData("math", Players, "ChangeTopics Entries/Preschool Subjects/Ok", "Subjects/Ok")]
    [InlineData("preschool", SubjectChange, "ChangeTopics Entries/Maths", "Entries/Maths")]
    [InlineData("preschool", Players, "ChangeTopics Entries/Maths", "Entries/Maths")]
    [InlineData("preschool", CurrentSubtopic, "ChangeTopics Entries/Maths", "ChangeTopics")]
    [InlineData("preschool", Tree, "ChangeTopics Entries/Maths", "ChangeTopics")]
    public void A_failed_request_gives_a_message_and_a_way_on(string subject, string request, string taps, string wayOn)
    {
        using var play = SignedIn(subject: subject);
        play.Break(request, Fault.ServerError);
        play.OpenParentsScreen();
        // Taps are separated by spaces, so a name with a space cannot be used. An empty string
        // gives no taps, for the request that opening the parents' screen sends by itself.
        Array.ForEach(taps.Split(' ', StringSplitOptions.RemoveEmptyEntries), play.Click);
        Assert.True(play.ShowsMessage);
        Assert.False(play.OverlayIsUp);

        play.TapUi(BrindlePopUp.instance.buttonOne.Node);
        play.Run(0.5f);
        play.Mend(request);
        play.Click(wayOn);
        Assert.False(play.ShowsMessage || play.OverlayIsUp);
        // The maths panel must not be left showing with an empty grid, which would give the player
        // nothing to tap.
        Assert.False(Nook.IsShowing() && Nook.mathsPanel.IsActive && Grid.parentTransform.Children.Count == 0);
    }

    [Fact]
    public void The_chosen_flag_goes_into_the_header_and_the_picker_opens_again()
    {
        using var play = SignedIn();
        play.OpenHub();
        play.Click("Language");
        var spanish = Stage.FindAll<FlagIcon>().Single(flag => flag.flagIconConstructor.Code == "es");
        play.TapUi(spanish.Node);
        play.Click("Card/Save");
        // Comes first because two missing sprites would also count as the same.
        Assert.NotNull(spanish.flagSprite);
        Assert.Same(spanish.flagSprite, Grid.GetImage().Sprite);

        play.Click("Language");
        // Icons left over from the first opening would raise this number.
        Assert.Equal(2, Stage.FindAll<FlagIcon>().Length);
    }
}
