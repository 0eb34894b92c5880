/*
 * Plays through the bees, their hive and the honey that runs into the jar below it. The hive is
 * worked in two ways: by a finger on the skep, which drives bees out, and by calling IncreaseHoney
 * directly where the bees would blur the result. Saves and floor changes fall while bees or honey
 * are under way, and the tests then check that the jar, the number of bees and their places still
 * hold.
 */
using Marrowvale.Game.Islands.BunnyGarden;
using Marrowvale.Playthroughs.Islands.BunnyGarden.Woods;

namespace Marrowvale.Playthroughs.Islands.BunnyGarden.Orchard;

public class BeeTests
{
    private const string Bee = "OrchardBee";

    [Fact]
    public void Bees_driven_out_of_the_hive_drink_from_flowers_and_fill_the_jar()
    {
        // With this seed no bee leaves of its own accord meanwhile.
        using var play = WoodsPlay.Start("Hive", seed: 3);
        // The list is fixed before the press, so Out counts only bees that were asleep and not the
        // one already outside.
        var sleepers = play.FindAll(Bee).FindAll(bee => bee.State == AnimalStates.HomeIdle);
        int Out() => sleepers.Count(bee => bee.State != AnimalStates.HomeIdle);
        Assert.False(play.CanTouch(sleepers[0]));

        play.Press("Hive/Skep");
        // The waits add up to 0.4, 2.0, 2.4 and 3.15 seconds of holding. One bee is out almost at
        // once, the second follows between 2.0 and 2.4, the third by 3.15.
        foreach (var (wait, bees) in new[] { (0.4f, 1), (1.6f, 1), (0.4f, 2), (0.75f, 3) })
        {
            play.Run(wait);
            Assert.Equal(bees, Out());
        }
        play.Lift();
        Assert.True(play.Sounds.IsAudible(GardensSounds.BeeFly));

        play.RunUntil(() => play.Sounds.Played.Contains(GardensSounds.HoneyRun), 40, "honey runs");
        play.Run(0.5f);
        // The honey has only just begun to run, so the save catches it before the jar is known to
        // be full.
        play.SaveUpstairs(Bee);
        play.Run(2);
        Assert.Equal(100, JarUnderHive(play).GetLiquidFillRate());

        play.LeaveAndComeBack();
        Assert.Equal(4, play.Count(Bee));
        Assert.Equal(100, JarUnderHive(play).GetLiquidFillRate());
    }

    [Fact]
    public void Honey_is_held_back_by_a_finger_and_runs_again_after_a_change_of_floor()
    {
        using var play = WoodsPlay.Start("Hive");
        // Without bees, honey comes only from the two calls of IncreaseHoney below.
        play.FindAll(Bee).ForEach(bee => SceneObjectHelper.SafeDestroyObject(bee));
        // The spare is picked while the other jar is still on the stand, and that jar has to go
        // before the spare can take its place.
        var spare = play.FindAll("HoneyJar").Single(it => !it.IsWithin(play.Find("Hive/Stand")));
        play.Drag(JarUnderHive(play).Node, onto: play.Before("Hive", -1));
        play.Drag(spare, onto: "Hive/Stand/Reach");
        var hive = play.Find("Hive/Home").Get<BeeHome>()!;
        var jar = JarUnderHive(play);

        play.Tap("Hive/Skep");
        hive.IncreaseHoney();
        play.JumpToFloor(1);
        play.JumpToFloor(0);
        // A little longer than the 2 seconds that fill the jar further down, so the empty jar here
        // is not just a late one.
        play.Run(2.1f);
        Assert.Equal(0, jar.GetLiquidFillRate());

        hive.IncreaseHoney();
        play.Run(2);
        Assert.Equal(100, jar.GetLiquidFillRate());
    }

    [Fact]
    public void A_bee_leaves_a_flower_that_is_picked_and_hovers_where_it_has_no_hive()
    {
        using var play = WoodsPlay.Start("Hive");
        var bee = play.FindAll(Bee).Single(it => it.State != AnimalStates.HomeIdle);
        var flowers = RegisterManager.Find<FlowersRegistrator>()!;
        play.Release(bee, play.Over("Hive", -2, 1));
        Assert.Equal(BeeBehaviourModel.Flower, bee.State);

        play.SaveNow();
        // The save ends the flight: the bee that was on its way to the flower now sits on it.
        Assert.Equal(BeeBehaviourModel.FlowerIdle, bee.State);
        // The bee hangs on a part of the flower, so the flower itself is looked up first; its name
        // is the registrator's key.
        flowers.Unregister(InteractableObject.StaticGetParentObject(bee.Parent!)!.Name);
        Assert.NotEqual(BeeBehaviourModel.FlowerIdle, bee.State);
        Assert.InRange(bee.Get<BeeBehaviourModel>()!.GetFlowerTime(), 2.5f, 3.5f);

        play.Await(bee.Name, AnimalStates.HomeIdle, within: 40);
        play.Hold("Hive/Skep", until: () => play.CanTouch(bee));
        play.PutInTray(bee);
        Assert.Equal(PlacementStates.Selector, bee.State);
        play.JumpToFloor(1);
        play.Run(1);
        // Let go on the upper floor, where it has no hive to fly to, the bee must still be there
        // and in reach after the reload.
        play.Release(bee, play.ViewCentre + Vec2.Up);
        play.LeaveAndComeBack();
        play.JumpToFloor(1);
        play.Run(1);
        bee = play.Find(bee.Name);
        Assert.True(bee.IsInside("Floor1") && play.CanTouch(bee));
    }

    private static LiquidContainer JarUnderHive(Playtest play) => play.Find("Hive/Stand").GetBelow<LiquidContainer>()!;
}
