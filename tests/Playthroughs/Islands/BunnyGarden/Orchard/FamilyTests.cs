/*
 * Plays through the bird families: chicks that follow their mother, come for food, settle in nests
 * and return to their places. A test moves the mother or the food and then waits until the whole
 * group is in a state, or one chick is eating, since chicks react in their own time. Saves and
 * reloads come while they are still on the way, and the checks after them ask where the chicks
 * ended up. The last test takes fliers to the practice island, away from nests and flowers.
 */
using Marrowvale.Game.Islands.BunnyGarden;
using Marrowvale.Playthroughs.Islands.BunnyGarden.Woods;
using static Marrowvale.Game.Islands.BunnyGarden.ComplexBirdSlaveBehaviourModel;

namespace Marrowvale.Playthroughs.Islands.BunnyGarden.Orchard;

public class FamilyTests
{
    [Fact]
    public void Owlets_follow_their_mother_through_the_air_to_the_ground_and_into_another_nest()
    {
        using var play = WoodsPlay.Start("OwlNest");
        play.Release("MotherOwl", play.Over("OwlNest", -3, -0.5f));
        play.Await("MotherOwl", LeviathanInertionBehaviourModel.Idle, within: 6);
        play.AwaitAll("Owlet", FollowMasterFly);
        play.Run(0.5f);
        var face = play.Find("MotherOwl/Eyes").Position;
        // The owlets' eyes must lie at a greater depth than the mother's, so the order of the
        // drawn birds is kept in flight.
        Assert.All(play.FindAll("Owlet/Eyes"), eyes => Assert.True(eyes.Position.Z > face.Z));
        play.SaveUpstairs("Owlet");

        play.Release("MotherOwl", play.Before("OwlNest", -4));
        play.AwaitAll("Owlet", FollowMasterGround);
        // Saved while the owlets are still following; they must come to rest on the ground
        // afterwards all the same.
        play.SaveUpstairs("Owlet");
        play.AwaitAll("Owlet", PlacementStates.IdleGround);
        var mother = play.Find("MotherOwl").Position.XY;
        Assert.All(play.FindAll("Owlet"), owlet => Assert.InRange(owlet.DistanceTo(mother), 0, 2.5f));

        play.Drag("MotherOwl", onto: "PheasantNest/Reach");
        // Home is the way into the nest and HomeIdle the rest in it, so the reload catches the
        // owlets before they have settled.
        play.AwaitAll("Owlet", AnimalStates.Home);
        play.LeaveAndComeBack();
        play.Run(1);
        Assert.All(play.FindAll("Owlet"), owlet => Assert.True(owlet.IsInside("PheasantNest")));
        // Three different parents mean that the owlets do not share a place in the nest.
        Assert.Equal(3, play.FindAll("Owlet").DistinctBy(owlet => owlet.Parent).Count());
        // The owls took the pheasant's nest, and their old one now belongs to the pheasant.
        Assert.Equal(VikingsChickenType.Pheasant, play.Find("OwlNest").Get<ComplexBirdHome>()!.GetChickenType());
    }

    /// <summary>
    /// The last column is the state that counts as eating: ducklings pass through TakeSeed where
    /// the other chicks use EatFood.
    /// </summary>
    [Theory]
    [InlineData("GrubTin", -2, "StoneWorm2", "PheasantChick", EatFood)]
    [InlineData("NutDish", -0.4f, "Garden_Nuts2", "MacawChick", EatFood)]
    [InlineData("FishPail", 1, "Garden_Fish", "PondDuckling", VikingsChickenChildBehviourModel.TakeSeed)]
    public void Only_the_chicks_that_like_a_food_come_for_it(
        string source,
        float aside,
        string food,
        string chick,
        string eating
    )
    {
        using var play = WoodsPlay.Start(source);
        // The chicks that must stay away: the owlets, and macaw chicks unless they are the eaters,
        // in which case pheasant chicks take their part.
        var others = play.FindAll("Owlet")
            .Concat(play.FindAll(chick == "MacawChick" ? "PheasantChick" : "MacawChick"))
            .ToList();
        var eaters = play.FindAll(chick);
        play.Drag(source, onto: play.Before(source, aside));
        play.RunUntil(() => eaters.Exists(it => it.State == eating), 10, "a chick eats");
        Assert.DoesNotContain(others, it => it.State is TakeFood or EatFood);
        play.RunUntil(() => play.Count(food) == 0, 10, "the food is gone");

        // Spills the source a second time and leaves 0.3 seconds later, while chicks may be going
        // for the food. After the reload no food may lie about and no chick may still hold a lock
        // on it.
        play.Release(source, play.Over(source, -1.5f, 0));
        play.Run(0.3f);
        play.LeaveAndComeBack();
        play.Run(0.5f);
        Assert.Equal(0, play.Count(food));
        Assert.All(play.FindAll(chick), it => Assert.Empty(it.Get<BehaviourModelBase>()!.GetLockSession()));
    }

    [Fact]
    public void Ducklings_walk_into_a_nest_on_the_ground_and_wait_below_a_raised_one()
    {
        using var play = WoodsPlay.Start("DuckNest");
        play.Drag("MotherDuck", onto: "DuckNest/Reach");
        play.AwaitAll("PondDuckling", AnimalStates.HomeIdle);
        Assert.All(play.FindAll("PondDuckling"), duckling => Assert.True(duckling.IsInside("DuckNest")));

        play.Release("Macaw", play.Over("DuckNest", 1, 2));
        play.Drag("MotherDuck", onto: "ParrotPerch/Reach");
        play.LeaveAndComeBack();
        // The nest is now on a raised perch that ducklings cannot walk into, so they stay in the
        // waiting state instead of reaching HomeIdle.
        play.AwaitAll("PondDuckling", VikingsChickenChildBehviourModel.MasterDrag);

        play.Drag("MotherDuck", onto: play.Before("DuckNest"));
        // Setting the mother down on the path must clear the point kept for ducks, which then
        // reads as zero.
        Assert.Equal(Vec2.Zero, GroundPath.Instance.GetDragPosition(VikingsChickenType.Duck));
    }

    [Theory]
    [InlineData("Owlet")]
    [InlineData("MacawChick")]
    public void A_tapped_chick_settles_in_its_own_place_again(string chick)
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden, floor: 0);
        var chicks = play.FindAll(chick);
        // Parents are noted in the order of the chicks, so the lists at the end compare chick by
        // chick and a swap of two places fails.
        var places = chicks.ConvertAll(one => one.Parent);
        foreach (var one in chicks)
        {
            play.Tap(one);
            // Waiting for the whole brood before the next tap keeps a single chick out at a time.
            play.AwaitAll(chick, AnimalStates.HomeIdle);
        }
        Assert.Equal(places, chicks.ConvertAll(one => one.Parent));
    }

    [Fact]
    public void Away_from_the_garden_every_flier_stays_in_reach()
    {
        using var play = Playtest.OnPractice();
        string[] fliers = ["OrchardBee", "OrchardButterfly", "Robin", "Macaw", "Owlet", "PondDuckling", "MotherDuck"];
        foreach (var (i, name) in fliers.Index())
        {
            // Sets the seven fliers two units apart, at x = 3, 5 and so on up to 15, so they do
            // not fall on one another.
            var flier = play.LetFall(name, new Vec2(3 + 2 * i, -2));
            Array.ForEach(flier.GetAllBelow<PhysicsBody>(), body => body.Refresh());
            play.Release(flier, new Vec2(3 + 2 * i, 1));
        }
        play.Run(1);
        play.LeaveAndComeBack();
        play.Run(1);
        Assert.All(fliers, name => Assert.True(play.CanTouch(name), name));
    }
}
