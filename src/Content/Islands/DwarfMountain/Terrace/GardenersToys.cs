/*
 * Builds the garden's toys, each from a picture in the terrace's toy sheet with components added
 * on top. The private helpers carry what several toys have in common: Can for the two plain cans,
 * Spray for the water drops, AddBlade for the mower and the rake, and Flower for the four blooms.
 * What waters what is decided by liquid container types: the pot made here accepts
 * MagicalWaterCan, the type that DewCan sets on its own container. Toys are also referred to by
 * their factory methods, as templates and for names, so these methods serve as identities as well
 * as builders.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.BunnyGarden;
using Marrowvale.Game.Islands.DwarfMountain;
using static Marrowvale.Game.Objects.LiquidContainerType;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The garden's mower, rake, cans, pots and flowers.</summary>
[ToyBox]
internal static class GardenersToys
{
    /// <summary>
    /// Shared by Can and TwinCan, so the plain cans and either half of the twin can have the same
    /// capacity.
    /// </summary>
    private const float CanCapacity = 4.5f;

    /// <summary>
    /// Read in two places: AddSoil turns the entries into templates for what may grow, and
    /// SodaGlass turns them into names it accepts. A flower added here therefore reaches both. The
    /// array is built anew on each read, so changing a returned one has no lasting effect.
    /// </summary>
    internal static Func<Toy>[] Flowers => [SunnyFlower, HeartFlower, StarryFlower, TulipFlower];

    private static ArtSheet Sheet => TerraceWing.ToySheet;

    public static Toy LadybirdMower()
    {
        var mower = new Toy(Sheet["LadybirdMower"]).Sounds(PickSounds.Car, DropSounds.Metal);
        // The factory returns the LawnMower, which is kept because the blade below has to point
        // back to it. The engine must therefore be added first.
        var engine = mower.Add(() =>
            new LawnMower
            {
                m_Animation = mower.Root.CanPlay(
                    new MotionClip(LawnMower.m_IdleAnimation),
                    new MotionClip(LawnMower.m_PressedAnimation, 0.8f)
                        .Looping()
                        .Squash("Body", 1, 1.05, 0.96, 1)
                        .Sway("Body", 1.5)
                ),
                m_Wheel1 = mower["Wheel1"],
                m_Wheel2 = mower["Wheel2"],
            }
        );
        // The mower throws up 50 blades a second against the rake's 24; the other settings of the
        // cuttings are the same for both.
        AddBlade<LawnMoverInteractionComponent>(mower, bladesPerSecond: 50).m_LawnMover = engine;
        return mower.Snaps();
    }

    public static Toy LawnRake() =>
        new Toy(Sheet["LawnRake"])
            .Sounds(PickSounds.Wood, DropSounds.Wood)
            .With(it => AddBlade<RakeOnGrass>(it, bladesPerSecond: 24))
            .InHand()
            .FitsTray()
            .LiesDown(-78);

    /// <summary>
    /// Drinks.Water is the ordinary filling; the container type is left as AddVessel set it,
    /// whereas DewCan changes its own to MagicalWaterCan.
    /// </summary>
    public static Toy TinCan() => Can<WaterCanLCV>("TinCan").FullOf(Drinks.Water);

    /// <summary>A can that its gem keeps full of magic water.</summary>
    public static Toy DewCan() =>
        Can<WaterCanUnlimitedLCV>("DewCan")
            .FullOf(Waterer.WaterColour)
            .With(it => it.Get<LiquidContainer>().Parameters.m_ContainerType = MagicalWaterCan);

    /// <summary>A can that waters to both sides at once.</summary>
    public static Toy TwinCan()
    {
        // The two halves are separate containers that stand for one body of water. They share the
        // level animation, the tilt, the liquid picture and the spray, and each names the other as
        // its m_SyncedLCV.
        var can = Metal(new Toy(Sheet["TwinCan"])).Snaps();
        // Both halves are given this same animation, so it is made once, before either of them.
        var level = can.Scrubbed(LiquidLevels.Filling(can["Liquid"], can.Art["Liquid"].Outline));
        var left = AddRose(can, "Spout");
        var right = AddRose(can.Part("Twin"), "Rose");
        // The links can be set only now that both halves exist.
        left.m_SyncedLCV = right;
        right.m_SyncedLCV = left;
        // Spray runs once and both halves get the same emitter, so there is one stream on this
        // side, not two on top of each other.
        left.m_Particles = right.m_Particles = Spray(can["Spout"]);

        // The can's own emitter also switches the emitters just below it.
        Spray(can["Spout"].MarkAt("OtherSide", can["Rose"].Position));
        return can.InHand(lean: 0);

        WaterCanSyncedLCV AddRose(Thing side, string rose)
        {
            // New data is made on each call, so the halves do not share one settings object.
            // FoodSourceContainer alone may fill them, the type that the kitchen's washbasin has.
            var data = new DataLiquidContainerVisual
            {
                m_MaxValue = CanCapacity,
                m_ContainerType = FoodBigContainer,
                m_CanGiveTo = LiquidWords.Receivers,
                m_CanTakeFrom = [FoodSourceContainer],
            };
            var half = side.AddContainer<WaterCanSyncedLCV>(rose, data);
            half.m_RotatorTransform = can["Tilt"];
            half.m_Animation = level;
            half.m_MaterialsTransforms = [can["Liquid"]];
            // Each half starts with the full CanCapacity, converted by PerUnit into the whole
            // number the field takes; the cast drops any fraction.
            half.m_LiquidValue = (int)(CanCapacity * LiquidContainer.PerUnit);
            half.m_LiquidColor = Drinks.Water;
            return half;
        }
    }

    public static Toy StarCan()
    {
        var can = Metal(Toy.Of<WaterCanBehaviourModel>(Sheet["StarCan"]));
        can["Spout"].Then("Magic").Sparkles().At(0, -0.5).Off();
        // This can is not built through Can: it has its own model class, and its watering goes by
        // the "Shower" physics body rather than by a vessel with a capacity.
        can.Add(() =>
            new WaterCanUnlimited
            {
                m_RotatorTransform = can["Tilt"],
                m_Particles = Spray(can["Spout"]),
                m_WateringPhysicsBody = can.AddBodies(PhysicsBodyType.Others, "Shower")[0],
            }
        );
        can.Add<WaterCan_Magical>();
        can.Add<WaterCanSelectificator>();
        return can.ByHandle().FitsTray();
    }

    /// <summary>A pot whose sprout only magic water wakes.</summary>
    public static Toy MagicFlowerPot()
    {
        var pot = new Toy(Sheet["MagicFlowerPot"])
            .Sounds(PickSounds.Clay, DropSounds.Clay)
            .Recycles(TrashType.Material)
            .Snaps();
        // Only MagicalWaterCan is listed, so DewCan's water fits while TinCan's ordinary type is
        // not on the list. AddSoil returns the FlowerPotSH, which is why its particles can be set
        // on the result.
        pot.AddSoil<FlowerPotSH>(capacity: 0.7f, MagicalWaterCan).m_Particles = pot["Magic"]
            .Sparkles()
            .Stream(2.5)
            .Within(0.35);
        // The hint points to StarCan as the toy to use with this pot.
        return pot.Hints(PlantHouseIC.Hint, goal: Sheet["StarCan"], low: true).OnPalm();
    }

    public static Toy SunnyFlower() => Flower("SunnyFlower", Hues.Orange);

    public static Toy HeartFlower() => Flower("HeartFlower", Hues.Pink);

    public static Toy StarryFlower() => Flower("StarryFlower", Hues.Blue);

    public static Toy TulipFlower() => Flower("TulipFlower", Hues.Red);

    /// <summary>
    /// The name picks the picture from the sheet, and the petal colour goes into the burst of
    /// stars, not onto the flower itself.
    /// </summary>
    private static Toy Flower(string name, Rgba petals)
    {
        const string Nod = "Nod";
        var flower = new Toy(Sheet[name]).Sounds(PickSounds.Hay, DropSounds.Hay).Recycles(TrashType.Food);
        // One player holds both clips, and both components below use it. The grow clip keeps the
        // bloom small and turned to -120 degrees until 0.35, while the plant shoots up past full
        // size to 1.12 at 0.45. Both end at scale 1, and the bloom at 0 degrees, ready for the
        // nodding.
        var player = flower.Root.Plays(
            new MotionClip(Nod, 3.2f).Looping().Sway("Plant", 3).Sway("Bloom", 7).Lagging(0.15),
            new MotionClip(GardenFlower.GrowClip, 1.3f)
                .Scale("Plant", 0.15, (0.45, 1.12), (0.6, 1), 1)
                .Scale("Bloom", 0.2, (0.35, 0.3), (0.7, 1.25), 1)
                .Turn("Bloom", -120, (0.35, -120), 0)
        );
        flower.Add(() =>
            new GardenFlower
            {
                m_FlowerAnim = player,
                m_IdleAnimationName = Nod,
                m_GrowSound = CastleSounds.MagicDust,
                m_GrowParticles = flower.Root.Then("Stars").Stars(14, 0.8, petals, Hues.Gold).At(0, 0.9).Waiting(),
            }
        );
        flower.Add(() => new MagicFlowerSelectificator { m_Animation = player, m_AnimationName = Nod });
        return flower.InHand(lean: 20).FitsTray();
    }

    /// <summary>
    /// T has to derive from WaterCanLCV so that m_Particles can be set on whatever AddVessel
    /// returns.
    /// </summary>
    private static Toy Can<T>(string name)
        where T : WaterCanLCV, new()
    {
        var can = Metal(new Toy(Sheet[name])).Snaps().FitsTray();
        can.AddVessel<T>(CanCapacity).m_Particles = Spray(can["Spout"].Then("Spray"));
        return can.ByHandle();
    }

    private static Toy Metal(Toy can) => can.Sounds(PickSounds.Metal, DropSounds.Metal);

    /// <summary>
    /// The emitter is returned switched off, and the caller hands it to the watering component as
    /// its particles.
    /// </summary>
    private static ParticleEmitter Spray(Node rose) =>
        rose.Drops().Stream(34).Within(0.25).Towards(-90, (0, 0.3), 130).Living(0.6).Sized((0.14, 0.22)).Off();

    /// <summary>
    /// The constraint makes the shared fields available for both tools. The caller gets the
    /// component back typed, which the mower needs in order to set m_LawnMover.
    /// </summary>
    private static T AddBlade<T>(Toy tool, int bladesPerSecond)
        where T : LawnMoverInteractionComponent, new() =>
        tool.Add(() =>
            new T
            {
                // AddBodies returns a collection; the first body made from the "Blade" part is the
                // one that cuts.
                m_PhysicsBody = tool.AddBodies(PhysicsBodyType.LawnMover, "Blade")[0],
                m_MovingParticles = tool["Cuttings"]
                    .Emits(Bits.Blade)
                    .Stream(bladesPerSecond)
                    .Within(0.35, 0.2)
                    .Upwards((2, 4), 110)
                    .Falling()
                    .Living((0.5, 0.75))
                    .Sized((0.22, 0.38))
                    .Spinning(400)
                    .Coloured(Hues.Foliage)
                    .Off(),
            }
        );
}
