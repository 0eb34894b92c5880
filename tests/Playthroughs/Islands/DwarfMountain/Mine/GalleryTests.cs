/*
 * Plays the mine's crystal rock, wheelbarrow, carts, boring machine, gates and drills. Apart from
 * the check of mouths behind carts, the tests save or leave in the middle of things and then
 * compare what they find with what they left. The local functions look their nodes up by name at
 * each call, so they keep working after a reload has replaced the scene. Sounds are checked along
 * with positions, since a loop that runs on after its machine has stopped would not show in the
 * picture.
 */
using Marrowvale.Game.Islands.DwarfMountain;
using static Marrowvale.Game.Scene.MountainSounds.Floor1;

namespace Marrowvale.Playthroughs.Islands.DwarfMountain.Mine;

public sealed class GalleryTests
{
    private const string Rock = "YellowRockSpot/CrystalRock";

    [Fact]
    public void A_rock_loses_its_stones_and_then_gives_twelve_small_diamonds()
    {
        using var play = MinePlay.Start();
        // The names of the diamonds that lie about at the start; Found leaves these out, and names
        // can still be compared after a reload.
        var known = play.FindAll("CutDiamond").Select(node => node.Name).ToHashSet();
        play.Tap(Rock);
        // The pick stays in the finger's hold until the Lift below, so its blows go on while
        // RunUntil waits, and the save catches it at work.
        play.Carry("Pick", to: play.Find($"{Rock}/Heart").Position.XY, by: "Loop");
        play.RunUntil(() => Left("Stones") == 0);
        Assert.Empty(Found());
        play.RunUntil(() => Found().Count == 5);
        play.SaveNow();
        play.Lift();

        play.LeaveAndComeBack();
        // The rock must come back half mined: no stones, three crystals, and the five diamonds
        // already won.
        Assert.Equal((0, 3, 5), (Left("Stones"), Left("Crystals"), Found().Count));
        play.ScrollTo(Rock);
        // Far more blows than the three crystals need, which also shows that an empty rock yields
        // nothing beyond the twelfth diamond.
        for (var blow = 0; blow < 50; blow++)
        {
            play.Find(Rock).Get<MineHitTarget>()!.Hit(Vec3.Zero);
        }

        Assert.Equal((0, 12), (Left("Crystals"), Found().Count));
        Assert.All(
            Found(),
            it => Assert.True(it.Cut() is (_, Diamond.DiamondColors.Yellow, Diamond.DiamondSize.Small))
        );
        Assert.False(play.CanTouch(Rock));

        int Left(string pieces) => play.Find($"{Rock}/{pieces}").Children.Count(piece => piece.IsActive);

        List<Diamond> Found() =>
            [.. play.FindAll("CutDiamond").Where(it => !known.Contains(it.Name)).Select(it => it.Get<Diamond>()!)];
    }

    [Fact]
    public void The_wheelbarrow_rolls_on_after_a_push_and_keeps_its_place_and_cargo()
    {
        using var play = MinePlay.Start();
        var start = Along();
        // A touch without a movement must not push the barrow.
        play.Tap(Wheel());
        Assert.Equal(start, Along());

        Push(-3);
        var letGo = Along();
        play.Run(0.1f);
        Assert.True(play.Sounds.IsAudible(CartMove));
        play.SaveNow();
        var stopped = Along();
        // Pushing left lowers the position, and it must go on falling after the finger has left:
        // stopped is below letGo, which is below start.
        Assert.True(stopped < letGo && letGo < start);

        play.JumpToFloor(1);
        play.LeaveAndComeBack();
        play.JumpToFloor(0);
        // The comparison is exact, so neither the change of floor nor the reload may let the
        // barrow roll any further.
        Assert.Equal(stopped, Along());
        var cargo = play.DiamondIn("Wheelbarrow").Node;
        play.Press(cargo.Middle);
        // A press on the cargo must take the diamond and not the barrow under it.
        Assert.Equal(cargo, play.HeldBy());
        play.Lift();
        Push(7);
        play.Interrupt(bySaving: false);
        play.Run(2);
        // A push of 7 units is enough to reach the end of the track, where the position is exactly
        // 1.
        Assert.Equal(1, Along());
        Assert.False(play.Sounds.IsAudible(CartMove));

        float Along() => play.Find("Wheelbarrow").Get<WheelBarrowBehaviourModel>()!.GetCurAnimationPosition();

        Vec2 Wheel() => play.Find("Wheelbarrow/Wheel1").Position.XY;

        void Push(float distance)
        {
            play.Press(Wheel());
            // The target is worked out once, from where the wheel is at the press, and turned into
            // screen coordinates for the finger.
            play.FingerMove(play.OnScreen(Wheel() + Vec2.Right * distance));
            play.Lift();
        }
    }

    [Theory]
    [InlineData("MineCart")]
    [InlineData("Wheelbarrow/Cart")]
    public void Whoever_stands_behind_a_cart_gets_what_is_held_to_his_mouth(string cart)
    {
        using var play = MinePlay.Start();
        var behind = play.Find(cart).Position.XY + new Vec2(-0.8f, 0.3f);
        var eater = play.Put(People.Dwarf, behind).GetBelow<MouthEater>()!;
        // The apple starts 2.6 units to the left of the dwarf and one below, away from the mouth,
        // so it is the drag that feeds him.
        var apple = play.Put(Food.Apple, behind + new Vec2(-2.6f, -1));
        play.Drag(apple, onto: eater.Node);
        // The variable still holds its reference; it is the node's own equality that makes an
        // eaten node equal to null.
        Assert.True(apple == null);
    }

    [Fact]
    public void The_boring_machine_opens_the_secret_room_from_the_end_of_its_track()
    {
        using var play = MinePlay.Start();
        play.Hold("BoringMachine/Touch", 2.5f);
        // Holding the machine where it stands does not open the room; it has to be drawn along its
        // track first.
        Assert.False(play.CanTouch("Hoard"));

        Bore(1);
        Assert.True(play.Sounds.IsAudible(DrillRocks));
        play.SaveNow();
        play.Lift();
        play.Run(1);
        // With nobody aboard, the three loops must end within a second of letting go, though the
        // save came while they ran.
        Assert.DoesNotContain([DrillEngine, DrillEngineIntense, DrillRocks], play.Sounds.IsAudible);

        play.Drag("Basalt", onto: "BoringMachine/Reach");
        Bore(0.3f);
        play.Run(3);
        Assert.False(play.Sounds.IsAudible(DrillRocks));
        play.Lift();
        play.Run(1);
        // With Basalt aboard the engine runs on after the finger has left, unlike the empty
        // machine above.
        Assert.True(play.Sounds.IsAudible(DrillEngine));

        play.LeaveAndComeBack();
        Assert.True(play.Find("Basalt").IsInside("BoringMachine"));
        var before = play.Count("CutDiamond");
        play.Drag("Hoard", onto: play.GroundBefore("SecretRoom"));
        // Dragging from the hoard brings out one new diamond.
        Assert.Equal(before + 1, play.Count("CutDiamond"));
        play.Tap("RoomButton");
        play.Interrupt(bySaving: false);
        // The visit upstairs cuts the closing short, and the room must be shut all the same.
        Assert.False(play.CanTouch("Hoard"));

        void Bore(float seconds)
        {
            var middle = play.Find("BoringMachine/Hull").Middle;
            play.Press(middle);
            play.MoveTo(middle + Vec2.Right * 3);
            play.Run(seconds);
        }
    }

    [Fact]
    public void Gates_bar_the_way_until_they_are_lifted_and_stay_so()
    {
        using var play = MinePlay.Start();
        Assert.False(play.CanTouch("HoardDragon") || play.CanTouch("HandDrill"));
        play.Tap("GateLever");
        play.Interrupt(bySaving: false);
        play.Tap("ToolCage/Grate/Touch");
        play.Interrupt(bySaving: true);
        play.Run(1.5f);
        Assert.True(play.CanTouch("HoardDragon") && play.CanTouch("HandDrill"));
        // Both lifts were interrupted, one by a change of floor and one by a save, and neither may
        // leave its loop sounding.
        Assert.False(play.Sounds.IsAudible(MountainSounds.Floor2.BasketElevatorLoop));

        play.LeaveAndComeBack();
        play.Tap("HoardDragon");
        play.Drag("HandDrill", onto: play.Find("Garnet").Get<CharacterScelet>()!.m_LeftTrigger!.Node);
        play.LeaveAndComeBack();
        play.ScrollTo("Garnet");
        play.Run(0.5f);
        Assert.True(play.Find("HandDrill").IsInside("Garnet") && play.Sounds.IsAudible(DwarfDrillLoop));
        play.Drag("HandDrill", onto: play.GroundBefore("Portcullis", aside: 1));
        play.Run(0.5f);
        Assert.False(play.Sounds.IsAudible(DwarfDrillLoop));
    }

    [Fact]
    public void A_dwarf_hangs_from_the_ground_drill_until_he_is_taken_off()
    {
        using var play = MinePlay.Start();
        play.Drag("RoadDrill", onto: "Basalt/BodyTrigger");
        Assert.Contains(AsphaltDrillSmash, play.Sounds.Played);
        play.SaveNow();
        // The same check runs after the save, after a change of floor and after a reload, since
        // each could leave the drill or its sounds in another state.
        AssertHammering();
        play.Interrupt(bySaving: false);
        AssertHammering();
        play.LeaveAndComeBack();
        play.ScrollTo("RoadDrill");
        AssertHammering();

        play.Drag("Basalt/Head 1", onto: play.GroundBefore("BoringMachine"));
        play.Run(1);
        Assert.Equal(PlacementStates.IdleGround, play.Find("RoadDrill").State);
        Assert.DoesNotContain([AsphaltDrill, AsphaltDrillSmashLoop], play.Sounds.IsAudible);
        // The dwarf's body trigger must let go of the drill too, not just the drill of the dwarf.
        Assert.Null(play.Find("Basalt").Get<CharacterScelet>()!.m_BodyTrigger!.GetMounted());

        void AssertHammering()
        {
            play.Run(1);
            Assert.Equal(DrillBehaviourModel.DrillIdle, play.Find("RoadDrill").State);
            Assert.All([AsphaltDrill, AsphaltDrillSmashLoop], loop => Assert.True(play.Sounds.IsAudible(loop)));
            var hand = play.Find("Basalt").Get<CharacterScelet>()!.m_LeftTrigger!.Node;
            // The hand has to stay within 0.1 of the height of the grips while the drill is
            // hammering.
            Assert.Equal(play.Find("RoadDrill/Hands").Position.Y, hand.Position.Y, 0.1f);
        }
    }

    [Fact]
    public void A_giant_carries_the_ground_drill_and_the_tray_silences_it()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor.Put(People.Giant, at: floor.Mark(12, -3.5f));
            floor.Put(People.Girl, at: floor.Mark(8, -3.5f));
            floor.Put("RoadDrill", at: floor.Mark(4, -3.5f));
        });
        play.Drag("RoadDrill", onto: "Giant/BodyTrigger");
        Assert.True(play.Find("RoadDrill").IsInside("Giant"));
        // The nesting turns round with the size of the person: the drill sits inside the giant,
        // but the girl hangs inside the drill and goes into the tray with it.
        play.Drag("RoadDrill", onto: "Girl/BodyTrigger");
        play.PutInTray("RoadDrill");
        // The first round checks the tray as it was filled, the second one after a reload.
        for (var visit = 0; visit < 2; visit++)
        {
            play.Run(1);
            Assert.Equal(PlacementStates.Selector, play.Find("RoadDrill").State);
            Assert.True(play.Find("Girl").IsInside("RoadDrill"));
            Assert.DoesNotContain([AsphaltDrill, AsphaltDrillSmashLoop], play.Sounds.IsAudible);
            play.LeaveAndComeBack();
        }
    }
}
