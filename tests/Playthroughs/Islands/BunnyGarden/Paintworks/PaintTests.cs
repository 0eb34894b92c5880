/*
 * Plays through the paintworks on floor 1: the mill that turns crates into floating pots, the
 * sprayer at the paint table, and the green hand that dyes or tosses what it is given. Each test
 * opens the island through Painter.Start, acts by dragging or carrying, and lets game time pass
 * with Run or RunUntil before it checks states, tints and fill rates. Several break an action off
 * halfway with LeaveAndComeBack or PopDownstairs. References are kept across PopDownstairs, but
 * things are looked up again after LeaveAndComeBack.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Playthroughs.Islands.BunnyGarden.Paintworks;

public sealed class PaintTests
{
    /// <summary>
    /// Matches by prefix, so a pot counts in whichever Drift state it is, not just DriftIdle. The
    /// search runs afresh on each call, which lets the tests use it on both sides of a reload.
    /// </summary>
    private static Acrylics[] Afloat(Playtest play) =>
        [.. play.FindAll("PaintPot").Where(pot => pot.State.StartsWith("Drift")).Select(pot => pot.Get<Acrylics>()!)];

    [Fact]
    public void The_mill_mixes_what_goes_in_during_one_turn_and_floats_a_pot_to_the_pond()
    {
        using var play = Painter.Start("PaintMill");
        var bread = play.Put(Food.Bread, play.Beside("PaintMill", -1.6f));
        play.Drag(bread, onto: "PaintMill/Reach");
        // Bread is refused: it ends up lying on the ground although it was let go on the mill's
        // reach.
        Assert.Equal(PlacementStates.IdleGround, bread.State);

        play.Drag("YellowCrate", onto: "PaintMill/Reach");
        play.Drag("BlueCrate", onto: "PaintMill/Reach");
        play.RunUntil(() => Afloat(play).Any(pot => pot.Node.State == AcrylicsBehaviourModel.DriftIdle), 15);
        Assert.Equal(0, play.Count("Lemon"));

        play.LeaveAndComeBack();
        var pot = Assert.Single(Afloat(play));
        // One yellow and one blue crate give an even mix, hence the 0.5, and the two together make
        // a single pot with a fill of 1.
        pot.GetColor().AssertIs(Rgba.Lerp(Pigments.Yellow, Pigments.Blue, 0.5f));
        Assert.Equal(1, pot.GetFillRate());
        Assert.True(pot.Node.Position.Z < play.Find("PaintMill/Stream").Position.Z);
        play.Drag(pot.Node, onto: play.Beside("PaintTable", 2.6f));
        Assert.False(pot.Node["WaterWave"].IsActiveSelf);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_interrupted_mill_still_makes_one_pot_and_works_again(bool leaves)
    {
        using var play = Painter.Start("PaintMill");
        play.Drag("YellowCrate", onto: "PaintMill/Reach");
        if (leaves)
        {
            play.LeaveAndComeBack();
        }
        else
        {
            play.PopDownstairs();
        }
        play.Run(1.5f);
        Assert.Equal(0, play.Count("Lemon"));
        // A scale of one shows that the interruption did not leave the pot at some size in
        // between.
        Assert.Equal(Vec3.One, Assert.Single(Afloat(play)).Node.LocalScale);

        play.Drag("BlueCrate", onto: "PaintMill/Reach");
        play.RunUntil(() => Afloat(play).Any(pot => pot.GetColor() == Pigments.Blue), 6);
    }

    [Theory]
    [InlineData("PlainCar", 1, 0.8f, true)]
    [InlineData("PlainCar", 0.15f, 0.01f, true)]
    [InlineData("PlainTeapot", 0.01f, 0.01f, false)]
    public void The_sprayer_paints_once_and_keeps_the_dregs(string toy, float before, float after, bool paints)
    {
        using var play = Painter.Start("PaintTable");
        play.The<Acrylics>("PaintSprayer").SetFillRate(before);
        // The second visit must change nothing. A full sprayer ends at 0.8 after both, so one coat
        // costs 0.2 and the painted toy costs no more. From 0.15 the coat is still given and the
        // level stops at 0.01, not below zero; a sprayer that starts at 0.01 leaves the coat
        // white.
        for (var visit = 0; visit < 2; visit++)
        {
            play.Carry("PaintSprayer", to: toy, by: "Nozzle");
            play.Run(0.8f);
            play.MoveTo(play.Beside("PaintTable", -4));
            play.Drop();
        }

        play.LeaveAndComeBack();
        Assert.Equal(after, play.The<Acrylics>("PaintSprayer").GetFillRate(), 3);
        play.Find($"{toy}/Coat").Get<SpriteView>()!.Tint.AssertIs(paints ? Pigments.Pink : Rgba.White);
    }

    [Theory]
    [InlineData(0.5f, true)]
    [InlineData(0.01f, false)]
    public void A_new_pot_throws_the_old_one_out_of_the_sprayer_unless_it_is_dry(float left, bool survives)
    {
        using var play = Painter.Start("PaintSprayer");
        var old = play.The<Acrylics>("PaintSprayer");
        old.SetFillRate(left);
        play.Drag(play.PutPot(Pigments.Green, play.Beside("PaintSprayer", 2)), onto: "PaintSprayer/Socket");
        play.Run(2);
        play.The<Acrylics>("PaintSprayer").GetColor().AssertIs(Pigments.Green);
        // The old pot equals null once it is gone, so that test has to come before its body is
        // read. A pot at 0.5 must survive with its physics switched on, as a loose thing; one at
        // 0.01 must not.
        Assert.Equal(survives, old != null && old.GetBelow<PhysicsBody>()!.IsEnabled());
    }

    [Fact]
    public void A_rabbit_swims_behind_somebody_who_stands_before_the_pool()
    {
        using var play = Painter.Start("PoolWater");
        play.Put("SuperEgg5", new Vec2(22.6f, 7.2f));
        // The rabbit is let go 0.3 beside and 1.4 above the egg, yet it has to end in the pool and
        // not with the egg.
        play.Drag("PlainRabbit", onto: new Vec2(22.9f, 8.6f));
        Assert.Equal(PlacementStates.IdlePool, play.Find("PlainRabbit").State);
    }

    [Fact]
    public void The_green_hand_dyes_the_pool_and_its_swimmers_for_a_while()
    {
        using var play = Painter.Start("PoolWater");
        var hand = play.The<GreenHandCenter>("GreenHand");
        play.Drag("PlainRabbit", onto: "PoolWater");
        play.The<SimpleMultiColoring>("PlainRabbit").GetColor().AssertIs(Rgba.White);

        var pot = play.PutPot(Pigments.Blue, play.Beside("GreenHand", 1.4f), fill: 0.05f);
        play.Drag(pot, onto: "GreenHand/Reach");
        play.Run(6);
        Assert.True(pot == null);
        // While the water is dyed, the swimmer's expected tint is the pot's blue raised by 0.1 in
        // red, green and blue, with alpha left alone. A fill of 0.05 is enough for this.
        play.The<SimpleMultiColoring>("PlainRabbit").GetColor().AssertIs(Pigments.Blue + new Rgba(0.1f, 0.1f, 0.1f, 0));

        // Left in mid-fade, before the board has had its second.
        play.Drag(play.Put("SuperEgg5", play.Beside("GreenHand", 1.4f)), onto: "PoolWater");
        play.PopDownstairs();
        // The floor change ends the fade at once and gives the water its own colour back. The egg
        // keeps its dye through the reload, in plain blue without the 0.1.
        hand.m_WaterSprite.Tint.AssertIs(hand.GetOriginalColor());
        play.LeaveAndComeBack();
        play.Find("InPool/SuperEgg5/Shell").Get<SpriteView>()!.Tint.AssertIs(Pigments.Blue);
        Assert.Equal(
            [false, false, false, false, true],
            play.The<GardensPosterProgress>("EggBoard").m_EggObjects.Select(egg => egg.IsActiveSelf)
        );
    }

    [Fact]
    public void A_dip_that_a_floor_change_cuts_short_is_done_again_and_the_water_clears()
    {
        using var play = Painter.Start("GreenHand");
        var hand = play.The<GreenHandCenter>("GreenHand");
        // A short fade lets the water clear within the 15 allowed below.
        hand.m_UncolorTime = 0.5f;
        play.Drag(play.PutPot(Pigments.Red, play.Beside("GreenHand", 1.4f)), onto: "GreenHand/Reach");
        play.PopDownstairs();
        // Red paint shows as a drop in the green channel. Waiting for the drop first proves that
        // the dip was done again; without it, the wait for clear water could pass before any dye
        // was seen.
        play.RunUntil(() => hand.m_WaterSprite.Tint.G < 0.4f, 6);
        play.RunUntil(() => hand.m_WaterSprite.Tint.G > 0.8f, 15);
        Assert.True(play.CanTouch("GreenHand"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Other_things_are_tossed_onto_the_bank_and_no_save_loses_them(bool leaves)
    {
        using var play = Painter.Start("GreenHand");
        play.Carry("PlainRabbit", to: "GreenHand/Reach");
        play.Lift();
        play.Run(0.4f);
        // The rabbit has to be still in the hand here, so that the reload catches the toss before
        // it is over.
        Assert.True(play.Find("PlainRabbit").IsInside("GreenHand"));
        if (leaves)
        {
            play.LeaveAndComeBack();
        }
        play.Run(3.5f);
        Assert.InRange(play.Find("PlainRabbit").Position.X, 27.3f, 30);
        Assert.True(play.CanTouch("PlainRabbit"));
        Assert.True(play.CanTouch("GreenHand"));
    }
}
