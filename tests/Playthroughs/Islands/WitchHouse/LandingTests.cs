namespace Marrowvale.Playthroughs.Islands.WitchHouse;

public class LandingTests
{
    [Fact]
    public void A_newcomer_covers_what_was_there_at_first_and_what_a_save_put_back()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 0);
        void Cover(string newcomer, string other)
        {
            play.Drag(newcomer, onto: other);
            Assert.True(play.Find(newcomer).Position.Z < play.Find(other).Position.Z);
        }
        Cover("RotorBroom", "CandyBroom");
        play.LeaveAndComeBack();
        Cover("MotorBroom", "RotorBroom");
    }

    [Fact]
    public void What_is_let_go_in_the_waterfall_floats_in_its_pond_and_the_pot_takes_toys_and_hats_but_no_pets()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 0);
        play.Drag("Soap", onto: play.Find("Waterfall").Position.XY + new Vec2(1, 1.5f));
        var brew = play.Find("BrewPot/Brew").Position.XY + new Vec2(0, 0.3f);
        play.Drag("WitchsCat", onto: brew);
        play.Drag("ForestFrog", onto: brew);
        play.Drag(play.Put("PocketBrownie", new Vec2(14.5f, -4.4f)), onto: brew);
        play.Drag("Toadstool", onto: brew + Vec2.Up * 4);
        play.Drag("WitchsHat", onto: brew);
        play.LeaveAndComeBack();
        Assert.Equal(PlacementStates.IdlePool, play.Find("Soap").State);
        Assert.True(play.CanTouch("Soap") && play.CanTouch("Toadstool"));
        Assert.Equal(
            ["Toadstool", "WitchsHat"],
            new[] { "Toadstool", "WitchsHat", "WitchsCat", "ForestFrog", "PocketBrownie" }.Where(thing =>
                play.Find(thing).IsInside("BrewPot")
            )
        );
    }

    [Fact]
    public void What_is_let_go_right_below_the_falls_is_in_the_water()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 0);
        play.Drag("ForestFrog", onto: new Vec2(12.7f, -2.4f));
        Assert.Equal(PlacementStates.IdlePool, play.Find("ForestFrog").State);
    }

    [Fact]
    public void What_falls_past_the_old_tree_lands_at_its_foot()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 0);
        play.Drag("MoonBook", onto: new Vec2(27.8f, 1));
        Assert.InRange(play.Find("MoonBook").Foot.Y, -3.2f, -3);
    }

    [Fact]
    public void Who_is_let_go_over_the_mantelpiece_stands_on_it_though_the_ship_lies_far_below()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 1);
        play.Drag("OldWizard", onto: new Vec2(7.7f, 14));
        Assert.InRange(play.Find("OldWizard").Foot.Y, 12, 13);
    }

    [Theory]
    [InlineData("RocketBroom")]
    [InlineData("MotorBroom")]
    public void A_rider_gets_the_broom_under_the_finger_and_not_the_one_below(string broom)
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 0);
        play.Drag("Prince", onto: broom);
        Assert.True(play.Find("Prince").IsInside(broom));
    }

    [Fact]
    public void A_second_rider_in_the_shed_flies_on_past_the_first_one_and_hovers_there()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 0);
        play.Drag("Girl", onto: "CandyBroom");
        play.Drag("Prince", onto: "StarBroom");
        play.Run(3);
        var (first, second) = (play.Find("CandyBroom").Position, play.Find("StarBroom").Position);
        Assert.InRange(Vec2.Distance(first.XY, second.XY), 1.7f, 6);
        play.Run(2);
        Assert.True(Vec2.Distance(second.XY, play.Find("StarBroom").Position.XY) < 0.1f);
    }

    [Fact]
    public void Who_is_handed_a_broom_flies_clear_of_the_cat_at_their_feet()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 0);
        play.Drag("WitchsCat", onto: new Vec2(16.7f, -1.5f));
        play.Run(1);
        play.Drag("TwigBroom", onto: new Vec2(16.7f, -3.3f));
        play.Run(2.5f);
        Assert.True(play.Find("Witch").IsInside("TwigBroom"));
        var way = play.Find("TwigBroom").Position - play.Find("WitchsCat").Position;
        Assert.True(Math.Abs(way.X) > 0.9f || way.Y > 1.3f);
    }

    [Fact]
    public void A_small_pet_eats_what_it_likes_and_the_rest_falls_beside_its_face()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 0);
        var cat = play.Find("WitchsCat");
        var fish = play.Put(Food.Salmon, at: (22, -4.3f));
        play.Drag(fish, onto: "WitchsCat/Mouth");
        play.Run(1);
        Assert.True(fish.IsDoomed);

        play.Drag("Toadstool", onto: cat.Position.XY + new Vec2(0.1f, 0.7f));
        var toadstool = play.Find("Toadstool");
        Assert.InRange(toadstool.Position.X - cat.Position.X, 0.6f, 1);
        Assert.True(toadstool.Position.Z < cat.Position.Z);
    }
}
