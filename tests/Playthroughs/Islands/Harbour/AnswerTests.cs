/*
 * Plays the three floors of the harbour by tapping, dragging and letting go, and checks that
 * things respond and end up in the right holder. Each test opens a Playtest of its own, so none
 * leans on the moves of another. Where a result has to outlast a visit, LeaveAndComeBack stands
 * between the move and the check, and things are then looked up by name again, because the check
 * is about what was loaded.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Kits;

namespace Marrowvale.Playthroughs.Islands.Harbour;

public class AnswerTests
{
    [Theory]
    [InlineData(0, "Keg", "LeftChair", "Table", "Bathtub")]
    [InlineData(1, "Bale", "HangerRail", "Cauldron")]
    [InlineData(2, "Sleigh", "Armchair", "Hearth", "WinterToyBox", "SantaBag", "Workbench", "PaintBench")]
    [InlineData(2, "CoffeeMaker", "Stocking", "Jacuzzi", "Pedestal/Base", "SurprisePit", "Postbox")]
    public void What_has_an_outline_answers_a_tap(int floor, params string[] things)
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour, floor);
        // The query is lazy: the taps happen one by one while Assert.Equal walks it. A thing is
        // silent if its tap adds nothing to the sounds played, and a failure lists the silent ones
        // by name.
        var silent = things.Where(thing =>
        {
            var heard = play.Sounds.Played.Count();
            play.Tap(thing);
            return play.Sounds.Played.Count() == heard;
        });
        Assert.Equal([], silent);
    }

    [Theory]
    [InlineData("Table", "Table/Cloth")]
    [InlineData("Beanstalk", "Beanstalk")]
    [InlineData("Cauldron", "Cauldron")]
    [InlineData("Snowballs", "Snowballs")]
    [InlineData("Workbench", "Workbench/LeftDrawer")]
    [InlineData("Stocking", "Stocking")]
    public void A_short_tap_is_plain_to_see(string thing, string moving)
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour);
        var part = play.Find(moving);
        var scale = part.LocalScale;
        var angle = part.LocalAngles.Z;
        play.Press(thing);
        play.Lift();
        // Either the scale changes by more than 0.06 or the part turns by more than 3 degrees,
        // within 0.4 seconds. The upper bound of 357 handles the wrap at 360: from 359 to 1 the
        // difference is 358, which is really a turn of 2 and does not count.
        play.RunUntil(
            () => (part.LocalScale - scale).Length > 0.06f || MathF.Abs(part.LocalAngles.Z - angle) is > 3 and < 357,
            0.4f
        );
    }

    [Fact]
    public void Nobody_meets_a_twin_not_even_out_of_a_present()
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour);
        // The public methods of People that return a Figure serve as the list of persons, so a new
        // one is covered as soon as it is added. This relies on the method's name being the name
        // of the figure in the world.
        var people = typeof(People).GetMethods().Where(method => method.ReturnType == typeof(Figure));
        var presents = Presents.Days.Select(day => Toys.NameOf(day.Companion)).ToList();
        // Figures in the world and presents are added up: one standing on a floor and one more in
        // a present make 2, which fails.
        Assert.DoesNotContain(
            people,
            person => play.Count(person.Name) + presents.Count(name => name == person.Name) > 1
        );
    }

    [Fact]
    public void Each_seat_of_the_sleigh_takes_the_rider_who_is_aimed_at_it()
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour, floor: 2);
        play.Drag("Santa", onto: "Sleigh/Driver", by: Rig.SeatMark);
        // Let go beside the middle of the seat, so the nearest seat has to be worked out instead
        // of being hit exactly.
        play.Drag("Granny", onto: play.Find("Sleigh/Passenger").Position.XY + new Vec2(0.3f, 0.4f), by: Rig.SeatMark);
        play.LeaveAndComeBack();
        Assert.True(play.Find("Santa").IsInside("Driver") && play.Find("Granny").IsInside("Passenger"));

        // Santa still sits on the driver's seat, so Granny has to end on the passenger's seat
        // although she is aimed at his.
        play.Drag("Granny", onto: "Sleigh/Driver", by: Rig.SeatMark);
        Assert.True(play.Find("Granny").IsInside("Passenger"), "The free seat takes who is let go on the taken one.");
    }

    [Fact]
    public void Every_bauble_comes_off_the_tree_and_a_guitar_goes_back_to_its_rack()
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour, floor: 2);
        Assert.All(
            play.Find("Trimmings").GetAllBelow<DynamicObject>(),
            bauble => Assert.True(play.CanTouch(bauble.Node))
        );

        // A mere tap must not leave the guitar lying about: a moment later it has to be in its
        // rack.
        play.Tap("StarGuitar");
        play.Run(1);
        Assert.True(play.Find("StarGuitar").IsInside("LeftRack"));
        play.Drag("StarGuitar", onto: "Keyboard");
        Assert.False(play.Find("StarGuitar").IsInside("LeftRack"));
        play.Drag("StarGuitar", onto: "LeftRack/Spot");
        Assert.True(play.Find("StarGuitar").IsInside("LeftRack"));
    }

    [Fact]
    public void The_markets_scarecrow_swaps_its_hat_and_keeps_the_new_one()
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour, floor: 1);
        Assert.True(play.Find("StrawHat").IsInside("Scarecrow"));
        // The hat is let go on the body, not on the head, and must still replace the old one. Both
        // hats are checked after loading, since a save could bring the first one back.
        play.Drag("PiratesHat", onto: "Scarecrow/Body");
        play.LeaveAndComeBack();
        Assert.True(play.Find("PiratesHat").IsInside("Scarecrow") && !play.Find("StrawHat").IsInside("Scarecrow"));
    }

    [Theory]
    [InlineData(-2.4f)]
    [InlineData(0.4f)]
    [InlineData(2.5f)]
    public void Whoever_is_let_go_over_the_hot_tubs_wall_bathes(float x)
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour, floor: 2);
        // The three offsets span the tub from left to right at one height, 1.5 above its position.
        play.Drag("Elf", onto: play.Find("Jacuzzi").Position.XY + new Vec2(x, 1.5f));
        Assert.True(play.Find("Elf").IsInside("InJacuzzi"));
        play.LeaveAndComeBack();
        Assert.True(play.Find("Elf").IsInside("InJacuzzi") && play.CanTouch("Elf"));
    }

    [Fact]
    public void Nothing_floats_behind_whoever_stands_before_the_bath()
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour);
        // The duck only lends its place: the soap is let go there once the Giant stands before the
        // bath, and must still come out within reach.
        var duck = play.Find("GiantDuck").Position.XY;
        play.Drag("Giant", onto: new Vec2(45.75f, -3.84f));
        play.Drag("Soap", onto: duck);
        Assert.True(play.CanTouch("Soap"));
    }

    [Fact]
    public void Who_bathes_still_eats_and_gets_a_hat()
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour);
        var hat = play.Put("PiratesHat", new Vec2(46, -4.5f));
        var cookie = play.Put("Cookie", new Vec2(47, -4.5f));
        play.Drag(hat, onto: "Giant/HatTrigger");
        play.Drag(cookie, onto: "Giant/GiantEater");
        play.Run(1);
        // The variable is never set again, so it equals null only because a destroyed Node
        // compares equal to null. That is how the test sees that the cookie was eaten.
        Assert.True(hat.IsInside("Giant") && cookie == null);
    }

    [Fact]
    public void Whoever_is_let_go_on_a_tubs_wall_bathes()
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour, floor: 1);
        play.Drag("Witch", onto: play.Find("Tub").Position.XY + new Vec2(0.4f, 0.5f));
        play.LeaveAndComeBack();
        Assert.True(play.Find("Witch").IsInside("Tub"));
    }

    [Fact]
    public void The_postbox_hands_out_a_letter_and_takes_it_back()
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour, floor: 2);
        var box = play.Find("Postbox").Position.XY;
        // Dragging the box pulls a letter out of it, and the letter lands at the offset. It must
        // be the only one after loading, or the later count of 0 would not show that it was taken
        // back.
        play.Drag("Postbox", onto: box + new Vec2(2, -1));
        play.LeaveAndComeBack();
        Assert.Equal(1, play.Count("Letter"));
        play.Drag("Letter", onto: box + new Vec2(0, 1.4f));
        play.Run(1);
        Assert.Equal(0, play.Count("Letter"));
    }

    [Fact]
    public void Glasses_fall_from_a_snowman_that_is_only_an_outline()
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour, floor: 2);
        var eyes = play.Find("Pedestal").GetBelow<CharacterFaceTrigger>()!.Node;
        // Put well away from the face first, so that only the drag can bring the glasses to it.
        play.Put("StarGlasses", eyes.Position.XY + new Vec2(-3, -3));
        var glasses = Stage.FindAll<FaceMount>().Single(mount => mount.Node.Name.StartsWith("StarGlasses")).Node;
        play.Drag(glasses, onto: eyes);
        Assert.False(glasses.IsInside("Pedestal"));

        var snowman = play.Find("SnowmanClassicBody").GetAbove<SnowmanEmotions>()!.Node;
        // The same glasses go to a real snowman next, which shows that the pedestal refused them
        // for being an outline and not because glasses never hold.
        play.Drag(glasses, onto: snowman.GetBelow<CharacterFaceTrigger>()!.Node);
        Assert.True(glasses.IsWithin(snowman));
        play.LeaveAndComeBack();
        Assert.True(
            play.CanTouch(Stage.FindAll<FaceMount>().Single(mount => mount.Node.Name.StartsWith("StarGlasses")).Node)
        );
    }

    [Fact]
    public void The_stone_giant_counts_as_one_and_the_boy_from_the_beanstalk_does_not()
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour);
        // Rocky tries the slipper while it is still empty, so only his size can be the reason he
        // is refused. Jack takes it afterwards.
        play.Drag("Rocky", onto: "GiantSlipper/Spot", by: Rig.SeatMark);
        Assert.False(play.Find("Rocky").IsInside("GiantSlipper"));
        play.Drag("Rocky", onto: "RightChair/Spot", by: Rig.SeatMark);
        play.Drag("Jack", onto: "GiantSlipper/Spot", by: Rig.SeatMark);
        play.LeaveAndComeBack();
        Assert.True(play.Find("Rocky").IsInside("RightChair") && play.CanTouch("Rocky"));
        Assert.True(play.Find("Jack").IsInside("GiantSlipper") && play.CanTouch("Jack"));
        // A second face trigger below Jack would mean that loading gave him another face or
        // another figure.
        Assert.Single(play.Find("Jack").GetAllBelow<CharacterFaceTrigger>());
    }
}
