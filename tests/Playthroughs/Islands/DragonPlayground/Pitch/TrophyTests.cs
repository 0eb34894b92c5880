/*
 * Follows the winner's cup from the last goal until somebody takes it or it disappears, and checks
 * what a loaded score and the cleaning hand do. Win lowers the limit so that one goal ends the
 * game, and the cup then appears on the scoreboard's creator. Taking the cup or leaving it both
 * lead to a score of 0 to 0 and the ball's return.
 */
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Playthroughs.Islands.DragonPlayground.Pitch;

public class TrophyTests
{
    /// <summary>
    /// Cups on the island before any win. An untaken prize must bring the count back to this.
    /// </summary>
    private const int CupsAtFirst = 2;

    [Fact]
    public void The_winner_takes_the_cup_and_keeps_it_with_its_sticker()
    {
        using var play = PitchPlay.Start();
        // From 7 the cup gets sticker 2 and the creator moves on to 8, so the cup's index is not
        // simply the creator's counter.
        play.Board.m_Creator.m_StickerIndex = 7;
        play.Win();
        var cup = play.CupOnShow!;
        // The name outlives the reload and finds the same cup again, which the node held here need
        // not.
        var id = cup.Name;
        var balloons = cup.Get<RovidavCupBaloons>()!.m_BaloonsRoot;
        // A goal after the win must not count: the score stays at 0 to 1 while the ball is in
        // Exit.
        play.Board.AddGoal(right: false);
        play.Run(3);
        Assert.Equal(("Exit", (0, 1)), (play.Ball.State, play.Score));

        play.Drag(cup, onto: play.Home + new Vec2(0, -4));
        Assert.Equal((0, 0), play.Score);
        play.Run(9);
        Assert.All(balloons, balloon => Assert.False(balloon.IsActive));
        play.WaitForBall();
        Assert.True(play.CanTouch(play.Ball));

        play.LeaveAndComeBack();
        Assert.Equal(2, play.Find(id).Get<RovidavCupStickers>()!.m_Index);
        Assert.False(play.Find(id).Get<RovidavCupAnimator>()!.m_CupRays.IsActive);
        Assert.Equal(8, play.Board.m_Creator.m_StickerIndex);
    }

    [Theory]
    [InlineData("wait")]
    [InlineData("save")]
    [InlineData("upstairs")]
    [InlineData("upstairs at once")]
    public void A_cup_that_nobody_takes_goes_and_a_new_game_begins(string ending)
    {
        using var play = PitchPlay.Start();
        play.Win();
        // 0.2 seconds interrupt the celebration right at its start, 3 come well into it, and 12
        // let it run out undisturbed.
        play.Run(
            ending switch
            {
                "wait" => 12,
                "upstairs at once" => 0.2f,
                _ => 3,
            }
        );
        if (ending == "save")
        {
            play.LeaveAndComeBack();
        }
        else if (ending != "wait")
        {
            play.GoUpAndBack();
        }

        play.Run(2);
        play.WaitForBall();
        Assert.Equal((CupsAtFirst, (0, 0), 0), (play.Count("WinnersCup"), play.Score, play.DigitShownRight));
        // Proves that the new game is playable and not merely reset.
        play.ScoreOnTheRight();
    }

    [Fact]
    public void A_loaded_game_can_still_be_won_unless_the_cards_would_run_out()
    {
        using var play = PitchPlay.Start();
        play.Board.ApplyState(new DoubleIntMicroSaveData { Value1 = 3, Value2 = 7 });
        // The limit is raised to one above the higher score: 7 gives 8.
        Assert.Equal((8, 7), (play.Board.m_Maximum, play.DigitShownRight));
        // One above 9 would need a digit that the cards lack, so the score starts again at 0 to 0.
        play.Board.ApplyState(new DoubleIntMicroSaveData { Value1 = 9 });
        Assert.Equal((0, 0), play.Score);
    }

    [Fact]
    public void The_cleaning_hand_foams_only_while_it_is_rubbed_over_something()
    {
        using var play = PitchPlay.Start();
        var foam = play.Find("CleaningHand").Get<RovidavCleanHand>()!.m_Particles[0];
        // Brings the hand's foam to the place, then makes a quick rub of 40 screen units and reads
        // the emitter while the movement is fresh.
        bool FoamsWhenRubbedAt(Vec2 place)
        {
            play.MoveTo(place, by: "Foam");
            play.FingerMove(play.FingerPosition() + Vec2.Right * 40, 0.07f);
            return foam.Emitting;
        }

        var cabinet = play.Find("CabinetShine").Position.XY;
        play.Grab("CleaningHand");
        Assert.False(FoamsWhenRubbedAt(cabinet + new Vec2(3.5f, 3)));
        Assert.True(FoamsWhenRubbedAt(cabinet + Vec2.Up * 1.6f));
        Assert.True(FoamsWhenRubbedAt(play.Find("Harpy").Position.XY + Vec2.Up));
        play.Run(0.5f);
        // The hand is still held over the harpy but has stood still for half a second, so touching
        // alone makes no foam.
        Assert.False(foam.Emitting);
    }
}
