/*
 * Plays the mine's troll, crater, roaster, tower and crate on floor 0. Every test brings its prop
 * into a state by drags, taps or waiting, then cuts in with a save, a look at the floor above, or
 * a leave and return, and checks that the state came through. Whether something can be touched
 * often stands for whether it is uncovered, as with the cake on the troll's tongue. The local
 * functions at the ends of tests count sounds or read a state at the moment they are called.
 */
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Playthroughs.Islands.DwarfMountain.Mine;

public sealed class CavernTests
{
    [Fact]
    public void The_troll_gapes_for_two_eyes_and_sparkles_with_all_its_teeth()
    {
        using var play = MinePlay.Start();
        play.Run(5);
        var tongue = play.Find("Tongue");
        var cake = tongue["Spot2"].Children[0];
        play.Drag(play.PutDiamond("Troll"), onto: "RightEye/Reach");
        play.SaveNow();
        play.Run(1.6f);
        Assert.True(play.CanTouch(cake));
        // Both eyes are filled here, but one gold tooth still lies outside the troll, so the mouth
        // opens without a sparkle.
        Assert.Equal(0, Sparkles());

        play.Drag(play.FindAll("GoldTooth").Single(tooth => !tooth.IsInside("Troll")), onto: "RightGap");
        play.Run(5);
        play.Drag(play.DiamondIn("RightEye").Node, onto: play.GroundBefore("Troll"));
        play.Run(1.4f);
        Assert.False(play.CanTouch(cake));
        // The left eye's diamond moves to the right socket and a new one takes the left, so the
        // mouth must open again for two eyes whichever stones they are.
        play.Drag(play.DiamondIn("LeftEye").Node, onto: "RightEye/Reach");
        play.Drag(play.PutDiamond("Crater"), onto: "LeftEye/Reach");
        play.Interrupt(bySaving: false);
        Assert.True(play.CanTouch(cake));
        // Nothing clears the list of played sounds, so this counts from the start of the play: one
        // sparkle in all, not one for each opening.
        Assert.Equal(1, Sparkles());

        play.LeaveAndComeBack();
        Assert.True(play.CanTouch(play.Find("Tongue/Spot2").Children[0]));

        int Sparkles() => play.Sounds.Played.Count(name => name == MountainSounds.Floor1.ElevatorClosedTeeth);
    }

    [Fact]
    public void The_newt_can_be_caught_only_while_it_is_out_of_the_crater()
    {
        using var play = MinePlay.Start();
        var lift = play.Find("Crater/Lift");
        play.ScrollTo("Crater");
        // The lift's local height tells where the newt is: below -2.4 it is down and out of reach,
        // above -0.7 it can be caught.
        play.RunUntil(() => lift.LocalPosition.Y < -2.4f);
        Assert.False(play.CanTouch("LavaNewt"));
        play.RunUntil(() => lift.LocalPosition.Y > -0.7f);
        play.Drag("LavaNewt", onto: play.GroundBefore("Crater"));
        Assert.False(play.Find("LavaNewt").IsInside("Crater"));
        play.Drag("LavaNewt", onto: "Crater/Reach");
        play.LeaveAndComeBack();
        Assert.True(play.Find("LavaNewt").IsInside("Crater"));
    }

    [Fact]
    public void The_roast_sizzles_from_a_blaze_down_to_embers_and_stops_for_a_finger()
    {
        using var play = MinePlay.Start();
        var fire = play.Find("Roaster").Get<ChickenFireplace>()!;
        play.Drag("Woodpile", onto: "Roaster/Hearth");
        // One woodpile is not enough to light the fire; the second one does it.
        Assert.False(fire.m_Particles.Emitting);
        play.Drag("Woodpile", onto: "Roaster/Hearth");
        play.Run(1);
        play.Interrupt(bySaving: true);
        play.Run(10);
        // About 11 seconds after lighting, the fire is down to level 2 and still sizzles; another
        // 11 seconds later it is out and silent.
        Assert.Equal((2, true), (fire.m_FireLevel, play.Sounds.IsAudible(CastleSounds.Floor2.BakingLoop)));
        play.Run(11);
        Assert.False(fire.m_Particles.Emitting || play.Sounds.IsAudible(CastleSounds.Floor2.BakingLoop));

        var turning = fire.Get<ClipPlayer>()![ChickenAnimationHandle.Clip]!;
        play.Press("Roaster/Crank");
        Assert.Equal(0, turning.Speed);
        // The floor is left with the finger still on the crank, so the lift afterwards must still
        // set the clip going at its normal speed.
        play.Interrupt(bySaving: false);
        play.Lift();
        Assert.Equal(1, turning.Speed);
    }

    [Fact]
    public void The_towers_door_shows_the_larder_and_the_crate_shows_who_hid()
    {
        using var play = MinePlay.Start();
        play.Tap("Tower/Closed");
        // The state is Normal right after a tap on the door and NoVisual once the door has had
        // time to settle, even when a visit upstairs cuts in between.
        Assert.Equal(HideState.Normal, Peeper());
        play.Interrupt(bySaving: false);
        play.Run(1);
        Assert.Equal(HideState.NoVisual, Peeper());

        Assert.False(play.CanTouch("Pebble"));
        play.Tap("DiamondCrate");
        play.Drag("DiamondCrate", onto: play.GroundBefore("Troll"));
        play.LeaveAndComeBack();
        Assert.Equal(CharacterAnimations.Idle, play.Find("Pebble").Get<CharacterAnimator>()!.MainAnimation);
        Assert.True(play.CanTouch(play.Find("Larder/Spot1").Children[0]));
        play.Tap("Tower/Opened");
        Assert.Equal(HideState.Normal, Peeper());

        HideState Peeper() => play.Find("Tower/Door").Get<TowerDoors>()!.m_ShowingObjects!.GetHideState();
    }
}
