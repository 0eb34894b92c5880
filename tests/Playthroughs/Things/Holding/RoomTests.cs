/*
 * Lets people, animals and things go close together on ships, floors, seats and water, and checks
 * where they end up and whether they can still be seen. A test drags them one after another,
 * usually with a second in between for the shifting to settle, and the order matters because the
 * last arrival is the one that needs room. Being inside a holder is checked by IsInside, being
 * visible by CrowdTests.AssertSeen, and for single things by AssertMostlySeen. Places are mostly
 * checked as ranges, since a small shift is allowed.
 */
using Marrowvale.Content.Horses;

namespace Marrowvale.Playthroughs.Things.Holding;

/// <summary>Who is let go stays there, and the others make room.</summary>
public class RoomTests
{
    /// <summary>
    /// The two playground rows differ only in where the fourth person is let go: at 4, between the
    /// first two, or at 1, left of everyone. The last row does not go from left to right, and its
    /// third person comes down a mere 0.1 from the first.
    /// </summary>
    [Theory]
    [InlineData(Worlds.WitchHouse, "Girl", 3, "Elf", 5, "Prince", 7, "Witch", 4.5)]
    [InlineData(Worlds.DragonPlayground, "Boy", 2.7, "Goalie", 5, "Girl", 6.3, "Prince", 4)]
    [InlineData(Worlds.DragonPlayground, "Boy", 2.7, "Goalie", 5, "Girl", 6.3, "Prince", 1)]
    [InlineData(Worlds.BunnyGarden, "Girl", 2.7, "Granny", 4.4, "Queen", 6.3, "Toddler", 3.6)]
    [InlineData(Worlds.SkySailorVillage, "Redhead", 2.5, "Deckhand", 4.5, "Milkmaid", 6.8, "Netmender", 4.5)]
    [InlineData(Worlds.SkySailorVillage, "Sailor", 6.1, "Netmender", 4.2, "Redhead", 6, "Milkmaid", 4.9)]
    public void Four_people_fit_on_the_ship(
        string island,
        string one,
        double x1,
        string two,
        double x2,
        string three,
        double x3,
        string four,
        double x4
    )
    {
        using var play = Playtest.OnIsland(island, floor: 0);
        // A collection expression has no type of its own, so the cast is what lets foreach take
        // the pairs apart.
        foreach (var (who, x) in ((string, double)[])[(one, x1), (two, x2), (three, x3), (four, x4)])
        {
            play.Drag(who, onto: (x, -1.8));
            // Each one settles before the next arrives, so the fourth meets a crew that has
            // already made room.
            play.Run(1);
        }
        string[] crew = [one, two, three, four];
        // Being aboard is not enough, as one could stand hidden behind another; the sight check
        // covers that.
        Assert.All(crew, who => Assert.True(play.Find(who).IsInside("Ship")));
        CrowdTests.AssertSeen(play, crew);
    }

    /// <summary>
    /// The teddy comes last and is let go half a unit from where the horse was, with Santa on the
    /// horse's other side. All three must still be aboard afterwards, so making room may not push
    /// anybody off the ship.
    /// </summary>
    [Fact]
    public void A_horse_and_its_neighbour_move_up_for_a_toy_aboard()
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 0);
        var (horse, santa) = (play.Put(Ponies.WhiteHorse, at: (12, -4.5)), play.Put(People.Santa, at: (13, -4.5)));
        var teddy = play.Put(Nursery.Teddy, at: (17, -4.5));
        foreach (var (who, x) in ((Node, double)[])[(horse, 5.5), (santa, 4.5), (teddy, 6)])
        {
            play.Drag(who, onto: (x, 0));
            play.Run(1);
        }
        Assert.All([horse, santa, teddy], who => Assert.True(who.IsInside("Ship")));
    }

    [Fact]
    public void A_ridden_harpy_makes_room_aboard()
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground, floor: 0);
        play.Drag("Harpy", onto: (4, 0));
        play.Run(1);
        play.Drag("Girl", onto: "Harpy/Spot");
        play.Run(1);
        // Makes sure that she really rides. Otherwise the rest would only show three separate
        // passengers making room.
        Assert.True(play.Find("Girl").IsInside("Harpy"));
        var giantess = play.Put(People.Giantess, at: (12, -4.5));
        // Half a unit from where the harpy was let go, so the harpy has to shift and take her
        // rider along.
        play.Drag(giantess, onto: (3.5, 0));
        Assert.True(giantess.IsInside("Ship"));
        CrowdTests.AssertSeen(play, "Harpy", "Girl", "Giantess");
    }

    /// <summary>
    /// Only the sideways place is checked, within two units: let go at 60.5, the dragon may end
    /// anywhere from 58.5 to 62.5. Height is left open, since it may come down to some ground.
    /// </summary>
    [Theory]
    [InlineData(Worlds.DragonPlayground, 1, "ColorDragon%Rovidav_55", 12, 8.7)]
    [InlineData(Worlds.DragonPlayground, 0, "Harpy", 85, -1)]
    [InlineData(Worlds.SkySailorVillage, 1, "ColorDragon", 50, 8)]
    [InlineData(Worlds.SkySailorVillage, 1, "ColorDragon", 60.5, 12)]
    public void Something_large_stays_near_where_it_is_let_go(string island, int floor, string who, double x, double y)
    {
        using var play = Playtest.OnIsland(island, floor: floor);
        play.Drag(who, onto: (x, y));
        Assert.InRange(play.Find(who).Position.X, (float)x - 2, (float)x + 2);
    }

    /// <summary>
    /// The second arrival must end within 2.5 units of its own release point, for example between
    /// 116 and 121 for 118.5. The first may give way freely as long as both are seen.
    /// </summary>
    [Theory]
    [InlineData(Worlds.GiantsHarbour, 1, "Cook", 53.2, 10, "Jester", 53.2, 9)]
    [InlineData(Worlds.BunnyGarden, 0, "Girl", 117.5, -3.7, "Granny", 118.5, -3.8)]
    public void Whoever_is_let_go_beside_others_stays_near(
        string island,
        int floor,
        string one,
        double x1,
        double y1,
        string two,
        double x2,
        double y2
    )
    {
        using var play = Playtest.OnIsland(island, floor: floor);
        play.Drag(one, onto: (x1, y1));
        play.Drag(two, onto: (x2, y2));
        Assert.InRange(play.Find(two).Position.X, (float)x2 - 2.5f, (float)x2 + 2.5f);
        CrowdTests.AssertSeen(play, one, two);
    }

    /// <summary>
    /// The gap is narrow on purpose. In the second row the neighbours stand 1.5 apart, so without
    /// any shifting the newcomer would have just 39.8 to 40.3 to stand in.
    /// </summary>
    [Theory]
    [InlineData(Worlds.BunnyGarden, 0, 20.1, -4.3, 22.3, -4.6, 21.1, -3.9)]
    [InlineData(Worlds.SkySailorVillage, 0, 39.3, -4.4, 40.8, -4.7, 40.3, -3)]
    public void Whoever_is_let_go_between_two_others_stays_between_them(
        string island,
        int floor,
        double x1,
        double y1,
        double x2,
        double y2,
        double x3,
        double y3
    )
    {
        using var play = Playtest.OnIsland(island, floor: floor);
        play.LookAt((float)x3);
        var (left, right) = (play.Put(People.Knight, at: (x1, y1)), play.Put(People.Toddler, at: (x2, y2)));
        // She starts three units to the left of the knight, so she has to be carried past him to
        // reach the gap.
        var granny = play.Put(People.Granny, at: (x1 - 3, y1));
        play.Drag(granny, onto: (x3, y3));
        play.Run(1);
        // Measured against where the neighbours are now, not where they were put, so they may move
        // apart to make room.
        Assert.InRange(granny.Position.X, left.Position.X + 0.5f, right.Position.X - 0.5f);
    }

    /// <summary>
    /// The witch is let go between the two toys, 0.8 from the flower and 0.6 from the duck. Her
    /// state shows that she bathes and was not moved to dry ground to avoid them.
    /// </summary>
    [Fact]
    public void Toys_in_the_sea_make_room_for_a_bather()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 0);
        play.Drag("GigglingFlower", onto: (4.2, -4.6));
        play.Drag("RubberDuck", onto: (5.6, -4.6));
        play.LookAt(5);
        play.Drag("Witch", onto: (5, -4.4));
        play.Run(1);
        Assert.Equal(PlacementStates.IdleOcean, play.Find("Witch").State);
        CrowdTests.AssertSeen(play, "Witch", "GigglingFlower");
    }

    /// <summary>
    /// They are let go only 0.3 apart. Both states are checked, because either of the two could be
    /// the one that gives way, and neither may end up on land.
    /// </summary>
    [Fact]
    public void Who_swims_makes_room_without_leaving_the_water()
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 0);
        play.Drag("Deckhand", onto: (72, -2));
        play.Drag("Redhead", onto: (72.3, -1.5));
        play.Run(1);
        Assert.All(["Deckhand", "Redhead"], who => Assert.Equal(PlacementStates.IdleOcean, play.Find(who).State));
        CrowdTests.AssertSeen(play, "Deckhand", "Redhead");
    }

    /// <summary>
    /// The princess and the tiara take up the ground to the jester's right, so the cap that falls
    /// off has to find a place among them.
    /// </summary>
    [Fact]
    public void Toys_around_somebody_s_feet_make_room_for_a_hat_that_is_swapped_off()
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground, floor: 0);
        play.LookAt(25);
        var jester = play.Put(People.Jester, at: (24.3, -3.7));
        play.Put(People.Princess, at: (25.8, -4.2));
        play.Put(Hats.Tiara, at: (25.2, -4.2));
        // The point is worked out once, before anything is worn, so the cap and the cone are let
        // go at exactly the same spot.
        var (cap, head) = (play.Put(Hats.JestersCap, at: (28.5, -4.4)), jester.Middle + new Vec2(0, 0.8f));
        play.Drag(cap, onto: head);
        // The cap must be on him first, or its absence later would prove nothing.
        Assert.True(cap.IsWithin(jester));
        play.Drag("TrainingCone", onto: head);
        play.Run(1);
        Assert.False(cap.IsWithin(jester));
        // This is the ground around the jester at 24.3. The cap began at 28.5, so the range also
        // rules out that it simply went back there.
        Assert.InRange(cap.Position.X, 23, 26);
    }

    /// <summary>
    /// The first person stands lower on the screen, in front of the seat, and the second is let go
    /// above them at the seat. Sitting down must work although the place is covered, and afterwards
    /// neither may hide the other.
    /// </summary>
    [Theory]
    [InlineData(Worlds.Oakhollow, 1, "Cook", 46.9, 7.2, "Milkmaid", 46.9, 9.5, "Chair%Castle_134")]
    [InlineData(Worlds.Oakhollow, 0, "Knight", 58.3, -3.5, "Girl", 59.4, -1, "Bench")]
    public void Whoever_stands_before_a_seat_makes_room_for_whoever_sits_down_there(
        string island,
        int floor,
        string before,
        double x1,
        double y1,
        string sitter,
        double x2,
        double y2,
        string seat
    )
    {
        using var play = Playtest.OnIsland(island, floor: floor);
        play.Drag(before, onto: (x1, y1));
        play.Run(1);
        play.Drag(sitter, onto: (x2, y2));
        CrowdTests.AssertSeen(play, before, sitter);
        Assert.True(play.Find(sitter).IsInside(seat));
    }

    [Fact]
    public void Whoever_stands_before_a_seat_but_hides_no_face_hardly_moves()
    {
        using var play = Playtest.OnIsland(Worlds.SantasWorkshop);
        play.Drag("Dwarf", onto: (31.6, 20.4));
        play.Run(1);
        // Read after the dwarf has settled, so that the distance below measures only what the
        // elf's arrival does to him.
        var place = play.Find("Dwarf").Position.XY;
        play.Drag("Elf", onto: (31.4, 23));
        play.Run(1);
        Assert.True(play.Find("Elf").IsInside("Bench"));
        Assert.True(Vec2.Distance(place, play.Find("Dwarf").Position.XY) < 1);
    }

    /// <summary>
    /// The parameter names do not fix the sides: in the first row left stands at 37 and right at
    /// 35, around the elf at 36. What counts is a neighbour on either side.
    /// </summary>
    [Theory]
    [InlineData(Worlds.WitchHouse, 0, -3, "Elf", 36, "Girl", 37, "Prince", 35, "ForestFrog")]
    [InlineData(Worlds.SantasWorkshop, 2, 22.4, "Knight", 4.2, "Grandpa", 2.5, "Girl", 5.8, "Penguin")]
    public void Neighbours_make_room_for_what_somebody_is_given(
        string island,
        int floor,
        double y,
        string who,
        double x,
        string left,
        double xOfLeft,
        string right,
        double xOfRight,
        string thing
    )
    {
        using var play = Playtest.OnIsland(island, floor);
        foreach (var (person, at) in ((string, double)[])[(who, x), (left, xOfLeft), (right, xOfRight)])
        {
            play.Drag(person, onto: (at, y));
            play.Run(1);
        }
        // The middle is looked up now, because the arrival of the neighbours may have moved the
        // one who is given the thing.
        play.Drag(thing, onto: play.Find(who).Middle + new Vec2(0, -0.3f));
        play.Run(1);
        Assert.True(play.Find(thing).IsInside(who));
        CrowdTests.AssertSeen(play, who, left, right, thing);
    }

    /// <summary>
    /// The crew is complete before the hedgehog comes, and the princess was let go just 0.1 from
    /// Granny. It is offered to Granny's middle, where a smaller thing could be taken into a hand,
    /// and must end aboard without hiding anybody.
    /// </summary>
    [Fact]
    public void What_is_too_large_for_any_hand_on_a_full_ship_stands_at_their_feet()
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden, floor: 0);
        string[] crew = ["Granny", "Girl", "Redhead", "Princess"];
        foreach (var (who, x) in crew.Zip([4.6, 6, 3, 4.5]))
        {
            play.Drag(who, onto: (x, -2.2));
            play.Run(1);
        }
        play.Drag("Hedgehog", onto: play.Find("Granny").Middle + new Vec2(0, -0.3f));
        play.Run(1);
        Assert.False(play.Find("Hedgehog").IsInside("Granny"));
        Assert.True(play.Find("Hedgehog").IsInside("Ship"));
        CrowdTests.AssertSeen(play, [.. crew, "Hedgehog"]);
    }

    [Fact]
    public void What_a_fourth_person_aboard_would_hide_is_put_down()
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden, floor: 0);
        play.Drag("Granny", onto: (4.6, -2));
        play.Run(1);
        play.Drag("WateringCan%Gardens_3", onto: (3.7, -1));
        // She has to hold the can while there is still room. Without this check, a can that was
        // never picked up would pass as one that was put down.
        Assert.True(play.Find("WateringCan%Gardens_3").IsInside("Granny"));
        foreach (var (who, x) in ((string, double)[])[("Girl", 6), ("Redhead", 3), ("Princess", 4.5)])
        {
            play.Drag(who, onto: (x, -2.2));
            play.Run(1);
        }
        Assert.True(play.Find("WateringCan%Gardens_3").IsInside("Ship"));
        CrowdTests.AssertSeen(play, "Granny", "Girl", "Redhead", "Princess");
        // The people are checked as a crowd just above; the can gets its own check, because lying
        // on the deck behind their feet would not do.
        AssertMostlySeen(play.Find("WateringCan%Gardens_3"));
    }

    [Fact]
    public void Whoever_is_given_a_thing_for_both_hands_behind_somebody_else_steps_aside_with_it()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 1);
        play.LookAt(41);
        // The new name gives the later lookups one that means just this jester.
        play.Put("Jester", at: (40.7, 9.1)).Name = "Bearer";
        play.Run(1);
        // Let go about 0.9 to his left, yet it must end up with him.
        play.Drag("Kettle", onto: (39.78, 9.46));
        play.Run(1);
        Assert.True(play.Find("Kettle").IsInside("Bearer"));
        // Holding it is not enough: the netmender could still hide it, so he has to have stepped
        // aside.
        AssertMostlySeen(play.Find("Kettle"));
        CrowdTests.AssertSeen(play, "Bearer", "Netmender");
    }

    /// <summary>
    /// Looks at a square of three by three units around the thing and passes if at least half of it
    /// shows: a share of 0.5 is enough, 0.4 is not.
    /// </summary>
    private static void AssertMostlySeen(Node thing) =>
        Assert.InRange(new Sight(Rect.FromCenter(thing.Middle, new(3, 3)), [thing]).ShareSeen(thing), 0.5f, 1);
}
