/*
 * Sets up the garden's beds wing on the floor that Furnish receives. Furnish passes that floor, or
 * a prop on it, to one helper per corner; the helpers find props by name, give them behaviour and
 * put in them what lies there at first. The helpers share no fields and meet only through the
 * floor. What counts is the order within each: a holder, place or animation has to exist before
 * something is put in it or refers to it. Seed places, planting and the tree come from
 * GardenWords, and loose things from toy factories such as GardenTools.SeedPack.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.BunnyGarden;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The flower and kitchen garden: a seed stall, two beds to sow and water, a pear tree and the compost.</summary>
internal static class BedsWing
{
    public static ArtSheet Drawing => GardenIsland.Sheet("Beds/Beds");

    public static void Furnish(Floor wing)
    {
        AddSeedStall(wing);
        AddBeds(wing);
        AddBirdFeeder(wing);
        AddPottingCorner(wing);
        AddSandpit(wing);
        AddRainCloud(wing);
        AddCompost(wing);
        AddBin(wing);

        // The tree has to come before the nest, whose spot is one of the tree's own nodes. With a
        // single kind of fruit, GardenTree picks index i % 1 = 0 for each of its first spots, so
        // they all bear pears.
        var tree = wing.GardenTree(at: "PearTreeSpot", Food.Pear);
        wing.Put(GardenTools.TwigNest, tree["Nests/Spot1"]).Held();
        wing["WormDepth"].Add<StonesLayer>();
        wing["Wheel"].Add<GardensWindCatcher>();
        AddScarecrow(wing.Prop("Scarecrow"));
    }

    /// <summary>The scarecrow's bare head takes a hat.</summary>
    private static void AddScarecrow(Prop scarecrow)
    {
        scarecrow.Answers(
            new MotionClip("Wave", 1).Wobble("Body", 12).Wobble("Head", 14),
            CastleSounds.Floor2.MouseVocals2
        );
        var head = scarecrow["Head"];
        // The hat's marker and its trigger share this point, measured from the head. The marker is
        // a child of the head, so it follows when "Wave" wobbles it.
        var brow = new Vec3(0, 0.68f, -0.05f);
        new Node("Hat11Marker", head).LocalPosition = brow;
        Dressing.Trigger<HatTrigger>(head, "HatTrigger", brow, reach: 0.6f);
    }

    private static void AddSeedStall(Floor wing)
    {
        var stall = wing.Prop("SeedStall");
        var shelves = new List<SnapperHolder>();
        // The order of the shelves in the drawing matters: a shelf's index is saved as the kind of
        // its pack, which counts through Plants.Kinds. The shelf at index 3 gets bluebell seeds,
        // so shelves and kinds have to keep the same order.
        foreach (var (kind, art) in stall.Art["Shelves"].Children.Index())
        {
            var shelf = stall.Part(art.Name).Holds(GardenTools.SeedPack);
            shelves.Add(shelf.Get<SnapperHolder>());
            wing.Put(GardenTools.SeedPack, shelf["Spot"]).Held().With<SeedPack>(new IntMicroSaveData { ValueI = kind });
        }

        var delivery = stall["Delivery"].Add<ObjectInstanceCreatorNoClick>();
        delivery.SetPossibleObjects([Toys.Template(GardenTools.SeedPack)]);
        // The shop copies the list of holders that the loop gathered, so it is added after the
        // loop.
        stall.Add(() =>
            new DShopManagerSeeds
            {
                m_InstanceCreator = delivery,
                m_SnapperHolders = [.. shelves],
                m_SnapperHoldersRoot = stall["Shelves"],
                m_ShopOpen = true,
            }
        );
        stall.Jolts(PickSounds.Wood).LetsScroll();
    }

    private static void AddBeds(Floor wing)
    {
        // Places are numbered row by row: 0 to 3 in the first row, 4 to 6 in the second. Plants
        // stand fully grown at the default of three steps, so the tulip at 6 is a young one. Place
        // 5 is not named here and keeps the closed soil that SeedPlace gives it.
        var flowers = wing.SeedBed("FlowerBed", 4, 3);
        wing.Plant(flowers[0], Plants.GardenSunflower);
        wing.Plant(flowers[1], Plants.GardenTulip);
        wing.Plant(flowers[2], Plants.GardenBluebell);
        wing.Plant(flowers[3], Plants.GardenPoppy);
        wing.Plant(flowers[6], Plants.GardenTulip, steps: 1);
        flowers[4].Looking(wing, SeedPlaceVisualsType.Hole);

        // Two rows of two, so index 2 starts the second row. Plant also hangs a crop on each fruit
        // spot of these plants, which it does not do for flowers.
        var vegetables = wing.SeedBed("KitchenBed", 2, 2);
        wing.Plant(vegetables[0], Plants.TomatoPlant);
        wing.Plant(vegetables[1], Plants.CornPlant);
        wing.Plant(vegetables[2], Plants.StrawberryPlant);
        vegetables[3].Looking(wing, SeedPlaceVisualsType.Hole);
    }

    /// <summary>A touch spills bird seed, which grows in the seed place below.</summary>
    private static void AddBirdFeeder(Floor wing)
    {
        var place = wing.SeedPlace(at: "FeederPlace");
        // The seeds reach their lowest point, -2.8, and vanish at 0.6 of the clip, just when the
        // event calls the sower. Keep these three moments together, or the plant appears before or
        // after its seeds land.
        var spill = new MotionClip("Spill", 0.9f)
            .Wobble("Body", 14)
            .Show("Seeds", from: 0.05, to: 0.6)
            .MoveY("Seeds", 0, (0.3, -0.9), (0.6, -2.8), -2.8)
            .Event(0.6, nameof(GardenGrowingIC.SpawnNextSeed));
        var feeder = wing.Prop("BirdFeeder");
        feeder
            .Answers(spill, PickSounds.Shaker)
            .Add<GardenGrowingIC>(sower =>
            {
                sower.m_FlowerParent = place["Spot"];
                // The sower works with the holder that SeedPlace has already added, so what it
                // grows stands in an ordinary seed place that can be dug and cut.
                sower.m_SnapperHolder = place.Get<SnapperHolder>();
                sower.SetPossibleObjects([Toys.Template(Plants.GardenSunflower), Toys.Template(Plants.CornPlant)]);
            });
        feeder.LetsScroll();
    }

    private static void AddPottingCorner(Floor wing)
    {
        var butt = wing.Prop("RainButt");
        butt.NeverRunsDry(Drinks.Water);
        butt.Jolts(CastleSounds.WaterSplash);
        // A thing that holds liquid follows the finger. The shell is a part without any, so a swipe over it scrolls.
        butt.Part("Shell")
            .Touchable()
            .With(shell =>
                shell.Add(() => new ChildCollider { m_Parent = [.. butt.Root.GetAll<InteractableObject>()] })
            )
            .Add<StandardStaticByPassBehaviourModel>();
        // The wheel covers 620 degrees in the first 0.6 of the clip and only 100 in the rest, so
        // it slows down. It stops at 720, two whole turns, and looks as it did at the start.
        wing.Prop("Pinwheel").Answers(new MotionClip("Whirl", 1.4f).Turn("Wheel", 0, (0.6, 620), 720), PickSounds.Toy);

        var table = wing.Prop("PottingTable");
        table.AddHolder(() =>
            new AdvancedAnySnapperHolder
            {
                m_AcceptableWidth = 1.65f,
                m_SnapTransformName = BottomSnapperHolder.BottomMark,
            }
        );
        wing.Put(GardenTools.GardenShears, table["Spot1"]).Held();
        wing.Put(GardenToys.TulipPot, table["Spot3"]).Held();
        table.Jolts(PickSounds.Wood).LetsScroll();

        var urn = wing.Prop("IvyUrn");
        // One animation serves both the first state and the holder below, so it is made before
        // either. The holder takes things tagged as flowers and hangs them by their roots mark;
        // crop plants carry no such tag.
        var vines = urn.Add(() =>
            new Simple2StateAnimation
            {
                m_Animation = urn.TwoWay(new MotionClip("Climb", 0.6f).Scale("Vines", 0, 1.05, 1)),
            }
        );
        wing.Island.FirstState.Set(vines, new BoolMicroSaveData { ValueB = true });
        urn.AddHolder(
            () => new ToggleWinesSnapperHolder { m_WinesAnim = vines, m_SnapTransformName = Plants.Roots },
            new() { m_SnapTags = [Plants.FlowerTag], m_SnapSound = RovidavSounds.BushOpen }
        );
        urn.Jolts(PickSounds.Clay);
    }

    /// <summary>While the turtle's shell is aside, diamonds turn up in its sand.</summary>
    private static void AddSandpit(Floor wing)
    {
        // The cover rises to 0.2 on its way aside and then sinks to -0.24, so it seems to be
        // lifted off and laid down. Toggles gets this one clip for both opening and closing.
        var slide = new MotionClip("Slide", 0.7f).MoveX("Cover", 0, 2.05).MoveY("Cover", 0, 0.2, -0.24);
        var pit = wing.Prop("TurtleSandpit").Touchable("Shell").Touchable("Neck").Touchable("Feet");
        pit.Toggles(slide, CastleSounds.DrawerOpen, CastleSounds.DrawerClose);
        Spots.MakeRoom(pit, [pit["Sand"]], 2 * Spots.Room);
        var sand = pit.Part("Sand")
            .Holds(Diamonds.CutDiamond)
            .SnapsWith(DropSounds.Diamond, ParticleType.GARD_FruitAppear);
        sand.Add<BeachInstanceCreator>(finds =>
        {
            // Holds has to come first, because this looks up the holder it added. The creator also
            // gets the cover, which ties the finds to the shell's movement.
            finds.m_SnapperHolder = sand.Get<SnapperHolder>();
            finds.m_Animation = pit["Cover"];
            finds.SetPossibleObjects([Toys.Template(Diamonds.CutDiamond)]);
        });
    }

    private static void AddRainCloud(Floor wing)
    {
        var cloud = wing.Prop("RainCloud").Touchable();
        cloud.Add<GardensCloudBehaviourModel>();
        // The depth is read from where the cloud stands in the drawing, so moving it there needs
        // no change here.
        cloud.Add(() => new CloudWaterStaticPosition { m_Z = cloud.Root.Position.Z });
        cloud.Add(() =>
            new CloudWaterSprinkler
            {
                m_Particles = cloud["Rain"].Drops(60).Within(0.85, 0.1).Towards(270, (5, 6)).Falling(6).Living(0.85),
                m_SpeedMax = 80,
                m_IdleFace = cloud["IdleFace"],
                m_PressedFace = cloud["PressedFace"],
                m_WateringPhysicsBody = cloud.AddBodies(PhysicsBodyType.Undefined, "Wet")[0],
            }
        );
        foreach (var anchor in cloud.All("Puff"))
        {
            // The area hangs on the puff's anchor and not on "Billow", so it does not move along
            // with the picture that wanders by it.
            var area = Bodies.Capsule(
                anchor,
                Vec2.Left * 0.04f,
                Vec2.Right * 0.04f,
                0.1f,
                PhysicsBodyType.Undefined,
                anchor
            );
            anchor["Billow"]
                .Add(() =>
                    new RandomZigZagEntity
                    {
                        m_Body = area,
                        m_Speed = 0.003f,
                        m_IterationsChangeTime = 90,
                    }
                );
        }
        cloud.SoundsOnTouch(RovidavSounds.CloudImpact);
    }

    private static void AddCompost(Floor wing)
    {
        wing.Prop("CompostHeap").Gives(Food.Worm).Moves(new MotionClip("Peep", 2.6f).Looping().Sway("Peeper", 16));

        var swarm = wing.Prop("CompostFlies").Touchable();
        // Depth depends on height on the floor, so the swarm is given the depth that belongs to
        // its own Y before the flies are added.
        swarm.Root.Position = swarm.Root.Position.WithZ(wing.DepthAt(swarm.Root.Position.Y));
        var flies = swarm.AddFlies(around: new(0, 2.2f), radius: 0.7f, count: 5, flier: "HouseFly");
        swarm.Add<FliesBehaviourModel>();
        swarm.Add<FliesStaticPosition>();
        swarm.Add<FliesAudio>();

        // The empty name means the node that plays the clip, so the whole swarm swells to 1.6 and
        // shrinks back. It ends at 1, the size it began with, so touches do not add up.
        var scatter = flies.Node.CanPlay(new MotionClip("Scatter", 0.8f).Scale("", 1, (0.15, 1.6), 0.9, 1));
        swarm.SoundsOnTouch(GardensSounds.BeeFly).Add(() => new ShiverOnTouch { Shiver = scatter });
    }

    private static void AddBin(Floor wing)
    {
        // No tags are given to this holder. The things carry their own trash type instead, as cut
        // flowers and seed packs do.
        var bin = wing.Prop("GardenBin").Touchable();
        bin.AddHolder(() =>
            new GardenTrashBin
            {
                m_RotationObj = bin["Lid"],
                m_CloseSound = CastleSounds.ChestOpen,
                m_OpenSound = CastleSounds.ChestClose,
            }
        );
        bin.SnapsWith(CastleSounds.Trash);
    }
}
