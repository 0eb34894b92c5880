using Marrowvale.Game.Islands.BunnyGarden;
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The plants that grow from the seed packs: flowers to cut, and plants that bear a crop.</summary>
[ToyBox]
internal static class Plants
{
    public const string FlowerTag = "GardenFlower";

    /// <summary>The mark at which a plant leaves the soil.</summary>
    public const string Roots = "Roots";

    /// <summary>The moments of the growth clip at which the first two steps end.</summary>
    private const double Leafy = 0.33;
    private const double Budding = 0.66;

    /// <summary>A scale too small to see, at which the things that hang on a part still keep a pose.</summary>
    private const double Unseen = 0.001;

    /// <summary>The plants in the order of the packs' pictures. Saves hold the index, so add only at the end.</summary>
    public static Func<Toy>[] Kinds =>
        [
            GardenSunflower,
            GardenTulip,
            GardenPoppy,
            GardenBluebell,
            TomatoPlant,
            StrawberryPlant,
            CornPlant,
            PumpkinPlant,
        ];

    private static ArtSheet Sheet => GardenIsland.Sheet("Beds/Plants");

    public static Toy GardenSunflower() => Flower(nameof(GardenSunflower));

    public static Toy GardenTulip() => Flower(nameof(GardenTulip));

    public static Toy GardenPoppy() => Flower(nameof(GardenPoppy));

    public static Toy GardenBluebell() => Flower(nameof(GardenBluebell));

    public static Toy TomatoPlant() => Crop(nameof(TomatoPlant), Food.Tomato);

    public static Toy StrawberryPlant() => Crop(nameof(StrawberryPlant), Food.Strawberry);

    public static Toy CornPlant() => Crop(nameof(CornPlant), Food.Corn);

    public static Toy PumpkinPlant() => Crop(nameof(PumpkinPlant), Food.Pumpkin);

    private static Toy Flower(string name)
    {
        var flower = new Toy(Sheet[name]).Tagged(FlowerTag).Body(PhysicsBodyType.Snapper);
        flower.Add<FlowerSnapper>();
        flower.Add(() => new GardensFlowerStateComponent { m_SimplifiedTransforms = [flower["Foliage"]] });
        Grow(flower, flower["Bloom"]);
        return flower
            .Sounds(PickSounds.Hay, DropSounds.Hay)
            .InHand(() => new FlowersArmUpMount())
            .LiesDown()
            .Recycles(TrashType.Food)
            .FitsTray();
    }

    private static Toy Crop(string name, Func<Toy> food)
    {
        var plant = Toy.Of<PassiveGardenFlowerBehaviourModel>(Sheet[name]).Untouchable();
        plant.Add<Snapper>();
        var grower = plant.Add(() => new GardenGrowObj { m_FlowerSeed = Toys.Template(food) });
        grower.m_Holder = plant.AddHolder(
            () =>
                new GardenGrowSH
                {
                    m_Grower = grower,
                    m_UseDestructEffect = true,
                    m_SnapTransformName = ExchangeObjectInstanceCreator.HangingMark,
                },
            new() { m_SnapSound = CastleSounds.Null }
        );
        Grow(plant, plant.All("Spot"));
        var stem = plant.Part("Stem");
        // The body does not fit the stem's picture, which is too small to touch while the plant grows.
        Bodies.Capsule(plant, Vec2.Up * 0.3f, Vec2.Up * 1.2f, 0.35f, PhysicsBodyType.Click, stem);
        stem.Answers(new MotionClip("Rustle", 0.8f).Wobble("", 8), PickSounds.Hay)
            .Add<StandardStaticByPassBehaviourModel>();
        return plant;
    }

    /// <param name="plant">Its drawing has a Sprout, a Stem and a Bud.</param>
    /// <param name="ripening">The parts that appear in the last step.</param>
    private static void Grow(Toy plant, params Node[] ripening)
    {
        var growth = new MotionClip("Grow", 1)
            .Scale("Sprout", 0.7, (Leafy / 2, 1.15), (Leafy, 1), (Budding, Unseen), Unseen)
            .Scale("Stem", Unseen, (Leafy, 0.45), (Budding, 0.8), (0.9, 1.04), 1)
            .Scale("Bud", Unseen, (Leafy, Unseen), (Budding, 1), (0.8, 1), (0.92, Unseen), Unseen)
            .Eased(Ease.Linear);
        foreach (var part in ripening)
        {
            growth = growth.Scale(part.Name, Unseen, (0.7, Unseen), (0.92, 1.12), 1).Eased(Ease.Linear);
        }

        plant.Root.MarkAt(Roots, Vec3.Zero);
        Bodies.Capsule(plant, Vec2.Up * 0.3f, Vec2.Up, 0.3f, PhysicsBodyType.ScissorCutTarget, plant);
        var mover = plant.Add(() =>
            new OptiPlayToTimeAnimation { m_Animation = plant.Root.CanPlay(growth), m_AnimSpeed = 8 }
        );
        var body = Bodies.Capsule(plant, Vec2.Zero, Vec2.Up * 0.7f, 0.4f, PhysicsBodyType.DynamicInteraction, plant);
        var roots = plant.AddThirst<GardenGrowingLC>(body, capacity: 1.8f);
        roots.m_AnimMover = mover;
        roots.m_Particles = plant.Root.MarkAt("Top", plant["Bud"].Position);
        roots.Set3StepsValues();
        AddSway(plant["Sway"]);
    }

    private static void AddSway(Node stalk) =>
        stalk.Add(() =>
            new GardenFlowerSwingAnim
            {
                m_Animation = stalk.Plays(
                    new MotionClip(GardenFlowerSwingAnim.IdleClip, 3.4f).Looping().Sway("", 2.5),
                    new MotionClip(GardenFlowerSwingAnim.SwingClip, 1.2f).Turn("", 0, -9, 6, -3, 1, 0)
                ),
            }
        );
}
