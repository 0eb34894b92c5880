/*
 * Plays scenes on the islands and checks where people and things end up once a finger lets them
 * go: in whose hand, on which shelf or beside whom, and how much of them and their neighbours
 * stays in sight. A test opens its own Playtest, sets the stage with Put, LookAt and Drag, lets
 * time pass with Run, then asks for positions, parents or the share that Sight reports. Faces
 * mostly go through AssertSeen at the end of the class; other things are measured in a small
 * rectangle around their middle. The drags of a test build on one another, so their order matters,
 * and the coordinates belong to the layout of the named island and floor.
 */
using Marrowvale.Content.Characters;

namespace Marrowvale.Playthroughs.Things.Holding;

public class CrowdTests
{
    [Theory]
    [InlineData(0.05, "TrayButton")]
    [InlineData(0.95, "UpButton")]
    public void What_is_let_go_under_a_round_button_comes_to_rest_beside_it(double x, string button)
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        play.LookAt(50);
        var apple = play.Put(Food.Apple, at: play.ViewCentre + new Vec2(0, -1.5f));
        play.Grab(apple);
        // Grab, FingerMove and Drop take the place of Drag here because the goal is a spot on the
        // screen, not in the world: on a screen 1000 wide, 0.05 puts the finger at 50 and 0.95 at
        // 950. The two steps let the game take in the move before the drop.
        play.FingerMove(new(Screen.Width * (float)x, Screen.Height * 0.05f));
        play.Step(2);
        play.Drop();
        Assert.True(Playtest.View.IsInScreen(apple.Middle, 0));
        // Both bounds are needed: below 0.6 the apple would lie under the button, and above 2 it
        // would have gone somewhere else altogether instead of beside it.
        Assert.InRange(Vec2.Distance(apple.Middle, play.Find(button).Middle), 0.6f, 2);
    }

    [Fact]
    public void A_flower_that_is_let_go_at_the_edge_of_the_view_lies_down_within_it()
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden, floor: 0);
        play.LookAt(46.7f);
        play.Grab("GardenPoppy");
        play.FingerMove(new(Screen.Width * 0.98f, Screen.Height * 0.12f));
        play.Step(2);
        play.Drop();
        // The second that passes makes this a check of where the poppy lies at last, not of where
        // the finger opened.
        play.Run(1);
        Assert.True(Playtest.View.IsInScreen(play.Find("GardenPoppy").Middle, 0));
    }

    [Fact]
    public void Whoever_finds_no_room_where_they_are_let_go_still_shows_every_face()
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 1);
        play.Drag("Shipwright", onto: (7, 8.4));
        // The housewright is let go half a unit beside the shipwright's spot and 0.1 lower, too
        // near for both to stay there with free faces. Both are checked, since the newcomer could
        // also hide the one who came first.
        play.Drag("Housewright", onto: (7.5, 8.3));
        AssertSeen(play, "Shipwright", "Housewright");
    }

    [Fact]
    public void Nobody_ends_below_a_dragon_that_already_has_a_rider()
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor: 2);
        play.Put(People.Boy, at: (60, 20));
        play.Drag("Boy", onto: play.Find("Dragon/Saddle").Middle + new Vec2(0, 0.6f));
        // The boy needs this second to settle, so that the next drop on the saddle meets a rider
        // who is already there.
        play.Run(1);
        play.Drag("Redhead", onto: play.Find("Dragon/Saddle").Middle + new Vec2(0, 0.5f));
        AssertSeen(play, "Boy", "Redhead");
    }

    [Fact]
    public void Whoever_is_let_go_before_a_small_prop_leaves_some_of_it_in_sight()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 2);
        var scuttle = play.Find("CoalScuttle");
        // The king starts 3 to the right of the scuttle, so that the drag is what brings the two
        // together.
        play.Put(People.King, at: scuttle.Middle + new Vec2(3, 0));
        play.Drag("King", onto: scuttle);
        play.Run(1);
        // The scuttle is measured, not the king. He may cover part of it, but 30 % must stay
        // visible within the 3 by 3 rectangle around it.
        Assert.InRange(new Sight(Rect.FromCenter(scuttle.Middle, new(3, 3)), [scuttle]).ShareSeen(scuttle), 0.3f, 1);
    }

    [Fact]
    public void What_is_let_go_on_something_smaller_does_not_end_right_behind_it()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 1);
        play.Drag("ChefsHat", onto: "KitchenPail");
        play.Run(1);
        var hat = play.Find("ChefsHat");
        // Here the thing that was let go is measured, and the bound is high: the pail may cover a
        // fifth of the hat at most.
        Assert.InRange(new Sight(Rect.FromCenter(hat.Middle, new(3, 3)), [hat]).ShareSeen(hat), 0.8f, 1);
    }

    [Fact]
    public void What_finds_no_room_on_a_full_shelf_goes_to_the_next()
    {
        using var play = Playtest.OnIsland(Worlds.HalloweenMarket);
        var sweet = play.Find("CandyCorn");
        play.Drag("WizardsHat", onto: sweet);
        play.Run(1);
        // The sweet was on the shelf first, so its share tells whether the hat went elsewhere. A
        // hat that squeezed in before it would push the share below 0.4.
        Assert.InRange(new Sight(Rect.FromCenter(sweet.Middle, new(2, 2)), [sweet]).ShareSeen(sweet), 0.4f, 1);
    }

    [Fact]
    public void A_log_that_is_held_into_a_fire_burns_though_somebody_stands_beside_it()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 1);
        play.LookAt(8);
        play.Drag("Apprentice", onto: (7, 9.5));
        // The view is set to 8 again so that the log's drag starts from the same view, whatever
        // the first drag did to it.
        play.LookAt(8);
        var log = play.Find("FireLog");
        play.Drag(log, onto: (8.5, 9.6));
        play.Run(1);
        // The node was fetched before the drag and is asked again here, because a burnt log may no
        // longer be found by name. Gone already or doomed to go both count as burnt.
        Assert.True(log == null || log.IsDoomed);
    }

    [Theory]
    [InlineData("CocoaMug", 69)]
    [InlineData("ToySnowman", 69.2)]
    public void What_is_let_go_on_a_shelf_stays_there_though_its_free_end_is_out_of_sight(string name, double x)
    {
        using var play = Playtest.OnIsland(Worlds.SantasWorkshop);
        // The view centres on 60 while the drop is at 69 or 69.2, so the shelf runs on past the
        // edge of what is seen.
        play.LookAt(60);
        play.Drag(name, onto: (x, 25.5));
        play.Run(1);
        // From the drop at 25.5 the thing may sink by 1 or rise by 0.5. A fall from the shelf
        // would leave this range.
        Assert.InRange(play.Find(name).Position.Y, 24.5f, 26);
    }

    [Theory]
    [InlineData(Worlds.GiantsHarbour, 0, "Conch", 17.8, -1.2)]
    [InlineData(Worlds.GiantsHarbour, 1, "Lollipop", 45.2, 10.9)]
    [InlineData(Worlds.SkySailorVillage, 1, "Pretzel", 53, 10.65)]
    [InlineData(Worlds.SkySailorVillage, 1, "ShipwrightsSaw", 15.9, 13.8)]
    [InlineData(Worlds.Oakhollow, 2, "RubberDuck", 35.8, 23.5)]
    public void A_toy_rather_goes_along_its_counter_than_falls_from_it(
        string world,
        int floor,
        string name,
        double x,
        double y
    )
    {
        using var play = Playtest.OnIsland(world, floor);
        play.LookAt((float)x);
        play.Drag(name, onto: (x, y));
        play.Run(1);
        // The last argument is a tolerance, not a number of decimals: the conch that is let go at
        // -1.2 may lie anywhere from -1.9 to -0.5. X is left unchecked, since going sideways along
        // the counter is allowed.
        Assert.Equal(y, play.Find(name).Position.Y, 0.7);
    }

    [Fact]
    public void A_cow_comes_down_in_front_of_a_shelf_that_is_narrower_than_herself()
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage);
        play.LookAt(39.7f);
        play.Drag("DairyCow", onto: (39.7, 3.6));
        play.Run(2);
        // She is let go at 3.6 and must come down by at least 5.6, so a cow that stays up on the
        // shelf fails.
        Assert.InRange(play.Find("DairyCow").Position.Y, -5, -2);
    }

    [Theory]
    [InlineData("Witch", 56, 11, "FrogPotion", "ReversePotion")]
    [InlineData("Redhead", 42.5, 12.5, "ToffeeApple", "Lollipop")]
    public void Whoever_is_let_go_before_full_shelves_steps_forward_or_aside(
        string who,
        double x,
        double y,
        params string[] things
    )
    {
        using var play = Playtest.OnIsland(Worlds.HalloweenMarket);
        play.Drag(who, onto: (x, y));
        play.Run(1);
        // Both things are checked because a step aside from the one can hide the other. Select is
        // lazy, so they are looked up here, after the second has passed.
        foreach (var thing in things.Select(play.Find))
        {
            Assert.InRange(new Sight(Rect.FromCenter(thing.Middle, new(2, 2)), [thing]).ShareSeen(thing), 0.45f, 1);
        }
    }

    [Fact]
    public void Of_a_viol_more_than_its_neck_stays_in_sight()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 1);
        play.Drag("King", onto: (23.6, 13.9));
        play.Run(1);
        var viol = play.Find("Viol");
        // The bound separates a viol whose body shows from one with little more than its neck
        // beside the king.
        Assert.InRange(new Sight(Rect.FromCenter(viol.Middle, new(3, 3)), [viol]).ShareSeen(viol), 0.45f, 1);
    }

    [Fact]
    public void Whoever_is_let_go_before_fresh_donuts_leaves_them_in_sight()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 1);
        // Time passes before the donut is looked up, so that the test aims at the one that lies
        // there by then. The same node serves for the drop and for the measuring.
        play.Run(2);
        var donut = play.Find("MintDonut");
        play.Drag("Apprentice", onto: donut);
        play.Run(1);
        Assert.InRange(new Sight(Rect.FromCenter(donut.Middle, new(2, 2)), [donut]).ShareSeen(donut), 0.45f, 1);
    }

    [Theory]
    [InlineData(Worlds.DwarfMountain, "Elf", 31.3, 13)]
    [InlineData(Worlds.Oakhollow, "Milkmaid", 84.8, 11.7)]
    public void Nobody_ends_behind_a_tall_prop(string world, string who, double x, double y)
    {
        using var play = Playtest.OnIsland(world, floor: 1);
        play.Drag(who, onto: (x, y));
        AssertSeen(play, who);
    }

    [Fact]
    public void What_somebody_lets_go_of_for_another_thing_leaves_that_in_sight()
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor: 1);
        play.Drag("Bramble", onto: (11.9, 10.7));
        play.LookAt(11.9f);
        play.Drag("TinCan", onto: play.Find("Bramble").Middle + new Vec2(-0.1f, 0));
        play.Run(1);
        // The dew can is aimed at the tin can and not at Bramble, so it comes as a replacement for
        // what is already held. The tin can has to make way without landing before the newcomer.
        play.Drag("DewCan", onto: "TinCan");
        play.Run(1);
        var can = play.Find("DewCan");
        // Being held comes first: a dew can on the ground could be in full sight and still miss
        // the point.
        Assert.True(can.IsWithin(play.Find("Bramble")));
        Assert.InRange(new Sight(Rect.FromCenter(can.Middle, new(3, 3)), [can]).ShareSeen(can), 0.7f, 1);
    }

    [Theory]
    [InlineData(0.5, 22)]
    [InlineData(73.9, 26.6)]
    public void A_dragon_at_the_end_of_the_world_shows_its_whole_head(double x, double y)
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor: 2);
        play.LookAt(76);
        play.Drag("Dragon", onto: (x, y));
        play.Run(1);
        var (head, world) = (Faces.DrawnArea(play.Find("Dragon/Head")), Playtest.View.Floorer.GetCurrentFloorRect());
        // X is the left edge of the head, hence the width is taken off on the right. In a world
        // from 0 to 80, a head 3 wide may have its X from -0.15 to 77.15, which leaves 0.15 of
        // play at both ends.
        Assert.InRange(head.X, world.Left - 0.15f, world.Right - head.Width + 0.15f);
    }

    [Fact]
    public void Whoever_is_let_go_on_somebody_small_shows_more_than_a_head()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        play.Drag("Witch", onto: play.Find("Girl").Middle + new Vec2(0, 0.2f));
        play.Run(1);
        // The witch is let go exactly at the girl's X, so any distance comes from stepping aside.
        // Math.Abs allows either side.
        Assert.True(Math.Abs(play.Find("Witch").Position.X - play.Find("Girl").Position.X) > 0.4f);
    }

    [Fact]
    public void Props_may_reach_to_the_very_edge_of_what_counts()
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground, floor: 0);
        play.Drag("Bench", onto: (80.6, -0.7));
        // No time passes after the drag, so the bench must count as lying on the ground as soon as
        // Drag returns.
        Assert.Equal(PlacementStates.IdleGround, play.Find("Bench").State);
    }

    [Theory]
    [InlineData("Apprentice", "LionPotion", "LionPotion", "ReversePotion", "SheepPotion")]
    [InlineData("Redhead", "Dungarees", "JestersMotley", "PlayClothes")]
    public void What_is_swapped_off_twice_does_not_hide_what_fell_before(string who, string old, params string[] things)
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 1);
        // Three things go to the same person in turn: the second puts off the first, and the third
        // puts off the second, which must not fall before the first. That first thing is named
        // again as the old one in the test data.
        foreach (var thing in things)
        {
            play.Drag(thing, onto: who);
        }
        play.Run(1);
        var first = play.Find(old);
        Assert.InRange(new Sight(Rect.FromCenter(first.Middle, new(2, 2)), [first]).ShareSeen(first), 0.45f, 1);
    }

    [Fact]
    public void Clothes_that_are_swapped_off_leave_their_wearers_shoes_in_sight()
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor: 1);
        play.ScrollTo("Toddler");
        // The place is noted before any clothes change, so the suit is measured against where the
        // toddler stood at the start.
        var toddler = play.Find("Toddler").Position.XY;
        foreach (var outfit in (string[])["PumpkinSuit", "KnightsArmour"])
        {
            // Each outfit appears 2.5 to the right and is then dragged to the toddler's body. The
            // armour comes second and puts off the suit.
            play.Drag(play.Put(outfit, toddler + new Vec2(2.5f, 0)), onto: "Toddler/Spine2");
            play.Run(1);
        }
        // The shoes themselves are not measured. A suit that lies more than 0.55 to either side
        // counts as clear of them.
        Assert.True(Math.Abs(play.Find("PumpkinSuit").Position.X - toddler.X) > 0.55f);
    }

    [Theory]
    [InlineData("Keyboard", "Bongos")]
    [InlineData("Bongos", "Keyboard")]
    public void An_instrument_that_is_swapped_off_lies_beside_the_new_one(string old, string given)
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour);
        play.Drag(old, onto: "Boy");
        play.Drag(given, onto: "Boy");
        play.Run(1);
        Assert.True(play.Find(given).IsInside("Boy"));
        // Below 0.8 the old instrument would lie before the boy and the new one, and above 1.8 it
        // would no longer be beside them. The two data rows swap the roles, so the rule holds for
        // both shapes.
        Assert.InRange(Math.Abs(play.Find(old).Position.X - play.Find("Boy").Position.X), 0.8f, 1.8f);
    }

    [Fact]
    public void Nothing_comes_to_rest_behind_what_a_hand_holds()
    {
        using var play = Playtest.OnIsland(Worlds.HalloweenMarket);
        play.Drag("SurprisedPumpkin", onto: (15.4, 9.2));
        // If the pumpkin were not in the redhead's hand, the cat's drop would prove nothing about
        // things that are held.
        Assert.True(play.Find("SurprisedPumpkin").IsInside("Redhead"));
        play.Drag("BlackCat", onto: (13.8, 9.8));
        play.Run(1);
        AssertSeen(play, "BlackCat");
    }

    [Fact]
    public void What_a_hand_held_facing_the_other_way_lands_with_its_face_in_sight()
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden, floor: 0);
        play.Drag("Ladybird", onto: (12.4, -2.3));
        Assert.True(play.Find("Ladybird").IsInside("Girl"));
        // The apple is let go near the hand that holds the ladybird, so that the ladybird is put
        // off and has to land.
        play.Drag(play.Put(Food.Apple, at: (9, -3)), onto: (11.9, -2.5));
        play.Run(1);
        // This overload measures the given node itself, whereas the one that takes names would
        // look for eyes below it.
        AssertSeen(play.Find("Ladybird/Face"));
    }

    [Fact]
    public void Whoever_comes_down_a_slide_lands_beside_the_one_before()
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground, floor: 0);
        foreach (var who in (string[])["Boy", "Toddler"])
        {
            play.Drag(who, onto: play.Find("Slide").Middle + new Vec2(0.5f, 0.5f));
            // Three seconds bring the boy down before the toddler starts, so the second one finds
            // somebody at the bottom of the slide.
            play.Run(3);
        }
        AssertSeen(play, "Boy", "Toddler");
    }

    [Fact]
    public void Of_two_people_side_by_side_the_outer_hand_takes_a_thing()
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden, floor: 0);
        play.Drag("Granny", onto: "Redhead");
        play.Run(2);
        play.Drag("Frog", onto: "Redhead");
        // The parent shows that the frog hangs in a hand, but not in whose. That it is an outer
        // hand follows from the next check: between the two people it would get in the way of a
        // face.
        Assert.Equal("HandTrigger", play.Find("Frog").Parent!.Name);
        AssertSeen(play, "Granny", "Frog");
    }

    [Fact]
    public void Whoever_stands_between_two_others_takes_what_is_let_go_on_them()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 0);
        play.Drag("Girl", onto: (4.5, -1.5));
        play.Run(1);
        // The elf and the prince are let go 1.4 to the left and 1.3 to the right of the girl's
        // spot, so her hands are hemmed in from both sides. The toadstool goes to her own middle
        // and must not end with a neighbour.
        play.Drag("Elf", onto: (3.1, -1.2));
        play.Run(1);
        play.Drag("Prince", onto: (5.8, -1.2));
        play.Run(1);
        play.Drag("Toadstool", onto: play.Find("Girl").Middle + new Vec2(0, -0.3f));
        Assert.True(play.Find("Toadstool").IsInside("Girl"));
    }

    [Fact]
    public void A_free_hand_comes_before_a_full_one_and_before_that_of_somebody_behind()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        // Taken once, before she holds anything, so that both offsets below count from the same
        // point.
        var middle = play.Find("Girl").Middle;
        play.Drag("Ball", onto: middle + new Vec2(-0.5f, 0));
        play.Run(1);
        Assert.True(play.Find("Ball").IsInside("Girl"));
        play.Drag("RubberDuck", onto: middle + new Vec2(-0.3f, -0.5f));
        play.Run(1);
        Assert.True(play.Find("RubberDuck").IsInside("Girl"));
        // The ball is checked again because a duck that went to the full hand would have put it
        // off.
        Assert.True(play.Find("Ball").IsInside("Girl"));

        // The second half has its own setup: the knight is let go 2 to the right of where the ball
        // goes, and the princess must get the ball although he is near.
        play.Drag("Knight", onto: (77.3, -2.0));
        play.Run(1);
        play.Drag("Ball", onto: (75.3, -2.6));
        Assert.True(play.Find("Ball").IsInside("Princess"));
    }

    [Fact]
    public void The_dashes_of_an_unfinished_snowman_hide_nothing_that_is_held_behind_them()
    {
        using var play = Playtest.OnIsland(Worlds.SantasWorkshop);
        play.Drag("Deckhand", onto: (106.7, 22.5));
        play.Run(1);
        // The penguin goes to the same X as the deckhand, half a unit lower, so it is held where
        // the dashes are.
        play.Drag("Penguin", onto: (106.7, 22));
        play.Run(1);
        Assert.True(play.Find("Penguin").IsInside("Deckhand"));
        AssertSeen(play, "Penguin");
    }

    [Fact]
    public void A_basket_takes_nothing_that_would_hide_the_face_of_whoever_carries_it()
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden, floor: 0);
        play.Drag("Basket", onto: "Girl");
        play.Run(1);
        Assert.True(play.Find("Basket").IsInside("Girl"));
        play.Drag("GardenSpade", onto: "Basket");
        // The spade's final place is left open. What counts is that the basket refuses it while
        // the girl carries it, and that her face stays free.
        Assert.False(play.Find("GardenSpade").IsInside("Basket"));
        AssertSeen(play, "Girl");
    }

    [Fact]
    public void What_somebody_holds_is_kept_off_faces_too()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 0);
        // The towel is handed over first, so the prince brings it along to the flower.
        play.Drag("Towel", onto: play.Find("Prince").Middle + new Vec2(0.7f, 0));
        play.Drag("Prince", onto: play.Find("GigglingFlower").Middle + new Vec2(-1.5f, 0));
        // Still in a hand: dropping the towel would also free the faces, but it is not the way out
        // that is wanted.
        Assert.Equal("HandTrigger", play.Find("Towel").Parent!.Name);
        AssertSeen(play, "Prince", "GigglingFlower");
    }

    [Fact]
    public void What_a_pilot_is_given_is_not_lost_behind_the_ships_head()
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 1);
        play.Drag("Spyglass", onto: play.Find("Skipper").Middle + new Vec2(0.5f, -0.4f));
        play.Run(1);
        Assert.Equal("HandTrigger", play.Find("Spyglass").Parent!.Name);
        // The spyglass is let go 0.5 to the right of the skipper's middle and must still end to
        // the left of it, so the hand is not simply the nearest one.
        Assert.True(play.Find("Spyglass").Middle.X < play.Find("Skipper").Middle.X);
    }

    [Fact]
    public void What_is_swapped_off_lies_beside_what_was_given()
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground, floor: 0);
        // One point serves for both drops, so the melon arrives just where the cup was given.
        var chest = play.Find("Boy").Middle + new Vec2(0, -0.3f);
        play.Drag("WinnersCup", onto: chest);
        play.Run(1);
        play.Drag("Watermelon", onto: chest);
        play.Run(1);
        Assert.Equal("HandTrigger", play.Find("Watermelon").Parent!.Name);
        // The cup is compared with the melon and not with the boy, as the melon hangs to one side
        // of him and could cover a cup that is clear of his body.
        Assert.True(Math.Abs(play.Find("WinnersCup").Middle.X - play.Find("Watermelon").Middle.X) > 0.9f);
    }

    [Fact]
    public void A_saw_is_held_on_the_side_where_no_sign_hides_it()
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 1);
        play.Drag("Shipwright", onto: new Vec2(14.8f, 11));
        play.Drag("ShipwrightsSaw", onto: new Vec2(14.2f, 11.1f));
        play.Run(1);
        Assert.Equal("HandTrigger", play.Find("ShipwrightsSaw").Parent!.Name);
        // The saw is let go at 14.2, which is 0.6 to the left of where the shipwright was put, yet
        // it must be held on the right.
        Assert.True(play.Find("ShipwrightsSaw").Middle.X > play.Find("Shipwright").Middle.X);
    }

    [Fact]
    public void Whoever_is_let_go_in_the_hot_tub_stays_in_it_also_at_the_edge_of_the_view()
    {
        using var play = Playtest.OnIsland(Worlds.SantasWorkshop);
        play.LookAt(100);
        play.Run(0.3f);
        play.Drag("Elf", onto: play.Find("Jacuzzi").Position.XY + new Vec2(-0.6f, 1.8f));
        play.Run(1);
        Assert.True(play.Find("Elf").IsInside("InJacuzzi"));
    }

    [Fact]
    public void A_waving_hand_takes_what_is_let_go_where_it_hung_and_a_tall_hat_gives_way_all_over()
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor: 0);
        play.Drag("RubyGem", onto: (13.25f, -3.25f));
        Assert.Equal("HandTrigger", play.Find("RubyGem").Parent!.Name);

        // A second playtest opens while the first is still alive, and the first is not used again
        // from here on. Both are disposed of when the method ends, this one first.
        using var castle = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        castle.Drag(castle.Put(Hats.WizardsHat, at: (75, -4)), onto: castle.Find("Knight").Middle + new Vec2(0, 0.8f));
        castle.Run(1);
        // The aim is 0.4 above the middle of the tall hat, well away from the head, and the straw
        // hat must still reach the knight.
        castle.Drag("StrawHat", onto: castle.Find("WizardsHat").Middle + new Vec2(0, 0.4f));
        Assert.True(castle.Find("StrawHat").IsInside("Knight"));
    }

    [Fact]
    public void A_heap_beyond_the_edge_of_the_view_does_not_take_what_is_let_go_beside_it()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 1);
        play.Drag("PotionFlask%WitchHouse_66", onto: (52.3, 8.9));
        play.Run(1);
        // Where the flask lies is left open, as long as its position is on the screen. In a heap
        // beyond the edge it would be lost to the player.
        Assert.True(CameraControll.Instance.IsInScreen(play.Find("PotionFlask%WitchHouse_66").Position, 0));
    }

    [Fact]
    public void Nobody_comes_down_right_before_a_button_of_the_toy_wheel()
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground, floor: 1);
        play.Drag("Granny", onto: (49.7, 11.7));
        play.Run(1);
        var button = play.Find("ToyWheel/LeftButton/Idle");
        Assert.InRange(new Sight(Rect.FromCenter(button.Middle, new(2, 2)), [button]).ShareSeen(button), 0.35f, 1);
    }

    [Fact]
    public void Whoever_is_let_go_beside_a_swimmer_swims_too()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        play.Drag("Girl", onto: (83, -3.5));
        play.Run(1);
        play.Drag("Toddler", onto: (82, -3.5));
        play.Run(1);
        // The state proves that the toddler swims, and the faces below prove that the two do not
        // cover each other, though they were let go just 1 apart.
        Assert.Equal(PlacementStates.IdleOcean, play.Find("Toddler").State);
        AssertSeen(play, "Girl", "Toddler");
    }

    [Fact]
    public void Whoever_is_let_go_on_the_frogs_lily_pad_stands_in_the_pond()
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden, floor: 0);
        play.Drag("Granny", onto: (84.3, -2));
        AssertSeen(play, "Granny", "Frog");
    }

    [Fact]
    public void Who_is_handed_a_broom_hovers_beside_their_neighbour()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 0);
        play.Drag("Elf", onto: (22.5, -4));
        play.Drag("Witch", onto: (21, -4));
        play.Drag("RocketBroom", onto: play.Find("Witch").Middle);
        play.Run(2);
        // The rider is inside the broom and not the other way round, so this tells that the witch
        // has mounted it instead of holding it.
        Assert.True(play.Find("Witch").IsInside("RocketBroom"));
        AssertSeen(play, "Elf", "Witch");
    }

    [Theory]
    [InlineData(34, "Redhead")]
    [InlineData(33.4, "Milkmaid")]
    public void The_flying_car_takes_off_with_one_of_two_people_and_leaves_the_other_in_sight(double x, string pilot)
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 0);
        play.Drag("Redhead", onto: (34.5, -3));
        play.LookAt(34);
        // A shift of 0.6 decides who flies: let go at 34 the car takes the redhead, at 33.4 the
        // milkmaid.
        play.Drag("FlyingCar", onto: (x, -2.5));
        play.Run(2);
        Assert.True(play.Find(pilot).IsInside("FlyingCar"));
        AssertSeen(play, "Redhead", "Milkmaid");
    }

    [Fact]
    public void A_dragon_hovers_where_it_hides_no_face()
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 1);
        play.Drag("ColorDragon", onto: (36.4, 12.2));
        play.Run(1);
        // Assert.All goes through both tanks even if the first one fails. Their pupils are
        // measured directly, without scrolling.
        Assert.All(["SoapTank", "RinseTank"], tank => AssertSeen(play.Find(tank)["Pupils"]));
    }

    [Fact]
    public void A_balloon_hangs_where_it_hides_no_face()
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor: 2);
        var face = play.Find("Toadstool/Face");
        // The balloon is let go 0.6 below the face, near enough to cover it if it stayed there.
        play.Drag("HeartBalloon", onto: face.Middle + new Vec2(0, -0.6f));
        play.Run(1);
        AssertSeen(face);
    }

    [Fact]
    public void No_dragon_lies_down_behind_one_that_stands_before_the_bed()
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground, floor: 1);
        // Both dragons have the same name and are told apart by where they are. They must be
        // looked up before Granny arrives, because the sleeper then leaves the house. Single fails
        // unless exactly one matches.
        var sleeper = play.FindAll("ColorDragon").Single(it => it.IsInside("StoneHouse"));
        var other = play.FindAll("ColorDragon").Single(it => it.IsInside("NestBed"));
        play.Drag("Granny", onto: sleeper);
        play.Run(2);
        // The bed has to be free of its sleeper first, or the other dragon would be kept out for a
        // different reason.
        Assert.False(sleeper.IsInside("StoneHouse"));
        play.Drag(other, onto: (38.5, 12.3));
        play.Run(1);
        Assert.False(other.IsInside("StoneHouse"));
    }

    [Theory]
    [InlineData(Worlds.SkySailorVillage, "SmallTree", "Apple")]
    [InlineData(Worlds.GiantsHarbour, "Beanstalk", "Peas")]
    public void What_a_tap_shakes_off_a_plant_falls_where_it_is_seen(string island, string plant, string fruit)
    {
        using var play = Playtest.OnIsland(island, floor: 0);
        play.Tap(plant);
        play.Run(1.5f);
        // The state picks the fallen fruit out from those still on the plant. Single fails if
        // nothing fell, and also if two did.
        var fallen = play.FindAll(fruit).Single(it => it.State == PlacementStates.IdleGround);
        Assert.InRange(new Sight(Rect.FromCenter(fallen.Middle, new(2, 2)), [fallen]).ShareSeen(fallen), 0.4f, 1);
    }

    [Fact]
    public void What_a_small_animal_refuses_to_eat_leaves_its_face_free()
    {
        // A fixed seed keeps whatever the game leaves to chance the same from run to run.
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 0, seed: 16044);
        play.Drag("Aubergine", onto: (47.5, -4));
        AssertSeen(play, "Gosling");
    }

    [Theory]
    [InlineData("GiantClam")]
    [InlineData("TurtleNest")]
    public void A_cloud_that_is_let_go_low_on_the_beach_shows_its_face_beside_what_is_before_it(string prop)
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage);
        play.Drag("LittleCloud", onto: prop);
        play.Run(2);
        AssertSeen(play.Find("LittleCloud/Body/Face"));
    }

    /// <summary>
    /// Checks that the eyes of all the named people can be seen. It lets a second pass first, so
    /// callers may come straight from a drag. Everyone named needs a part called exactly "Eyes".
    /// </summary>
    internal static void AssertSeen(Playtest play, params string[] people)
    {
        play.Run(1);
        foreach (var who in people)
        {
            var person = play.Find(who);
            // Scrolling to one after the other means that they need not fit into one view
            // together.
            play.ScrollTo(person);
            var eyes = person.Subtree().Find(part => part.Name == "Eyes")!;
            // Nothing but a share of exactly 0 earns a second look. Eyes that are partly covered
            // fail at once, and eyes that are wholly hidden give 0 again after the wait and fail
            // then.
            if (ShareSeen(eyes) == 0)
            {
                // In a blink, they are not drawn.
                play.Run(0.4f);
            }
            AssertSeen(eyes);
        }
    }

    /// <summary>
    /// Up to a quarter of the eyes may be covered.
    /// </summary>
    private static void AssertSeen(Node eyes) => Assert.InRange(ShareSeen(eyes), 0.75f, 1);

    /// <summary>
    /// The rectangle of 4 by 4 follows the eyes, so the result does not depend on where in the
    /// world they are.
    /// </summary>
    private static float ShareSeen(Node eyes) =>
        new Sight(Rect.FromCenter(eyes.Middle, new(4, 4)), [eyes]).ShareSeen(eyes);
}
