/*
 * Plays the dragon on the summit: how it falls asleep on gold sand, breathes fire while its head
 * is held, and shrinks in the tray. The tests let measured times pass and then read the wings'
 * last animation, the eyes, the fire or the width of the neck. Times are chosen just before and
 * just after a change, so altering a delay in the game means altering the waits here.
 */
using static Marrowvale.Playthroughs.Islands.DwarfMountain.Summit.SummitPlay;

namespace Marrowvale.Playthroughs.Islands.DwarfMountain.Summit;

public class DragonTests
{
    private const string Handle = "Dragon/Handle";

    [Fact]
    public void On_gold_sand_it_sleeps_after_two_seconds_and_peeps_after_five_more()
    {
        using var play = Start();
        var dragon = play.Find("Dragon");
        play.Drag(dragon, onto: play.Beside("Telescope", -2));
        // Away from the gold, even more than two seconds must not send it to sleep.
        play.Run(2.5f);
        Assert.Equal("WingsIdle", Wings(play));

        play.Drag(dragon, onto: play.Beside("Glitter", height: 3.6f));
        // 1.7 seconds are just short of the two it needs; with the next half second it is past
        // them.
        play.Run(1.7f);
        Assert.Equal("WingsSpot", Wings(play));
        play.Run(0.5f);
        Assert.Equal(("WingsSleep", CharacterEyesState.Closed), (Wings(play), dragon.Get<CharacterEyes>()!.State));
        Assert.True(dragon.Get<Dragon>()!.IsDecided<EatDecisionType>());
        play.VisitDownstairs();
        // With the 2.2 seconds above, this passes the seventh second, when it peeps while its
        // wings go on sleeping.
        play.Run(5);
        Assert.Equal(("WingsSleep", CharacterEyesState.Specific3), (Wings(play), dragon.Get<CharacterEyes>()!.State));
    }

    [Theory]
    [InlineData("")]
    [InlineData("save")]
    [InlineData("floor")]
    public void It_breathes_fire_and_stays_awake_only_while_its_head_is_held(string how)
    {
        using var play = Start();
        var dragon = play.Find("Dragon").Get<Dragon>()!;
        play.ScrollTo("Dragon");
        // Long enough for it to be asleep, so that the press has to wake it and the head's height
        // is taken at rest.
        play.Run(3);
        var head = play.Find("Dragon/Head");
        var asleepAt = head.Position;
        play.Press(play.Find("Dragon/Skull").Middle);
        play.FingerMove(play.OnScreen(asleepAt + new Vec3(0.2f, 2.6f)), 0.3f);
        play.Run(2.5f);
        Assert.True(head.Position.Y > asleepAt.Y + 1);
        Assert.Equal((true, true, true), Fire());

        play.Interrupt(how);
        play.Lift();
        play.Run(0.6f);
        Assert.Equal(((false, false, false), "WingsSpot"), (Fire(), Wings(play)));
        // Together with the 0.6 seconds above this makes 2.3 since the release, so the two seconds
        // to sleep count from letting go.
        play.Run(1.7f);
        Assert.Equal("WingsSleep", Wings(play));

        (bool, bool, bool) Fire() =>
            (
                dragon.m_Fire[0].Emitting,
                play.Sounds.IsAudible(MountainSounds.Floor2.DragonFire),
                dragon.Node.Has<VibrateEntity>()
            );
    }

    [Fact]
    public void Its_neck_shrinks_with_it_in_the_tray_where_the_head_cannot_be_pulled()
    {
        using var play = Start();
        // The widths at full size, taken before the tray; both ends must shrink to 0.56 of them
        // and grow back outside.
        var (start, end) = Neck();
        play.PutInTray("Dragon");
        play.LeaveAndComeBack();
        play.OpenTray();
        play.Run(1);
        Assert.Equal(0.56f, Neck().Start / start, 0.02f);
        Assert.Equal(0.56f, Neck().End / end, 0.02f);
        // The body's drag is off in the tray, and the handle must be within touch again once the
        // dragon is out.
        Assert.False(play.Find("Dragon").Get<Dragon>()!.m_DragBody.IsEnabled());

        play.Drag("Dragon", onto: (play.ViewCentre.X, 21.5f));
        play.Run(1);
        Assert.Equal(start, Neck().Start, 0.02f);
        Assert.True(play.CanTouch(Handle));

        (float Start, float End) Neck()
        {
            var line = play.Find("Dragon").Get<Dragon>()!.m_Lines[0].m_LineRenderer;
            return (line.StartWidth, line.EndWidth);
        }
    }

    private static string Wings(Playtest play) => play.Find("Dragon").Get<DragonAnimator>()!.m_LastAnimationNameAlt;
}
