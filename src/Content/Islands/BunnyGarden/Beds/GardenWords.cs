using Marrowvale.Game.Islands.BunnyGarden;
using static Marrowvale.Game.Objects.LiquidContainerType;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The words for what grows when it is watered: seed places, beds of them, and fruit trees.</summary>
internal static class GardenWords
{
    /// <summary>Things with this tag can be hung in a tree, as food can.</summary>
    public const string NestTag = "Nest";

    private const float CrownGive = 0.5f;
    private const float ShakeForOneFruit = 3;

    private static ArtSheet Sheet => GardenIsland.Sheet("Beds/Planting");

    /// <summary>A place to dig, sow and cut in, which also takes back a cut flower. The marker's class is "stands".</summary>
    public static Prop SeedPlace(this Floor floor, string at)
    {
        var place = floor.Prop(Sheet["SeedPlace"], at);
        var holder = place.AddHolder(
            () => new SeedPlaceSnapperHolder { m_SnapTransformName = Plants.Roots },
            new() { m_SnapTags = [Plants.FlowerTag], m_SnapSound = GardensSounds.Blob2 }
        );
        var ground = place.Add(() =>
            new SeedPlaceVisuals
            {
                m_Hole = place.All("Hole"),
                m_Ground = place.All("Closed"),
                m_Grow = place.All("Grow"),
                m_JumpAnimation = place.Root.CanPlay(new MotionClip("Jump", 0.6f).Squash("Soil", 1, 1.35, 0.85, 1)),
                m_State = SeedPlaceVisualsType.Closed,
            }
        );
        place.Add(() => new SeedPackMarker { m_Holder = holder });
        place.Add(() => new GardensPlantMarker { m_Holder = holder });
        place.Add(() => new GardensShovelMarker { m_Holder = holder, m_Visuals = ground });
        place.AddBodies(PhysicsBodyType.DynamicInteraction, "Reach")[0].Node.Add<GardenGroundComponent>();
        place
            .Part("Soil")
            .SoundsOnTouch(PickSounds.Hay)
            .Add(() => new ShiverOnTouch { Shiver = ground.m_JumpAnimation });
        return place.Looking(floor, SeedPlaceVisualsType.Closed);
    }

    /// <summary>Rows of seed places: one for each group in the named one, from its marker "From" to its "To".</summary>
    public static Prop[] SeedBed(this Floor floor, string bed, params int[] counts)
    {
        var layout = floor[bed].Add<GardensRedistribution>();
        layout.m_Line =
        [
            .. floor[bed]
                .Children.Zip(
                    counts,
                    (row, count) =>
                        new SeedPlaceLine
                        {
                            m_StartPos = row["From"],
                            m_EndPos = row["To"],
                            m_Count = count,
                        }
                ),
        ];
        Prop[] places =
        [
            .. layout
                .m_Line.SelectMany(PointsOn)
                .Select(point => point - floor.Root.Position.XY)
                .Select(point => floor.SeedPlace(floor.Mark(point.X, point.Y))),
        ];
        layout.m_Template = places[0];
        return places;
    }

    /// <summary>How a seed place looks on the first visit.</summary>
    public static Prop Looking(this Prop place, Floor floor, SeedPlaceVisualsType look)
    {
        floor.Island.FirstState.Set(place.Get<SeedPlaceVisuals>(), new IntMicroSaveData { ValueI = (int)look });
        return place;
    }

    /// <summary>A plant stands in a seed place on the first visit, so many steps grown, with a crop if it bears one.</summary>
    public static void Plant(this Floor floor, Prop place, Func<Toy> plant, int steps = 3)
    {
        place.Looking(floor, SeedPlaceVisualsType.Grow);
        var planted = floor
            .Put(plant, place["Spot"])
            .Held()
            .With<GardenGrowingLC>(new IntMicroSaveData { ValueI = steps });
        if (Toys.Template(plant).Root.Get<GardenGrowObj>() is { } crop)
        {
            crop.m_Holder.m_SnapTransforms.ForEach(spot => planted.Holding(crop.m_FlowerSeed.Root.Name, spot.Name));
        }
    }

    /// <summary>
    /// A tree that bears fruit by itself and when watered, takes nests and food where they are let go, and drops them
    /// when its crown is shaken. Three fruits hang on it at first.
    /// </summary>
    public static Prop GardenTree(this Floor floor, string at, params Func<Toy>[] fruit)
    {
        var tree = floor.Prop(Sheet["GardenTree"], at);
        var nests = tree.AddBoughs<GardenTreeNesterSH>("Nests", new() { m_SnapTags = [NestTag, FoodParameters.Tag] });
        nests.Parameters.m_SnapSound = DropSounds.Hay;
        nests.Parameters.m_Effect = ParticleType.GARD_FruitAppear;
        var fruits = tree.AddBoughs<GardenTreeFruitsSH>("Fruits", new() { m_SnapSound = CastleSounds.Null });
        fruits.m_SnapTransformName = ExchangeObjectInstanceCreator.HangingMark;
        fruits.m_FruitSpacing = 0.8f;
        fruits.m_SHPhysicsBodies = tree["Areas"];
        foreach (var area in tree.Art["Areas"].Children)
        {
            tree.AddBodies(PhysicsBodyType.Undefined, area.Name);
        }

        var grower = tree["Areas"].Add(() => new GardenTreeIC { m_FruitsSH = fruits });
        grower.SetPossibleObjects([.. fruit.Select(Toys.Template)]);
        var roots = tree.AddBodies(PhysicsBodyType.DynamicInteraction, "Roots")[0];
        tree.AddThirst<GardenTreeLC>(roots, capacity: 1.5f).m_TreeIC = grower;
        AddShaking(tree, nests, fruits);
        tree.AddBodies(PhysicsBodyType.Undefined, "Perch")[0].Node.Add<ButterflyTreeMarker>();
        foreach (var (i, spot) in fruits.m_SnapTransforms.Take(3).Index())
        {
            floor.Put(fruit[i % fruit.Length], spot).Held();
        }

        return tree;
    }

    /// <summary>A container that only takes, from cups and cans as well as from sprinklers and rain.</summary>
    public static T AddThirst<T>(this Thing thing, PhysicsBody body, float capacity)
        where T : LiquidContainer, new() =>
        thing.Add(() =>
            new T
            {
                m_ParameterObject = new()
                {
                    m_MaxValue = capacity,
                    m_ContainerType = FoodBigContainer,
                    m_CanTakeFrom = [FoodSmallContainer, FoodBigContainer, MagicalWaterCan],
                },
                m_PhysicsBody = body,
                m_CenterTransform = thing,
                m_RotatorTransform = thing,
            }
        );

    /// <summary>Water drops that wait to be switched on, and to be given a direction.</summary>
    public static ParticleEmitter Drops(this Node node, double perSecond) =>
        node.Emits(Bits.Drop).Stream(perSecond).Sized((0.14, 0.22)).Solid().Coloured(Hues.Blue, Hues.Water).Off();

    private static IEnumerable<Vec2> PointsOn(SeedPlaceLine row) =>
        Enumerable
            .Range(0, row.m_Count)
            .Select(i =>
                Vec2.Lerp(row.m_StartPos.Position.XY, row.m_EndPos.Position.XY, i / Math.Max(row.m_Count - 1f, 1))
            );

    private static T AddBoughs<T>(this Prop tree, string part, DataSnapperHolder data)
        where T : GardenTreeNesterSH, new()
    {
        // The holder sets the depths of its spots itself, so they need no room made.
        var boughs = tree.Part(part);
        return boughs.AddHolder(() => new T { m_DropPos = tree["Fall"] }, data, boughs.All("Spot"));
    }

    private static void AddShaking(Prop tree, GardenTreeNesterSH nests, GardenTreeFruitsSH fruits)
    {
        var (system, top) = tree.AddStem();
        var crown = tree["Crown"];
        var rest = tree.Root.MarkAt("Rest", crown.Position);
        tree["Leaves"].Add(() => new GardensTreeScale { m_Transform = rest });

        var grip = tree.Root.MarkAt("Grip", crown.Position);
        var shake = grip.Add(() =>
            new VerletControllFruitShakeOff
            {
                m_A = top,
                m_System = system,
                m_Speed = 20,
                m_LimitTransform = rest,
                m_LimitDistance = CrownGive,
                m_ShakeValue = ShakeForOneFruit,
                m_NesterSH = nests,
                m_FruitsSH = fruits,
                m_LeafShakePos = tree["Butterflies"],
                m_ButterflyTransform = tree["Butterflies"],
            }
        );
        grip.Add(() => new VerletInteractableObject { m_Controller = shake });
        grip.Add(() => new VerletDynamicBehaviourModel { m_Origin = rest, m_Distance = CrownGive });
        grip.Add(() => new AudioOnDown { m_RandomSoundFromArray = [RovidavSounds.BushOpen] });
        var rustle = crown.CanPlay(
            new MotionClip("Rustle", 0.7f).Wobble("Leaves", 6).Squash("", 1, 0.93, 1.04, 0.98, 1)
        );
        grip.Add(() => new ShiverOnTouch { Shiver = rustle });
        Bodies.Shaped(tree["Grasp"], tree.Art["Grasp"], PhysicsBodyType.Click, grip);
        system.SaveDefaultState();

        // Only the crown can be shaken, but a knock on the trunk makes it rustle too.
        tree.Part("Trunk")
            .SoundsOnTouch(RovidavSounds.BushOpen)
            .With(it => it.Add(() => new ShiverOnTouch { Shiver = rustle }))
            .Add<StandardStaticByPassBehaviourModel>();
    }
}
