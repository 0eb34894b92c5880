/*
 * Plays question runs while requests fail, hang, return unusable content or meet an expired token,
 * and checks that the child always gets a way on. Faults are set on Play before the run starts,
 * because the first fetch belongs to the start. AwaitMessage then waits for the error message,
 * from which a test taps either a new try or the way out.
 */
using static Marrowvale.Playing.QuestionRuns;

namespace Marrowvale.Playthroughs.Learning.Runs;

public sealed class RunTroubleTests : RunFixture
{
    [Theory]
    [InlineData(nameof(Fault.NoConnection))]
    [InlineData(nameof(Fault.ServerError))]
    [InlineData(nameof(Fault.Garbage))]
    [InlineData(nameof(Fault.Hang))]
    public void Questions_that_fail_can_be_asked_for_again_and_no_other_request_holds_a_run_up(string faultName)
    {
        var fault = Enum.Parse<Fault>(faultName);
        // Only the question route is mended later, so the run must reach its reward while
        // solutions and media still fail.
        Array.ForEach([QuestionRoute, SolutionRoute, "/media/"], route => Play.Break(route, fault));
        StartCompulsoryRun(1);
        Play.Run(8);
        // After 8 seconds only the hanging request is still waiting; the other faults have been
        // reported already.
        Assert.Equal(fault == Fault.Hang, Play.OverlayIsUp);
        AwaitMessage();

        Play.Mend(QuestionRoute);
        Play.TapUi("Try again");
        Play.AwaitQuestion();
        Assert.False(Play.ShowsUi("Listen"));
        Play.Answer("Right");
        Play.AwaitEndOfRun();
        Assert.Equal([("compulsory", 1f)], Rewards);
    }

    [Theory]
    [InlineData("{}", 200, 1)]
    [InlineData("""{"Question":[{"SdkTemplateIndentifier":"Abacus"}]}""", 200, 1)]
    [InlineData("", 401, 2)]
    public void With_no_questions_to_be_had_the_child_may_go_on(string answer, int status, int requests)
    {
        Play.Web.Answer(QuestionRoute, answer, status);
        StartCompulsoryRun(2);
        AwaitMessage();
        Play.TapUi("Not now");
        Play.Run(8);
        Assert.Equal([("compulsory", 0f)], Rewards);
        // A 401 costs two requests, since the fetch is repeated once; an empty or unknown batch is
        // not asked for again.
        Assert.Equal((requests, false), (Play.CallsTo(QuestionRoute), GameIsCovered));

        Play.TapUi("Revive questions");
        AwaitMessage();
        Play.TapUi("Not now");
        // The count stays at 1 because a revive run without questions pays nothing, not even a 0.
        Assert.Equal((1, false), (Rewards.Count, GameIsCovered));
    }

    [Fact]
    public void Questions_that_their_panel_cannot_show_are_skipped_but_not_for_ever()
    {
        Play.Web.Answer(QuestionRoute, $$"""{"Question":[{"SdkTemplateIndentifier":"{{PlainIdentifier}}"}]}""");
        StartCompulsoryRun(1);
        // Each of the three tries throws once before the message comes.
        Assert.Equal(3, Play.ExpectExceptions(AwaitMessage).Count);
    }

    [Fact]
    public void An_expired_token_is_renewed_for_the_fetch_and_for_the_solution()
    {
        Play.AgeServices(TimeSpan.FromDays(1));
        StartCompulsoryRun(2);
        Play.AwaitQuestion();
        Play.AgeServices(TimeSpan.FromDays(1));
        Play.Answer("Wrong", "Right");
        Play.AwaitQuestion();
        var solution = Assert.Single(Play.Services.Solutions);
        // The first post is refused for its old token and the second is accepted, hence two calls
        // but one stored solution. One wrong answer before the right one gives 1 attempt.
        Assert.Equal((true, 1, 2), (solution.IsRight, solution.Attempts, Play.CallsTo(SolutionRoute)));
    }

    private void AwaitMessage()
    {
        // The limit of 45 leaves room for a hanging request to time out.
        Play.RunUntil(() => Play.ShowsMessage, 45);
        Play.Run(0.5f);
        Assert.Contains("Oh dear!", Play.ShownTexts());
        Assert.False(Play.OverlayIsUp);
    }
}
