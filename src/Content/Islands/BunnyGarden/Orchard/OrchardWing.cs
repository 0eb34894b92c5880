/*
 * Furnishes the orchard in four steps over one floor: meadow, hive, nest boxes and bird families.
 * Each step finds its props and spots in the drawing by name, adds the game's components to them
 * and puts the animals in with a starting state. Homes, holders and animals refer to each other,
 * so a thing is made before what points at it, and the hive's two-way link is closed afterwards.
 * AddNest returns the seat of a nest, and MoveIn reaches the home and its tracks through that
 * seat.
 */
using Marrowvale.Content.Islands.SkySailorVillage;
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The orchard in blossom: cocoons over a flower meadow, the hive, nest boxes, and four families of birds.</summary>
internal static class OrchardWing
{
    private const float CocoonPull = 0.6f;

    private static readonly Rgba Honey = Rgba.Hex("#f9b523");

    /// <summary>
    /// One row for each cocoon, in the order of the CocoonSpots. The three places in a row become
    /// m_Color1, m_Color2 and m_Color3, so a row with fewer than three would throw in AddCocoon.
    /// </summary>
    private static readonly string[][] CocoonColours =
    [
        ["#f79a3e", "#ea5a4f", "#fff3b8"],
        ["#5ab8f0", "#8f7bd1", "#ffffff"],
        ["#f587b0", "#ffd45e", "#fff0f6"],
        ["#7ed66a", "#45b8b5", "#fff3b8"],
    ];

    public static ArtSheet Drawing => GardenIsland.Sheet("Orchard/Orchard");

    public static void Furnish(Floor wing)
    {
        wing.SetMoving(wing.Art.Children);
        wing["Petals"]
            .Emits(Bits.Leaf)
            .Stream(1.2)
            .Outwards((0.3, 0.8))
            .Falling(0.3)
            .Living((4, 5))
            .Sized((0.16, 0.24))
            .Within(1.8, tall: 0.3)
            .Fluttering()
            .Coloured(Rgba.Hex("#fbd0de"));

        AddMeadow(wing);
        AddHive(wing);
        AddNestBoxes(wing);
        AddFamilies(wing);
    }

    private static void AddMeadow(Floor wing)
    {
        Func<Toy>[] flowers = [Plants.GardenTulip, Plants.GardenBluebell, Plants.GardenSunflower, Plants.GardenPoppy];
        // Zip stops at the shorter list, so with four flowers a fifth spot would stay bare. Which
        // flower grows where depends on the order in which All gives the spots.
        foreach (var (spot, flower) in wing.All("FlowerSpot").Zip(flowers))
        {
            wing.Plant(wing.SeedPlace(spot.Name), flower);
        }
        foreach (var (spot, colours) in wing.All("CocoonSpot").Zip(CocoonColours))
        {
            AddCocoon(
                wing.Prop(OrchardToys.Sheet["Cocoon"], spot.Name),
                Array.ConvertAll(colours, colour => Rgba.Hex(colour))
            );
        }

        new Node("Butterflies", wing.Island.World).Add<ButterflyManager>();
        var butterfly = wing.Put(OrchardFliers.OrchardButterfly, at: "Air2")
            .Hovering()
            .With<BehaviourModelBase>(
                new ButterflyBehaviourModelMicroSaveData
                {
                    Model = ButterflyBehaviourModel.Auto,
                    m_HomePosition = wing["Air2"].Position,
                }
            );
        // The index picks among the colourings added in OrchardButterfly, so #a88cf0 goes to Fore,
        // #f587b0 to Hind and #ffe58a to Dots.
        foreach (var (index, colour) in new[] { "#a88cf0", "#f587b0", "#ffe58a" }.Index())
        {
            butterfly.With<SimpleMultiColoring>(new ColorMicroSaveData { ValueC = Rgba.Hex(colour) }, index);
        }
    }

    private static void AddCocoon(Prop cocoon, Rgba[] colours)
    {
        cocoon.Dangles(Rgba.Hex("#a08068"), CastleSounds.Null);
        var grip = cocoon["Grip"];
        // The cocoon makes its own sounds.
        grip.Get<AudioOnUp>()!.DestroyNow();
        // Each cocoon gets its own colours, sprites and hatching place, while the butterfly comes
        // from the same factory for all.
        grip.Add<ButterflyCocoonCreator>(it =>
        {
            it.SetPossibleObjects([Toys.Template(OrchardFliers.OrchardButterfly)]);
            it.m_Color1 = colours[0];
            it.m_Color2 = colours[1];
            it.m_Color3 = colours[2];
            it.m_Body = cocoon["Husk"].Get<SpriteView>()!;
            it.m_Light = cocoon["Silk"].Get<SpriteView>()!;
            it.m_Center = cocoon["Rest"];
            it.m_DistanceToDrag = CocoonPull;
            it.m_Destination = cocoon["Hatching"].Add<ButterflyHome>().Node;
        });
        cocoon
            .Touchable("Thread")
            .SoundsOnTouch(PickSounds.Hay)
            .Add(() => new CocoonRush { m_System = cocoon.Get<StaticVerletSystem>() });

        // A tap is over before the cocoon swings, so it wriggles too.
        var wriggle = cocoon["Weight"].CanPlay(new MotionClip("Wriggle", 0.9f).Squash("", 1, 1.16, 0.88, 1.08, 1));
        grip.Add(() => new ShiverOnTouch { Shiver = wriggle });
    }

    private static void AddHive(Floor wing)
    {
        var hive = wing.Prop("Hive");
        var stand = hive.Part("Stand").HoldsAnything(widest: 1.4f);
        stand.Jolts(PickSounds.Wood);
        // The table shakes sideways, so that the things on it keep their footing.
        hive.Part("Table").Answers(new MotionClip("Shake", 0.7f).MoveX("", 0, 0.22, -0.18, 0.09, 0), PickSounds.Wood);
        var skep = hive.Part("Skep").Touchable().SoundsOnTouch(PickSounds.Hay).SoundsWhileHeld(GardensSounds.BeeFly);
        skep.Add(() =>
            new ShiverOnTouch { Shiver = skep["Straw"].CanPlay(new MotionClip("Shiver", 0.6f).Wobble("", 2.5)) }
        );
        // The clicker comes before the home because BeeHome needs it, and its own links to the
        // home are filled in below.
        var clicker = skep.Add(() =>
            new BeeRushComponent
            {
                m_PeekAnim = skep.Root.CanPlay(new MotionClip(BeeRushComponent.IdleClip), Peeking()),
            }
        );
        skep.Add<StandardStaticByPassBehaviourModel>();

        // With no height, the drip is invisible at the start.
        hive["Drip"].LocalScale = new Vec3(1, 0, 1);
        // One BeeHome fills both m_Home and m_BeeHome, which closes the loop between clicker and
        // home. Its container is the stand's holder, the one that the honey jar is put into below.
        // The drops are made waiting, so they do not run at once.
        clicker.m_Home = clicker.m_BeeHome = hive["Home"]
            .Add(() =>
                new BeeHome
                {
                    m_HoneyColor = Honey,
                    m_HoneyImg = hive["Drip"],
                    m_BeeHiveClicker = clicker,
                    m_ContainerSH = stand.Get<SnapperHolder>(),
                    m_DripParticles = hive["Drops"]
                        .Emits(Bits.Drop)
                        .Stream(7, seconds: 1.1)
                        .Falling()
                        .Living(0.45)
                        .Sized((0.2, 0.28))
                        .Solid()
                        .Coloured(Honey)
                        .Waiting(),
                }
            );

        wing.Put(OrchardToys.HoneyJar, at: stand["Spot"]).Held();
        wing.Put(OrchardFliers.OrchardBee, at: "Air1").Hovering().InState(BeeBehaviourModel.AroundHouse);
        // Three bees begin inside the hive and, with the one above already flying around it, make
        // four.
        for (var i = 0; i < 3; i++)
        {
            wing.Put(OrchardFliers.OrchardBee, at: hive["Home/Inside"]).Held().InState(AnimalStates.HomeIdle);
        }
    }

    private static MotionClip Peeking() =>
        new MotionClip(BeeRushComponent.PeekClip, 2.2f)
            .Show("Peeker", from: 0.01, to: 0.99)
            .MoveY("Peeker", 0.15, (0.2, 0.72), (0.8, 0.72), 0.15)
            .Turn("Peeker", 0, (0.35, 14), (0.6, -14), 0);

    private static void AddNestBoxes(Floor wing)
    {
        var tree = wing.GardenTree(at: "TreeSpot", Food.Cherries, Food.Plum);
        var bough = tree["Nests/Spot1"];
        // Only X and Y are replaced. Z stays as the tree set it, so the box keeps its depth among
        // the leaves.
        bough.LocalPosition = new Vec3(0, -2.75f, bough.LocalPosition.Z);
        wing.Put(OrchardToys.NestingBox1, at: bough)
            .Held()
            .HoldingItsOwn(
                OrchardFliers.Bluetit,
                "Seat/Spot",
                bird => bird.With<BehaviourModelBase>(Nesting(PlacementStates.IdleAfterSnap, wing["Air4"]))
            );
        wing.Put(OrchardToys.NestingBox2, at: "BoxSpot");
        // The second box starts empty while the robin is in flight, with the place it hovers at as
        // its home.
        wing.Put(OrchardFliers.Robin, at: "Air3")
            .Hovering()
            .With<BehaviourModelBase>(Nesting(ComplexBirdBehaviourModel.PostDragFly, wing["Air3"]));
    }

    private static NesterBirdBehaviourModelMicroSaveData Nesting(string state, Node home) =>
        new() { Model = state, HomePosition = home.Position.XY };

    private static void AddFamilies(Floor wing)
    {
        var owls = AddNest<OwlHome, OwlSnapperHolder>(wing.Prop("OwlNest"), VikingsChickenType.Owl, onGround: false);
        var parrots = AddNest<PorrotHome, PorrotSnapperHolder>(
            wing.Prop("ParrotPerch"),
            VikingsChickenType.Parrot,
            onGround: false
        );
        AddNest<PheasantHome, PheasantSnapperHoled>(
            wing.Prop("PheasantNest"),
            VikingsChickenType.Pheasant,
            onGround: true
        );
        AddNest<ChickenHome, DucksSnapperHolder>(wing.Prop("DuckNest"), VikingsChickenType.Duck, onGround: true);
        // Only the owls' and parrots' nests start with a family, so the other two seats are not
        // kept. Nests must be made before anyone moves in, as MoveIn reads the seat and its
        // tracks.
        MoveIn(wing, owls, OrchardFliers.MotherOwl, OrchardFliers.Owlet);
        MoveIn(wing, parrots, OrchardFliers.Macaw, OrchardFliers.MacawChick);

        wing.Prop("GrubTin").Gives(OrchardToys.StoneWorm2);
        wing.Prop("NutDish").Gives(WoodsToys.Garden_Nuts2, WoodsToys.Garden_Nuts1);
        wing.Prop("FishPail").Gives(OrchardToys.Garden_Fish);
    }

    /// <summary>Any grown bird may take any nest, so each has places for three chicks.</summary>
    private static THolder AddNest<THome, THolder>(Prop nest, VikingsChickenType type, bool onGround)
        where THome : ComplexBirdHome, new()
        where THolder : OwlSnapperHolder, new()
    {
        // The extra tracks are the children of TrackAlt1 and TrackAlt2 in order, so the last child
        // is where a chick ends up.
        var home = nest.AddHome(() =>
            new THome
            {
                m_Type = type,
                m_Ground = onGround,
                m_TrackAlt1 = [.. nest["TrackAlt1"].Children],
                m_TrackAlt2 = [.. nest["TrackAlt2"].Children],
            }
        );
        // The same seven grown birds are listed for each nest, whatever its type. With nameof, a
        // renamed bird is a compile error here instead of a name that quietly stops matching.
        List<string> birds =
        [
            nameof(OrchardFliers.MotherOwl),
            nameof(OrchardFliers.Pheasant),
            nameof(OrchardFliers.Macaw),
            nameof(OrchardFliers.MotherDuck),
            nameof(Poultry.YardHen),
            nameof(Poultry.YardGoose),
            nameof(Poultry.YardDuck),
        ];
        var seat = nest.AddHolder(
            () => new THolder { m_Home = home, m_Ground = onGround },
            new() { m_SnapNames = [.. birds], m_SnapSound = DropSounds.Hay }
        );
        nest.Jolts(type == VikingsChickenType.Parrot ? PickSounds.Metal : PickSounds.Hay).LetsScroll();
        return seat;
    }

    private static void MoveIn(Floor wing, OwlSnapperHolder nest, Func<Toy> master, Func<Toy> chick)
    {
        var home = nest.m_Home;
        wing.Put(master, at: nest.GetSnapTransform(0)).Held();

        // Each chick sits where it will come home to, or a tapped one would settle on top of another.
        Node[][] tracks = [home.m_Track, home.m_TrackAlt1!, home.m_TrackAlt2!];
        // The chicks are put down first and seated afterwards, because the sort below needs the Id
        // of each placed chick.
        var brood = Array.ConvertAll(tracks, track => wing.Put(chick, at: track[^1]));
        // Chicks take the tracks in the order of their Ids' hashes, not of placing. If the hashes
        // came out as 30, 10 and 20, the second chick would go to m_Track, the third to
        // m_TrackAlt1 and the first to m_TrackAlt2.
        foreach (var (number, one) in brood.OrderBy(one => TextHash.Of(one.Id)).Index())
        {
            one.At(tracks[number][^1]).Held().InState(AnimalStates.HomeIdle);
        }
    }
}
