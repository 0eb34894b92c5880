/*
 * Furnishes the beach from pieces placed at spots of the wing. Furnish sets up the driftwood, the
 * flower tub and the dinghy itself, and leaves the store, the reindeer and the fire to a method
 * each. Some pieces serve each other: the driftwood gives the logs that the fire's grate accepts,
 * and the tub grows the flower from LagoonToys.
 */
using Marrowvale.Content.Islands.DwarfMountain;
using Marrowvale.Game.Islands.DwarfMountain;
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The lagoon's dry side: the fisher's store, a fire, a reindeer, a flower tub and a dinghy to lacquer.</summary>
internal static class Beach
{
    public static void Furnish(Floor wing)
    {
        AddStore(wing, wing.Place("LiftRoom", at: "LiftRoomSpot"));
        AddReindeer(wing.Place("Reindeer", at: "DeerSpot"));
        AddFire(wing, wing.Place("BeachFire", at: "BeachFireSpot"));
        wing.Place("Driftwood", at: "DriftwoodSpot").Gives(Cookware.FireLog);

        var tub = wing.Place("DuneBed", at: "DuneBedSpot");
        tub.AddSoil<PlantHouseSH>(
            capacity: 0.7f,
            LiquidContainerType.FoodSmallContainer,
            LiquidContainerType.FoodBigContainer,
            LiquidContainerType.MagicalWaterCan
        );
        tub.Shakes(PickSounds.Hay, part: "Sprout", by: 30);
        // The soil has to be in the tub before this. The list has a single entry, so the seed
        // flower is all that can grow here.
        tub.Get<PlantHouseIC>().m_PossibleObjectsToCreate = [Toys.Template(LagoonToys.SeedFlower)];

        var dinghy = wing.Place("Dinghy", at: "DinghySpot");
        Stocks.Mark(dinghy.AddBodies(PhysicsBodyType.DynamicInteraction, "Planks"));
        dinghy.Add<LakBrushMarker>();
        dinghy.Shakes(PickSounds.Wood).Inside<SnapperHolderAnimation>("Bench", CharacterAnimations.Chair);
    }

    /// <summary>
    /// The lever drives two clips together, its own and that of the gate, whose slats shrink to
    /// 0.08 of their height. The shelf behind is the one candidate for hiding, so what is put there
    /// is covered by the gate.
    /// </summary>
    private static void AddStore(Floor wing, Prop store)
    {
        // Room is made at Spot3 alone, where the mackerel is put below.
        Spots.MakeRoom(store, [store["Spot3"]], 4 * Spots.Room);
        var inside = store.Part("Inside").HoldsAnything(widest: 1.1f);
        var lever = store.Part("Lever");
        lever
            .Touchable()
            .Add(() =>
                new ElevatorRoomSwitch
                {
                    m_Animation1 = lever.TwoWay(LagoonWing.LeverPull()),
                    m_Animation2 = store.Part("Gate").TwoWay(new MotionClip("Raise", 0.9f).ScaleY("Slats", 1, 0.08)),
                    m_Candidates = store.Add(() => new HideCandidates { Transforms = [inside] }),
                }
            );
        // The gate answers a touch with a shake, but only the lever opens it.
        store.Shakes(PickSounds.Wood, part: "Gate", by: 4).LetsScroll();
        wing.Put(LagoonToys.StrawCup, at: inside["Spot1"]).Held();
        wing.Put(LagoonToys.EmptyFlask, at: inside["Spot2"]).Held();
        wing.Put(LagoonToys.Mackerel, at: inside["Spot3"]).Held();
    }

    /// <summary>
    /// Toggles comes first, because the holder takes the two-state animation from the deer and
    /// shares it: a touch and food both work on the same begging pose.
    /// </summary>
    private static void AddReindeer(Prop deer)
    {
        deer.Toggles(
            new MotionClip("Beg", 0.5f).Turn("Head", 0, -16).Turn("Chin", 0, -30),
            GardensSounds.Blob0,
            GardensSounds.Blob1,
            startsOn: true
        );
        deer.AddHolder(
            () => new DeerSH { m_AnimationState = deer.Get<ClickAnd2StateAnimation>() },
            new() { m_SnapTags = [FoodParameters.Tag] }
        );
    }

    /// <summary>
    /// The grate takes fire logs alone, by name. One of them lies there from the start, so the fire
    /// can be tried without a trip to the driftwood.
    /// </summary>
    private static void AddFire(Floor wing, Prop fire)
    {
        var grate = fire.AddHolder<VikingsFireplaceSnapperHolder>(
            data: new() { m_SnapNames = [Toys.NameOf(Cookware.FireLog)] }
        );
        // One flame for each spot, in the order of the spots, so that a flame and its log have the
        // same index. A spot named Spot1 gets FlameOfSpot1, 0.3 above it and a little in front,
        // and it starts unlit.
        grate.m_Particles =
        [
            .. grate.m_SnapTransforms.Select(spot =>
                fire.Root.MarkAt($"FlameOf{spot.Name}", spot.Position + new Vec3(0, 0.3f, -0.08f)).Flames().Off()
            ),
        ];
        fire.Shakes(PickSounds.Stone, part: "Stones", by: 6);
        wing.Put(Cookware.FireLog, at: fire["Spot1"]).Held();
    }
}
