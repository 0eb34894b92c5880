/*
 * Plays the mine's devices that change or judge a diamond: the dye tank, the cutter, the laser,
 * the scales and the showcase with its lock. Each test lays down a diamond of known cut with
 * PutDiamond, drags it to the device's reach, and reads shape, colour and size back with Cut or a
 * single getter. Work is often interrupted by a save or a change of floor, and the outcome must
 * then be the finished one. Diamonds are looked up by their holder with DiamondIn, which also
 * shows that they are still in place.
 */
using static Marrowvale.Game.Props.Diamond;

namespace Marrowvale.Playthroughs.Islands.DwarfMountain.Mine;

public sealed class LaboratoryTests
{
    [Fact]
    public void The_tank_dyes_what_lies_in_it_and_finishes_when_it_is_cut_short()
    {
        using var play = MinePlay.Start();
        var first = play.PutDiamond("DyeWorks", DiamondColors.Red, shape: 4);
        play.Drag(first, onto: "Tank/Reach");
        play.Run(1);
        Assert.Equal((4, DiamondColors.Blue, DiamondSize.Normal), first.Get<Diamond>()!.Cut());

        play.Drag(play.PutDiamond("DyeWorks", DiamondColors.Blue, shape: 6), onto: "Tank/Reach");
        play.Run(1);
        // The tank holds one diamond: the second puts the first out onto the ground.
        Assert.Equal(PlacementStates.IdleGround, first.State);

        // The second touch comes while the first one's clip is running out.
        foreach (var colour in (DiamondColors[])[DiamondColors.Red, DiamondColors.Purple])
        {
            play.Tap($"{colour}Dye");
            play.Run(0.25f);
            play.Run(0.5f);
            AssertDyed(colour);
        }

        foreach (
            var (colour, bySaving) in ((DiamondColors, bool)[])
                [(DiamondColors.Green, false), (DiamondColors.Yellow, true)]
        )
        {
            play.Tap($"{colour}Dye");
            // Saving lets no further time run inside Interrupt, so the diamond and the tank must
            // have their final colour as soon as the save is done.
            play.Interrupt(bySaving);
            AssertDyed(colour);
        }

        play.LeaveAndComeBack();
        AssertDyed(DiamondColors.Yellow);

        void AssertDyed(DiamondColors colour)
        {
            Assert.Equal((6, colour, DiamondSize.Normal), play.DiamondIn("Tank").Cut());
            // The liquid is compared with entry 1 of the colour's palette, so the tank and the
            // diamond in it must agree.
            Assert.Equal(Diamonds.Palette(colour)[1], play.Find("Tank/Deep").Get<Drawable>()!.OwnMaterial.Colour);
        }
    }

    [Fact]
    public void The_cutter_takes_a_diamond_through_its_open_hatch_and_gives_it_the_chosen_shape()
    {
        using var play = MinePlay.Start();
        var diamond = play.PutDiamond("Cutter", DiamondColors.Green, size: DiamondSize.Big);
        play.Tap("Hatch/ToShut");
        play.Drag(diamond, onto: "Cutter/Reach");
        // A shut hatch refuses the diamond, which can then be picked up again for the second try.
        Assert.False(diamond.IsInside("Cutter"));
        play.Tap("Hatch/ToOpen");
        play.Drag(diamond, onto: "Cutter/Reach");

        // The shapes form a ring in which 10 is followed by 1, so one step back leads to 10.
        play.Tap("Cutter/Previous");
        play.Tap("Cutter");
        // This touch comes while the cutter is at work and must count for nothing: the result
        // stays 10, and the next step below leads to 1 and not to 2.
        play.Tap("Cutter/Next");
        play.Run(0.8f);
        // After 0.8 seconds the diamond is still shut in; after 2.3 it is cut and has kept its
        // colour and size.
        Assert.False(play.CanTouch(diamond));
        play.Run(1.5f);
        Assert.Equal((10, DiamondColors.Green, DiamondSize.Big), play.DiamondIn("Cutter").Cut());

        foreach (var (shape, bySaving) in ((int, bool)[])[(1, false), (2, true)])
        {
            play.Tap("Cutter/Next");
            play.Tap("Cutter");
            play.Run(0.6f);
            play.Interrupt(bySaving);
            Assert.Equal(shape, play.DiamondIn("Cutter").GetShape());
        }

        play.LeaveAndComeBack();
        play.Tap("Hatch/ToOpen");
        Assert.True(play.CanTouch(play.DiamondIn("Cutter").Node));
    }

    [Fact]
    public void The_laser_grows_a_diamond_once_for_each_long_press_and_stays_within_reach()
    {
        using var play = MinePlay.Start();
        play.Drag(play.PutDiamond("LaserTable"), onto: "Laser");
        play.Hold("Laser", 0.3f);
        play.Run(0.7f);
        // A hold of 0.3 seconds is too short, and the 0.7 seconds after letting go must not count
        // towards it.
        Assert.Equal(DiamondSize.Normal, play.DiamondIn("LaserTable").GetSize());
        play.Hold("Laser", 2.5f);
        // 2.5 seconds in one hold still give a single step, from Normal to Big. The next long
        // press leads on from Big to Small.
        Assert.Equal(DiamondSize.Big, play.DiamondIn("LaserTable").GetSize());

        // The arm reaches 2 units from its pivot. The finger goes to 3 units, so the laser has to
        // stop at this point and be found there after the reload.
        var left = play.Find("LaserRig/Pivot").Position.XY + Vec2.Left * 2;
        play.Press("Laser");
        play.MoveTo(left + Vec2.Left);
        play.Run(1);
        play.SaveNow();
        play.Lift();
        play.Run(0.5f);
        Assert.False(play.Sounds.IsAudible(MountainSounds.Floor1.Laser));

        play.LeaveAndComeBack();
        Assert.Equal(DiamondSize.Small, play.DiamondIn("LaserTable").GetSize());
        Assert.InRange(Vec2.Distance(left, play.Find("Laser").Position.XY), 0, 0.1f);
        Assert.InRange(Vec2.Distance(left, play.Find("LaserRig/Wrist").Position.XY), 0, 0.1f);
        play.Press("Laser");
        play.Interrupt(bySaving: false);
        play.Lift();
        // The floor was left while the laser was pressed, and the beam must not stay on after
        // that.
        Assert.False(play.Find("LaserRig/Beam").Get<LineView>()!.Enabled);
    }

    [Fact]
    public void The_scales_tip_to_the_bigger_diamond_or_under_a_finger()
    {
        using var play = MinePlay.Start();
        play.Drag("Flint", onto: "LeftPan/Reach");
        // A person in a pan weighs nothing, so the scales stay level.
        AssertLeftIsLower(0);
        play.Drag("Flint", onto: play.GroundBefore("Cutter"));
        play.Drag(play.PutDiamond("Balance", size: DiamondSize.Small), onto: "RightPan/Reach");
        AssertLeftIsLower(-1);
        play.Drag(play.PutDiamond("Balance", size: DiamondSize.Big), onto: "LeftPan/Reach");
        play.Interrupt(bySaving: false);
        AssertLeftIsLower(1);
        play.LeaveAndComeBack();
        AssertLeftIsLower(1);

        // A finger on the higher pan outweighs even the big diamond opposite, but just for as long
        // as it presses.
        play.Press("RightPan/Touch");
        AssertLeftIsLower(-1);
        play.Lift();
        AssertLeftIsLower(1);
        play.Drag(play.DiamondIn("LeftPan").Node, onto: play.GroundBefore("LaserTable"));
        play.Drag(play.PutDiamond("Balance", size: DiamondSize.Small), onto: "LeftPan/Reach");
        // Two diamonds of equal size balance.
        AssertLeftIsLower(0);

        void AssertLeftIsLower(int sign)
        {
            play.Run(0.6f);
            // Right height minus left height: 1 means that the left pan is 0.72 units lower, -1
            // that the right one is, and 0 that they are level.
            Assert.Equal(sign * 0.72f, play.Find("RightPan").Position.Y - play.Find("LeftPan").Position.Y, 0.01f);
        }
    }

    [Fact]
    public void Only_a_big_red_heart_lifts_the_dome_off_the_rattle()
    {
        using var play = MinePlay.Start();
        Assert.False(play.CanTouch("GemRattle"));
        var key = play.PutDiamond("Balance");
        (int Shape, DiamondColors Colour, DiamondSize Size)[] tries =
        [
            (2, DiamondColors.Red, DiamondSize.Big),
            (3, DiamondColors.Blue, DiamondSize.Big),
            (3, DiamondColors.Red, DiamondSize.Normal),
            (3, DiamondColors.Red, DiamondSize.Big),
        ];
        foreach (var cut in tries)
        {
            key.Get<Diamond>()!.CreateDiamond(cut.Shape, cut.Colour);
            key.Get<Diamond>()!.ChangeSize(cut.Size);
            // The same diamond is recut for every try, and is laid on the ground first so that
            // each try is a fresh drop into the lock.
            play.Drag(key, onto: play.GroundBefore("Balance"));
            play.Drag(key, onto: "Showcase/Lock/Reach");
            Assert.Equal(cut == tries[^1], key.IsInside("Showcase"));
        }

        play.LeaveAndComeBack();
        play.Drag("GemRattle", onto: "Flint/BodyTrigger");
        play.Run(1);
        Assert.Equal(CharacterAnimations.Tambourine, PoseOfFlint());
        play.LeaveAndComeBack();
        Assert.Equal(CharacterAnimations.Tambourine, PoseOfFlint());
        play.Drag("GemRattle", onto: "Showcase/Inside/Reach");
        Assert.True(play.Find("GemRattle").IsInside("Showcase"));
        Assert.NotEqual(CharacterAnimations.Tambourine, PoseOfFlint());
        // Taking the key away must close the dome over the rattle again and put out the lamp.
        play.Drag(play.DiamondIn("Showcase/Lock").Node, onto: play.GroundBefore("Balance"));
        play.Run(1);
        Assert.False(play.CanTouch("GemRattle"));
        Assert.Equal(0, play.Find("Showcase/Lamp").Get<SpriteView>()!.Tint.A, 0.01f);

        string PoseOfFlint() => play.Find("Flint").Get<CharacterAnimator>()!.MainAnimation;
    }
}
