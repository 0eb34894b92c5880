/*
 * Plays floors 0 to 2 of the dwarf mountain and checks that things respond to a finger: taps are
 * heard, hands, places and carts take what is let go on them, and dropped things land in front of
 * what would cover them. Each test opens its own play, finds nodes by name, taps or drags them,
 * and then reads the sounds played, the parents or the depth. A smaller Z lies nearer to the
 * viewer.
 */
namespace Marrowvale.Playthroughs.Islands.DwarfMountain;

public class AnswerTests
{
    [Theory]
    [InlineData(0, "Portcullis", "SecretRoom", "Wheelbarrow", "Troll", "Tower", "LaserTable")]
    [InlineData(0, "Roaster/Chicken", "Roaster/Ring", "DyeWorks/Tank", "Balance/Column", "BoringMachine", "Laser")]
    [InlineData(1, "RedHouse", "Grill", "KeyFairy", "SweetsMachine/Hatch", "LeftSpeaker")]
    [InlineData(2, "Swing", "Perch", "GriffinNest")]
    public void What_has_an_outline_answers_a_tap(int floor, params string[] things)
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor);
        // The query is lazy: the taps happen while Assert.Equal enumerates it, with the play still
        // open. What is left in it are the names of things whose tap added no sound, so a failure
        // names them.
        var silent = things.Where(thing =>
        {
            var heard = play.Sounds.Played.Count();
            play.Tap(thing);
            return play.Sounds.Played.Count() == heard;
        });
        Assert.Equal([], silent);
    }

    [Fact]
    public void The_marmot_in_the_bush_answers_every_tap()
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor: 2);
        play.Tap("RoseBush");
        for (var tap = 0; tap < 3; tap++)
        {
            play.Run(2);
            // Without the clearing, a sound from the bush or from an earlier tap would satisfy the
            // check for this one.
            play.Sounds.Played.Clear();
            play.Tap("Marmot");
            Assert.NotEmpty(play.Sounds.Played);
        }
    }

    [Theory]
    [InlineData(0, "Flint", "CutDiamond")]
    [InlineData(1, "Bramble", "TinCan")]
    [InlineData(1, "Cook", "SodaGlass")]
    public void Hands_take_what_a_child_gives_them(int floor, string who, string what)
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor);
        play.ScrollTo(who);
        var thing = play.Find(what);
        play.Drag(thing, onto: play.Find(who).GetBelow<CharacterTriggerHand>()!.Node);
        Assert.True(thing.IsInside("HandTrigger"));
    }

    [Fact]
    public void What_is_let_go_over_the_full_workbench_falls_before_it_and_hides_no_gem()
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor: 0);
        var pick = play.Find("Pick");
        var gem = play.Find("RubyGem");
        play.Drag(pick, onto: new Vec2(20.2f, 0.9f));
        Assert.True(pick.Position.Z < gem.Position.Z);
        Assert.True(play.CanTouch(pick));
        // The window is 2 by 2 units around the gem, and at least 60% of the gem must remain
        // visible with the pick lying before it.
        Assert.InRange(new Sight(Rect.FromCenter(gem.Middle, new(2, 2)), [gem]).ShareSeen(gem), 0.6f, 1);
    }

    [Theory]
    [InlineData(2, "Parrot", "Perch")]
    [InlineData(2, "Redhead", "Toadstool")]
    [InlineData(0, "Garnet", "Wheelbarrow")]
    public void Whoever_is_let_go_on_the_middle_of_a_place_is_taken(int floor, string who, string where)
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor);
        play.Drag(who, onto: play.Find(where).Middle);
        Assert.True(play.Find(who).IsInside(where));
    }

    [Fact]
    public void People_fall_before_the_pump_whose_spout_would_cover_their_heads()
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor: 1);
        play.Drag("Bramble", onto: play.Find("Pump").Middle + new Vec2(0.5f, 0));
        Assert.True(play.Find("Bramble").Position.Z < play.Find("Pump").Position.Z);
    }

    [Fact]
    public void A_loaded_cart_takes_a_driver_too()
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor: 0);
        // The gem goes in first and both are checked after the second drop, so a cart that threw
        // its load out for the driver would fail.
        play.Drag("RubyGem", onto: play.Find("MineCart").Middle + Vec2.Up * 0.4f);
        play.Drag("Dwarf", onto: play.Find("MineCart").Middle + Vec2.Up * 0.6f);
        Assert.True(play.Find("RubyGem").IsInside("MineCart"));
        Assert.True(play.Find("Dwarf").IsInside("MineCart"));
    }

    [Theory]
    [InlineData("Dwarf", "MineCart/Seat")]
    [InlineData("Garnet", "Wheelbarrow/Seat")]
    public void People_ride_in_the_carts_and_are_there_next_time(string who, string where)
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor: 0);
        play.Drag(who, onto: play.Find(where).Position.XY + Vec2.Up);
        play.LeaveAndComeBack();
        // Being the same node as the parent is stricter than IsInside: the rider must hang
        // directly on the seat, not just somewhere in the cart.
        Assert.Same(play.Find(where), play.Find(who).Parent);
        Assert.True(play.CanTouch(who));
    }
}
