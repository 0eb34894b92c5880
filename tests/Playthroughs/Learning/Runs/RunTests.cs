/*
 * Plays runs of learning questions from the tap or gate call that starts them to the reward they
 * pay, against simulated time, sounds and web answers. A test starts a run through the screen,
 * Gate or Driver, lets time pass with Play.Run or Play.AwaitQuestion, answers, and waits for the
 * end before it reads Rewards, which lists name and amount in the order paid. Time moves only when
 * a test asks for it, so the seconds given to Play.Run decide which phase of the intro, question
 * or outro the next tap meets.
 */
using Brindle.Core.MathTemplate;
using Marrowvale.Content.Learning;
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Questions;
using Marrowvale.Services.Questions;
using static Marrowvale.Playing.QuestionRuns;

namespace Marrowvale.Playthroughs.Learning.Runs;

public sealed class RunTests : RunFixture
{
    [Fact]
    public void The_gate_lets_two_requests_pass_but_never_one_from_the_balloon()
    {
        // A reward of 0 while the game stays uncovered shows that this request passed without a
        // question.
        Play.TapUi("Compulsory question");
        Assert.Equal([("compulsory", 0f)], Rewards);
        Assert.False(GameIsCovered);

        (BrindleHomeGameScreen.Instance.OrNull() ?? new Node().Add<BrindleHomeGameScreen>()).isLearningButtonCliked =
            true;
        // The balloon's request gets its question at once. COM_FREQ reads 0 straight after the
        // call, before any answer is given.
        Gate.StartCompulsoryQuestions("balloon", 1, 1);
        Assert.Equal(0, BrindlePlayerPrefs.GetIntPrefs("COM_FREQ"));
        Play.Answer("Right");
        Play.AwaitEndOfRun();
        Assert.Equal(("balloon", 1f), Rewards[^1]);
        Assert.True(GameIsCovered);
    }

    [Fact]
    public void A_revive_run_goes_on_until_two_are_right_and_fetches_only_when_the_batch_is_used_up()
    {
        Play.TapUi("Revive questions");
        Play.Answer("Right");
        var panel = Driver.m_templateSceneobject;
        // These five questions end without counting as right, so the run stays at one of two and
        // keeps the same panel. With the right answers before and after them they make the 7
        // distinct questions counted below.
        for (var i = 0; i < 5; i++)
        {
            Play.Answer("End");
        }
        Assert.Same(panel, Driver.m_templateSceneobject);
        Assert.Equal(1, Play.CallsTo(QuestionRoute));

        Play.Answer("Right");
        Play.AwaitEndOfRun();
        Assert.Equal(2, Play.CallsTo(QuestionRoute));
        Assert.Equal(7, Play.Services.Solutions.DistinctBy(sent => sent.QuestionId).Count());
        Assert.Equal([("revive", 1f)], Rewards);
        Assert.Contains("1", Play.ShownTexts());
        Assert.False(GameIsCovered);
    }

    [Fact]
    public void The_mascot_asks_aloud_answers_a_poke_and_loses_patience_only_when_left_alone()
    {
        Driver.StartQuestionWithoutIntroScreen("x", 1);
        Play.AwaitQuestion();
        var voice = Path.GetFileNameWithoutExtension(Driver.currentQuestiondata!.QuestionSound);
        // When the counts are read, the counter sound and the voice have each been heard once,
        // with the tap on Listen included.
        Play.Run(1.6f);
        Play.TapUi("Listen");
        Assert.Equal((1, 1), (Heard("QuestionCounter"), Heard(voice)));
        Assert.Empty(Play.ClippedTexts());

        Play.Run(4);
        Play.TapUi("UpperPanel/Mascot");
        Play.Run(0.3f);
        Assert.Equal("Bluebird_Startled", MascotAnimationHandler.currentState);
        // The poke restarts the mascot's patience: 4 seconds before it and 5.3 after it bring no
        // complaint, though 6.3 seconds after it do. Without the restart the 9.3 seconds would
        // already be too long.
        Play.Run(5);
        Assert.Equal(0, Heard("ImpatientMascot"));
        Play.Run(1);
        Assert.Equal((1, "Bluebird_Idle_ToeTapping"), (Heard("ImpatientMascot"), MascotAnimationHandler.currentState));

        Play.Answer("Hint");
        Play.Run(0.2f);
        Assert.Contains(Play.Sounds.Played, name => name.Contains("solution", StringComparison.OrdinalIgnoreCase));
    }

    [Fact]
    public void A_voice_that_comes_too_late_is_not_spoken_for_the_next_question()
    {
        Driver.fetchQuestiondata(null);
        Play.Step(3);
        var first = Driver.questiondata[0];
        var second = Driver.questiondata[1];
        // With no sound of its own, the second question must show no Listen button, and a voice
        // heard during it could only be the first one's.
        second.QuestionSound = "";
        // The real bytes have to be fetched before the same address is scripted below, so that
        // what arrives late is a playable voice and not a broken one.
        var voice = WebCall.Get(first.QuestionSound).SendAndWait().Bytes;
        Play.Web.Answer(first.QuestionSound, _ => new WebAnswer(200, voice));
        Play.Web.ScriptDelay = 4;
        Driver.StartQuestionWithoutIntroScreen("x", 2);
        Play.Run(5);
        Play.Answer("Right");
        Play.AwaitQuestion();
        Play.Run(2);
        Assert.Same(second, Driver.currentQuestiondata);
        Assert.False(Play.ShowsUi("Listen"));
        Assert.Equal(0, Heard(Path.GetFileNameWithoutExtension(first.QuestionSound)));
    }

    [Theory]
    [InlineData(0.5f)] // before the question is set up
    [InlineData(3.5f)]
    public void Quitting_a_revive_run_pays_nothing_and_leaves_nothing_running(float secondsIntoQuestion)
    {
        var exits = 0;
        Driver.ExitReviveEvent += () => exits++;
        Play.TapUi("Revive questions");
        // The intro takes up the first 6.5 seconds, so the two cases quit 7 and 10 seconds after
        // the tap.
        Play.Run(6.5f + secondsIntoQuestion);
        Play.TapUi("Quit");
        Play.Run(0.4f);
        Assert.Contains("0 of 2 questions done", Play.ShownTexts());
        // No must leave the run going, or the second tap on Quit would have nothing to act on. The
        // exit event is counted over both attempts.
        Play.TapUi("Card/No");
        Play.Run(0.3f);
        Play.TapUi("Quit");
        Play.Run(0.4f);
        Play.TapUi("Card/Yes");

        // Cleared after the quit is confirmed, so that a sound found later must come from
        // something the run left behind.
        Play.Sounds.Played.Clear();
        Play.Run(20);
        Assert.Equal((2, false, false), (exits, GameIsCovered, Driver.record));
        Assert.Empty(Rewards);
        Assert.Empty(Play.Sounds.Played);

        // A new run has to start and take an answer after the quit.
        Play.TapUi("Revive questions");
        Play.Answer("Right");
    }

    [Fact]
    public void A_quit_between_the_last_answer_and_the_outro_still_pays_nothing()
    {
        Gate.StartShopQuestions("shop", 1, 5);
        Play.AwaitQuestion();
        Play.TapUi("Quit");
        Play.Run(0.4f);
        // Gives the right answer straight to the panel while the quit card is open. The run's last
        // question is thus answered before Yes is tapped, and the quit must still win over the
        // reward.
        Driver.m_templateSceneobject!.Get<PlainAnswers>()!.RightAnswer(0);
        Play.TapUi("Card/Yes");
        Play.Run(10);
        Assert.Empty(Rewards);
    }

    [Fact]
    public void An_intro_that_is_left_starts_no_questions()
    {
        Play.TapUi("Revive questions");
        Play.Run(2);
        Play.TapUi("Leave");
        // Long enough to pass the point at which a run that was not left would have fetched its
        // questions.
        Play.Run(10);
        Assert.Equal((0, false), (Play.CallsTo(QuestionRoute), GameIsCovered));
    }

    [Theory]
    [InlineData(1, "1")]
    [InlineData(3, "1 2 3")]
    [InlineData(7, "1 - 7")]
    public void The_balloons_count_the_questions(int questions, string numbers)
    {
        StartCompulsoryRun(questions);
        Play.Run(4);
        var shown = Play.FindUi("Balloons").GetAllBelow<UiLabel>().Select(label => label.Text).ToList();
        // Comparing the number of labels with the plays of the counter sound checks that each
        // label is counted aloud once.
        Assert.Equal((numbers, shown.Count), (string.Join(' ', shown), Heard("QuestionCounter")));
    }

    [Fact]
    public void A_tier_keeps_its_progress_over_a_quit_and_pays_its_own_coins()
    {
        BrindlePlayerPrefs.SavePrefs("BrindleReward-goldsmall", 3);
        Play.TapUi("Open shop");
        Play.Run(0.9f);
        // The tier is on show but cannot be tapped yet after 0.9 seconds; the longer wait below
        // lets it become ready.
        Assert.False(Play.CanTapUi("3 of 5 Questions"));
        Play.Run(10);
        Play.TapUi("3 of 5 Questions");
        Assert.False(Play.CanTapUi("0 of 15 Questions"));
        Play.Answer("Right");
        Play.AwaitQuestion();
        Play.TapUi("Quit");
        Play.Run(0.4f);
        Play.TapUi("Card/Yes");

        Play.Run(2);
        // The stored 3 and the one right answer before the quit make 4. The next right answer
        // fills the tier, which pays 30 and sets its progress back to 0.
        Play.TapUi("4 of 5 Questions");
        Play.Answer("Right");
        Play.AwaitEndOfRun();
        Assert.Equal(0, RewardProgress.Of("goldsmall"));

        // A compulsory run straight after the tier must pay its own 1 and not the tier's 30.
        StartCompulsoryRun(1);
        Play.Answer("Right");
        Play.AwaitEndOfRun();
        Assert.Equal([("goldsmall", 30f), ("compulsory", 1f)], Rewards);
    }

    [Fact]
    public void The_shop_panel_shows_the_tiers_progress_but_its_own_runs_count_apart()
    {
        // The two keys differ only by the hyphen. The first holds the tier's progress, which the
        // panel displays as 2/5 and a bar of 0.4 of the full width. The second counts the panel's
        // own runs: one right answer takes it from 4 to 5, which pays and resets it, while the
        // tier stays at 2.
        BrindlePlayerPrefs.SavePrefs("BrindleReward-goldsmall", 2);
        BrindlePlayerPrefs.SavePrefs("BrindleRewardgoldsmall", 4);
        Play.TapUi("Shop panel");
        Assert.Contains("15 questions", Play.ShownTexts());
        Assert.Equal(CoinTier.BarWidth * 0.4f, Play.FindUi("small/ProgressContainer/Progress").UiRect.Width, 0.1f);
        Play.TapUi("2/5 questions");
        Play.Answer("Right");
        Play.AwaitEndOfRun();
        Assert.Equal([("goldsmall", 30f)], Rewards);
        Assert.Equal(
            (2, 0),
            (RewardProgress.Of("goldsmall"), BrindlePlayerPrefs.GetIntPrefs("BrindleRewardgoldsmall"))
        );
        Play.TapUi("CloseShop");
        Assert.True(Play.CanTapUi("Reset coins"));
    }

    [Fact]
    public void The_trial_screen_plays_a_batch_without_the_services()
    {
        var question = QuestionSamples.Json(new Panel(PlainIdentifier), seed: 0, language: "en");
        // The same question twice makes a batch of two whose text is known beforehand. The scene
        // gets it as a string, and no solution may be sent.
        Stage.Build(() => QuestionSamplesScene.Trial($$"""{"Question":[{{question}},{{question}}]}"""));
        Play.Run(7);
        for (var i = 0; i < 2; i++)
        {
            Play.Run(3.5f);
            Assert.Contains(
                RecordJson.Read<QuestionDataJson>(question).BubbleQuestionText,
                Play.FindUi("Bubble/Question").Get<UiLabel>()!.Text
            );
            Play.TapUi("Buttons/Right");
        }
        Play.Run(2);
        Assert.Contains("Good Job", Play.ShownTexts());
        Assert.Equal(0, Play.CallsTo(SolutionRoute));
    }

    /// <summary>
    /// Three questions give one banner each, starting at 225 degrees; eight give a single banner
    /// with the total, at 270.
    /// </summary>
    [Theory]
    [InlineData(3, "1 2 3", 225)]
    [InlineData(8, "8", 270)]
    public void Star_banners_count_up_to_five_and_else_show_the_total(int questions, string numbers, float angle)
    {
        Stage.Build(() => QuestionSamplesScene.StarBanners<Brindle.IntroOutro.IntroScreenLandscape>(questions));
        Play.RunUntil(() => Brindle.IntroOutro.IntroScreenLandscape.instance.canNext, 8);
        var arc = Stage.Find("CountBanners")!;
        Assert.Equal(numbers, string.Join(' ', arc.GetAllBelow<UiLabel>().Select(label => label.Text)));
        Assert.Equal(angle, arc.Get<UiArc>()!.StartAngle);
    }
}
