/*
 * Plays the home screen from the first signed-in frame to signing out, covering naming, the
 * tutorial, the lists, the balloon, the mascot, notifications and failing requests. Each test
 * starts its own play, usually signed in; the before callback sets stored preferences or prepared
 * web replies, because the screen reads them while it starts up. The tests then tap by node path
 * or text and advance time with Run, Step or RunUntil. Many finish with PressPlay, which shows
 * that the screen is still usable after what was done to it.
 */
using Marrowvale.Learning.Hub;
using Screens = Marrowvale.Learning.Shell.BrindleWebEngageController.Screens;

namespace Marrowvale.Playthroughs.Learning.Home;

public sealed class HomeScreenTests
{
    /// <summary>
    /// Both constants are parts of request addresses, used to count calls and to choose which
    /// request is broken or answered differently.
    /// </summary>
    private const string Questions = "/v2/question";
    private const string Recommendations = "/recommendation/game";

    /// <summary>
    /// The instance is looked up on each use and not kept, because a cold start makes a new screen
    /// and signing out leaves none.
    /// </summary>
    private static BrindleHomeGameScreen Home => BrindleHomeGameScreen.Instance;

    [Fact]
    public void A_new_player_is_named_is_shown_around_and_reaches_the_title()
    {
        using var play = LearningPlaytest.SignedIn(
            withGame: true,
            before: _ =>
            {
                // Removing both keys brings back the naming screen and the tutorial, which this
                // test needs one after the other.
                BrindlePlayerPrefs.DeleteKey([BrindleConstants.AvatarShown, BrindlePlayerPrefs.TutIndex]);
                BrindlePlayerPrefs.SavePrefs(BrindleConstants.DEFAULT_PLAYER, 1);
                // The uneven spacing and the repeated 3 are deliberate input: the interests must
                // still go out in a single request, as counted below.
                BrindlePlayerPrefs.SavePrefs("SelectedInterest", "3, 2,3");
            }
        );
        play.Run(1);
        // Nothing has been typed yet, so this first tap must bring the message about a missing
        // name and leave the naming screen open.
        play.TapUi("That's me!");
        Assert.Contains("Please type a name.", play.ShownTexts());
        LearningPlaytest.Shell.HideErrorPopUp();
        play.Run(1);

        // Child 4 is the fifth avatar, and the same index is expected from the SDK once the name
        // is saved.
        play.TapUi(Home.avatarScroll!.Content.Node.Children[4]);
        play.TypeInto("Card/Name", "Noor");
        play.TapUi("That's me!");
        play.RunUntil(() => play.ShowsUi("Tutorial"));
        Assert.Equal(("Noor", 4), (Home.playerName.Text, LearningPlaytest.Sdk.GetCurrentPlayerAvatarIndex()));
        Assert.Equal(1, play.CallsTo("/player/interest"));
        // The tutorial lies over the home screen, so play must stay out of reach until it has been
        // stepped through.
        Assert.False(play.CanTapUi("Content/Play"));

        var said = new HashSet<string>();
        while (play.ShowsUi("Tutorial"))
        {
            // Add returns false for a text that was already seen, so a tutorial stuck on one step
            // fails here instead of looping for ever.
            Assert.True(said.Add(Home.tutorialManager.PopUpText.Text));
            Assert.Empty(play.ClippedTexts());
            play.TapUi("Tutorial/Next");
        }

        Assert.Equal(6, said.Count);
        play.PressPlay();
        Assert.Equal(1, play.CallsTo(Questions));
        // The questions have to arrive before this button can be tapped, so the test waits for up
        // to 20 seconds rather than a fixed time.
        play.RunUntil(() => play.CanTapUi("Numbernook"), 20);

        play.TapUi("Numbernook");
        play.Run(1);
        Assert.True(BrindleUI.uienabled);
        play.PressPlay();
    }

    [Fact]
    public void The_tutorial_goes_on_where_it_was_left_and_stays_closed()
    {
        // A stored index of 3 must open the tutorial at the hint about the islands, with its
        // cutout over the play button, and not at the beginning.
        using var play = LearningPlaytest.SignedIn(before: _ =>
            BrindlePlayerPrefs.SavePrefs(BrindlePlayerPrefs.TutIndex, 3)
        );
        play.Run(1.5f);
        Assert.Contains("Tap here to sail to the islands!", play.ShownTexts());
        Assert.Equal(Home.PlayButton.Position, Home.tutorialManager.Maskcutout.Node.Position);

        play.TapUi("Tutorial/Close");
        Assert.True(Home.ApplicableForNotification());
        // The cold start shows that closing was stored: a flag held only in memory would be lost
        // and the tutorial would appear again.
        play.StartCold();
        play.RunThroughStartUp();
        play.Run(1);
        Assert.False(play.ShowsUi("Tutorial"));
    }

    [Theory]
    [InlineData("Videos", "Page/Back")]
    [InlineData("Games", "GamesList/Back")]
    public void A_list_asked_for_in_the_first_moment_opens_and_can_be_left(string list, string back)
    {
        using var play = LearningPlaytest.SignedIn();
        // No time is run between signing in and this tap, so it lands while the home screen is
        // still settling.
        play.TapUi(list);
        for (var frames = 0; !play.CanTapUi(back); frames++)
        {
            Assert.InRange(frames, 0, 300);
            // Play is tapped on each frame that allows it while the list is opening, so the list
            // has to win against a competing request. The frame limit turns a list that never
            // opens into a failure.
            if (play.CanTapUi("Content/Play"))
            {
                play.TapUi("Content/Play");
            }
            play.Step();
        }
        play.TapUi(back);
        // Leaving the list must give back the buttons as well as close the page; the button's name
        // is passed on so that a failure tells which one is stuck.
        Assert.All(["Videos", "Games", "Parents"], button => Assert.True(play.CanTapUi(button), button));
        play.PressPlay();
    }

    [Fact]
    public void Nothing_can_be_opened_just_before_the_tutorial()
    {
        using var play = LearningPlaytest.SignedIn(before: _ =>
            BrindlePlayerPrefs.SavePrefs(BrindlePlayerPrefs.TutIndex, 1)
        );
        // The check is made on each frame, because a button that can be tapped for just one frame
        // before the tutorial would be enough to open something underneath it.
        while (!play.ShowsUi("Tutorial"))
        {
            Assert.False(play.CanTapUi("Videos") || play.CanTapUi("Parents") || play.CanTapUi("Content/Play"));
            play.Step();
        }
        play.TapUi("Tutorial/Close");
        // The lock must end with the tutorial, so the videos have to open normally once it is
        // closed.
        play.OpenVideos();
        Assert.True(play.CanTapUi("Page/Back"));
    }

    [Fact]
    public void The_lists_work_after_play_was_pressed_in_the_first_moment()
    {
        using var play = LearningPlaytest.SignedIn();
        play.PressPlay();
        // Play has already led away from the home screen, and this call brings up the Numbernook
        // screen before the games list is tried.
        new Node().Add<ShowNumbernookScript>().DisplayNumbernookScreen();
        play.Run(1);

        play.TapUi("Games");
        play.Run(2);
        Assert.True(play.ShowsUi("GameBg"));
    }

    [Fact]
    public void The_balloon_asks_one_question_and_comes_back_home()
    {
        using var play = LearningPlaytest.SignedIn();
        play.Run(1);
        // The plain answers must be in place before the balloon is tapped, since the tap is what
        // fetches the question.
        play.ServePlainAnswers();
        play.TapUi("Balloon");
        play.Answer("Right");
        play.RunUntil(() => play.CanTapUi("Balloon"), 20);
        play.Step(2);

        // One solution sent shows that the balloon stops after a single question, where the play
        // button would go on.
        Assert.Single(play.Services.Solutions);
        Assert.True(BrindleUI.uienabled);
        Assert.True(Mascots.instance.mascot != null);
    }

    [Fact]
    public void The_owl_answers_a_tap_and_gets_bored()
    {
        using var play = LearningPlaytest.SignedIn();
        play.Run(1);
        play.TapUi("MascotPlace/Mascot");
        Assert.Equal("Owl_Startled", MascotAnimationHandler.currentState);

        // The tap's reaction has to wear off: after 21 seconds without another tap the owl is
        // expected to be thinking.
        play.Run(21);
        Assert.Equal("Owl_Thinking", MascotAnimationHandler.currentState);

        new Node().Add<StopResumeMascotScript>();
        play.Run(25);
        // With an expected value, Single demands exactly one such sound and lets other sounds be
        // in the list.
        Assert.Single(play.Sounds.Played, "PobbleImpatient");
    }

    /// <summary>
    /// Each row breaks the request its button depends on. Math asks for questions, while preschool
    /// asks for the tracing progression, so breaking the wrong one would leave the tap working.
    /// </summary>
    [Theory]
    [InlineData("Content/Play", "math", Questions, nameof(Fault.ServerError))]
    [InlineData("Content/Play", "preschool", "/tracing/progression", nameof(Fault.Garbage))]
    [InlineData("Balloon", "math", Questions, nameof(Fault.Hang))]
    [InlineData("Balloon", "preschool", "/tracing/progression", nameof(Fault.NoConnection))]
    [InlineData("Videos", "math", "/videos?", nameof(Fault.ServerError))]
    [InlineData("Videos", "math", "/videos?", nameof(Fault.Hang))]
    public void A_failed_request_gives_a_message_and_leaves_the_home_screen_whole(
        string button,
        string subject,
        string request,
        string fault
    )
    {
        using var play = LearningPlaytest.SignedIn(subject: subject);
        play.Run(1);
        play.Break(request, Enum.Parse<Fault>(fault));
        play.TapUi(button);
        // The limit of 60 seconds leaves room for the Hang rows, where the message can come only
        // after the game itself stops waiting.
        play.RunUntil(() => play.ShowsMessage, 60);
        play.Run(1);
        Assert.Contains("That did not work. Please try again in a moment.", play.ShownTexts());
        play.TapUi("OK");

        Assert.All(["Videos", "Games", "Balloon", "Parents"], name => Assert.True(play.CanTapUi(name), name));
        Assert.True(Mascots.instance.mascot != null);
        // Once the request works again, play must succeed without a restart, so the failure may
        // not leave a lock or a half-finished fetch behind.
        play.Mend(request);
        play.PressPlay();
    }

    [Fact]
    public void A_name_that_could_not_be_saved_is_asked_for_again()
    {
        using var play = HomePlay.JustOnboarded();
        play.Run(1);
        // Three spaces are not treated like an empty field: they get the message about length,
        // where the untouched field of a new player gets the one asking for a name.
        play.TypeInto("Card/Name", "   ");
        play.TapUi("That's me!");
        play.Run(1);
        Assert.Contains("Please give a name of up to 40 letters.", play.ShownTexts());
        play.TapUi("OK");

        play.Break("/player?", Fault.ServerError);
        play.TypeInto("Card/Name", "Noor");
        play.TapUi("That's me!");
        play.Run(1);
        play.TapUi("OK");

        play.Mend("/player?");
        // The name is not typed again, so this tap succeeds only if the failed save left "Noor" in
        // the field.
        play.TapUi("That's me!");
        play.RunUntil(() => play.ShowsUi("Tutorial"));
        Assert.Equal("Noor", Home.playerName.Text);
    }

    [Fact]
    public void An_account_without_a_player_gets_its_first_on_the_naming_screen()
    {
        // The refusal must be set up before signing in, so that the start finds no player. It is
        // mended before the name is sent, or creating the player would fail too.
        using var play = HomePlay.JustOnboarded(play => play.Web.Answer("/player?", """{"Message":"None"}""", 400));
        play.Mend("/player?");
        play.Run(1);
        play.TypeInto("Card/Name", "Noor");
        play.TapUi("That's me!");
        play.RunUntil(() => play.ShowsUi("Tutorial"));

        Assert.Contains("CreatePlayerSuccess", play.Events);
        Assert.Equal(2, LearningPlaytest.Sdk.PlayersCount());
    }

    [Fact]
    public void Scrolling_is_reported_once_a_visit()
    {
        using var play = LearningPlaytest.SignedIn();
        // The places run from the start, through almost the end, to slightly past it (1.05), so
        // they cover both the scrolled and the reached-end report.
        Vec2[] places = [new(0, 1), new(0.9f, 1), new(1.05f, 0.5f)];
        Array.ForEach(places, Home.KidsScroll);
        Array.ForEach(places, Home.ScrollReactCallBack);
        Array.ForEach(places, Home.ScrollReactRecommendation);
        Assert.All(
            [
                "Homescreen_scroll",
                "PickAvatar_scroll",
                "GameRecomScreen_user_scrolled",
                "GameRecomScreen_user_reached_end",
            ],
            name => Assert.Single(play.Events, name)
        );

        // Coming back from the parent screen begins a new visit, so one more scroll raises the
        // total from one to two.
        Home.BackFromParentScreen();
        Home.KidsScroll(places[1]);
        Assert.Equal(2, play.Events.Count(name => name == "Homescreen_scroll"));
    }

    [Fact]
    public void Play_renews_an_old_token_unnoticed()
    {
        using var play = LearningPlaytest.SignedIn();
        play.Run(1);
        // A day is enough to make the token too old. The question request is therefore made twice,
        // once with the old token and once after the renewal, and no error reaches the player.
        play.AgeServices(TimeSpan.FromDays(1));
        play.PressPlay();

        Assert.Equal(2, play.CallsTo(Questions));
        Assert.NotEmpty(QuestionRuns.Driver.questiondata);
    }

    [Theory]
    [InlineData(0, 0, 3)]
    [InlineData(12, 8, 1)]
    public void The_first_display_ends_with_any_number_of_games_and_no_pictures(int games, int tiles, int requests)
    {
        // With two dollar signs single braces are plain JSON and double ones insert a value, so id
        // 1 gives a game named "g1".
        var list = Enumerable.Range(1, games).Select(id => $$"""{"Id":{{id}},"GameId":"g{{id}}","GameURL":"x"}""");
        using var play = LearningPlaytest.SignedIn(before: play =>
            play.Web.Answer(
                Recommendations,
                $$"""{"current":{"IconURL":"http://127.0.0.1:1/gone.png"},"recommendation":[{{string.Join(',', list)}}]}"""
            )
        );
        play.Run(2);

        Assert.Equal(
            Enumerable.Range(1, tiles).Select(id => $"g{id}"),
            Home.gamesPanel.GetAllBelow<GameIcon>(includeInactive: true).Select(tile => tile.gameName)
        );
        Assert.Equal(requests, play.CallsTo(Recommendations));
        play.PressPlay();
    }

    [Theory]
    [InlineData(Screens.VideoScreen, "What shall we watch?")]
    [InlineData(Screens.GameRecommendation, "More games")]
    [InlineData(Screens.LearningContent, "Time for some puzzles!")]
    [InlineData(Screens.ShopGameScreen, "Films")]
    public void A_notification_opens_its_target_once(Screens target, string text)
    {
        using var play = LearningPlaytest.Cold(play => play.AddFamily());
        // The notification is handed over before the home screen exists, so the shell has to hold
        // it until the screen is initialised and then clear it.
        LearningPlaytest.Shell.WebEngagePushDataAvailable(true);
        LearningPlaytest.Shell.WebEngagePushData(target);
        play.RunUntil(() => Home != null && Home.HomeGameScreenInitialized, 30);
        play.Run(3);

        Assert.Contains(text, play.ShownTexts());
        Assert.False(play.OverlayIsUp || LearningPlaytest.Shell.isPushDataExist);
        // Learning content may fetch questions once and the other targets not at all; a second
        // fetch would mean that the target was opened twice.
        Assert.InRange(play.CallsTo(Questions), 0, 1);
    }

    [Fact]
    public void A_subtopic_that_is_never_in_the_progression_is_given_up()
    {
        using var play = LearningPlaytest.SignedIn();
        Home.FetchingQuestionProgression4();
        // The first fetch uses the normal reply and locks the interface, which shows that this
        // path works before the reply is changed.
        play.RunUntil(() => !BrindleUI.uienabled);

        play.Web.Answer("/player/subtopic?playerId", """{"subtopic_id":"nowhere"}""");
        Home.FetchingQuestionProgression4();
        play.RunUntil(() => play.ShowsMessage);
        // The search for "nowhere" must end with a message after a limited number of requests;
        // without a limit the player would wait for ever.
        Assert.Equal(3, play.CallsTo("/player/subtopic?language"));
    }

    [Fact]
    public void Signing_out_asks_first_and_keeps_the_games_own_settings()
    {
        using var play = LearningPlaytest.SignedIn();
        // This value belongs to the game's own store and must outlive signing out, which clears
        // the learning side.
        StoredSettings.Game.SetInt("Music", 7);
        Home.SignOutBtnClick();
        play.Run(0.5f);
        // Refusing must leave the stored state untouched, so the key is checked here before the
        // second attempt removes it.
        play.TapUi("No");
        Assert.True(BrindlePlayerPrefs.HasKey(BrindleConstants.AvatarShown));

        Home.SignOutBtnClick();
        play.Run(0.5f);
        play.TapUi("Yes");
        play.Step(2);
        // The comparison with null shows that the screen was taken down, not just hidden.
        Assert.True(Home == null);
        Assert.False(BrindlePlayerPrefs.HasKey(BrindleConstants.AvatarShown));
        Assert.Empty(SdkGameManager.Instance.GetAuthTokenFromAppsGroup());
        Assert.Equal(7, StoredSettings.Game.GetInt("Music"));

        // The old list no longer listens.
        HomeGameScreenTweens.ShowVidListEventCall();
        Assert.Equal(0, play.CallsTo("/videos?"));
    }
}
