/*
 * Plays through the shore and the lagoon: rod, net, raft, catapult, dragons, chest, reindeer, fire
 * and flower bed. Toys are mostly brought to a patch of sand beside the raft with Bring and
 * dragged on from there, and Contents tells what a holder has in it. Shoot builds on Bring to load
 * and fire the catapult. As on the farm, rides and visits interrupt what is under way, so nodes
 * that may be made anew are looked up again afterwards.
 */
using Marrowvale.Content.Dragons;
using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.SkySailorVillage;
using Marrowvale.Playthroughs.Islands.SkySailorVillage.Farm;

namespace Marrowvale.Playthroughs.Islands.SkySailorVillage;

public class LagoonTests
{
    /// <summary>
    /// Measured from the raft: with the raft at 30, this is the point (34, -4.4).
    /// </summary>
    private static Vec2 Sand(Playtest play) => new(play.Find("Raft").Position.X + 4, -4.4f);

    /// <summary>
    /// Scrolls there first, so that the toy is in view and can be dragged, then gives it half a
    /// second to settle. Without a place it uses Sand.
    /// </summary>
    private static Node Bring(Playtest play, string toy, Vec2? at = null)
    {
        play.ScrollTo(at ?? Sand(play));
        var made = play.Put(toy, at ?? Sand(play));
        play.Run(0.5f);
        return made;
    }

    /// <summary>
    /// Inactive things count too, so what is shut away in a holder is found. The result is an array
    /// of its own, so things can be dragged out while a test walks through it.
    /// </summary>
    private static Node[] Contents(Playtest play, string path) =>
        [.. play.Find(path).GetAllBelow<DynamicObject>(includeInactive: true).Select(thing => thing.Node)];

    [Fact]
    public void A_cast_hook_gets_a_bite_that_outlasts_a_visit_and_swims_off_when_put_back()
    {
        using var play = FarmPlay.Start();
        var water = new Vec2(play.Find("FishingRod/Home").Position.X, -2.9f);
        play.Drag("FishingRod/Grip", onto: water);
        // There is no fixed time for a bite, so this waits until something hangs on the rod.
        play.RunUntil(() => Contents(play, "FishingRod").Length == 1);
        play.GoUpAndDown();
        play.LeaveAndComeBack();
        play.Run(2);

        var fish = Assert.Single(Contents(play, "FishingRod"));
        // The fish must be at full size after the interruptions, not caught halfway through
        // growing.
        Assert.Equal(1, fish.LocalScale.X, 0.01f);

        // From above, or a tall fish would have its tail on the sand.
        play.Drag(fish, onto: water + Vec2.Up * 0.6f);
        play.Run(1);
        // The variable still holds its reference. Comparing a node with null is true once the node
        // has been destroyed, which is how the fish's departure is seen.
        Assert.True(fish == null);
    }

    [Fact]
    public void Who_is_let_go_above_the_rod_stands_on_the_jetty()
    {
        using var play = FarmPlay.Start();
        var rod = play.Find("FishingRod").Position;
        play.ScrollTo(rod.XY);
        play.Drag("Milkmaid", onto: rod.XY + Vec2.Up * 1.5f);
        play.Run(1);
        // She was let go 1.5 above the rod and has to end level with it, to within 0.2, and not
        // down on the sand.
        Assert.InRange(play.Find("Milkmaid").Position.Y, rod.Y - 0.2f, rod.Y + 0.2f);
    }

    [Fact]
    public void A_bite_can_be_taken_off_the_hook_in_the_water()
    {
        using var play = FarmPlay.Start();
        var home = play.Find("FishingRod/Home").Position.XY;
        // A point just left of the rod's home and 0.6 below it. This test pulls the line by its
        // hook, where the one with the visit takes the grip.
        var barb = home + new Vec2(-0.13f, -0.6f);
        play.Drag(barb, onto: new Vec2(home.X, -2.6f));
        play.RunUntil(() => Contents(play, "FishingRod").Length == 1);
        play.Run(1);
        var fish = Contents(play, "FishingRod")[0];
        play.Drag(fish, onto: Sand(play));
        play.LeaveAndComeBack();

        Assert.Empty(Contents(play, "FishingRod"));
        // Asked by name, since the return may have made the fish anew.
        Assert.True(play.CanTouch(fish.Name));
    }

    [Fact]
    public void The_net_fills_through_a_change_of_floor_and_counts_its_catches_across_visits()
    {
        using var play = FarmPlay.Start();
        var carrot = play.Put(Food.Carrot, new Vec2(play.Find("DipNet").Position.X, -4.4f));
        play.Drag(carrot, onto: "DipNet/Bag");
        play.Tap("DipNet");
        play.Run(3.5f);
        play.GoUpAndDown();
        play.Run(3);
        // The carrot put in beforehand counts, so the net has caught two more things, partly while
        // the player was on the other floor.
        Assert.Equal(3, Contents(play, "DipNet").Length);
        Assert.Contains(carrot, Contents(play, "DipNet"));
        Assert.All(Contents(play, "DipNet"), fish => Assert.True(play.CanTouch(fish)));

        var creator = play.Find("DipNet").GetBelow<FishingCreator>()!;
        // Sets the saved count by hand instead of waiting for many catches. From 7, the next thing
        // made is no fish and the one after it is a diamond.
        creator.ApplyState(new ObjectInstanceCreatorMicroSaveData { Index = 7 });
        Assert.False(creator.CreateObject().Has<FishBehaviourModel>());
        Assert.True(creator.CreateObject().Has<Diamond>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Sorting_the_trash_that_floats_up_earns_one_diamond(bool leavesDuringReveal)
    {
        using var play = FarmPlay.Start();
        // Diamonds may already be about, so the test checks for one more than before.
        var diamonds = play.Count("CutDiamond");
        play.ScrollTo("Raft");
        play.Run(13);
        var trash = Contents(play, "InLagoon");
        Assert.Equal(5, trash.Length);

        var tin = Bring(play, "SodaTin");
        play.Drag(tin, onto: "Raft/FoodCan/Spot");
        Assert.False(tin == null);
        // The tin was let go on the food can, which must not take it: it still exists and lies
        // idle.
        Assert.StartsWith("Idle", tin.State);

        // A little beside the can, where the next one is almost as near.
        foreach (var piece in trash.OrderBy(piece => piece.Position.Z))
        {
            // The piece's own trash type gives the name of its can. Pieces with a lower Z lie in
            // front and are taken first, so none is reached for through another.
            var can = play.Find($"Raft/{piece.Get<DynamicObject>()!.m_TrashType}Can/Spot").Position.XY;
            play.Drag(piece, onto: can + Vec2.Right * 0.5f);
        }

        play.Run(2);
        // Two seconds after the last piece the diamond is still being revealed. Leaving now must
        // neither lose it nor give a second one.
        if (leavesDuringReveal)
        {
            play.LeaveAndComeBack();
        }

        play.Run(6);
        Assert.Equal(diamonds + 1, play.Count("CutDiamond"));
        Assert.Empty(Contents(play, "Raft"));
        // The raft has to be empty and its board cleared, ready for another round.
        Assert.False(play.Find("Raft").GetBelow<RaftTablo>()!.IsFullFilled());
        play.Run(11);
        Assert.DoesNotContain(Contents(play, "InLagoon"), thing => thing.Name.StartsWith("EmptyFlask"));
    }

    [Theory]
    [InlineData("LeftRoof")]
    [InlineData("RightRoof")]
    public void Who_sits_on_the_raft_is_fed_over_the_cans(string roof)
    {
        using var play = FarmPlay.Start();
        var toddler = Bring(play, "Toddler");
        play.Drag(toddler, onto: $"Raft/{roof}/Spot");
        Assert.True(toddler.IsInside(roof));
        var apple = Bring(play, "Apple");
        // Let go just below the mouth, with the cans close by: the apple has to reach the toddler
        // and not a can.
        play.Drag(apple, onto: toddler.Subtree().Find(part => part.Name == "Mouth")!.Position.XY + Vec2.Down * 0.2f);
        Assert.True(apple == null);
    }

    [Theory]
    [InlineData("Apple", true)]
    [InlineData("OldBoot", false)]
    public void The_water_dragon_eats_food_and_spits_the_rest_ashore(string toy, bool eaten)
    {
        using var play = FarmPlay.Start();
        // This dragon snatches a shot now and then, which would leave the outcome to chance.
        Dragon(play).DestroyNow();
        var shot = Shoot(play, toy);
        // Brings the water dragon's centre back to its local origin, so the shot does not depend
        // on where it has moved.
        play.Find("WaterDragon/Centre").LocalPosition = Vec3.Zero;
        play.RunUntil(() => shot.IsInside("WaterDragon"));
        play.Run(5);
        Assert.Equal(eaten, shot == null);
        // State is read only when the toy was not eaten, as an eaten one no longer exists.
        Assert.True(eaten || shot!.State == PlacementStates.IdleGround);
        // The catapult must be ready for use again after either ending.
        Assert.True(play.CanTouch("LagoonCatapult"));
    }

    [Theory]
    [InlineData(0.5f, false)]
    [InlineData(2, false)]
    [InlineData(0.2f, true)]
    [InlineData(0.9f, true)]
    public void A_change_of_floor_ends_a_shot_and_loses_nothing(float after, bool byTheButton)
    {
        using var play = FarmPlay.Start();
        Dragon(play).DestroyNow();
        var shot = Shoot(play, "OldBoot");
        play.Find("WaterDragon/Centre").LocalPosition = Vec3.Zero;
        // The cut comes 0.2 to 2 seconds after the finger is lifted, so it meets the shot at
        // different stages, both by a ride and by a jump.
        play.Run(after);
        (byTheButton ? (Action<int>)play.RideToFloor : play.JumpToFloor)(1);
        play.Run(1);
        // The view is on floor 1 now, but the toy must have stayed on floor 0.
        Assert.Equal(0, Playtest.View.Floorer.GetFloorByPosition(shot.Position));
        play.SaveNow();
        play.JumpToFloor(0);
        play.Run(2);
        // It must also be within reach again, not merely present.
        Assert.True(play.CanTouch(shot));
        Assert.True(play.CanTouch("LagoonCatapult"));
    }

    [Fact]
    public void The_chest_comes_up_on_its_chains_and_opens_only_ashore()
    {
        using var play = FarmPlay.Start();
        // Under water the chest is out of reach, and only the lever brings it up.
        Assert.False(play.CanTouch("SunkenChest"));
        play.Tap("Chains/Lever");
        // The ride falls into the hoisting, which must still end with a chest that can be dragged.
        play.GoUpAndDown();
        play.Run(2);
        play.Drag("SunkenChest", onto: Sand(play));
        play.Tap("SunkenChest/Box");
        play.Run(1);
        Assert.True(play.CanTouch(Contents(play, "SunkenChest/Box")[0]));

        // Goes back with its lid open, and must be found hanging in the chains and shut after the
        // visit.
        play.Drag("SunkenChest", onto: "Chains/Hoist/Cradle/Reach");
        play.LeaveAndComeBack();
        Assert.True(play.Find("SunkenChest").IsInside("Chains"));
        Assert.False(play.Find("SunkenChest").GetBelow<ChestState>()!.IsOpen());
    }

    [Fact]
    public void The_store_the_reindeer_and_the_fire_answer_to_touches()
    {
        using var play = FarmPlay.Start();
        // The store is empty until its lever is pulled, and the three things then have to be
        // touchable, not just present.
        Assert.Empty(Contents(play, "LiftRoom"));
        play.Tap("LiftRoom/Lever");
        play.GoUpAndDown();
        play.Run(1);
        Assert.Equal(3, Contents(play, "LiftRoom").Count(thing => play.CanTouch(thing)));

        // It begs at first, and again after a touch.
        var sand = new Vec2(play.Find("Reindeer").Position.X + 2.2f, -4.8f);
        var apple = Bring(play, "Apple", sand);
        play.Drag(apple, onto: "Reindeer/Reach");
        Assert.True(apple.IsInside("Reindeer"));
        play.Drag(apple, onto: sand);
        play.Drag(apple, onto: "Reindeer/Reach");
        // It has been given the apple once and no longer begs, so it refuses until the tap below
        // makes it beg again.
        Assert.False(apple.IsInside("Reindeer"));
        play.Tap("Reindeer");
        play.Drag(apple, onto: "Reindeer/Reach");
        Assert.True(apple.IsInside("Reindeer"));

        // Dropped, it lies before the reindeer, not in the water behind its head.
        play.Tap(apple);
        play.Run(1);
        Assert.True(apple.Position.Y < -4);

        var flame = play.Find("BeachFire/FlameOfSpot1").Get<ParticleEmitter>()!;
        Assert.True(flame.Emitting);
        // Taking the first thing out of the fire must put out the flame of the first spot at once.
        play.Drag(Contents(play, "BeachFire")[0], onto: Sand(play));
        Assert.False(flame.Emitting);
    }

    [Fact]
    public void A_watered_tub_grows_a_flower_that_goes_with_its_last_seed()
    {
        using var play = FarmPlay.Start();
        play.Carry("TinCan", play.Find("DuneBed").Position.XY + new Vec2(0.6f, 1.3f));
        play.RunUntil(() => play.Count("SeedFlower") == 1);
        // The can is carried off before it is let go, so it is not dropped on the bed it was
        // watering.
        play.MoveTo(Sand(play));
        play.Drop();
        play.LeaveAndComeBack();
        // The flower itself cannot be picked, only its three seeds. It goes when the last of them
        // is taken.
        Assert.False(play.CanTouch("SeedFlower"));
        Assert.Equal(3, play.Count("StripedSeed"));
        foreach (var seed in play.FindAll("StripedSeed"))
        {
            play.Drag(seed, onto: Sand(play));
        }

        Assert.Equal(0, play.Count("SeedFlower"));
    }

    [Fact]
    public void The_brush_sparkles_only_on_a_hull()
    {
        using var play = FarmPlay.Start();
        var gloss = play.Find("LacquerBrush/Gloss").Get<ParticleEmitter>()!;
        // Held in the hand 0.7 above the boat's position, without being let go: the gloss shows
        // during the stroke and ends with the drop.
        play.Carry("LacquerBrush", play.Find("Dinghy").Position.XY + new Vec2(0, 0.7f));
        play.Run(0.3f);
        Assert.True(gloss.Emitting);
        play.Drop();
        Assert.False(gloss.Emitting);
    }

    [Theory]
    [InlineData("Apple")]
    [InlineData("PartyHat")]
    public void The_dragon_over_the_lagoon_snatches_a_shot_sooner_or_later_and_flies_on(string toy)
    {
        using var play = FarmPlay.Start();
        var dragon = Dragon(play);
        // Whether a shot is snatched is left to chance, so it fires until the dragon shows the
        // state for food or for other toys. The check inside lets through shots 0 to 12, that is
        // 13 tries, and fails on the next.
        for (var shots = 0; dragon.State != $"Catapult{(toy == "Apple" ? "Eating" : "Catching")}"; shots++)
        {
            Assert.InRange(shots, 0, 12);
            // Gives the shot before time to end, so that the catapult is free and the dragon back
            // on its round.
            play.Run(5);
            Shoot(play, toy);
            play.Run(0.7f);
        }

        play.Run(3);
        Assert.Equal(ColorDragonBehaviourModel.AutoFly, dragon.State);
        play.LeaveAndComeBack();
        // Looked up again, as the node from before the visit may no longer be the one in the
        // scene.
        dragon = Dragon(play);
        Assert.True(play.CanTouch(dragon));
        Assert.True(play.CanTouch("LagoonCatapult"));
        if (toy != "Apple")
        {
            // Earlier hats that missed may lie about, so the one inside the dragon is picked out.
            // An apple was eaten, and nothing is left of it to check.
            var carried = play.FindAll(toy).Find(hat => hat.IsInside(nameof(ColorDragons.ColorDragon)))!;
            play.Drag(carried, onto: Sand(play));
            Assert.Equal(PlacementStates.IdleGround, carried.State);
        }
    }

    /// <summary>The one that hovers over the lagoon, and snatches a shot now and then.</summary>
    private static Node Dragon(Playtest play) =>
        play.FindAll(nameof(ColorDragons.ColorDragon)).Find(dragon => dragon.IsInside("Floor0"))!;

    /// <summary>
    /// Lays the toy in the cup, holds the catapult for 0.6 seconds to draw it and lifts the finger
    /// to fire. It returns at once, with the toy still in flight, and the node may be destroyed
    /// later if something eats it.
    /// </summary>
    private static Node Shoot(Playtest play, string toy)
    {
        var shot = Bring(play, toy);
        play.Drag(shot, onto: "LagoonCatapult/Arm/Cup/Reach");
        play.Press("LagoonCatapult");
        play.Run(0.6f);
        play.Lift();
        return shot;
    }
}
