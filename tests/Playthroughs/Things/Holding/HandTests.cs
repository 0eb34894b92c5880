namespace Marrowvale.Playthroughs.Things.Holding;

/// <summary>Which hand takes what is let go.</summary>
public class HandTests
{
    [Theory]
    [InlineData(0.4, 0.9)]
    [InlineData(0.5, 0.5)]
    public void What_is_given_to_somebody_before_a_dragon_is_theirs(double x, double y)
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground, floor: 1);
        play.LookAt(44);
        play.Drag("Granny", onto: (44, 8.5));
        play.Drag("ColorDragon", onto: (44, 9));
        play.Drag("StarBlock", onto: play.Find("Granny").Position.XY + new Vec2((float)x, (float)y));
        Assert.True(play.Find("StarBlock").IsInside("Granny"));
    }

    [Theory]
    [InlineData(Worlds.GiantsHarbour, "Jack", "GiantMug", 37.6, -3.3)]
    [InlineData(Worlds.DragonPlayground, "Toddler", "BabyDragon", 11.68, -3.73)]
    [InlineData(Worlds.DragonPlayground, "Toddler", "Ball", 11.6, -3.7)]
    [InlineData(Worlds.BunnyGarden, "Princess", "GardenPoppy", 99.7, -3)]
    public void The_hand_that_a_thing_is_held_to_takes_it_although_that_is_beside_a_toy_or_button(
        string island,
        string who,
        string thing,
        double x,
        double y
    )
    {
        using var play = Playtest.OnIsland(island, floor: 0);
        play.LookAt((float)x);
        play.Drag(thing, onto: (x, y));
        play.Run(1);
        Assert.True(play.Find(thing).IsInside(who));
        Assert.InRange(play.Find(thing).Position.X, (float)x - 0.8f, (float)x + 0.8f);
    }

    [Fact]
    public void Nobody_holds_an_animal_into_the_fire_beside_them()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 1);
        play.ScrollTo("Brazier");
        var fire = play.Find("Brazier").Position.XY;
        var (child, penguin) = (
            play.Put("Toddler", fire + new Vec2(3, -2)),
            play.Put("Penguin", fire + new Vec2(-3, -2))
        );
        play.Drag(child, onto: fire + new Vec2(1.1f, 1.1f));
        play.Drag(penguin, onto: fire + new Vec2(0.3f, 1.1f));
        Assert.False(penguin.IsWithin(child));
    }

    [Theory]
    [InlineData(Worlds.SkySailorVillage, 93.6, -3.1, "SunGlasses", "FaceTrigger")]
    [InlineData(Worlds.DwarfMountain, 36.1, -0.4, "Mug", "RightHandPlace")]
    public void No_catapult_or_cart_snatches_what_is_given_to_who_stands_beside_it(
        string island,
        double x,
        double y,
        string gift,
        string place
    )
    {
        using var play = Playtest.OnIsland(island, floor: 0);
        play.LookAt((float)x);
        var child = play.Put("Queen", new Vec2((float)x + 3, -4.5f));
        var given = play.Put(gift, new Vec2((float)x - 3, -4.5f));
        play.Drag(child, onto: new Vec2((float)x, (float)y));
        play.Drag(given, onto: play.Find($"Queen/{place}").Position.XY);
        Assert.True(given.IsWithin(child));
    }

    [Theory]
    [InlineData(Worlds.SkySailorVillage, "ColorDragon", 88, 0.2)]
    [InlineData(Worlds.DragonPlayground, "Harpy", 52, 0.5)]
    public void Riders_hold_what_they_are_given(string island, string mount, double view, double x)
    {
        using var play = Playtest.OnIsland(island, floor: 0);
        play.LookAt((float)view);
        var rider = play.Put("Boy", new Vec2((float)view - 3, -4.5f));
        var ball = play.Put("Ball", new Vec2((float)view - 5, -4.5f));
        play.Drag(rider, onto: play.Find(mount).Position.XY + new Vec2((float)x, 1.2f));
        play.Drag(ball, onto: rider.GetAllBelow<CharacterTriggerHand>()[0].Node.Position.XY);
        play.Run(1);
        Assert.True(ball.IsWithin(rider));
    }

    [Fact]
    public void A_free_hand_takes_it_and_the_other_keeps_what_it_has()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        play.LookAt(13);
        play.Drag("Mop", onto: (11.47, -0.63));
        play.Drag("LionPotion", onto: (13.45, 0.07));
        play.Drag("LionPotion", onto: (10.9, -1.37));
        Assert.True(play.Find("Mop").IsInside("Sailor"));
        Assert.True(play.Find("LionPotion").IsInside("Sailor"));
    }

    [Fact]
    public void Whoever_is_handed_a_broom_keeps_what_they_hold()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 0);
        play.LookAt(36);
        play.Drag("PinkFeather", onto: play.Find("Elf").Position.XY + new Vec2(0.6f, 0.9f));
        play.Drag("StarBroom", onto: (35.6, -2.6));
        play.Run(1);
        Assert.True(play.Find("Elf").IsInside("StarBroom"));
        Assert.True(play.Find("PinkFeather").IsInside("Elf"));
    }

    [Theory]
    [InlineData(64.11, -4.15)]
    [InlineData(62.9, -4.5)]
    [InlineData(64.33, -3.74)]
    public void A_cone_that_is_set_down_beside_somebodys_shoes_stays_there(double x, double y)
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground, floor: 0);
        play.LookAt(62);
        play.Drag("TrainingCone%Rovidav_28", onto: (x, y));
        Assert.Equal(PlacementStates.IdleGround, play.Find("TrainingCone%Rovidav_28").State);
    }
}
