/*
 * Plays the ball game through from throws to scores, saves and the ball's return home. All tests
 * but the last begin with PitchPlay.Start, which leaves the ball hovering at Home; they then
 * throw, carry or drop it and run the game until Ball.State changes. PostDrag covers the time
 * after release, IdleGround a rest on the pitch, and AutoFly both the way home and the hover
 * there. WaitForBall therefore has to come between two throws, since Throw starts its stroke
 * wherever the ball is.
 */
using Marrowvale.Game.Islands.DragonPlayground;
using Marrowvale.Playthroughs.Islands.DragonPlayground.Roost;

namespace Marrowvale.Playthroughs.Islands.DragonPlayground.Pitch;

public class BallTests
{
    [Fact]
    public void Flat_throws_lobs_and_a_ball_dropped_in_the_mouth_all_score_and_the_ball_comes_back()
    {
        using var play = PitchPlay.Start();
        // Reaching m_Maximum ends a game, so 9 leaves room for the five goals here: four throws
        // and one drop.
        play.Board.m_Maximum = 9;
        (float X, float Y)[] throws = [(18, 2), (11, 9), (60, -5), (15, 7)];
        foreach (var (x, y) in throws)
        {
            play.Throw(x, y);
            // Seeing the ball at rest first proves that it landed, before the wait for its return.
            play.RunUntil(() => play.Ball.State == "IdleGround", 5);
            play.WaitForBall();
        }

        Assert.Equal((0, throws.Length), play.Score);
        play.Drag(play.Ball, onto: play.Home + new Vec2(5.5f, -1.2f));
        // The digit is polled because the card turns later than the score rises. Four throws and
        // the drop make 5.
        play.RunUntil(() => play.DigitShownRight == throws.Length + 1, 3);
    }

    [Fact]
    public void A_goal_flips_the_card_and_cheers_the_stands_and_the_score_is_kept()
    {
        using var play = PitchPlay.Start();
        play.Drag("Referee", onto: "Stands/Chair2/Spot");
        play.ScoreOnTheRight();
        // ScoreOnTheRight returns at the moment the score rises, when the card still shows 0.
        // Changing floors inside that gap checks that the pending flip isn't lost.
        Assert.Equal(0, play.DigitShownRight);
        play.GoUpAndBack();
        Assert.Equal(1, play.DigitShownRight);

        play.Run(0.6f);
        Assert.All(
            ["Referee", "Grandpa"],
            fan => Assert.Equal("ChairHands", play.Find(fan).Get<CharacterAnimator>()!.MainAnimation)
        );
        play.LeaveAndComeBack();
        Assert.Equal(((0, 1), 1), (play.Score, play.DigitShownRight));
        // One goal is already kept, so a limit of at least 2 means the loaded game isn't over.
        Assert.InRange(play.Board.m_Maximum, 2, 6);
    }

    [Fact]
    public void It_rests_for_two_seconds_on_the_pitch_and_not_at_all_outside()
    {
        using var play = PitchPlay.Start();
        play.Carry(play.Ball, play.Home + Vec2.Down);
        play.Lift();
        play.RunUntil(() => play.Ball.State == "IdleGround", 3);
        // 1.8 seconds fall just short of the two-second rest, and the further 0.3 make 2.1, just
        // past it.
        play.Run(1.8f);
        Assert.Equal("IdleGround", play.Ball.State);
        play.Run(0.3f);
        Assert.Equal("AutoFly", play.Ball.State);
        // The ball shares the AutoFly state and the base model with the dragons, but must not be
        // listed as one of them.
        Assert.DoesNotContain(play.Ball.Get<BehaviourModelBase>(), ColorDragonLogic.Instance!.GetAutoFlyDragons());

        play.WaitForBall();
        play.Carry(play.Ball, play.Home + new Vec2(-13, 0));
        play.Lift();
        // Thirteen units left of Home is off the pitch. The first state after PostDrag must
        // already be AutoFly, which shows that the rest was skipped.
        play.RunUntil(() => play.Ball.State != "PostDrag", 3);
        Assert.Equal("AutoFly", play.Ball.State);
    }

    [Theory]
    [InlineData("LeftBumper")]
    [InlineData("RightBumper")]
    public void It_comes_home_from_all_over_a_bumper(string bumper)
    {
        using var play = PitchPlay.Start();
        // Off the pitch, the goalkeeper catches nothing.
        play.Drag("Goalie", onto: play.Find("Goalie").Position.XY + Vec2.Left * 6);
        // Drops at about -1, -0.6, -0.2, 0.2 and 0.6 across the bumper; rounding decides whether 1
        // is reached too.
        for (var aside = -1f; aside <= 1; aside += 0.4f)
        {
            play.Carry(play.Ball, play.Find(bumper).Position.XY + new Vec2(aside, 0.3f));
            play.Lift();
            play.RunUntil(() => play.Ball.State != "PostDrag", 10);
            play.WaitForBall();
        }
    }

    [Fact]
    public void The_keeper_catches_it_and_keeps_it_until_he_is_carried_off_the_pitch()
    {
        using var play = PitchPlay.Start();
        var place = play.Find("Goalie").Position.XY;
        play.ShootUntilHeLeaps(play.Find("Goalie"));
        // Read after the leap, because shots that went in before it have raised the score. Only
        // the save itself must leave it unchanged.
        var score = play.Score;
        play.Run(1);
        Assert.True(Vec2.Distance(place, play.Find("Goalie").Position.XY) < 0.01f);
        Assert.Equal(score, play.Score);

        play.LeaveAndComeBack();
        play.Run(1);
        Assert.True(play.Ball.IsInside("Goalie"));
        // The reload may leave the view elsewhere, so the keeper is brought into view before the
        // press on him.
        play.ScrollTo("Goalie");
        play.Press(place + Vec2.Up * 2.1f);
        // Six units to the left takes him off the pitch, where he has to let go of the ball.
        play.MoveTo(place + new Vec2(-6, 2));
        play.Drop();
        play.WaitForBall();
        Assert.Null(play.Find("Goalie").GetBelow<CharacterTriggerBody>()!.GetMounted());
    }

    [Fact]
    public void A_save_in_the_middle_of_a_leap_leaves_the_ball_with_the_keeper()
    {
        using var play = PitchPlay.Start();
        play.ShootUntilHeLeaps(play.Find("Goalie"));
        // Saves at once after the leap begins, with no time run in between, so the catch is still
        // under way.
        play.LeaveAndComeBack();
        Assert.True(play.Ball.IsInside("Goalie"));
        Assert.True(play.Find("Goalie").IsInside("LeftKeepers"));
    }

    [Fact]
    public void The_gong_brings_a_dragon_into_each_goal_and_they_catch_too()
    {
        using var play = PitchPlay.Start();
        play.Tap("BallGong");
        play.RunUntil(() => play.Dragons.Count(dragon => dragon.State == PlacementStates.IdleGround) == 2, 20);
        play.LeaveAndComeBack();

        // Looked up only after the reload, so that both variables refer to the dragons of the
        // loaded scene.
        var left = KeeperIn("LeftKeepers");
        var right = KeeperIn("RightKeepers");
        // Each keeper faces the other goal: the left one looks right and the right one looks left.
        Assert.Equal((true, false), (left.FacesRight, right.FacesRight));
        play.ShootUntilHeLeaps(right);
        play.Run(1);
        Assert.True(play.Ball.IsWithin(right));

        play.Bring(right, play.Home + Vec2.Down);
        play.Drop();
        // Sharing the Striker's parent shows that the dragon no longer belongs to the goal.
        Assert.Same(play.Find("Striker").Parent, right.Parent);

        // Assert.Single also fails when both dragons have gone into the same goal.
        Node KeeperIn(string goal) => Assert.Single(play.Dragons, dragon => dragon.Parent!.Name == goal);
    }

    [Fact]
    public void A_player_in_the_finger_heads_it_away_and_the_referee_never_takes_it()
    {
        using var play = PitchPlay.Start();
        play.Drag(play.Ball, onto: play.Find("Referee").GetBelow<CharacterTriggerBody>()!.Node);
        // The same drop on the Striker puts the ball inside him, so this refusal is particular to
        // the referee.
        Assert.False(play.Ball.IsInside("Referee"));

        play.WaitForBall();
        // The second finger holds the player in the ball's path, 3.5 units right of Home, while
        // Throw uses the default finger.
        play.Carry("Striker", play.Home + Vec2.Right * 3.5f, finger: 1);
        play.Throw(14, 0);
        play.RunUntil(() => play.Ball.State != "PostDrag", 5);
        // Left of the player means that the ball bounced back and did not pass him.
        Assert.True(play.Ball.Position.X < play.Home.X + 3.5f);
    }

    [Fact]
    public void It_finds_home_after_a_ride_or_a_save_in_flight_and_from_the_tray()
    {
        using var play = PitchPlay.Start();
        play.Throw(2, 20);
        // The steep throw keeps the ball in the air while the floor changes; the second throw does
        // the same for a save.
        play.RideToFloor(1);
        play.RideToFloor(0);
        play.WaitForBall();

        play.Throw(2, 20);
        play.LeaveAndComeBack();
        play.WaitForBall();

        play.Drag(play.Ball, onto: play.Find("Striker").GetBelow<CharacterTriggerBody>()!.Node);
        Assert.True(play.Ball.IsInside("Striker"));
        play.PutInTray("Striker");
        play.LookAt(play.Home.X - 25);
        play.Run(0.5f);
        play.WaitForBall();
        Assert.True(play.CanTouch(play.Ball));
        // Size and layer are checked after the tray, with the Goalie, who was never put there, as
        // the measure for the layer.
        Assert.Equal(1, play.Ball.LocalScale.Y, 0.01f);
        Assert.Equal(play.Find("Goalie").Layer, play.Ball["Float"].Layer);
    }

    [Fact]
    public void The_gong_upstairs_takes_it_from_a_player()
    {
        using var play = PitchPlay.Start();
        play.Drag(play.Ball, onto: play.Find("Striker").GetBelow<CharacterTriggerBody>()!.Node);
        Assert.True(play.Ball.IsInside("Striker"));
        play.JumpToFloor(1);
        play.Tap("RoostGong");
        play.JumpToFloor(0);
        // Can succeed only if the gong on floor 1 freed the ball from the Striker on floor 0.
        play.WaitForBall();
    }

    [Fact]
    public void Keepers_never_get_three_throws_in_a_row()
    {
        using var play = Playtest.OnPractice();
        var ball = play.Put("WingedBall", new Vec2(8, -3)).Get<RovidavBallBehaviourModel>()!;
        // Draws 300 answers from the same ball into a string such as "c-cc-". "cc-" must occur, so
        // two catches running are possible, while "ccc" must not.
        var draws = string.Concat(Enumerable.Range(0, 300).Select(_ => ball.MustCatch() ? 'c' : '-'));
        Assert.Contains("cc-", draws);
        Assert.DoesNotContain("ccc", draws);

        play.Run(3);
        // Three seconds exceed the rest on the pitch, yet on the practice floor the ball stays
        // down.
        Assert.Equal("IdleGround", ball.Node.State);
    }
}
