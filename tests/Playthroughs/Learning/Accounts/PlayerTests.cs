/*
 * Plays the making, editing and switching of players, mostly from the parents' screen. SignedIn
 * starts with one player named Ada, while Cold with AddFamily sets up the names a test needs.
 * Creator reaches the one creator panel, for asking whether it is open and for calling entry
 * points that the tests do not press as buttons. Results are read from Sdk, which holds the
 * current player and the player count, and StartCold shows what outlasts a restart.
 */
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Playing.LearningPlaytest;

namespace Marrowvale.Playthroughs.Learning.Accounts;

public sealed class PlayerTests
{
    private static BrindlePlayerCreator Creator => BrindlePlayerCreator.Instance;

    [Fact]
    public void A_new_player_gets_what_the_steppers_show()
    {
        using var play = SignedIn();
        play.OpenParentsScreen();
        play.Click("Add player");
        // No player can be made while the name is empty.
        Assert.False(play.CanTapUi("CreatePlayerButton"));
        // The grades form a ring that runs 100, 0, 1 and on to 5. Starting at 0, Previous gives
        // 100 and then wraps to 5; Next wraps back to 100 and goes on to 0 and 1, the grade the
        // player gets.
        foreach (
            var (step, grade) in new[] { ("Previous", 100), ("Previous", 5), ("Next", 100), ("Next", 0), ("Next", 1) }
        )
        {
            play.TapUi("Grade/" + step);
            Assert.Equal(Sdk.GetLocalizedGrade(grade), Creator.GradeAndNumberText.Text);
        }
        play.Click("Avatar/Previous");
        play.Click("Subject/Next");
        play.Click("Gender/Next");
        Assert.Contains("Girl", play.ShownTexts());
        play.Click("Gender/Next");

        // Differs from the existing Ada only in its capitals and still counts as the same name, so
        // the creator asks first. No leaves one player; Yes makes the second and turns it into the
        // current one.
        play.TypeInto("NicknameField", "ADA");
        play.Click("CreatePlayerButton");
        play.Click("Card/No");
        Assert.Equal(1, Sdk.PlayersCount());
        play.AgeServices(TimeSpan.FromDays(1));
        play.Click("CreatePlayerButton");
        play.Click("Card/Yes");
        play.RunUntil(() => !play.OverlayIsUp);

        var player = Sdk.currentPlayer!;
        Assert.Equal(
            ("ADA", 1, "math", "Jay", "unknown"),
            (player.Nickname, player.Grade, player.Subject, player.AvatarName, player.Gender)
        );
        Assert.Equal(2, Sdk.PlayersCount());
        Assert.False(Creator.IsCreatePlayerPanelActive());
    }

    [Fact]
    public void The_older_yes_makes_a_maths_player_and_the_older_subject_change_fails_with_a_message()
    {
        using var play = SignedIn();
        play.OpenParentsScreen();
        play.Click("Add player");
        play.TypeInto("NicknameField", "Ada");
        // Calls the handler directly instead of answering the question on screen, which the new
        // name would not raise.
        Creator.SameNamePlayerYes();
        play.RunUntil(() => !play.OverlayIsUp);
        Assert.Equal((2, "math"), (Sdk.PlayersCount(), Sdk.currentPlayer!.Subject));

        // This change is expected to end in a message with the creator closed, although no route
        // was broken.
        Creator.ChangeSubjectFromNumbernook(Brindle.Core.Subject.SubjectType.PreSchool, 1);
        play.RunUntil(() => play.ShowsMessage && !play.OverlayIsUp);
        Assert.False(Creator.IsCreatePlayerPanelActive());
    }

    [Fact]
    public void Editing_starts_from_the_player_and_can_be_left_when_saving_fails()
    {
        using var play = SignedIn(grade: 3);
        play.OpenParentsScreen();
        play.Click("ParentScreen/Player");
        // While the player is being edited the back button is missing; it appears once saving has
        // failed, so that the parent is not held on a screen that cannot finish.
        Assert.True(play.ShowsUi("Grade 3") && !play.ShowsUi("CreatePlayerScreen/BackButton"));
        play.TypeInto("NicknameField", "ada");
        play.Break("/v1/player", Fault.Hang);
        play.Click("CreatePlayerButton");
        // The service does not answer at all, so the message comes only when the wait is given up,
        // and the limit of 40 leaves room for that.
        play.RunUntil(() => play.ShowsMessage, 40);
        play.Run(0.5f);
        play.Click("ButtonOne");
        Assert.True(play.CanTapUi("CreatePlayerScreen/BackButton"));

        play.Mend("/v1/player");
        // The new name matches the player's own apart from the capital. It is saved without the
        // question about equal names, and the count stays at one.
        play.Click("CreatePlayerButton");
        Assert.Equal((1, "ada", 3), (Sdk.PlayersCount(), Sdk.GetCurrentPlayerName(), Sdk.GetCurrentPlayerGrade()));
        Assert.True(play.ShowsUi("ada") && !play.OverlayIsUp);
    }

    [Fact]
    public void A_child_who_wipes_the_name_can_still_leave()
    {
        using var play = SignedIn();
        play.TapUi("TopPanel/Player");
        play.Run(0.5f);
        play.TypeInto("NicknameField", "");
        play.Click("Avatar/Next");
        // With the name wiped, the button only closes the panel and the stored name stays Ada.
        play.Click("CreatePlayerButton");
        Assert.False(Creator.IsCreatePlayerPanelActive());
        Assert.Equal("Ada", Sdk.GetCurrentPlayerName());
    }

    [Fact]
    public void The_creator_opens_despite_lists_that_failed_at_the_start_and_values_that_are_in_no_list()
    {
        using var play = SignedIn(before: play => play.Break("/v1/grade", Fault.ServerError));
        // The grades never arrived, so the creator stays shut and shows a message. The second try
        // below succeeds because the list is asked for again when the creator opens.
        Edit(play, grade: 1);
        Assert.False(Creator.IsCreatePlayerPanelActive());
        play.Click("ButtonOne");

        play.Mend("/v1/grade");
        // Neither avatar 17 nor grade -4 is in a list, and the creator has to open all the same
        // with a button that can be pressed.
        Sdk.currentPlayer!.AvatarIndex = 17;
        Edit(play, grade: -4);
        Assert.True(play.CanTapUi("CreatePlayerButton") && play.ShowsUi("Maths"));
    }

    [Fact]
    public void Stepping_in_the_picker_only_stores_the_id_and_a_full_account_takes_no_more()
    {
        // Six players fill an account, which is why a seventh is refused below.
        using var play = Cold(play => play.AddFamily(1, "math", "A1", "B2", "C3", "D4", "E5", "F6"));
        play.RunThroughStartUp();
        play.OpenParentsScreen();
        play.Click("Switch player");
        play.Run(0.5f);
        play.Click("Avatar/Next");
        // Stepping stores the id of the player in view, index 1 and so B2, but A1 stays the
        // current player until Continue is pressed.
        Assert.Equal("A1", Sdk.GetCurrentPlayerName());
        Assert.Equal(Sdk.GetPlayerIDOfIndex(1), BrindlePlayerPrefs.GetIntPrefs(SdkKeys.CurrentPlayerId));

        play.Click("PickPlayerPanel/NewPlayer");
        Assert.Contains("This account has no room for another player.", play.ShownTexts());
        play.Click("ButtonOne");
        play.Click("PickPlayerPanel/Continue");
        Assert.True(play.ShowsUi("B2") && !play.OverlayIsUp);
        Assert.Contains("ParentScreenChangePlayer_success", play.Events);
    }

    [Fact]
    public void A_look_at_another_player_changes_nothing_for_the_one_who_plays()
    {
        using var play = Cold(play => play.AddFamily(1, "math", "Ada", "Ben"));
        play.RunThroughStartUp();
        play.OpenParentsScreen();
        play.Click("Switch player");
        play.Run(0.5f);
        play.Click("Avatar/Next");
        play.Click("PickPlayerCloseButton");

        // Ben was the last one in view when the picker closed, so a change of topics shows whose
        // player is really being edited.
        play.Click("ChangeTopics");
        play.Click("Entries/Preschool");
        play.Click("Subjects/Ok");
        Assert.Equal(("Ada", "preschool"), (Sdk.GetCurrentPlayerName(), Sdk.GetCurrentPlayerSubject()));
        Assert.True(play.ShowsUi("Ada"));

        // Two ways to leave the picker without choosing: its close button, and quitting while it
        // is still open. After either one a restart must bring back Ada, whatever id the stepping
        // had stored. The turn ends on the parents' screen because the next one begins there.
        foreach (var wayOut in (Action[])[() => play.Click("PickPlayerCloseButton"), () => { }])
        {
            play.Click("Switch player");
            play.Run(0.5f);
            play.Click("Avatar/Next");
            wayOut();
            play.StartCold();
            play.RunThroughStartUp();
            Assert.Equal("Ada", Sdk.GetCurrentPlayerName());
            play.OpenParentsScreen();
        }
    }

    [Fact]
    public void Every_name_that_the_services_take_survives_an_edit()
    {
        // W is among the widest letters, so the longest name made of it is a hard case for the
        // labels as well as for saving.
        var name = new string('W', NewPlayerBody.LongestName);
        using var play = Cold(play => play.AddFamily(1, "math", name));
        play.RunThroughStartUp();
        play.OpenParentsScreen();
        play.Click("ParentScreen/Player");
        Assert.Empty(play.ClippedTexts());
        play.Click("CreatePlayerButton");
        play.RunUntil(() => !play.OverlayIsUp);
        Assert.Equal(name, Sdk.GetCurrentPlayerName());
        Assert.False(play.ShowsMessage);
    }

    /// <summary>
    /// Halves go to the even neighbour and not always up: 5.5 becomes 6, 4.5 becomes 4 and -3.5
    /// becomes -4.
    /// </summary>
    [Theory]
    [InlineData(5.5, "6")]
    [InlineData(4.5, "4")]
    [InlineData(-3.5, "-4")]
    public void Half_hours_of_the_time_zone_go_to_the_even_hour(double hours, string sent)
    {
        using var play = Cold();
        Clock.Calendar = new Zone(hours);
        Assert.Equal(sent, NewPlayerBody.ForThisDevice().time_zone);
    }

    /// <summary>
    /// Opens the creator without the screens before it, so that a grade can be passed which no
    /// stepper would offer. The subject is set before the creator starts.
    /// </summary>
    private static void Edit(LearningPlaytest play, int grade)
    {
        Creator.SetSubjectIndex("math");
        Creator.StartCreatingNewPlayer(editingPlayer: true, grade, null, null);
        play.Run(0.5f);
    }

    /// <summary>
    /// Replaces only the zone that the clock reports. The offset may have half hours, but .NET
    /// accepts whole minutes only, within 14 hours of UTC.
    /// </summary>
    private sealed class Zone(double hours) : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone =>
            TimeZoneInfo.CreateCustomTimeZone("Test", TimeSpan.FromHours(hours), "", "");
    }
}
