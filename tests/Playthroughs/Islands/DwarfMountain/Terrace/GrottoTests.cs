/*
 * Plays through the grotto: spouts and taps, the punch bowl, the sweets machine, the disco and the
 * key fairy. Most checks look for things that must end or stay as they were, such as a stream that
 * stops or a tap that stays open after the island is left. PressButton, Looks and Disco look their
 * nodes up by name on each call, so they give valid readings after a return to the island as well.
 */
using Marrowvale.Game.Islands.DwarfMountain;
using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Playthroughs.Islands.DwarfMountain.Terrace.TerracePlay;

namespace Marrowvale.Playthroughs.Islands.DwarfMountain.Terrace;

public class GrottoTests
{
    [Theory]
    [InlineData("OrangeFiller")]
    [InlineData("MagicPot")]
    public void A_glass_under_a_spout_is_filled_and_the_stream_always_stops(string spout)
    {
        using var play = Start();
        foreach (var how in (string[])["", "floor"])
        {
            play.Tap($"{spout}/Touch");
            play.Run(0.3f);
            Assert.True(play.Emits($"{spout}/Flow"));
            play.Interrupt(how);
            // The stream was seen running just before; it must end by itself in this time, whether
            // or not the floor was changed meanwhile.
            play.Run(1.4f);
            Assert.False(play.Emits($"{spout}/Flow"));
        }

        var glass = play.Find("Glass");
        // Nothing is tapped from here on: the glass on the spot starts the flow by itself, and the
        // save in the middle must not keep it from reaching 100.
        play.Drag(glass, onto: $"{spout}/Spot");
        play.Run(1);
        play.SaveNow();
        play.Run(2);
        Assert.Equal(100, glass.Level());
        Assert.Equal(spout == "MagicPot", glass.Get<LiquidContainer>()!.GetLiquidParameters() is MagicLiquidParameters);
        Assert.False(play.Emits($"{spout}/Flow"));
    }

    [Theory]
    [InlineData("Washbasin", CastleSounds.Floor3.HandleSqueakOpen)]
    [InlineData("GriffinFountain", CastleSounds.Floor3.HandleSqueakClose)]
    public void A_tap_stays_open_and_fills_only_while_it_is_and_its_basin_gives_back_what_it_holds(
        string tap,
        string squeak
    )
    {
        using var play = Start();
        play.Carry("Mug", to: play.Before(tap, 0, 4));
        play.Run(1);
        // The tap is still shut, so a second under it must leave the mug empty. This shows that
        // the later filling comes from opening it.
        Assert.Equal(0, play.Find("Mug").Level());
        play.MoveTo(play.Before("OrangeFiller", -0.8f));
        play.Drop();

        play.Tap($"{tap}/Touch");
        Assert.Contains(squeak, play.Sounds.Played);
        play.LeaveAndComeBack();
        play.Interrupt("floor");
        play.Carry("Mug", to: play.Before(tap, 0, 3.6f));
        var mug = play.Find("Mug");
        // The tap was opened before both the departure and the change of floor and is not touched
        // again, so a full mug proves that it stayed open.
        play.RunUntil(() => mug.Level() == 100);

        play.MoveTo($"{tap}/Spot");
        play.Drop();
        Assert.True(mug.IsInside(tap));
        // Pressing the middle of the mug must pick up the mug itself, not the basin that holds it.
        play.Press(mug.Middle);
        Assert.Equal(mug, play.HeldBy());
    }

    [Fact]
    public void Whoever_drinks_the_punch_eats_its_fruit_too_unless_a_funnel_stops_it()
    {
        using var play = Start();
        var bowl = play.Find("PunchBowl");
        var mouth = play.Find("Cook").GetBelow<MouthDrinker>()!.Node;
        play.Drag(play.PutBefore("Funnel", "PunchBowl", -3), onto: "PunchBowl/Spot2");
        play.Carry(bowl, to: mouth);
        play.Run(1);
        // With the funnel on the bowl a whole second at the cook's mouth must not lower the punch.
        Assert.Equal(100, bowl.Level());
        play.MoveTo(play.Before("MagicPot", -2));
        play.Drop();

        play.Drag("Funnel", onto: play.Before("OrangeFiller", -1));
        // The fruit has to be there before the drinking, or its absence at the end would mean
        // nothing.
        Assert.NotNull(bowl.GetBelow<FoodParameters>());
        play.Carry(bowl, to: mouth);
        play.RunUntil(() => bowl.Level() == 0);
        // The fruit may go slightly later than the last of the punch, so a little more time is
        // given.
        play.Run(0.5f);
        Assert.Null(bowl.GetBelow<FoodParameters>());
    }

    [Fact]
    public void Straw_potty_and_fan_do_their_tricks()
    {
        using var play = Start();
        // There are several soda glasses; the lowest one is chosen so that the test does not
        // depend on the order in which they are found.
        var glass = play.FindAll("SodaGlass").MinBy(it => it.Position.Y)!;
        play.Drag("StrawJar", onto: glass["Reach"]);
        play.Drag("Toddler", onto: "DuckPotty/Spot");
        play.Run(0.3f);
        Assert.Contains(CastleSounds.Floor3.ToiletFart, play.Sounds.Played);
        play.Drag("DancingFan", onto: HandOf(play, "Jester"));

        play.LeaveAndComeBack();
        Assert.True(play.Find("CurlyStraw").IsInside("SodaGlass"));
        // A straw that stands in a glass is part of it and cannot be touched on its own, even
        // after the return.
        Assert.False(play.CanTouch("CurlyStraw"));
        play.ScrollTo("Jester");
        play.Run(0.2f);
        Assert.Equal(40, play.Find("DancingFan/Leaf1").LocalAngles.Z, 1f);
    }

    [Theory]
    [InlineData("")]
    [InlineData("save")]
    [InlineData("floor")]
    [InlineData("leave")]
    public void The_sweets_machine_makes_one_whole_ice_cream_at_a_time(string how)
    {
        using var play = Start();
        PressButton(play);
        play.Run(0.8f);
        Assert.False(play.CanTouch("IceCream"));
        play.Interrupt(how);
        play.Run(2.2f);
        // By now 0.8 + 2.2 = 3 s have passed and the first ice cream still lies in the machine, so
        // this press must not make another.
        PressButton(play);
        play.Run(0.6f);
        Assert.Equal(1, play.Count("IceCream"));
        // A top near full size shows that the ice cream was finished in spite of the interruption.
        Assert.InRange(play.Find("IceCream/Top").LocalScale.X, 0.95f, 1.05f);
        // A door drawn in to a fifth of its width or less counts as open; near 1 it is shut.
        Assert.InRange(play.Find("SweetsMachine/LeftDoor").LocalScale.X, 0, 0.2f);

        play.Drag("IceCream", onto: play.Before("SweetsMachine", 2.2f));
        var looks = Looks(play);
        play.LeaveAndComeBack();
        Assert.Equal(looks, Looks(play));

        play.Press("SweetsMachine/Hatch");
        play.Run(0.5f);
        Assert.InRange(play.Find("SweetsMachine/LeftDoor").LocalScale.X, 0, 0.2f);
        play.Lift();
        play.Run(0.5f);
        Assert.InRange(play.Find("SweetsMachine/LeftDoor").LocalScale.X, 0.99f, 1);
    }

    [Fact]
    public void A_short_tap_switches_the_disco_and_each_start_plays_the_other_tune()
    {
        using var play = Start();
        play.Hold("DiscoBall", 0.3f);
        // Holding for 0.3 s is no tap, so the beams and both tunes must stay off.
        Assert.Equal((false, false, false), Disco(play));

        (bool, bool, bool)[] afterEachTap = [(true, false, true), (false, false, false), (true, true, false)];
        // The taps go on, off, on: the first start plays the second tune and the next start the
        // first tune, with silence between.
        foreach (var expected in afterEachTap)
        {
            play.Tap("DiscoBall");
            play.Run(1.3f);
            Assert.Equal(expected, Disco(play));
        }
        play.Press("LeftSpeaker");
        play.Run(1.1f);
        var notes = Assert.Single(play.Find("LeftSpeaker/Tune").Children);
        Assert.NotEqual(1, play.Find("LeftSpeaker/Cone").LocalScale.X);
        play.Lift();
        play.Run(1.1f);
        // The variable still refers to the note found above; comparing it with null tells that
        // this node is gone. The cone must be back at exactly its normal size.
        Assert.True(notes == null && play.Find("LeftSpeaker/Cone").LocalScale.X == 1);

        play.LeaveAndComeBack();
        play.Run(1);
        // The disco was left running on its first tune and must go on with that one, not change
        // over as a new start would.
        Assert.Equal((true, true, false), Disco(play));
    }

    [Fact]
    public void The_fairy_holds_out_her_hands_for_her_key()
    {
        using var play = Start();
        Assert.True(play.Find("KeyFairy/Holding").IsActive);
        play.Drag("LuckyKey", onto: play.Before("KeyFairy"));
        // The fairy's empty hands must outlast leaving the island, and giving the key back must
        // end that pose.
        play.LeaveAndComeBack();
        Assert.True(play.Find("KeyFairy/Free").IsActive);
        play.Drag("LuckyKey", onto: "KeyFairy/Reach");
        Assert.False(play.Find("KeyFairy/Free").IsActive);
    }

    /// <summary>
    /// Scrolls first, because the tap goes to a point that has to be in view.
    /// </summary>
    private static void PressButton(Playtest play)
    {
        play.ScrollTo("SweetsMachine");
        play.Tap(play.Find("SweetsMachine/Button").Position.XY);
    }

    /// <summary>
    /// Returns a tuple, so one comparison covers both sprites and the colour, and an ice cream that
    /// came back in another flavour would fail.
    /// </summary>
    private static (Sprite?, Sprite?, Rgba) Looks(Playtest play)
    {
        var shape = play.Find("IceCream").Get<IceCreamShape>()!;
        return (shape.m_TopRenderer.Sprite, shape.m_BottomRenderer.Sprite, shape.m_FoodParametersScript.m_Color);
    }

    private static (bool Beams, bool FirstTune, bool SecondTune) Disco(Playtest play) =>
        (
            play.Find("DiscoBall/Beams").Get<SpriteView>()!.Enabled,
            play.Sounds.IsAudible(MountainSounds.Floor2.DiscoBallMusic1),
            play.Sounds.IsAudible(MountainSounds.Floor2.DiscoBallMusic2)
        );
}
