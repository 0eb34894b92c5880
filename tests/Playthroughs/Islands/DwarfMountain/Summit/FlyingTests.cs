/*
 * Plays through the summit's rides and flying creatures, checking when they fly, stand, sound and
 * carry somebody. Each test starts its own playtest, moves things by finger, lets game time run
 * and then reads state, pose, parent or sound. Drag does a whole move, while Carry followed by
 * Lift leaves a chance to act shortly after the release. Where a test loops over save, floor and
 * leave, one playthrough goes on through all three, so a later pass builds on what the earlier one
 * left behind.
 */
using Marrowvale.Game.Islands.DwarfMountain;
using Marrowvale.Playthroughs.Things.Holding;
using static Marrowvale.Playthroughs.Islands.DwarfMountain.Summit.SummitPlay;

namespace Marrowvale.Playthroughs.Islands.DwarfMountain.Summit;

public class FlyingTests
{
    /// <summary>
    /// The skateboard comes twice because mounting must work both ways: once the toddler is brought
    /// to it, once it is brought to the toddler.
    /// </summary>
    [Theory]
    [InlineData("Skateboard", "Skateboard/Reach", VikingSounds.FlyCar_Flapper)]
    [InlineData("Skateboard", "BodyTrigger", VikingSounds.FlyCar_Flapper)]
    [InlineData("RocketPack", "BodyTrigger", VikingSounds.JetPack)]
    [InlineData("MotorHelmet", "HatTrigger", VikingSounds.FlyCar_Propeler)]
    public void A_ride_flies_while_it_has_a_rider(string ride, string onto, string motor)
    {
        using var play = Start();
        var rider = play.PutBeside("Toddler", ride, -2.5f);
        // The path decides who moves. "Skateboard/Reach" begins with the ride's name, so the
        // toddler is dragged there; "BodyTrigger" does not, so the ride is dragged to
        // "Toddler/BodyTrigger".
        var bringsRider = onto.StartsWith(ride, StringComparison.Ordinal);
        play.Drag(bringsRider ? rider : ride, onto: bringsRider ? onto : $"Toddler/{onto}");
        play.Run(0.5f);
        // Beside adds the height to a ground level of 19, so the ride is let go at 19 + 7 = 26,
        // where hovering and standing on the ground can be told apart.
        play.Drag(ride, onto: play.Beside(ride, 1, height: 7));
        foreach (var how in (string[])["save", "floor", "leave"])
        {
            play.Interrupt(how);
            play.ScrollTo(ride);
            play.Run(0.6f);
            // Both are looked up by name again on each pass, so no reference from before the
            // interruption is relied on.
            Assert.True(play.Find("Toddler").IsInside(ride));
            Assert.Equal(
                (LeviathanInertionBehaviourModel.Idle, true),
                (play.Find(ride).State, play.Sounds.IsAudible(motor))
            );
        }

        play.Drag("Toddler", onto: play.Beside(ride, -3));
        play.Run(1.5f);
        // Only the start of the toddler's state counts, so any idle state will do, whereas the
        // ride must be in exactly IdleGround with its motor silent.
        Assert.StartsWith("Idle", play.Find("Toddler").State);
        Assert.Equal((PlacementStates.IdleGround, false), (play.Find(ride).State, play.Sounds.IsAudible(motor)));
    }

    [Theory]
    [InlineData("Toddler")]
    [InlineData("Giant")]
    public void The_helmet_sits_on_a_head_of_any_size_even_if_saved_on_its_way_there(string wearer)
    {
        using var play = Start();
        play.PutBeside(wearer, "MotorHelmet", 2);
        play.Carry("MotorHelmet", to: $"{wearer}/HatTrigger");
        play.Lift();
        // Leaving a mere 0.04 s after the release catches the helmet before it has settled on the
        // head.
        play.Run(0.04f);
        play.LeaveAndComeBack();
        play.ScrollTo(wearer);
        play.Run(1);
        Assert.True(play.Find(wearer).IsInside("MotorHelmet"));
        var brow = play.Find($"{wearer}/HatTrigger");
        var helmet = play.Find("MotorHelmet/Rotator");
        // Depth is left out: the helmet may lie before or behind the brow, but must match it
        // within 0.06 across and up.
        Assert.InRange(Vec2.Distance(brow.Position.XY, helmet.Position.XY), 0, 0.06f);

        // The helmet's place is kept relative to the parent of the head's trigger, so a wearer who
        // moves in the meantime does not count as a shifted helmet.
        var top = brow.Parent!.ToLocal(helmet.Position).XY;
        var other = play.PutBeside("KnightsHelmet", wearer, 3);
        // A second hat goes to the same trigger. It must end up with the wearer and leave the
        // first helmet where it was.
        play.Drag(other, onto: brow);
        play.Run(1);
        Assert.True(other.IsInside(wearer));
        Assert.InRange(Vec2.Distance(brow.Parent!.ToLocal(helmet.Position).XY, top), 0, 0.06f);
    }

    [Theory]
    [InlineData("Griffin")]
    [InlineData("Skateboard")]
    public void A_rider_is_before_the_ride_from_the_first_moment(string ride)
    {
        using var play = Start();
        play.Carry(play.PutBeside("Toddler", ride, -2.5f), to: $"{ride}/Reach");
        play.Lift();
        // The short wait is the point of the test: the rider must have the right depth soon after
        // mounting, not just once everything has settled.
        play.Run(0.1f);
        var rider = play.Find("Toddler");
        Assert.True(rider.IsInside(ride));
        Assert.Equal(0, rider.LocalPosition.Z, 0.01f);
    }

    [Fact]
    public void The_rocket_pack_burns_its_large_flames_under_a_giant_and_none_in_the_tray()
    {
        using var play = Start();
        var pack = play.Find("RocketPack").Get<JetPackBehaviourModel>()!;
        play.PutBeside("Giant", "RocketPack", 4);
        // The pair is small flames first, large flames second, so (false, true) below means that
        // the giant gets the large ones alone.
        Assert.Equal((false, false), Flames());
        play.Drag("RocketPack", onto: "Giant/BodyTrigger");
        play.Run(1);
        Assert.Equal((false, true), Flames());
        play.PutInTray("RocketPack");
        // No time is run after the pack goes into the tray, so the flames have to be out as soon
        // as PutInTray returns.
        Assert.Equal((false, false), Flames());

        (bool, bool) Flames() => (Burns(pack.m_STransformParticles), Burns(pack.m_XLTransformParticles));
        static bool Burns(Node jets) => jets.GetBelow<ParticleEmitter>()!.Emitting;
    }

    [Fact]
    public void The_eagle_hovers_where_it_is_let_go_and_stands_when_put_down()
    {
        using var play = Start();
        play.Drag("Eagle", onto: play.Beside("SummitFlag", -3, height: 7));
        // Nobody rides the eagle here, so its hovering has to survive leaving the island on its
        // own account.
        play.LeaveAndComeBack();
        play.ScrollTo("Eagle");
        play.Run(0.7f);
        Assert.Equal((LeviathanInertionBehaviourModel.Idle, "Fly"), (play.Find("Eagle").State, play.PoseOf("Eagle")));

        play.Drag("Eagle", onto: play.Beside("SummitFlag"));
        Assert.Equal((PlacementStates.IdleGround, "Idle"), (play.Find("Eagle").State, play.PoseOf("Eagle")));
        // The eagle's set of emotions answers "Wow" with the clip named "Laugh".
        Assert.Equal("Laugh", play.Find("Eagle").Get<CharacterEmotions>()!.GetClipByType("Wow")!.Name);
    }

    [Fact]
    public void The_eagle_takes_off_with_a_rider_and_stands_again_without()
    {
        using var play = Start();
        // The eagle is first put down near the ground, so that the flight seen later comes from
        // its rider and not from being let go in the air.
        play.Drag("Eagle", onto: play.Beside("SummitFlag"));
        play.Drag(play.PutBeside("Boy", "SummitFlag", 2.5f), onto: "Eagle/Saddle", by: Rig.SeatMark);
        play.LeaveAndComeBack();
        play.Run(0.7f);
        Assert.True(play.Find("Boy").IsInside("Eagle"));
        Assert.Equal((LeviathanInertionBehaviourModel.Idle, "Fly"), (play.Find("Eagle").State, play.PoseOf("Eagle")));

        play.Drag("Boy", onto: play.Beside("SummitFlag", 3));
        play.Run(1);
        Assert.Equal((PlacementStates.IdleGround, "Idle"), (play.Find("Eagle").State, play.PoseOf("Eagle")));
        Assert.True(play.CanTouch("Boy"));
    }

    [Fact]
    public void The_parrot_flies_down_slowly_and_goes_back_to_its_perch()
    {
        using var play = Start();
        play.Carry("Parrot", to: play.Beside("Perch", 2, height: 7));
        play.Lift();
        // Half a second after a release at 19 + 7 = 26 the parrot must still be on its way down; a
        // quick fall would already have ended the flying clip.
        play.Run(0.5f);
        Assert.Equal(PapugaGravityPlacementModel.FlyingClip, play.PoseOf("Parrot"));
        // The descent is broken off by a change of floor and has to finish afterwards, within 3 s.
        play.VisitDownstairs();
        play.RunUntil(() => play.Find("Parrot").State == PlacementStates.IdleGround, withinSeconds: 3);
        Assert.Equal(CharacterAnimations.Idle, play.PoseOf("Parrot"));

        play.Drag("Parrot", onto: "Perch/Reach");
        Assert.True(play.Find("Parrot").IsInside("Perch"));
    }

    [Theory]
    [InlineData("Dragon", "WingsFly")]
    [InlineData("Griffin", "GriffinFly")]
    public void A_winged_beast_flies_under_a_rider_and_keeps_its_facing(string beast, string wings)
    {
        using var play = Start();
        play.Drag(beast, onto: play.Beside("YetiCave"));
        play.Drag(play.PutBeside("Toddler", beast, -3), onto: $"{beast}/Saddle/Reach");
        play.Drag(beast, onto: play.Beside(beast, 5, height: 6));
        // Facing is read after the last drag, so the loop compares with the way the beast hangs in
        // the air.
        var facing = play.Find(beast).Get<FlipObjectDragger>()!.GetFlip();
        foreach (var how in (string[])["save", "floor", "leave"])
        {
            play.Interrupt(how);
            play.ScrollTo(beast);
            play.Run(0.8f);
            Assert.Equal(DragonBehaviourModel.IdleGroundFly, play.Find(beast).State);
            // The wings run on a second animation, which the state does not prove, so their clip
            // is checked separately.
            Assert.True(play.Find(beast).Get<WingedAnimator>()!.m_AltAnimation.IsPlaying(wings));
            Assert.Equal(facing, play.Find(beast).Get<FlipObjectDragger>()!.GetFlip());
        }

        play.Drag("Toddler", onto: play.Beside(beast, -4));
        play.RunUntil(() => play.Find(beast).State == DragonBehaviourModel.IdleGroundIdle, withinSeconds: 2);
        Assert.Equal(CharacterAnimations.Idle, play.PoseOf(beast));
    }

    [Fact]
    public void The_griffin_lies_in_its_nest_facing_left_and_ignores_poses_that_it_lacks()
    {
        using var play = Start();
        play.LeaveAndComeBack();
        var animator = play.Find("Griffin").Get<GriffinAnimator>()!;
        animator.SetMainAnimation(CharacterAnimations.Chair);
        // Asking for the chair pose must change neither animation: the main one stays "Lay2" and
        // the second one "GriffinLay".
        Assert.Equal(("Lay2", "GriffinLay"), (animator.MainAnimation, animator.m_LastAnimationNameAlt));
        Assert.False(play.Find("Griffin").Get<GriffinDragger>()!.GetFlip());
        play.PutInTray("Griffin");
        Assert.False(animator.m_AltAnimation.Enabled);
    }

    [Fact]
    public void A_child_sleeps_in_the_griffins_nest_while_she_is_out()
    {
        using var play = Start();
        play.ScrollTo("GriffinNest");
        play.Drag("Griffin", onto: play.Beside("GriffinNest", -5, 0));
        var girl = play.PutBeside("Girl", "GriffinNest", 3);
        play.Drag(girl, onto: play.Beside("GriffinNest"));
        Assert.True(girl.IsInside("GriffinNest"));
        // The griffin is dropped over her own nest while the girl lies in it; she must be turned
        // away and the girl must keep the place.
        play.Drag("Griffin", onto: play.Beside("GriffinNest", height: 2));
        Assert.False(play.Find("Griffin").IsInside("GriffinNest"));
        Assert.True(girl.IsInside("GriffinNest"));
    }
}
