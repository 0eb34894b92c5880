/*
 * Exercises the older way of running questions by calling the reward system and the question
 * driver directly instead of tapping through a run. The fixture supplies the signed-in session,
 * the Gate and Driver objects under test, and a list of the rewards paid out. Tests that reach the
 * end panel build one first, because the reward system writes its title, icon and progress there.
 * The rest look at subtopic changes, loading of questions and text sizes.
 */
using Brindle.Core.Entities.Questions;
using Marrowvale.Content.Learning;
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Playing.QuestionRuns;

namespace Marrowvale.Playthroughs.Learning.Runs;

public sealed class OlderCycleTests : RunFixture
{
    [Theory]
    [InlineData(false, false, "Amazing!", 4)]
    [InlineData(true, false, "Let's play!", 4)]
    [InlineData(false, true, "+ coins", 4)]
    public void The_older_run_ends_on_a_panel_of_its_kind_and_pays_by_right_answers(
        bool single,
        bool fixedReward,
        string title,
        float paid
    )
    {
        var rewards = WithEndPanel();
        rewards._singleQuestions = single;
        rewards._fixedReward = fixedReward;
        rewards._rewardId = "old";
        BrindleRewardSystem._questionsToAnswer = 2;
        BrindleRewardSystem._questionCurrencyValue = 2;
        List<bool> reported = [];
        BrindleRewardSystem.QuestionAnsweredEvent += (_, right) => reported.Add(right);

        // Two of the three answers are right and each is worth 2, hence the 4 that is shown and
        // later paid. The wrong answer is reported but adds nothing.
        rewards.AnsweredQuestion(true, finished: true);
        rewards.AnsweredQuestion(false, finished: true);
        rewards.AnsweredQuestion(true, finished: true);
        Assert.Equal([true, false, true], reported);
        // The stored count is kept under the reward's id only for a fixed reward; the other kinds
        // read 0 here.
        Assert.Equal(
            (fixedReward ? 2 : 0, "+    4"),
            (rewards.GetQuestionsAnswered("old"), rewards.GetCollectedText(true))
        );

        rewards.GoToNextQuestion();
        // The next step leads to the end panel, whose title depends on the kind of run.
        Assert.Equal(title, rewards._titleTextEndPanel.Text);
        Assert.Contains("100%", Play.ShownTexts());
        rewards.AllQuestionsCompleted();
        // Paid on completion, exactly once; the stored count then starts again from 0.
        Assert.Equal([("old", paid)], Rewards);
        Assert.Equal(0, rewards.GetQuestionsAnswered("old"));
    }

    [Fact]
    public void A_shop_run_that_is_given_up_before_its_end_panel_pays_nothing()
    {
        var rewards = WithEndPanel();
        rewards._fixedReward = true;
        // A right answer has been given, so there is something that could wrongly be paid when the
        // run is cancelled.
        rewards.AnsweredQuestion(true, finished: false);
        rewards.ConfirmCancelButton();
        Assert.Empty(Rewards);
    }

    [Fact]
    public void Wrong_answers_in_one_subtopic_move_the_player_on()
    {
        Driver.HandleConsecutiveNumber("", new Question { subtopicId = "a" });
        // The previous subtopic differs from the new question's in both calls, so the count stands
        // at 1 and does not add up to 2.
        Driver.HandleConsecutiveNumber("a", new Question { subtopicId = "b" });
        Assert.Equal((1, false), (Driver.consecutiveWrongAnswer, Driver.WillSubtopicChange));

        Driver.HaveToChangeSubtopicOrGrade(99);
        // Deciding on the change clears the count, so wrong answers in the old subtopic do not
        // weigh on the new one.
        Assert.Equal((0, true), (Driver.consecutiveWrongAnswer, Driver.WillSubtopicChange));
        Play.RunUntil(() => Play.OverlayIsUp, 1);
        // The waiting overlay has to come up and go away again by itself.
        Play.RunUntil(() => !Play.OverlayIsUp, 2);
        Assert.Equal(1, Play.CallsTo(SolutionRoute));
        Assert.Contains(Play.Logged, entry => entry.Message.StartsWith("NEW SUBTOPIC", StringComparison.Ordinal));
    }

    [Fact]
    public void The_older_cycle_takes_the_waiting_question_which_the_maths_driver_cannot_show()
    {
        // Placed as the next question before two others are loaded, to show that the waiting one
        // is taken first.
        var waiting = Driver.NextQuestion = new();
        LearningPlaytest.Sdk.OnSuccessEntities("""{"qList":[{},{}]}""", SdkEntities.QUESTIONS);
        var failures = Play.ExpectExceptions(Gate.StartQuestions);
        Assert.IsType<NotSupportedException>(Assert.Single(failures));
        // The waiting question has already moved from next to current when the exception comes, so
        // the failure does not put it back.
        Assert.Equal((waiting, null), (Driver.CurrentQuestion, Driver.NextQuestion));
    }

    [Fact]
    public void A_batch_can_be_posted_for_directly()
    {
        var isDone = false;
        Play.Web.Answer("/direct", """{"Question":[{"QuestionID":"q1"}]}""");
        // The routine reports its end through the callback, and the questions it received are then
        // in the driver's questiondata.
        Driver.StartRoutine(Driver.postRequest(Play.Services.Root + "/direct", "{}", () => isDone = true));
        Play.RunUntil(() => isDone, 1);
        Assert.Equal("q1", Assert.Single(Driver.questiondata).QuestionID);
    }

    [Theory]
    [InlineData("12", "345", 75)]
    [InlineData("12", "two rectangle now", 42)]
    public void Answers_share_the_size_of_the_longest_text_or_word(string first, string second, float size)
    {
        UiLabel[] labels = [Ui.Root.AddHeading("A", first), Ui.Root.AddHeading("B", second)];
        Driver.StartRoutine(Driver.SetAnswerTextSize(labels));
        // No step is run in between, so the sizes must be set by the time StartRoutine returns.
        Assert.All(labels, label => Assert.Equal(size, label.FontSize));
    }

    /// <summary>
    /// Builds the least end panel that the reward system can fill. Icon, bubble and title are
    /// handed over through fields, whereas the bar and its text can be found only by their names
    /// and place under the panel, so those names must stay as they are.
    /// </summary>
    private static BrindleRewardSystemMath WithEndPanel()
    {
        var rewards = (BrindleRewardSystemMath)Gate;
        var panel = rewards._endPanel = Ui.Canvas("EndPanel", LearningOrder.Questions).Hidden().Node;
        var progress = panel.AddBox("AvatarPanel").AddBox("ProgressContainer");
        progress.AddBox("Progress").Node.Add<UiClip>().AddImage("Bar");
        progress.AddHeading("ProgressText", "");
        rewards._questionIconImageEndPanel = panel.AddImage("Icon");
        rewards._speechbubbleTextEndPanel = panel.AddHeading("Bubble", "");
        rewards._titleTextEndPanel = panel.AddHeading("Title", "");
        return rewards;
    }
}
