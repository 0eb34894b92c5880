/*
 * Plays through the garden's sources of water and what they do to plants: the sprinkler, the
 * cloud, the can on a tree, and the butt that fills the can. Each test starts its own play, works
 * one source by tap, hold or drag, and waits on the plant or container for the result. Three of
 * them save and come back in between, so small local functions or a fresh Find fetch the node
 * again when it is needed.
 */
using Marrowvale.Game.Islands.BunnyGarden;
using static Marrowvale.Playthroughs.Islands.BunnyGarden.Beds.Gardener;

namespace Marrowvale.Playthroughs.Islands.BunnyGarden.Beds;

public sealed class WateringTests
{
    [Fact]
    public void The_sprinkler_is_dragged_by_a_long_press_switched_by_a_tap_and_off_in_the_tray()
    {
        using var play = Start();
        // Finds the sprinkler anew at each call, so the checks after the reload do not ask the old
        // node.
        WaterSprinkler Sprinkler() => play.Find("GardenSprinkler").Get<WaterSprinkler>()!;

        play.Tap("GardenSprinkler");
        play.Run(0.5f);
        Assert.True(Sprinkler().m_Spraying);
        // Both counts must be zero for the sum to be zero: a tap switches the water without
        // picking the sprinkler up or dropping it.
        Assert.Equal(0, play.TimesHeard(PickSounds.Plastic) + play.TimesHeard(DropSounds.Plastic));

        play.Hold("GardenSprinkler", 0.3f);
        play.Settle(Sprinkler().Node);
        Assert.Equal(1, play.TimesHeard(PickSounds.Plastic));
        play.Drag("GardenSprinkler", onto: play.Over(YoungTulip) + Vec2.Right * 1.2f);
        // The sprinkler is left running beside the tulip. Only if it still sprays after the save
        // and the reload can the tulip grow full below.
        play.SaveAndGoUpstairs();
        play.LeaveAndComeBack();
        play.Run(1);
        play.RunUntil(play.PlantIn(YoungTulip)!.IsFullGrow);
        Assert.NotNull(RegisterManager.Find<FlowersRegistrator>()!.GetObjectByKey(play.PlantIn(YoungTulip)!.Name));

        play.PutInTray("GardenSprinkler");
        Assert.False(Sprinkler().m_Spraying);
        // In the tray a tap must not start the water again.
        play.Tap(Sprinkler().Node.Middle);
        Assert.False(Sprinkler().m_Spraying);
    }

    [Fact]
    public void The_cloud_rains_on_a_fresh_seedling_while_it_is_held_and_stays_where_it_is_left()
    {
        using var play = Start();
        play.Grab(play.Packs(0)[0].Node);
        play.LowerOnto(Dug);
        play.Run(0.5f);
        play.Drop();

        var cloud = play.Find("RainCloud");
        // Taken before the press, because holding the cloud may move it across the picture but not
        // in depth.
        var depth = cloud.Position.Z;
        var finger = play.Over(Dug, 6);
        play.Press(cloud);
        play.FingerMove(play.OnScreen(finger));
        play.RunUntil(play.PlantIn(Dug)!.IsFullGrow);
        Assert.InRange(Vec2.Distance(cloud["DragPnt"].Position.XY, finger), 0, 0.05f);
        Assert.Equal(depth, cloud.Position.Z);

        // The save stops the rain though the finger is still down. The place is noted before it,
        // so the exact comparison below covers the save, the lift and the reload.
        var left = cloud.Position;
        play.SaveAndGoUpstairs();
        Assert.False(cloud.Get<CloudWaterSprinkler>()!.m_Spraying);
        play.Lift();
        play.LeaveAndComeBack();
        play.Run(0.5f);
        Assert.Equal(left, play.Find("RainCloud").Position);
        // The puffs wander about their own places and must not have drifted further than 0.3 from
        // them after the reload.
        Assert.All(
            play.Find("RainCloud").GetAllBelow<RandomZigZagEntity>(),
            puff => Assert.InRange(puff.Node.LocalPosition.XY.Length, 0, 0.3f)
        );
    }

    [Fact]
    public void A_tree_is_shaken_bare_regrows_two_fruits_by_itself_and_more_when_watered()
    {
        using var play = Start();
        Node Tree() => play.FindAll("GardenTree")[1];
        int Pears() => Tree().GetBelow<GardenTreeFruitsSH>()!.GetSnappedCount();

        var hold = Tree()["Crown"].Position.XY + new Vec2(-0.6f, 1);
        play.Press(hold);
        // Pulls the crown to and fro, since swing % 2 * 2 - 1 gives -1, 1, -1 and so on: one unit
        // left of the hold, then one right. The range check gives up if fruit still hangs after 21
        // swings.
        for (var swing = 0; Pears() > 0; swing++)
        {
            Assert.InRange(swing, 0, 20);
            play.FingerMove(play.OnScreen(hold + Vec2.Right * (swing % 2 * 2 - 1)));
            play.Run(0.2f);
        }

        // Saved with the finger still holding the crown, which must nevertheless swing back to its
        // rest.
        play.SaveAndGoUpstairs();
        play.Lift();
        play.Run(3);
        Assert.InRange(Vec2.Distance(Tree()["Crown"].Position.XY, Tree()["Rest"].Position.XY), 0, 0.15f);
        Assert.Equal(3, play.FindAll("Pear").Count(pear => pear.State == PlacementStates.IdleGround));

        // Setting the time to zero brings the next fruit at once. Three seasons yield two pears,
        // so the tree stops there by itself and the third needs the can.
        for (var season = 0; season < 3; season++)
        {
            Tree().GetBelow<GardenTreeIC>()!.m_TimeToGrow = 0;
            play.Run(0.05f);
        }

        Assert.Equal(2, Pears());
        play.Grab("WateringCan");
        play.BringTo(Tree().Position.XY + new Vec2(0.6f, 1.2f));
        play.RunUntil(() => Pears() == 3);
        play.Drop();

        var bough = Tree()["Crown"].Position.XY + new Vec2(1, 0.4f);
        var cheese = play.Put(Food.Cheese, play.FreeGround());
        play.Drag(cheese, onto: bough);
        // The name tells this cheese from any other after the reload, when the old node is of no
        // more use.
        var id = cheese.Name;
        var hung = cheese.Position.XY;
        play.LeaveAndComeBack();
        cheese = play.FindAll("Cheese").Single(each => each.Name == id);
        Assert.True(cheese.IsInside("GardenTree"));
        Assert.InRange(Vec2.Distance(cheese.Position.XY, hung), 0, 0.1f);
        Assert.Equal(3, Pears());
        Assert.All(Tree().GetAllBelow<Snapper>(), thing => Assert.True(play.CanTouch(thing.Node)));
    }

    [Fact]
    public void The_rain_butt_fills_the_can()
    {
        using var play = Start();
        var can = play.Find("WateringCan").Get<LiquidContainer>()!;
        can.Fill(80, can.GetColor(), null);
        play.Grab(can.Node);
        play.BringTo(play.Find("RainButt/Under").Position.XY);
        // The wait is the whole check: the test is done once the can's rate equals Full.
        play.RunUntil(() => can.GetLiquidFillRate() == LiquidContainer.Full);
    }
}
