/*
 * Checks how lift rides on the practice island are tied to question runs. Two rides are free, and
 * the third starts a run of two questions and is made only when the run is over. That is why the
 * tests ride twice before the ride they examine. Further checks cover the back key, two fingers on
 * the arrows, and the game's sounds, which fall silent during a run.
 */
namespace Marrowvale.Playthroughs.Learning.Runs;

public sealed class FloorRunTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void Whatever_the_services_ask_is_answered_on_its_own_panel_and_earns_the_ride(int grade)
    {
        using var play = LearningPlaytest.SignedInOn(PracticeIsland.World, grade);
        play.RideToFloor(1);
        play.RideToFloor(0);
        play.Tap("UpButton");
        for (var left = 2; left > 0; left--)
        {
            play.AwaitQuestion();
            // The back key must not take the game out of play while a question is up.
            play.Press(Key.Escape);
            Assert.IsType<GamePlayState>(StateManager.Current);
            // Built anew for each question, since the next one may come on a different panel.
            var asked = new AskedQuestion(play).Ready();
            asked.AnswerRight();
            asked.AwaitEnd();
        }

        play.RunUntil(() => play.Floor == 1);
        Assert.Equal([true, true], play.Services.Solutions.Select(sent => sent.IsRight));
    }

    [Fact]
    public void With_a_finger_on_each_arrow_the_one_that_asked_gets_its_ride()
    {
        using var play = LearningPlaytest.SignedInOn(PracticeIsland.World);
        play.ServePlainAnswers();
        // Floor 1 has a floor on either side, so both arrows are usable; the two rides that follow
        // use up the free ones.
        play.JumpToFloor(1);
        play.RideToFloor(0);
        play.RideToFloor(1);
        play.Press("UpButton");
        play.Press("DownButton", finger: 1);
        // One step with both fingers down lets both presses arrive together. Up was pressed first,
        // so the ride must end on floor 2 and not on 0.
        play.Step();
        play.Lift();
        play.Lift(finger: 1);
        play.AwaitQuestion();
        play.Answer("Right");
        play.Answer("Right");
        play.AwaitEndOfRun();
        play.RunUntil(() => play.Floor == 2);
    }

    [Fact]
    public void The_back_key_opens_nothing_behind_the_home_screen()
    {
        using var play = LearningPlaytest.SignedIn(withGame: true);
        play.RunUntil(() => StateManager.Current is IntroState);
        play.Run(2);
        play.Press(Key.Escape);
        play.PressPlay();
        play.Run(1);
        // The earlier key press must not have been kept and acted upon once the game is in front.
        Assert.DoesNotContain("Leave the game?", play.ShownTexts());

        // The same key does open the question now, which proves that the check above looks for the
        // right text.
        play.Press(Key.Escape);
        play.Run(1);
        Assert.Contains("Leave the game?", play.ShownTexts());
    }

    [Fact]
    public void The_third_ride_waits_for_two_questions_and_then_happens_once()
    {
        using var play = LearningPlaytest.SignedInOn(PracticeIsland.World);
        Stage.Build(() => Soundscape.Castle.AddTo(Playtest.View.GetCamera().Node));
        play.ServePlainAnswers();
        play.RideToFloor(1);
        play.RideToFloor(0);
        play.Run(2);
        Assert.False(BrindleUI.uienabled);
        // Copied to a list while the sounds can be heard; a lazy query would be evaluated again
        // later, when they are silent.
        var gameSounds = play.Sounds.Played.Where(play.Sounds.IsAudible).ToList();
        Assert.NotEmpty(gameSounds);

        play.Tap("UpButton");
        play.Run(4);
        Assert.DoesNotContain(gameSounds, play.Sounds.IsAudible);
        Assert.Equal(["Time for some puzzles!", "1", "2"], play.ShownTexts());
        Assert.False(play.ShowsUi("Leave"));

        play.Answer("Wrong", "Wrong", "Right");
        play.Answer("Wrong", "End");
        Assert.False(play.ShowsUi("Quit"));
        play.Run(5);
        Assert.Contains("Well done! Off we go!", play.ShownTexts());
        // The run's closing words are already showing, yet the lift still has not moved.
        Assert.Equal(0, play.Floor);

        play.AwaitEndOfRun();
        // Leaves time for a second, unwanted ride, which would take the lift past floor 1.
        play.Run(10);
        Assert.Equal(1, play.Floor);
        // Attempts holds the wrong tries: two before the right answer, and one before the question
        // was ended unanswered.
        Assert.Equal([(true, 2), (false, 1)], play.Services.Solutions.Select(sent => (sent.IsRight, sent.Attempts)));
        Assert.Contains(gameSounds, play.Sounds.IsAudible);

        play.RideToFloor(2);
        Assert.False(BrindleUI.uienabled);
    }
}
