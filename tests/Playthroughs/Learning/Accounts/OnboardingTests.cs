/*
 * Plays the pages a new family walks through, from a cold start to its first player, with choices,
 * restarts, failing services and carousels. Tests start with Cold, whose optional setup action
 * breaks a route or stores preferences before the run, and then move on with OnboardUpTo, SignUp
 * or single clicks. StartCold followed by RunThroughStartUp stands for quitting and opening again,
 * so what is checked after it must have been stored. Results are read back from the page name, the
 * current player, the analytics journal and the count of calls to a route.
 */
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Hub;
using static Brindle.OnBoarding.DynamicOnBoardingConstant;
using static Marrowvale.Learning.Shell.BrindlePlayerPrefs;
using static Marrowvale.Playing.LearningPlaytest;

namespace Marrowvale.Playthroughs.Learning.Accounts;

public sealed class OnboardingTests
{
    private static string Page => DynamicOnBoardingManager.Instance.CurrentScreenName;

    [Fact]
    public void A_new_family_gets_from_the_splash_to_the_title_and_next_time_straight_home()
    {
        using var play = Cold(withGame: true);
        play.MoveIn("Mia");
        Assert.Equal(("Mia", 100, "math"), CurrentPlayer());
        play.PressPlay();
        Assert.IsType<IntroState>(StateManager.Current);

        play.StartCold();
        play.RunThroughStartUp();
        Assert.True(play.ShowsUi("Mia") && play.CanTapUi(BrindleHomeGameScreen.Instance.PlayButton.Path));
        Assert.DoesNotContain("GetStarted_reached", play.Events);
    }

    [Fact]
    public void An_older_child_gets_the_grade_of_the_wheel_and_skips_the_subjects_both_ways()
    {
        using var play = Cold();
        play.OnboardUpTo(PICKGRADE);
        play.Click("Balloons");
        play.Run(1);
        // The wheel is dragged 265 units in total, from 140 on one side of its middle to 125 on
        // the other.
        var wheel = play.FindUi("Ages").UiRect.ScreenArea.Center;
        // Not quite three rows up from four: the wheel has to snap to seven.
        ((TestWorld)play).Drag(wheel + new Vec2(0, -140), wheel + new Vec2(0, 125));
        play.Run(1);
        // Size tells the place on the wheel: the row in the middle has 100, its neighbour 75 and
        // the next one 60. Seven at 100 therefore proves that the wheel came to rest on it.
        Assert.Equal(
            [60, 75, 100],
            new[] { "5", "6", "7" }.Select(age => play.FindUi(age).GetBelow<UiLabel>()!.FontSize)
        );
        play.Click("Confirm");
        play.OnboardUpTo(INTEREST);

        // The subjects page lies between these two, and age seven skips it going forward and going
        // back. The same age gives grade 2 at the end.
        play.Click("Page/Continue");
        Assert.Equal(SIGNUPEMAIL, Page);
        play.Click("Page/Back");
        Assert.Equal(INTEREST, Page);
        play.SignUp();
        Assert.Equal(("DefaultPlayer", 2, "math"), CurrentPlayer());
    }

    [Fact]
    public void Choices_are_checked_and_survive_a_restart()
    {
        using var play = Cold();
        play.OnboardUpTo(INTEREST);
        // Animals is already picked when OnboardUpTo arrives here, so this click takes it back and
        // leaves nothing chosen, which is what gets refused.
        play.Click("Animals");
        play.Click("Page/Continue");
        Refused(play, "Pick at least one thing you like.");
        play.Click("Music");
        play.Click("Dragons");
        play.Click("Page/Continue");
        play.Click("Tracing");

        play.StartCold();
        play.RunThroughStartUp();
        // The family had gone on to choose a subject, but it resumes on the interests page with
        // both picks kept. The later "preschool", where other sign-ups end with "math", shows that
        // the choice of Tracing was kept as well.
        Assert.Equal(INTEREST, Page);
        Assert.Equal([2, 5], DynamicOnBoardingManager.Instance.interestIDS.Order());
        play.SignUp();
        Assert.Equal(("DefaultPlayer", 100, "preschool"), CurrentPlayer());
    }

    [Fact]
    public void After_resuming_past_a_skipped_page_the_login_link_returns_to_the_page_in_view()
    {
        // Age eight skips the subjects page, so a start that finds this page stored has to resume
        // beyond it, on the one with the terms. Closing the login must lead back there and not to
        // the stored page.
        using var play = Cold(_ =>
        {
            SavePrefs(BrindleConstants.SELECTEAGE, "8");
            SavePrefs(SAVEDONBOARDINGPANEL, SUBJECTS);
        });
        play.RunThroughStartUp();
        play.Click("Login");
        Assert.False(play.ShowsUi("SignUpEmail/Page"));
        play.Click("SignIn/Close");
        Assert.True(play.CanTapUi("Card/Terms"));
    }

    [Fact]
    public void Nothing_is_sent_without_a_good_address_and_accepted_terms()
    {
        using var play = Cold();
        play.OnboardUpTo(SIGNUPEMAIL);
        // With no address typed, the terms button itself is refused. Once the field is filled, the
        // same button leads to the choice that Decline answers below.
        play.Click("Card/Terms");
        Refused(play, "Please type your e-mail address.");
        play.TypeInto("Card/Email", "Ada@example.org");
        play.Click("Page/Continue");
        Refused(play, "Please check the address, and use small letters only.");

        play.TypeInto("Card/Email", "ada😀@example.org");
        play.Click("Card/Terms");
        play.Click("Decline");
        play.Click("Page/Continue");
        Refused(play, "Please read and accept the terms first.");
        // Counted over the whole test, so none of the refused presses may have reached the
        // service.
        Assert.Equal(0, play.CallsTo("/register"));
    }

    /// <summary>
    /// The two routes recover differently. After a failed registration the message is only closed
    /// and the family presses Continue again, while Retry on a failed player request repeats it by
    /// itself.
    /// </summary>
    [Theory]
    [InlineData("/register", Fault.ServerError, "ButtonOne")]
    [InlineData("/register", Fault.Garbage, "ButtonOne")]
    [InlineData("/v1/player", Fault.NoConnection, "Retry")]
    internal void A_failed_request_is_told_and_can_be_tried_again(string route, Fault fault, string button)
    {
        using var play = Cold(play => play.Break(route, fault));
        play.SignUp();
        Assert.True(play.ShowsMessage && !play.OverlayIsUp);
        play.Mend(route);
        play.Click(button);
        if (route == "/register")
        {
            play.Click("Page/Continue");
        }
        Assert.True(play.CanTapUi("AvatarSelection/Card/Continue"));
    }

    [Fact]
    public void A_family_that_quit_before_its_player_was_made_makes_it_at_the_next_start()
    {
        // Registration succeeds and only the player request fails, so the account exists without a
        // player when the program is started again. The next start has to open the creator and
        // must not show the avatar page of the onboarding.
        using var play = Cold(play => play.Break("/v1/player", Fault.NoConnection));
        play.SignUp();
        play.Mend("/v1/player");
        play.StartCold();
        play.RunThroughStartUp();
        play.Run(1);
        play.TypeInto("NicknameField", "Mia");
        play.Click("CreatePlayerButton");
        play.RunUntil(() => !play.OverlayIsUp);
        Assert.True(play.ShowsUi("Mia") && !play.ShowsMessage && !play.ShowsUi("AvatarSelection"));
    }

    [Fact]
    public void Without_the_configuration_the_family_makes_the_first_player_itself()
    {
        using var play = Cold(play => play.Break("/config", Fault.ServerError));
        play.RunThroughStartUp();
        play.Click("GoOn");
        play.SignUp();
        play.TypeInto("NicknameField", "Mia");
        play.Click("CreatePlayerButton");
        play.RunUntil(() => !play.OverlayIsUp);
        Assert.True(play.ShowsUi("Mia"));
        // A count of one shows that no default player was made beside Mia.
        Assert.Equal(1, Sdk.PlayersCount());
    }

    [Fact]
    public void The_carousels_go_round_once_and_follow_their_dots()
    {
        using var play = Cold();
        play.OnboardUpTo(GETSTARTED);
        play.Click("Login");
        play.Click("SignIn/Close");
        play.Run(15);
        // The first page is reported twice before the row moves on, then one lap ends at page 0.
        // Fifteen seconds pass without a second lap.
        Assert.Equal<object?>(["0", "0", "1", "2", "0"], PagesReported("GetStarted_Carousel_moves"));
        var sea = Stage.Find<GetStartedScrollRect>()!.scrollRect;
        Assert.InRange(sea.HorizontalPosition, 0.6f, 0.9f);
        ((TestWorld)play).Drag(new(100, 500), new(400, 500), rest: 0.5f);
        // After a touch the drifting background has to stay where it was left.
        var held = sea.HorizontalPosition;
        play.Run(2);
        Assert.Equal(held, sea.HorizontalPosition, 0.001f);

        play.OnboardUpTo(SIGNUPEMAIL);
        // The third dot leads to page 2, and dragging to the right then goes back one page, hence
        // the reports 2 and 1.
        play.TapUi(Stage.Find<EmailCarousel>()!.counters[2].Node);
        play.Run(2.5f);
        var middle = play.FindUi("Card/Benefits").UiRect.ScreenArea.Center;
        Assert.Equal(middle.X, play.FindUi("Everything stays on this computer").Position.X, tolerance: 2);
        ((TestWorld)play).Drag(middle + new Vec2(-250, 0), middle + new Vec2(250, 0));
        play.Run(1);
        Assert.Equal<object?>([2, 1], PagesReported("EnterEmail_CarouselScrolled"));
    }

    [Fact]
    public void Without_the_servers_texts_the_first_page_does_not_hang()
    {
        using var play = Cold();
        play.OnboardUpTo(GETSTARTED);
        // With the texts gone, the fetch callback and the carousel are started by hand, and
        // signing up must still get through to one registration.
        Sdk.dynamicJsonLangData!.Clear();
        LearningPlaytest.Shell.GetStartedFetch!("");
        DynamicOnBoardingGetStarted.Current!.Startcorousel();
        play.SignUp();
        Assert.Equal(1, play.CallsTo("/register"));
    }

    private static (string, int, string) CurrentPlayer() =>
        (Sdk.GetCurrentPlayerName(), Sdk.GetCurrentPlayerGrade(), Sdk.GetCurrentPlayerSubject());

    /// <summary>
    /// Gives the page indexes in the order they were reported, as plain objects. The comparison is
    /// therefore strict about type: the first carousel reports strings, the one on the e-mail page
    /// numbers.
    /// </summary>
    private static IEnumerable<object?> PagesReported(string name) =>
        AnalyticsJournal
            .Events.Where(entry => entry.Name == name)
            .Select(entry => entry.Attributes["carousel_screen_index"]);

    /// <summary>
    /// Checks the message and also closes it, so that the next step can press the page again.
    /// </summary>
    private static void Refused(LearningPlaytest play, string message)
    {
        Assert.Contains(message, play.ShownTexts());
        play.Click("Card/Ok");
    }
}
