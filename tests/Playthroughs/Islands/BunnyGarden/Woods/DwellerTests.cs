/*
 * Plays through the ways of the woodland animals: snails that hide and climb the log, the digging
 * mole, the frog and its flies, hedgehogs in their den, and animals held in a hand. The tests put
 * an animal somewhere, wait with Await or RunUntil for a named state, and then check state, clip,
 * place or count. ClipOf reads which animation an animal last played, and Surface carries the mole
 * through a whole dig. Saves and reloads are set in the middle of actions to show which states are
 * restored and which are left.
 */
using Marrowvale.Game.Islands.BunnyGarden;
using static Marrowvale.Game.Islands.BunnyGarden.AnimalStates;

namespace Marrowvale.Playthroughs.Islands.BunnyGarden.Woods;

public class DwellerTests
{
    [Fact]
    public void A_snail_hides_from_a_drop_nearby_and_then_crawls_onto_the_log()
    {
        using var play = WoodsPlay.Start("Log");
        play.Drag("AmberSnail", onto: play.Before("Log", 0.5f));
        play.Run(4.5f);
        Assert.Equal("HideIn", ClipOf(play, "AmberSnail"));
        play.Run(1);
        // The nut that falls 4 away leaves the snail crawling, while the one that falls 1 away
        // sends it into its shell. The two drops enclose the distance at which it takes fright.
        play.LetFall("Garden_Nuts1", play.Before("AmberSnail", -4));
        play.Run(0.4f);
        Assert.Equal("Run", ClipOf(play, "AmberSnail"));
        play.LetFall("Garden_Nuts1", play.Before("AmberSnail", 1));
        play.Run(0.4f);
        Assert.Equal("HideIn", ClipOf(play, "AmberSnail"));

        play.RunUntil(() => play.Find("AmberSnail").IsInside("Log"));
        play.Run(1);
        // The snail has to lean with the log, by about 45 degrees, and not lie flat.
        Assert.InRange(play.Find("AmberSnail").Angles.Z, 40, 50);
        play.SaveUpstairs("AmberSnail");
        play.LeaveAndComeBack();
        Assert.Equal((HomeIdle, true), (play.Find("AmberSnail").State, play.Find("AmberSnail").IsInside("End")));

        play.Drag("RosySnail", onto: play.Find("Log").Position.XY + new Vec2(-0.7f, 1.3f));
        play.LeaveAndComeBack();
        Assert.True(play.Find("RosySnail").IsInside("Log"));
        // Let go 1.3 above the log's position, the snail must sink to 0.98 and still be there
        // after a reload, to within 0.01.
        Assert.Equal(0.98f, play.Find("RosySnail").Position.Y - play.Find("Log").Position.Y, 0.01f);
    }

    [Fact]
    public void On_the_shore_the_snail_stays_put_and_the_bunny_fidgets_except_in_the_tray()
    {
        using var play = WoodsPlay.Start("GardenSnail");
        var place = play.Find("GardenSnail").Position.XY;
        play.Run(5.5f);
        Assert.Equal("HideOut", ClipOf(play, "GardenSnail"));
        Assert.StartsWith("AutoAction", ClipOf(play, "GardenBunny"));
        play.Drag("Ladybird", onto: place + Vec2.Right);
        play.Run(0.3f);
        // The position is compared exactly: taking fright must not shift this snail at all.
        Assert.Equal(("HideIn", place), (ClipOf(play, "GardenSnail"), play.Find("GardenSnail").Position.XY));

        var bunny = play.Find("GardenBunny").Get<AnimalsAutoEmotions>()!;
        play.PutInTray("GardenBunny");
        Assert.False(bunny.m_Auto);
        play.Drag("GardenBunny", onto: place + new Vec2(3, 4));
        Assert.True(bunny.m_Auto);
    }

    [Fact]
    public void The_mole_digs_to_a_new_hole_and_shows_a_diamond()
    {
        using var play = WoodsPlay.Start("Molehill");
        // She might stand before the new hole.
        play.PutInTray("Redhead");
        var first = play.Find("Molehill").Position.XY;
        play.Drag("Mole", onto: "Molehill/Door/Reach");
        // Waiting for the digging state first matters, since Surface returns early if the mole is
        // still showing a diamond from before.
        play.Await("Mole", MoleBehaviourModel.HomeDisplace, within: 2);
        Assert.False(play.CanTouch("Mole"));
        play.SaveUpstairs("Mole");
        Surface(play);
        // A hole that is drawn right beside the old one stays where it was.
        for (var digs = 1; digs < 4 && play.Find("Molehill").Position.XY == first; digs++)
        {
            play.Await("Mole", MoleBehaviourModel.HomeDisplace, within: 12);
            Surface(play);
        }
        var second = play.Find("Molehill").Position.XY;
        Assert.NotEqual(first, second);
        Assert.True(Playtest.View.IsInScreen(second, 0.15f));

        // Once its diamond has been taken away, the mole brings up another, which makes two on the
        // floor. After the reload just one is left, while the hole stays where it was dug last.
        play.Drag("Mole/CutDiamond", onto: play.Before("Molehill", -2));
        play.Await("Mole", MoleBehaviourModel.HomeDisplace, within: 2);
        Surface(play);
        Assert.Equal(2, play.Count("CutDiamond"));
        var third = play.Find("Molehill").Position.XY;
        play.LeaveAndComeBack();
        Assert.Equal((1, third), (play.Count("CutDiamond"), play.Find("Molehill").Position.XY));
    }

    [Fact]
    public void A_diamond_goes_back_down_with_the_mole_unless_the_mole_is_pulled_out()
    {
        using var play = WoodsPlay.Start("Molehill");
        play.Drag("Mole", onto: "Molehill/Door/Reach");
        Surface(play);
        play.Await("Mole", MoleBehaviourModel.HomeDisplace, within: 10);
        play.Run(0.1f);
        // Nobody took the diamond, so it has to vanish with the mole and not stay behind at the
        // hole.
        Assert.Equal(0, play.Count("CutDiamond"));

        Surface(play);
        play.Drag("Mole", onto: play.Before("Molehill", -2.5f));
        // Pulling the mole out parts the two: the diamond becomes a thing of its own on the ground
        // and can be picked up.
        Assert.Equal(
            (IdleGroundAlt, PlacementStates.IdleGround),
            (play.Find("Mole").State, play.Find("CutDiamond").State)
        );
        Assert.True(play.CanTouch("CutDiamond"));
    }

    [Fact]
    public void The_frog_catches_ten_flies_while_watched_and_hops_after_the_next_swarm()
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden, floor: 0);
        var swarm = play.Find("Swarm").Get<FrogHome>()!;
        play.Run(3);
        // The swarm is whole before the frog is put beside it, so the later fall to five is the
        // frog's doing.
        Assert.Equal(10, swarm.m_Count);

        play.Drag("Frog", onto: play.Before("Swarm", 4));
        play.Await("Frog", AnimalStates.Home);
        play.SaveUpstairs("Frog");

        // A state may also be made in a frame that takes no time, as after a load.
        play.StepBy(0);
        play.Find("Frog").Get<BehaviourModelBase>()!.CreatePlacementModel(AnimalStates.Home);
        play.Await("Frog", HomeIdle);
        play.RunUntil(() => swarm.m_Count == 5);
        // The count and the flies that are switched on must agree after a save, or the swarm would
        // look fuller or emptier than it is.
        Assert.Equal(5, swarm.m_Flies.Count(fly => fly.IsActive));
        play.SaveUpstairs("Frog");
        play.RunUntil(() => swarm.GetHash() == 1);
        // The swarm has to be out of view when it changes place, so that the player does not see
        // it jump.
        Assert.False(Playtest.View.IsInScreen(swarm.Node.Position, -0.15f));
        play.Run(2);
        // The flies must have followed to the new place: two seconds later they are within 3 of
        // the swarm's centre.
        Assert.All(swarm.m_Flies, fly => Assert.InRange(fly.Position.X - swarm.Node.Position.X, -3, 3));

        play.Drag("Frog", onto: play.Before("Swarm", 1));
        play.Await("Frog", HomeIdle);
        play.LeaveAndComeBack();
        // The frog's rest at the swarm is not restored by a load; it comes back in some other
        // state.
        Assert.NotEqual(HomeIdle, play.Find("Frog").State);
    }

    [Fact]
    public void The_frog_leaps_down_from_a_bough_at_once()
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden, floor: 0);
        play.Drag("Frog", onto: play.Find("Pine/Bough").Position.XY + new Vec2(0.3f, 1));
        play.Await("Frog", AnimalStates.Home);
        play.Run(1.5f);
        // The frog does not stay up on the bough: 1.5 after setting off it has to be below the
        // pine's own position.
        Assert.True(play.Find("Frog").Position.Y < play.Find("Pine").Position.Y);
    }

    [Fact]
    public void Two_hedgehogs_in_the_den_show_both_their_faces()
    {
        using var play = WoodsPlay.Start("Den");
        play.Drag("Hedgehog", onto: "Den/Door/Reach");
        play.Run(2);
        // The eyes must be 0.7 to 1.2 apart with the hoglet to the right, so that neither animal
        // covers the other's face.
        Assert.InRange(play.Find("Hoglet/Eyes").Position.X - play.Find("Hedgehog/Eyes").Position.X, 0.7f, 1.2f);
        Assert.True(play.CanTouch("Hedgehog") && play.CanTouch("Hoglet"));
    }

    [Theory]
    [InlineData("Mole", false)]
    [InlineData("AmberSnail", true)]
    public void An_animal_rests_in_a_hand_until_it_is_let_go(string animal, bool looksAway)
    {
        using var play = WoodsPlay.Start("Redhead");
        play.Drag(animal, onto: "Redhead/RightArm3 1/H1/Hand");
        // Seven seconds give the animal time to wander off by itself, which it must not do while
        // it is held.
        play.Run(7);
        play.LeaveAndComeBack();
        play.Run(1);
        Assert.True(play.Find(animal).IsInside("Redhead"));
        // The other way round, its tail or the snail's head would be before Redhead's face.
        Assert.Equal(looksAway, play.Find(animal).Get<FlipObjectDragger>()!.GetFlip());

        play.Drag(animal, onto: play.Before("Redhead", -3));
        Assert.False(play.Find(animal).IsInside("Redhead"));
        Assert.True(play.CanTouch(animal));
    }

    [Fact]
    public void The_bunny_eats_a_carrot()
    {
        using var play = WoodsPlay.Start("GardenBunny");
        play.Tap("CarrotBed");
        play.Run(0.5f);
        play.Drag("Carrot", onto: play.Find("GardenBunny/Mouth").Position);
        play.Run(1);
        Assert.Equal(0, play.Count("Carrot"));
    }

    [Theory]
    [InlineData(0, "Frog")]
    [InlineData(0, "FishPail")]
    [InlineData(1, "PoolWater")]
    public void What_is_let_go_high_above_water_falls_into_it(int floor, string nearby)
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden, floor);
        play.ScrollTo(nearby);
        // The boat is let go 0.9 beside the middle of the thing named, at 0.5 above the floor's
        // base height. Its state is read with no time run in between, so the fall has to be
        // settled by then.
        var boat = play.Put("ToyBoat", new Vec2(play.Find(nearby).Middle.X + 0.9f, floor * Floor.Spacing + 0.5f));
        Assert.Equal("IdlePool", boat.State);
    }

    private static string ClipOf(Playtest play, string animal) =>
        play.Find(animal).Get<BeeAnimator>()!.GetLastAnimation();

    /// <summary>Waits out the digging in long frames, and then for the diamond to appear.</summary>
    private static void Surface(Playtest play)
    {
        var mole = play.Find("Mole");
        // Steps of 0.25 make at most 500 frames for the 125 allowed. The loop also ends when time
        // runs out, so the state is asserted after it. It does nothing if the mole already shows a
        // diamond.
        for (var seconds = 0f; seconds < 125 && mole.State != MoleBehaviourModel.HomeDiamond; seconds += 0.25f)
        {
            play.StepBy(0.25f);
        }
        Assert.Equal(MoleBehaviourModel.HomeDiamond, mole.State);
        play.Run(1);
    }
}
