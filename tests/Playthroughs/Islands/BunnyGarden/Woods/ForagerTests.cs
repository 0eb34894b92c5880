/*
 * Plays through how the woodland animals find, fetch, store and eat food, and the two services
 * they lean on: FoodHub, which finds and reserves food, and GroundPath, which leads a walk round
 * the pond. Most tests first move rival animals out of the way or drop food at a set distance,
 * then follow one animal through its states with Await. Saves and reloads fall in the middle of
 * trips. The last tests call the hub and the path directly, or take the animals to a floor without
 * their homes.
 */
using Marrowvale.Content.Islands.BunnyGarden;
using Marrowvale.Game.Islands.BunnyGarden;
using static Marrowvale.Game.Islands.BunnyGarden.AnimalStates;

namespace Marrowvale.Playthroughs.Islands.BunnyGarden.Woods;

public class ForagerTests
{
    [Fact]
    public void A_hedgehog_carries_a_fallen_apple_home_and_eats_it()
    {
        using var play = WoodsPlay.Start("Den");
        // With the other hedgehog 12 away from the den, the hoglet is the one that comes out for
        // the apple.
        play.Drag("Hedgehog", onto: play.Before("Den", 12));
        play.Run(12);
        play.Tap(play.Find("CrabApple").Position.XY + new Vec2(0, 2));
        play.Await("Hoglet", HomeOut, within: 5);
        Assert.False(play.CanTouch("Hoglet"));

        play.Await("Hoglet", TakeFruit);
        play.Run(0.5f);
        play.SaveUpstairs("Hoglet");
        play.Await("Hoglet", AnimalStates.Home);
        // The apple is taken hold of while it is still on the hoglet's back. Once eaten, the node
        // compares equal to null, which is how the test knows that it is gone.
        var apple = play.Find("Hoglet").Get<HogSnapperHolder>()!.GetAnySnappedSnapper()!.Node;
        play.Await("Hoglet", HomeIdle);
        Assert.True(apple == null);

        play.LeaveAndComeBack();
        Assert.True(play.Find("Hoglet").IsInside("Den"));
        play.Drag("Hedgehog", onto: play.Before("Den", 3));
        play.Drag("Hedgehog", onto: "Den/Door/Reach");
        play.Run(0.5f);
        Assert.Equal(HomeIdle, play.Find("Hedgehog").State);
    }

    [Fact]
    public void A_hedgehog_gives_up_fruit_that_the_child_takes_and_sulks_when_robbed()
    {
        using var play = WoodsPlay.Start("Den");
        // The mouse and the hoglet are moved off so that the plum is left to the hedgehog.
        play.Drag("FieldMouse", onto: play.Before("Pine"));
        play.Drag("Hoglet", onto: play.Before("Log"));
        play.ScrollTo("Den");
        play.Run(12);
        var hog = play.Find("Hedgehog");
        var plum = play.Put(Food.Plum, play.Before("Den", -2));
        play.Await("Hedgehog", TakeFruit);
        play.Grab(plum);
        play.Run(0.1f);
        // Lifting the plum must break off the trip within 0.1. As soon as it is dropped again, the
        // hedgehog may set out for it anew.
        Assert.NotEqual(TakeFruit, hog.State);
        play.Drop();
        play.Await("Hedgehog", TakeFruit);

        play.LeaveAndComeBack();
        hog = play.Find("Hedgehog");
        plum = play.Find(plum.Name);
        // Being inside the hedgehog is not enough: the plum must also have come to rest there, or
        // the drag would rob it in the middle of being picked up.
        play.RunUntil(() => plum.IsInside("Hedgehog") && plum.State == PlacementStates.IdleAfterSnap);
        play.Drag(plum, onto: play.Before("Den", -2));
        // For 8 after the theft the hedgehog neither holds the plum nor goes for it, though it
        // lies as near as before. Later it takes the same plum again, so the sulking ends.
        play.Run(8);
        Assert.False(plum.IsInside("Hedgehog") || hog.State == TakeFruit);
        play.RunUntil(() => plum.IsInside("Hedgehog"));
    }

    [Fact]
    public void A_mouse_that_is_put_on_the_ship_carries_its_plum_ashore()
    {
        using var play = WoodsPlay.Start("Toadstool");
        var plum = play.Put(Food.Plum, play.Before("Toadstool", 1.4f));
        play.Await("FieldMouse", AnimalStates.Home);
        play.Drag("FieldMouse", onto: play.Find("Ship").Position + Vec3.Up * 1.5f);
        play.Run(10);
        // Both can hold together only if the mouse has gone ashore itself, still carrying the
        // plum.
        Assert.True(plum.IsInside("FieldMouse") && plum.IsInside("Meadow"));
    }

    [Fact]
    public void The_mouse_fills_its_pantry_and_then_stays_at_home()
    {
        using var play = WoodsPlay.Start("Toadstool");
        play.Drag("Hedgehog", onto: play.Before("Den", -3));
        play.ScrollTo("Toadstool");
        var nut = play.Put(WoodsToys.Garden_Nuts1, play.Before("Toadstool", 0.5f));
        // Names are kept instead of nodes because Stored looks the plums up again after the
        // reload. They lie at 1.4, 1.9, 2.4 and 2.9 from the toadstool.
        var plums = Enumerable
            .Range(0, 4)
            .Select(i => play.Put(Food.Plum, play.Before("Toadstool", 1.4f + 0.5f * i)).Name)
            .ToList();
        play.Await("FieldMouse", AnimalStates.Home);
        play.SaveUpstairs("FieldMouse");
        Assert.Equal(1, Stored());
        play.Await("FieldMouse", AnimalStates.Home);
        play.LeaveAndComeBack();
        Assert.Equal(2, Stored());

        play.Run(7);
        // Two plums fill the pantry: the other two stay outside and the mouse rests at home. The
        // nut lay nearer than any plum and is still untouched, so the mouse does not collect nuts.
        Assert.Equal((2, HomeIdle), (Stored(), play.Find("FieldMouse").State));
        Assert.True(play.Find(nut.Name).IsInside("Meadow"));

        play.Drag("FieldMouse", onto: play.Before("Toadstool", -1));
        Assert.Equal(RandomPointIdle, play.Find("FieldMouse").State);
        play.Drag("FieldMouse", onto: "Toadstool/Door/Reach");
        Assert.Equal(HomeIdle, play.Find("FieldMouse").State);

        int Stored() => plums.Count(plum => play.Find(plum).IsInside("Pantry"));
    }

    [Fact]
    public void The_squirrel_comes_down_for_cones_and_rests_where_it_is_put()
    {
        using var play = WoodsPlay.Start("Pine");
        play.Drag("Squirrel", onto: "Pine/Hollow/Reach");
        Assert.Equal(SquirlBehaviourModel.HouseIdle, play.Find("Squirrel").State);
        play.Tap("ConeBranch/Touch");
        play.Await("Squirrel", SquirlBehaviourModel.HouseOut, within: 6);
        play.Run(0.3f);
        play.SaveUpstairs("Squirrel");
        play.Await("Squirrel", SquirlBehaviourModel.EatFood);
        // The cone is looked up under the squirrel while it eats, so that the same node can be
        // seen to disappear.
        var cone = play.Find("Squirrel/Garden_Pinecone");
        play.SaveUpstairs("Squirrel");
        Assert.True(cone == null);

        play.Drag("Squirrel", onto: play.Find("Pine").Position.XY + new Vec2(3.1f, 5.4f));
        play.Run(0.5f);
        // This spot in the tree counts as HomeIdle, unlike the hollow, which gives HouseIdle. From
        // here the squirrel finds its own way to the hollow, for which up to 90 is allowed.
        Assert.Equal(HomeIdle, play.Find("Squirrel").State);
        play.Await("Squirrel", SquirlBehaviourModel.HouseIdle, within: 90);
        play.Run(0.5f);
        play.Drag("Squirrel", onto: "Pine/Drey/Reach");
        play.Put(WoodsToys.Garden_Pinecone, play.Before("Pine", -2));
        play.Await("Squirrel", HomeOut);
        play.Run(1);

        play.LeaveAndComeBack();
        var squirrel = play.Find("Squirrel");
        // The reload cuts off the climb down. The squirrel must then be on the ground and upright,
        // not left hanging on the trunk at a slant.
        Assert.True(squirrel.Position.Y < -2.5f && squirrel.Up.Y > 0.99f);
        play.Await("Squirrel", SquirlBehaviourModel.EatFood);

        // No decision leads there, but the way home is in its table.
        play.Await("Squirrel", RandomPointIdle);
        squirrel.Get<BehaviourModelBase>()!.CreatePlacementModel(AnimalStates.Home);
        play.Await("Squirrel", HomeIdle);
        Assert.True(squirrel.IsInside("Nest"));
    }

    [Fact]
    public void Food_is_found_nearest_first_and_kept_for_whoever_reserved_it()
    {
        using var play = WoodsPlay.Start("Log");
        var hub = FoodHub.Instance;
        var mole = Behaviour("Mole");
        var frog = Behaviour("Frog");
        var far = play.Put(WoodsToys.Garden_Nuts1, play.Before("Mole", -2));
        var near = play.Put(WoodsToys.Garden_Nuts2, play.Before("Mole", 1));
        var distance = Vec2.Distance(near.Position.XY, mole.Node.Position.XY);
        // Accepts just these two nuts, so other food in the woods cannot change the outcome.
        FoodHubTest nuts = food => food.Node == near || food.Node == far;

        // A reach equal to the straight distance to the nearer nut finds nothing, while 18 finds
        // it: food must lie within the limit, not on it.
        Assert.Null(hub.ReserveFood(mole, distance, nuts));
        Assert.Equal(near, hub.ReserveFood(mole, 18, nuts)!.Node);
        // A reservation comes first: the mole gets its nut back even with a reach of 0 and a test
        // that refuses everything. The frog is given the farther one instead.
        Assert.Equal(near, hub.FindFood(mole, 0, _ => false)!.Node);
        Assert.Equal(far, hub.FindFood(frog, 18, nuts)!.Node);

        play.Drag(near, onto: play.Find("Stump/Top").Position.XY + Vec2.Up * 0.25f);
        // Up on the stump the nut is out of the mole's reach, so the reservation lapses and even a
        // search of 100 passes it over.
        Assert.False(hub.IsFoodReserveValid(mole));
        Assert.Null(hub.FindFood(mole, 100, food => food.Node == near));

        BehaviourModelBase Behaviour(string animal) => play.Find(animal).Get<BehaviourModelBase>()!;
    }

    [Fact]
    public void A_walk_goes_round_the_pond()
    {
        using var play = WoodsPlay.Start("Log");
        var pond = play.Find("LilyPad").Position.X;
        var path = GroundPath.Instance.GetPath(new(pond - 30, -3), new(pond + 3, -4));
        while (path.Move(0.1f))
        {
            // Within 2 of the pond's middle, the path has to run at -3.7 or lower, which is below
            // the water. Steps of 0.1 are fine enough to catch a short cut.
            Assert.False(MathF.Abs(path.GetPosition().X - pond) < 2 && path.GetPosition().Y > -3.7f);
        }
        // The straight line is about 33.02 long, so the way round may add a little under 2.
        Assert.InRange(path.m_Length, 33, 35);
    }

    [Fact]
    public void Animals_that_sail_away_sit_quietly_where_they_have_no_home()
    {
        string[] animals = ["Hedgehog", "FieldMouse", "Squirrel", "Mole", "Frog", "AmberSnail"];
        using var play = Playtest.OnPractice(floor =>
        {
            foreach (var (index, animal) in animals.Index())
            {
                // The animals stand 2.2 apart, from 3 to 14, which keeps them from landing on one
                // another.
                floor.Put(animal, floor.Mark(3 + 2.2f * index, -3));
            }
        });
        foreach (var animal in animals)
        {
            play.Drag(animal, onto: play.Find(animal).Position.XY + Vec2.Up * 2);
        }
        play.Run(6);
        play.LeaveAndComeBack();
        Assert.All(animals, animal => Assert.Equal(PlacementStates.IdleGround, play.Find(animal).State));
    }
}
