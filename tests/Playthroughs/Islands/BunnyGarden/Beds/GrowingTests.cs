/*
 * Plays through the life of the garden beds: digging, sowing, watering, picking, cutting flowers
 * and cropping with the shears. The tests act through a play session as a child would, with one
 * tool in hand at a time, and let game time run between the steps, because growth, sounds and
 * clips need it. Several save or leave halfway, to show that a half-finished state comes back as
 * it was. After such a reload the tests look plants, packs and flowers up again instead of using
 * nodes found before it.
 */
using Marrowvale.Content.Islands.BunnyGarden;
using Marrowvale.Game.Islands.BunnyGarden;
using static Marrowvale.Playthroughs.Islands.BunnyGarden.Beds.Gardener;

namespace Marrowvale.Playthroughs.Islands.BunnyGarden.Beds;

public sealed class GrowingTests
{
    /// <summary>
    /// Passed to Packs to pick out one kind of seed pack, both for the pack that is sown from and
    /// for counting what is left of that kind.
    /// </summary>
    private const int TomatoSeeds = 4;

    /// <summary>
    /// Looked up on each use and not kept in a field, so that after LeaveAndComeBack a test asks
    /// the registrator that is registered then.
    /// </summary>
    private static FlowersRegistrator Flowers => RegisterManager.Find<FlowersRegistrator>()!;

    /// <summary>
    /// One place goes through the whole round and ends as it began: Closed, Hole, sown, Grow, and
    /// Closed again once the last fruit is off.
    /// </summary>
    [Fact]
    public void A_place_is_dug_sown_watered_and_picked_bare()
    {
        using var play = Start();
        play.Grab("GardenSpade");
        play.LowerOnto(Closed);
        play.Run(1.2f);
        // The second stroke opens the hole, and late: the place still looks Closed 1.2 seconds
        // after it and is a Hole 0.8 seconds later.
        play.LowerOnto(Closed);
        play.Run(1.2f);
        Assert.Equal(SeedPlaceVisualsType.Closed, play.LookOf(Closed));
        play.Run(0.8f);
        Assert.Equal(SeedPlaceVisualsType.Hole, play.LookOf(Closed));
        play.MoveTo(play.FreeGround());
        play.Drop();

        var pack = play.Packs(TomatoSeeds)[0];
        play.Grab(pack.Node);
        play.LowerOnto(Closed);
        play.Run(0.15f);
        // The pack is held over the hole far longer than one sowing takes. A full pack has 10
        // seeds, so the 9 below means that a sown place takes no second seed.
        play.Run(2);
        Assert.Equal(9, pack.m_SeedsCounter.GetSeedsCount());
        play.Drop();

        play.Grab("WateringCan");
        play.LowerOnto(Closed, by: "Opening", height: 0.9f);
        // The can is lifted as soon as step 2 is reached, so the plant is saved half grown and the
        // reload has both a step and a water level to bring back.
        play.RunUntil(() => play.PlantIn(Closed)!.m_CurrentState == 2);
        play.Lift();
        play.SaveAndGoUpstairs();
        play.LeaveAndComeBack();
        Assert.Equal((2, 60), (play.PlantIn(Closed)!.m_CurrentState, play.PlantIn(Closed)!.GetLiquidFillRate()));
        Assert.Equal(SeedPlaceVisualsType.Grow, play.LookOf(Closed));
        // Found after the reload and used to the end of the test, which does not reload again. The
        // three fruits are there before the plant is full grown but cannot be touched yet.
        var tomatoes = play.Place(Closed).GetAllBelow<FoodParameters>();
        Assert.Equal(3, tomatoes.Length);
        Assert.DoesNotContain(tomatoes, tomato => play.CanTouch(tomato.Node));

        play.Grab("WateringCan");
        play.LowerOnto(Closed, by: "Opening", height: 0.9f);
        // IsFullGrow is bound to the plant that stands here now, so the wait keeps asking that one
        // plant.
        play.RunUntil(play.PlantIn(Closed)!.IsFullGrow);
        play.MoveTo(play.FreeGround() + Vec2.Left * 3);
        play.Drop();
        play.Run(1);
        Array.ForEach(tomatoes, tomato => play.Drag(tomato.Node, onto: play.FreeGround()));
        Assert.Null(play.PlantIn(Closed));
        Assert.Equal(SeedPlaceVisualsType.Closed, play.LookOf(Closed));
        Assert.All(tomatoes, tomato => Assert.Equal(PlacementStates.IdleGround, tomato.Node.State));
    }

    /// <summary>
    /// Pours straight into the plant without a can, so the amounts are exact and no game time
    /// passes between them.
    /// </summary>
    [Fact]
    public void A_step_needs_its_water_before_the_pour_and_one_pour_makes_one_step()
    {
        using var play = Playtest.OnPractice();
        var plant = play.Put(Plants.GardenTulip, new Vec2(5, -4)).Get<GardenGrowingLC>()!;
        // The totals run 25, 35, 100. The second pour starts from 25 and makes no step; the third
        // starts from 35 and makes one, not several, though it ends at 100. Pours of nothing then
        // bring steps 2 and 3 one by one, and the last shows that 3 is the end.
        foreach (var (percent, steps) in new[] { (25, 0), (10, 0), (65, 1), (0, 2), (0, 3), (0, 3) })
        {
            // A percent is 18 units here, so 25 is poured as 450 and the three real pours come to
            // 1800.
            plant.ChangeLiquidLevel(percent * 18, null, null, Rgba.Clear, false);
            Assert.Equal(steps, plant.m_CurrentState);
        }
    }

    [Theory]
    [InlineData("waits")]
    [InlineData("goes upstairs")]
    [InlineData("leaves")]
    public void An_emptied_pack_is_replaced_once_and_can_be_thrown_away(string child)
    {
        using var play = Start();
        var pack = play.Packs(TomatoSeeds)[0];
        // With one seed left, a single sowing empties the pack.
        pack.m_SeedsCounter.m_SeedsLeft = 1;
        play.Grab(pack.Node);
        play.LowerOnto(Dug);
        // Lifting at the very moment the pack runs empty lets the save or the reload fall before
        // the wait in which the new pack is due.
        play.RunUntil(() => !pack.m_SeedsCounter.HasSeedsLeft());
        play.Lift();
        if (child == "goes upstairs")
        {
            play.SaveAndGoUpstairs();
        }
        else if (child == "leaves")
        {
            play.LeaveAndComeBack();
        }

        play.Run(2.5f);
        // Sorted by seeds, so the empty pack is first and the new one second. Exactly 0 and 10
        // also rules out a second replacement made by the reload.
        var packs = play.Packs(TomatoSeeds).OrderBy(each => each.m_SeedsCounter.m_SeedsLeft).ToArray();
        Assert.Equal([0, 10], packs.Select(each => each.m_SeedsCounter.m_SeedsLeft));
        Assert.True(packs[1].Node.IsInside("SeedStall") && play.CanTouch(packs[1].Node));
        Assert.NotNull(play.PlantIn(Dug));

        // Carry keeps the pack in hand, since the bin has to open for a held pack; only the Lift
        // below lets it fall in.
        play.Carry(packs[0].Node, to: "GardenBin/Reach");
        play.Run(0.2f);
        Assert.True(play.Find("GardenBin").Get<GardenTrashBin>()!.m_Open);
        play.Lift();
        play.Run(0.5f);
        Assert.Single(play.Packs(TomatoSeeds));
    }

    [Fact]
    public void A_cut_flower_loses_its_leaves_and_its_bee_and_can_be_held_up_or_put_in_the_urn()
    {
        using var play = Start();
        var flower = play.PlantIn(Sunflower)!.Node;
        var bee = new Bee();
        // The bee is given the sunflower's own BeePosition, and from then on that flower no longer
        // counts as free.
        Assert.Equal(flower["Sway/Stem/BeePosition"], Flowers.RegisterBee(bee, play.Over(Sunflower), 9, nearest: true));
        Assert.False(Flowers.HasFreeFlowers(flower["Sway/Stem/BeePosition"].Position.XY, 0.5f));

        play.Grab("GardenShears");
        // Shears held low over a young tulip must leave it standing; the sunflower is then cut
        // much higher up, at 1.9.
        play.LowerOnto(YoungTulip, height: 0);
        play.Run(1.3f);
        Assert.NotNull(play.PlantIn(YoungTulip));
        play.LowerOnto(Sunflower, height: 1.9f);
        play.Run(1.2f);
        play.MoveTo(play.FreeGround());
        play.Drop();
        // Cutting the flower interrupts the bee that was registered on it.
        Assert.True(bee.WasPutUp);
        Assert.Null(play.PlantIn(Sunflower));

        play.LeaveAndComeBack();
        flower = play.Find("GardenSunflower");
        Assert.False(flower["Sway/Stem/Foliage"].IsActive);
        var girl = play.Put(People.Redhead, play.FreeGround() + Vec2.Left * 3);
        play.Drag(flower, onto: girl.GetBelow<CharacterTriggerHand>()!.Node, by: "MHandTrans");
        // In a hand the cut flower is still known to the registrator under its name; inside the
        // urn, below, it no longer is.
        Assert.NotNull(Flowers.GetObjectByKey(flower.Name));

        var vines = play.Find("IvyUrn").Get<Simple2StateAnimation>()!;
        Assert.True(vines.IsOn());
        play.Drag(flower, onto: play.Find("IvyUrn/Reach").Position.XY + Vec2.Up * 0.8f);
        play.Run(0.8f);
        Assert.True(flower.IsInside("IvyUrn"));
        Assert.False(vines.IsOn());
        Assert.Null(Flowers.GetObjectByKey(flower.Name));
    }

    /// <summary>
    /// The saved case leaves at the moment the last fruit comes loose, before the plant is gone;
    /// the other case stays to check that the snipping has stopped and one loud pop was heard.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_shears_bring_in_a_whole_crop_and_then_rest(bool savedInMidPop)
    {
        using var play = Start();
        // Counts the tomatoes in the whole garden before the cut. The same number must lie on the
        // ground at the end, so none is lost or doubled by the reload.
        var tomatoes = play.Count("Tomato");
        var shears = play.Find("GardenShears");
        var crop = play.PlantIn(Tomatoes)!.Get<GardenGrowSH>()!;
        play.Grab(shears);
        play.LowerOnto(Tomatoes, height: 0.9f);
        play.RunUntil(() => crop.GetSnappedCount() == 0);
        if (savedInMidPop)
        {
            play.LeaveAndComeBack();
        }
        else
        {
            play.Run(1);
            Assert.False(shears.Get<ClipPlayer>()!.IsPlaying(GardenScissors.SnipClip));
            Assert.Equal(1, play.TimesHeard(GardensSounds.LoudPop));
        }

        play.Run(1);
        Assert.Null(play.PlantIn(Tomatoes));
        Assert.Equal(SeedPlaceVisualsType.Closed, play.LookOf(Tomatoes));
        Assert.Equal(tomatoes, play.FindAll("Tomato").Count(tomato => tomato.State == PlacementStates.IdleGround));
    }

    [Fact]
    public void The_bird_feeder_sows_the_place_below_it_once()
    {
        using var play = Start();
        // The second tap finds the place already sown, and Assert.Single below fails if it sowed
        // again.
        for (var i = 0; i < 2; i++)
        {
            play.Tap("BirdFeeder");
            play.Run(1);
        }

        play.LeaveAndComeBack();
        var seedling = Assert.Single(play.Place(UnderFeeder).GetAllBelow<GardenGrowingLC>());
        Assert.False(play.CanTouch(seedling.Node));
    }

    /// <summary>
    /// Notes that it was interrupted, whatever the parameters are, so the test can see that the cut
    /// reached the registered bee.
    /// </summary>
    private sealed class Bee : BeePlacementModel
    {
        public bool WasPutUp { get; private set; }

        public override void Interupt(PlacementModelBaseParams? parameters) => WasPutUp = true;
    }
}
