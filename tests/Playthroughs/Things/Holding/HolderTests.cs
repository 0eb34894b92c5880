/*
 * Tries out what holds things, from bowls, baskets, tubs and shelves to a bin, a pond and a hand,
 * on a practice floor that most tests furnish in the callback of OnPractice. A toy is dragged or
 * carried to a spot, and then its parent, state or position is checked. Many tests also leave and
 * come back, or save and start again as if the game had been killed, and expect the same
 * arrangement afterwards. Nodes are therefore looked up by name again after such a break.
 */
using Marrowvale.Content.Characters;
using Marrowvale.Content.Dragons;

namespace Marrowvale.Playthroughs.Things.Holding;

public class HolderTests
{
    /// <summary>
    /// The height at which standing things are put. What hangs gets a height of its own and stands:
    /// false.
    /// </summary>
    private const float Ground = -3.5f;

    [Fact]
    public void A_thing_slides_into_the_nearest_spot_of_the_holder_in_front_and_a_touch_takes_it_out()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            // The plate is 0.7 beside the bowl and 0.2 higher, near enough to compete for the
            // apple. The bowl, which is in front, must win.
            floor.Put(Household.Plate, at: floor.Mark(8.7f, Ground + 0.2f));
            floor.Put(Household.Bowl, at: floor.Mark(8, Ground));
            floor.Put(Food.Apple, at: floor.Mark(4, Ground));
        });
        play.Drag("Apple", onto: play.Find("Bowl/Spot3").Position.XY + new Vec2(0.1f, 0.3f));
        Assert.Contains(CastleSounds.Snap, play.Sounds.Played);
        Check();
        play.LeaveAndComeBack();
        Check();

        play.Press("Apple");
        // Both sides have to forget each other: the bowl counts nothing, and the apple knows no
        // holder.
        Assert.Equal(0, play.Find("Bowl").Get<SnapperHolder>()!.GetSnappedCount());
        Assert.Null(play.Find("Apple").Get<Snapper>()!.GetSnapperHolder());

        void Check()
        {
            var apple = play.Find("Apple");
            var spot = play.Find("Bowl/Spot3");
            Assert.Same(spot, apple.Parent);
            Assert.True(Vec2.Distance(apple.Foot, spot.Position.XY) < 0.01f);
            // A smaller Z is nearer to the viewer. Even with its own m_Distance taken off, the
            // apple must stay behind the front of the bowl, or it would seem to float before it.
            Assert.True(
                apple.Position.Z - apple.Get<DynamicPosition>()!.m_Distance > play.Find("Bowl/Front").Position.Z
            );
            Assert.Same(play.Find("Bowl"), apple.Get<Snapper>()!.GetSnapperHolder()?.Node);
        }
    }

    [Theory]
    [InlineData("Apple", "Bowl/Spot1", true)]
    [InlineData("Teddy", "Bowl/Spot1", false)]
    [InlineData("Brush", "Pegs/Spot1", true)]
    [InlineData("Apple", "Pegs/Spot1", false)]
    [InlineData("Teddy", "Tub/Spot1", true)]
    [InlineData("Hamper", "Tub/Spot1", false)]
    [InlineData("Teddy", "Basket/Spot", true)]
    [InlineData("Hamper", "Basket/Spot", false)]
    [InlineData("Apple", "Crate/Spot", true)]
    [InlineData("Jug", "RowShelf", true)]
    public void A_holder_takes_what_suits_it_and_a_save_in_mid_snap_loses_nothing(string toy, string spot, bool taken)
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor.Put(toy, at: floor.Mark(3, Ground));
            floor.Put(Household.Bowl, at: floor.Mark(5.5f, Ground));
            floor.Tub(at: floor.Mark(8.5f, Ground));
            floor.Put(Household.Basket, at: floor.Mark(11.5f, Ground));
            floor.Crate(at: floor.Mark(14, Ground));
            floor.Pegs(at: floor.Mark(6, 1, stands: false));
            floor.RowShelf(at: floor.Mark(11, 1, stands: false));
        });
        play.Carry(toy, to: spot);
        play.Lift();
        // Three steps are few enough that a toy which was taken is still on its way, so the save
        // below falls into the middle of the snap.
        play.Step(3);
        Assert.Equal(taken, play.Find(toy).State == PlacementStates.Snap);

        play.SaveNow();
        play.StartAgain(killed: true);
        // Single covers both ways to go wrong: a toy that was lost in the save, and one that came
        // back twice.
        var thing = Assert.Single(play.FindAll(toy));
        // The part before the slash names the holder: "Bowl/Spot1" gives "Bowl", and "RowShelf"
        // stays as it is.
        Assert.Equal(taken, thing.IsInside(spot.Split('/')[0]));
        Assert.Equal(taken ? PlacementStates.IdleAfterSnap : PlacementStates.IdleGround, thing.State);
        Assert.True(play.CanTouch(thing));
    }

    [Fact]
    public void A_full_plate_drops_what_it_held_for_the_newcomer()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor.Put(Household.Plate, at: floor.Mark(8, Ground)).Holding(Food.Pie, "Spot");
            floor.Put(Food.Cheese, at: floor.Mark(4, Ground));
        });
        // The cheese is aimed at the pie, not the plate, and must still take the pie's place on
        // the plate.
        play.Drag("Cheese", onto: "Pie");
        play.Settle(play.Find("Pie"));
        play.LeaveAndComeBack();
        Assert.True(play.Find("Cheese").IsInside("Plate"));
        Assert.Equal(PlacementStates.IdleGround, play.Find("Pie").State);
        Assert.True(play.CanTouch("Pie"));
    }

    [Fact]
    public void An_overfilled_basket_hides_its_oldest_things_and_gives_them_back_newest_first()
    {
        string[] fruit = ["Apple", "Pear", "Plum", "Lemon", "Peach", "Orange"];
        using var play = Playtest.OnPractice(floor => floor.Put(Household.Basket, at: floor.Mark(9, Ground)));
        Array.ForEach(fruit, name => play.Drag(play.Put(name, at: (4, Ground)), onto: "Basket"));

        play.Run(1);
        play.Drag("Orange", onto: (4, Ground));
        // Four things show at a time. With six inside, the apple and the pear are hidden; taking
        // out the orange brings back the pear, the newer of the two, which gives pear, plum, lemon
        // and peach.
        Assert.Equal(fruit[1..5], Shown());
        play.Drag("Orange", onto: "Basket");

        // The pear is still shrinking.
        play.SaveNow();
        play.StartAgain(killed: true);
        // The orange has pushed the pear out of sight again, so plum, lemon, peach and orange
        // remain, and the save must not have kept the pear half hidden.
        Assert.Equal(fruit[2..], Shown());
        Assert.False(play.CanTouch("Apple") || play.CanTouch("Pear"));
        // The holder lists its things from oldest to newest, and Z falls in the same order, so the
        // newest lies in front.
        Assert.Equal(Shown(), fruit[2..].OrderByDescending(name => play.Find(name).Position.Z));

        // Takes out the newest thing until the list is empty. The pattern no longer matches then,
        // and by that time the hidden ones have had to come up as well.
        while (Shown() is [.., var front])
        {
            play.Drag(front, onto: (13, Ground));
        }

        // Hiding shrinks things, so each must be back at full size once it is out.
        Assert.All(fruit, name => Assert.True(play.Find(name).WorldScale == Vec3.One));

        string[] Shown() =>
            [
                .. play.Find("Basket")
                    .Get<SnapperHolder>()!
                    .GetSnappedSnappers()
                    .OfType<Snapper>()
                    .Select(snapper => RegistratorNamesAndIds.TruncateId(snapper.Name)),
            ];
    }

    [Fact]
    public void What_an_overfilled_basket_is_hiding_comes_back_if_room_is_made_meanwhile()
    {
        using var play = Playtest.OnPractice(floor => floor.Put(Household.Basket, at: floor.Mark(9, Ground)));
        foreach (var name in new[] { "Apple", "Pear", "Plum", "Lemon", "Peach" })
        {
            play.Drag(play.Put(name, at: (4, Ground)), onto: "Basket");
        }

        // There is no wait after the fifth fruit, so the peach leaves while the apple is still
        // being hidden. The apple must turn back to a spot.
        play.Drag("Peach", onto: (13, Ground));
        play.Run(1.5f);
        Assert.Equal("Spot", play.Find("Apple").Parent!.Name);
    }

    [Fact]
    public void A_tap_on_an_overfilled_basket_leaves_no_hidden_thing_touchable()
    {
        using var play = Playtest.OnPractice(floor => floor.Put(Household.Basket, at: floor.Mark(9, Ground)));
        foreach (var name in new[] { "Apple", "Pear", "Plum", "Lemon", "Peach" })
        {
            play.Drag(play.Put(name, at: (4, Ground)), onto: "Basket");
        }

        play.Run(1);
        play.Tap("Peach");
        play.Run(1.5f);
        Assert.True(play.Find("Peach").IsInside("Basket"));
        // Hidden things hang below "Stack" and shown ones below "Spot", so the tap must not have
        // brought the apple up.
        Assert.Equal("Stack", play.Find("Apple").Parent!.Name);
        Assert.DoesNotContain(play.Find("Apple").GetAllBelow<PhysicsBody>(), body => body.IsEnabled());
    }

    [Fact]
    public void The_shelf_keeps_its_row_centred_as_things_come_and_go_and_after_a_visit()
    {
        using var play = Playtest.OnPractice(floor => floor.RowShelf(at: floor.Mark(9, 0, stands: false)));
        play.Drag(play.Put(Nursery.Ball, at: (4, Ground)), onto: (8, 0.4));
        play.Drag(play.Put(Nursery.Teddy, at: (4, Ground)), onto: (8, 0.4));
        Check();
        play.LeaveAndComeBack();
        Check();
        play.Drag("Ball", onto: (4, Ground));
        // Alone on the shelf, the teddy moves to the middle at 9.
        Assert.Equal(9, play.Find("Teddy").Foot.X, 0.02f);

        void Check()
        {
            // The ball is on the left, and the row as a whole is centred on 9. If the ball were 1
            // wide and the teddy 2, the row would reach from 7.5 to 10.5, with the ball at 9 - 1 =
            // 8 and the teddy at 9 + 0.5 = 9.5.
            Assert.Equal(9 - Width("Teddy") / 2, play.Find("Ball").Foot.X, 0.02f);
            Assert.Equal(9 + Width("Ball") / 2, play.Find("Teddy").Foot.X, 0.02f);
        }

        float Width(string name) => play.Find(name).Get<ObjectToGuiWithVars>()!.m_SelectionWidth;
    }

    [Theory]
    [InlineData("Apple", false, 0)]
    [InlineData("Apple", true, 0)]
    [InlineData("Teddy", false, 1)]
    public void The_bin_swallows_only_rubbish(string toy, bool savedMeanwhile, int left)
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor.Bin(at: floor.Mark(9, Ground));
            floor.Put(toy, at: floor.Mark(4, Ground));
        });
        play.Carry(toy, to: "Bin/Spot");
        play.Lift();
        // After 0.1 seconds the save falls into the swallowing. The apple must be gone after the
        // restart all the same.
        play.Run(savedMeanwhile ? 0.1f : 1);
        play.SaveNow();
        Assert.Equal(left == 0, play.Sounds.Played.Contains(CastleSounds.Trash));
        play.StartAgain(killed: true);
        Assert.Equal(left, play.Count(toy));
    }

    [Fact]
    public void A_bather_sinks_to_the_water_line_of_the_tub()
    {
        using var play = Playtest.OnPractice(floor => floor.Tub(at: floor.Mark(9, Ground)));
        play.Drag(play.Put(People.Girl, at: (4, Ground)), onto: "Tub/Bath");
        play.LeaveAndComeBack();
        var girl = play.Find("Girl");
        Assert.True(girl.IsInside("Tub"));
        // The height from her foot up to the water line is m_DrawnHeight: with the foot at -4.5
        // and a height of 1, the line would be at -3.5.
        Assert.Equal(play.Find("Tub/Bath").Position.Y, girl.Foot.Y + girl.Get<ObjectBottom>()!.m_DrawnHeight, 0.01f);
    }

    [Fact]
    public void The_pond_keeps_a_bather_wet_until_some_time_after_it_has_left()
    {
        using var play = Playtest.OnPractice();
        play.Put(People.Girl, at: (39, Ground));
        play.LeaveAndComeBack();
        // Fifteen seconds are longer than the ten within which she must dry below, so it is the
        // pond that keeps her wet.
        play.Run(15);
        var wet = play.Find("Girl").Get<WetEffect>()!;
        Assert.True(wet.IsOn());
        play.Drag("Girl", onto: (33, 0));
        Assert.True(wet.IsOn());
        play.RunUntil(() => !wet.IsOn(), withinSeconds: 10);
    }

    [Fact]
    public void A_hand_takes_food_that_is_brought_to_it()
    {
        using var play = Playtest.OnPractice(floor => floor.Put(People.Girl, at: floor.Mark(9, Ground)));
        play.Drag(play.Put(Food.Apple, at: (4, Ground)), onto: "Girl/HandTrigger");
        Assert.Equal(PlacementStates.IdleAfterMount, play.Find("Apple").State);
    }

    [Fact]
    public void A_duck_bobs_in_the_tub_also_next_time()
    {
        using var play = Playtest.OnPractice(floor => floor.Tub(at: floor.Mark(9, Ground)));
        play.Drag(play.Put(Nursery.RubberDuck, at: (4, Ground)), onto: "Tub/Spot1");
        Assert.InRange(Travel(), 0.08f, 0.1f);
        play.LeaveAndComeBack();
        Assert.InRange(Travel(), 0.08f, 0.1f);

        // Takes the height 30 times over 3 seconds and returns the highest less the lowest. A duck
        // that lies still gives 0 and fails the lower bound.
        float Travel()
        {
            var duck = play.Find("RubberDuck");
            var heights = new List<float>();
            for (var i = 0; i < 30; i++)
            {
                play.Run(0.1f);
                heights.Add(duck.Position.Y);
            }

            return heights.Max() - heights.Min();
        }
    }

    [Theory]
    [InlineData("Ball", "Reindeer")]
    [InlineData("Ball", "ColorDragon", 1.6f)]
    [InlineData("StarBlock", "RockingHorse")]
    [InlineData("Cushion", "Girl")]
    public void What_is_let_go_over_something_larger_lands_before_it(string small, string large, float aside = 0)
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor.PutDragon(DragonLook.Pickle, at: floor.Mark(12, Ground));
            floor.Put("Chick", at: floor.Mark(9, Ground));
            // The three stand at 6, 16 and 26, with the chick at 9 and the dragon at 12 among
            // them, whichever pair is tested.
            foreach (var (i, other) in ((string[])["Reindeer", "RockingHorse", "Girl"]).Index())
            {
                floor.Put(other, at: floor.Mark(6 + 10 * i, Ground));
            }
        });
        var thing = play.Put(small, at: (3, Ground));
        play.Drag(thing, onto: play.Find(large).Position.XY + new Vec2(aside, 1.2f));
        Assert.Equal(PlacementStates.IdleGround, thing.State);
        // Lying on the ground is not enough. The smaller Z puts the thing in front, where it can
        // be seen and picked up again.
        Assert.True(thing.Position.Z < play.Find(large).Position.Z);
    }
}
