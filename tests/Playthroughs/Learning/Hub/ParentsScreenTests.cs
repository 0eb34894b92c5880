/*
 * Plays through the parents' screen and the links and account pages around it. Every test opens
 * its own signed-in session, drives it with taps and short runs of time, then checks shown texts,
 * tappable controls, opened addresses or recorded requests. Expected figures come either from the
 * answers that the session has recorded or from a scripted reply. A control that can be tapped
 * serves as proof that nothing covers its screen.
 */
using Marrowvale.Learning.Hub;
using static Marrowvale.Playing.HubSteps;
using static Marrowvale.Playing.LearningPlaytest;

namespace Marrowvale.Playthroughs.Learning.Hub;

public sealed class ParentsScreenTests
{
    /// <summary>
    /// Looked up afresh on each use through the current statistics instance, so a test has to open
    /// the parents' screen before it reads any figures.
    /// </summary>
    private static BrindleStatsDisplayCreator Figures =>
        BrindleStatistics.Instance._statisticsPanel.Get<BrindleStatsDisplayCreator>()!;

    [Fact]
    public void The_screen_opens_only_through_the_gate_and_leads_back_home()
    {
        using var play = SignedIn();
        play.Click("TopPanel/Parents");
        play.Click("Close");
        Assert.False(play.ShowsUi("ParentScreen/Backdrop"));
        // Closing the gate must also keep the request from going out, not just keep the screen
        // hidden.
        Assert.Equal(0, play.CallsTo("/statistics"));

        play.OpenParentsScreen();
        Assert.Contains("Signed in as " + Email, play.ShownTexts());
        Assert.Contains("HomeScreen_parentsReached", play.Events);
        play.Click("ParentScreen/Back");
        Assert.True(play.CanTapUi("Content/Play"));
    }

    [Fact]
    public void The_statistics_match_what_was_answered()
    {
        using var play = SignedIn();
        play.ServePlainAnswers();
        // The first run ends without a right answer and the second is right at once, so the
        // percentage can be neither 0 nor 100.
        AnswerTheBalloon("Wrong", "End");
        AnswerTheBalloon("Right");
        play.OpenParentsScreen();

        var answers = play.Services.Solutions;
        // Only answers that were right with no earlier attempt count. One such answer out of two
        // gives 100.0 * 1 / 2 = 50; the floating-point 100.0 avoids integer division.
        var percent = (int)
            Math.Round(100.0 * answers.Count(answer => answer is { IsRight: true, Attempts: 0 }) / answers.Count);
        Assert.InRange(percent, 1, 99);
        Assert.Equal($"{answers.Count}", Figures._summaryQuestions.Text);
        Assert.Equal($"{percent}%", Figures._summaryPercent.Text);
        // The four bars run from oldest to latest, so answers given just now show up in the last
        // one alone.
        Assert.Equal(["0%", "0%", "0%", $"{percent}%"], Figures._weeklyStats.Select(week => week._percent.Text));
        var bar = Figures._subjectStats[0]._bar;
        // The bar is 4.5 units high for each percent: 50% gives 225.
        Assert.Equal(percent * 4.5f, bar.Rect.Height, 2);
        Assert.Equal(bar.Node.Parent!.UiRect.ScreenArea.Min.Y, bar.Rect.ScreenArea.Min.Y, 1);

        // Waits for the run to end and a little longer, so that the balloon can be tapped again by
        // the next call.
        void AnswerTheBalloon(params string[] buttons)
        {
            play.Click("Balloon");
            play.Answer(buttons);
            play.AwaitEndOfRun();
            play.Run(1);
        }
    }

    [Fact]
    public void The_latest_week_is_the_last_bar_and_a_fifth_has_none()
    {
        using var play = SignedIn();
        // Five weeks are served, one more than there are bars, with the latest week first.
        play.Web.Answer(
            "/statistics",
            """
            {"subjectStat":[{"subject":"math","amount":20,"correct":70},{"subject":"preschool","amount":3,"correct":75}],
             "weekStat":[{"correct":10},{"correct":20},{"correct":30},{"correct":40},{"correct":50}]}
            """
        );
        play.OpenParentsScreen();
        Assert.Equal(["40%", "30%", "20%", "10%"], Figures._weeklyStats.Select(week => week._percent.Text));
        // 23 is the sum 20 + 3. The 72% fits the plain mean of 70 and 75, which is 72.5, and not a
        // mean weighted by amount, which would be about 70.7.
        Assert.Subset(play.ShownTexts().ToHashSet(), new HashSet<string> { "23", "72%", "20 answered", "3 answered" });
    }

    [Fact]
    public void Help_answers_fold_open_and_shut_and_privacy_opens_the_browser()
    {
        using var play = SignedIn();
        play.OpenParentsScreen();
        play.Click("Content/Help");
        // Each word is the stem of three names: the question, its arrow and its answer.
        foreach (var word in new[] { "Help", "Data", "Bug", "MoreBrindle" })
        {
            play.Click(word + "Question");
            Assert.True(play.FindUi(word + "Answer").IsActive);
            Assert.Equal(270, play.FindUi(word + "Question/Arrow").LocalAngles.Z);
            play.Click(word + "Question");
            Assert.False(play.ShowsUi(word + "Answer"));
        }

        play.Click("HelpPage/Card/Close");
        play.Click("Content/Privacy");
        Assert.Equal([play.Services.Root + "/pages/privacy?l=en"], play.OpenedAddresses);
    }

    [Fact]
    public void The_publishers_other_games_lie_behind_the_gate()
    {
        using var play = SignedIn();
        play.Click("KidsContent/Games");
        play.Run(2);
        play.Click("SeeAll(Clone)");
        // Tapping the button only raises the gate; the address may open after the gate is passed,
        // not before.
        Assert.Empty(play.OpenedAddresses);
        play.PassGate();
        Assert.Equal([play.Services.Root + "/pages/games?l=en"], play.OpenedAddresses);
    }

    [Theory]
    [InlineData("ParentScreen/Player", "CreatePlayerButton")]
    [InlineData("Content/ChangePlayer", "PickPlayerCloseButton")]
    [InlineData("Content/AddPlayer", "CreatePlayerScreen/BackButton")]
    [InlineData("Content/Password", "ChangePasswordScreen/Close")]
    public void Each_account_screen_covers_the_parents_screen_until_it_is_left(string button, string wayOut)
    {
        using var play = SignedIn();
        play.OpenParentsScreen();
        play.Click(button);
        play.Run(1);
        // The Privacy button belongs to the parents' screen, so it shows whether that screen is
        // covered, and below whether it is free again.
        Assert.False(play.CanTapUi("Content/Privacy"));

        play.Click(wayOut);
        play.Run(1);
        Assert.True(play.CanTapUi("Content/Privacy"));
    }

    [Fact]
    public void Signing_out_leaves_the_islands_and_the_games_settings()
    {
        using var play = SignedInOn(Worlds.Oakhollow);
        play.SaveNow();
        StoredSettings.Game.SetInt("music", 7);
        var saves = SavedIslands();
        // Without this check, the comparison at the end would also pass if nothing had been saved
        // before or after.
        Assert.NotEmpty(saves);

        BrindleHomeGameScreen.Instance.ShowPanel();
        play.Run(1);
        play.OpenParentsScreen();
        play.Click("SignOut");
        play.Click("Yes");
        play.RunUntil(() => play.CanTapUi("Page/Continue"), 10);

        Assert.True(Nook == null);
        Assert.False(BrindlePlayerPrefs.HasKey(BrindleConstants.AvatarShown));
        Assert.Equal(7, StoredSettings.Game.GetInt("music"));
        Assert.Equal(saves, SavedIslands());

        string[] SavedIslands()
        {
            // Waits for file writes still under way, so that the contents read next are complete.
            BackgroundFiles.Finish();
            // Sorted because the file system promises no order; the result holds the contents, not
            // the names.
            return [.. Directory.GetFiles(play.DataFolder, "keychain-*.dat").Order().Select(File.ReadAllText)];
        }
    }

    [Theory]
    [InlineData("en-US")]
    [InlineData("es-ES")]
    public void No_text_is_clipped_or_left_as_a_key(string locale)
    {
        // The locale is set through the callback that runs before sign-in, so the screens are
        // built in that language from the start.
        using var play = SignedIn(grade: 5, before: _ => Device.Locale = locale);
        play.OpenParentsScreen();
        // The order matters, since each tap needs the screen that the earlier ones left open:
        // HelpQuestion exists only once Help is open, and the help page is closed before
        // ChangeTopics.
        string[] taps =
        [
            "Content/DeleteData",
            "ButtonOne",
            "Content/Help",
            "HelpQuestion",
            "HelpPage/Card/Close",
            "ChangeTopics",
            "Head",
            "Entries/Preschool",
            "Language",
        ];
        foreach (var tap in taps)
        {
            play.Click(tap);
            Assert.Empty(play.ClippedTexts());
            // An underscore is taken as the sign of a text key that was shown instead of its
            // translation, so real texts must not contain one.
            Assert.DoesNotContain(play.ShownTexts(), text => text.Contains('_'));
        }
    }

    [Fact]
    public void Without_a_network_the_home_screen_stays_usable()
    {
        using var play = SignedIn();
        // Cut only after sign-in, which has to reach the services first.
        Network.ForcedReachability = false;
        Nook.ShowParentScreen();
        play.Run(1);
        play.Click("InfoScreen/Layout/CloseButton");
        Assert.True(play.CanTapUi("TopPanel/Parents"));
    }
}
