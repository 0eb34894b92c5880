/*
 * Plays through the castle's clock room: the wall clock with its fairy, the shooting star and the
 * harpsichord. Each test enters through InClockRoom, which brings the harpsichord's chair into
 * view. The clock reads the play's own time, so the first test sets Now and then lets the play run
 * for the hands and the strike to follow. State is checked again after leaving and coming back.
 */
namespace Marrowvale.Playthroughs.Islands.Castle;

public sealed class ClockRoomTests
{
    private const string Music = CastleSounds.Floor3.Klavesinas1;

    /// <summary>
    /// The caller owns the play it gets and has to dispose of it.
    /// </summary>
    private static Playtest InClockRoom()
    {
        var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 2);
        play.LookAt(play.Find("HarpsichordChair").Position.X);
        return play;
    }

    private static void TapClock(Playtest play) => play.Tap(play.Find("WallClock/Face").Position);

    [Fact]
    public void The_clock_tells_the_time_strikes_the_hour_and_lets_its_fairy_out_and_in()
    {
        using var play = InClockRoom();
        play.Now = play.Now.Date.AddHours(9.5);
        TapClock(play);
        play.RunUntil(() => !play.Find("ClockFairy").IsInside("WallClock"));
        play.Run(1);
        Assert.True(play.Find("ClockFairy").Position.X > play.Find("WallClock").Position.X + 1);
        // Angles grow against the clock's direction: at 9:30 the hour hand has turned 9.5 times
        // 30, or 285 degrees, which leaves 75. The minute hand is at 180 either way.
        Assert.Equal(75, play.Find("WallClock/Hours").LocalAngles.Z, 0.1);
        Assert.Equal(180, play.Find("WallClock/Minutes").LocalAngles.Z, 0.1);

        play.LeaveAndComeBack();
        Assert.Equal(LeviathanInertionBehaviourModel.Idle, play.Find("ClockFairy").State);
        play.Drag("ClockFairy", onto: "WallClock/Reach");
        Assert.Contains(CastleSounds.DoorsClose, play.Sounds.Played);
        Assert.False(play.CanTouch("ClockFairy"));

        // Forgets the earlier sounds, so that the count below covers the new hour alone.
        play.Sounds.Played.Clear();
        play.Now = play.Now.Date.AddHours(14);
        play.Run(2);
        // One sound for the hour, not one per stroke, even at two in the afternoon.
        Assert.Single(play.Sounds.Played, CastleSounds.Floor3.ClockDingDong);
        Assert.True(play.Sounds.IsAudible(CastleSounds.Floor3.ClockTick));

        play.LeaveAndComeBack();
        Assert.False(play.CanTouch("ClockFairy"));
        TapClock(play);
        // Time for the clock to open but not for the fairy to leave, so she is still inside on
        // return, yet within reach.
        play.Run(0.8f);
        play.LeaveAndComeBack();
        Assert.True(play.Find("ClockFairy").IsInside("WallClock") && play.CanTouch("ClockFairy"));
        TapClock(play);
        Assert.False(play.Find("ClockFairy").IsInside("WallClock"));
        Assert.True(play.CanTouch("ClockFairy"));
    }

    [Fact]
    public void The_star_rests_in_its_moon_whirls_elsewhere_and_trails_light_from_a_hand()
    {
        using var play = InClockRoom();
        // At rest on its moon at the start: still, with the long trail.
        Assert.Equal(("Still", 0.5f), Star());
        play.Drag("ShootingStar", onto: "HarpsichordChair");
        // Let go on a chair it whirls and its trail is cut to 0.1; in a hand, below, it whirls
        // with the full 0.5.
        Assert.Equal(("Whirl", 0.1f), Star());
        play.Drag("ShootingStar", onto: "OldWizard/LeftArm3 1/HandTrigger");
        Assert.Equal(("Whirl", 0.5f), Star());

        play.Drag("ShootingStar", onto: "MoonHook");
        play.LeaveAndComeBack();
        Assert.Equal(("Still", 0.5f), Star());

        (string Motion, float Trail) Star()
        {
            // Lets the star settle into its new place first, since both motion and trail are read
            // at once afterwards.
            play.Run(0.5f);
            var star = play.Find("ShootingStar");
            return (star.Get<StateAnimator>()!.Current(0).Name, star["Tail"].Get<TrailView>()!.Lifetime);
        }
    }

    [Fact]
    public void The_harpsichord_plays_for_one_sitter_and_softly_with_its_lid_shut()
    {
        using var play = InClockRoom();
        Assert.False(play.Sounds.IsAudible(Music));
        var player = play.Find("OldWizard").Name;
        play.Drag(player, onto: "HarpsichordChair/Reach");
        play.Run(1.5f);
        // Kept as a measure, so that the lid is judged by the ratio and not by a fixed loudness:
        // shut, it leaves about a quarter.
        var loud = play.Sounds.LevelOf(Music);
        play.Tap("Harpsichord");
        play.Run(1);
        Assert.InRange(play.Sounds.LevelOf(Music) / loud, 0.2f, 0.3f);

        play.LeaveAndComeBack();
        play.Run(1);
        Assert.InRange(play.Sounds.LevelOf(Music) / loud, 0.2f, 0.3f);
        Assert.Equal(0, play.Find("Harpsichord/Lid").LocalScale.Y);
        var giant = play.Put(People.Giant, play.Find("WallClock").Position.XY + Vec2.Down * 4);
        // The wizard still sits at the harpsichord, so the giant has to be turned away.
        play.Drag(giant, onto: "HarpsichordChair/Reach", by: "Body1");
        Assert.False(giant.IsInside("HarpsichordChair"));

        // The giant is moved off before the wizard gets up, so the silence checked next is that of
        // an empty chair.
        play.Drag(giant, onto: "WallClock/Pendulum");
        play.Drag(player, onto: "Harpsichord");
        play.Run(1);
        Assert.False(play.Sounds.IsAudible(Music));
        play.Drag(giant, onto: "HarpsichordChair/Reach", by: Rig.SeatMark);
        Assert.True(giant.IsInside("Spot3"));
    }
}
