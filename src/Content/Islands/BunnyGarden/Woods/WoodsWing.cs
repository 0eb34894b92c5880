/*
 * Furnishes the wood's wing: Furnish gives the plants their fruit and then sets up the homes one
 * by one. Most helpers follow one order: take the prop, add the home, then add the door or holder,
 * which needs that home or stands beside it, and last the sounds and answers to touch. Doors know
 * their animals by the method names in WoodsAnimals. The hoglet, the squirrel and the rosy snail
 * are put on the last point of their home's track and straight into HomeIdle, so they start the
 * scene at home.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The sunny edge of the wood, where hedgehogs, a mouse, a squirrel, snails, a mole and a frog have their homes.</summary>
internal static class WoodsWing
{
    public static ArtSheet Drawing => GardenIsland.Sheet("Woods/Woods");

    public static void Furnish(Floor wing)
    {
        wing.SetMoving(wing.Art.Children);
        wing.Sounds(Soundscape.Brook, at: "Foam", reach: 6);

        Bears(wing.Prop("CrabApple"), "Crown", Food.Apple);
        Bears(wing.Prop("Brambles"), "Bush", Food.Strawberry, Food.Blueberries);
        Bears(wing.Prop("ConeBranch"), "Twigs", WoodsToys.Garden_Pinecone);
        wing.Prop("NutHoard").Gives(WoodsToys.Garden_Nuts1, WoodsToys.Garden_Nuts2);

        AddDen(wing);
        AddToadstool(wing);
        AddPine(wing);
        var log = wing.Prop("Log");
        AddSnailHome(log, runsRight: true);
        log.Jolts(PickSounds.Wood).LetsScroll();
        var stone = wing.Prop("Boulder");
        // This home is kept, unlike the log's, because the rosy snail is put at the end of its
        // track below.
        var boulder = AddSnailHome(stone, runsRight: false);
        stone.Jolts(PickSounds.Stone).LetsScroll();
        wing.Put(WoodsAnimals.RosySnail, at: boulder.m_Track[^1]).Held().InState(AnimalStates.HomeIdle);

        // Each patch is looked up again by its own name in Region, so the patches need names that
        // tell them apart.
        foreach (var soil in wing.All("SoftSoil"))
        {
            Region(wing, soil.Name).Node.Add<MoleHomePhysics>();
        }
        AddMolehill(wing);
        AddSwarm(wing);
    }

    /// <summary>
    /// The fruit comes as methods, not as finished toys, so that the plant can make a new one
    /// whenever it needs it. The leaves name the part of the drawing that wobbles.
    /// </summary>
    private static void Bears(Prop plant, string leaves, params Func<Toy>[] fruit)
    {
        plant.Touchable().Grows("Fruit", fruit).DropsOnTouch().SoundsOnTouch(PickSounds.Hay).LetsScroll();
        var rustle = plant.Root.CanPlay(new MotionClip("Rustle", 0.7f).Wobble(leaves, 2.5));
        plant.Add(() => new ShiverOnTouch { Shiver = rustle });
    }

    private static void AddDen(Floor wing)
    {
        var den = wing.Prop("Den");
        var home = den.AddHome(() => new HogHome(), foodRange: 6);
        // One door for both sizes of hog: a name that is missing from this list is not among the
        // animals it is told to take.
        var door = den.Part("Door")
            .AddDoor<HogTreeSnapperHolder>(home, nameof(WoodsAnimals.Hedgehog), nameof(WoodsAnimals.Hoglet));

        // The nook has room for a second hedgehog while the first is in.
        door.m_SnapTransforms.Add(den["Nook"].Add<GardenActivityMarker>().Node);
        wing.Put(WoodsAnimals.Hoglet, at: home.m_Track[^1]).Held().InState(AnimalStates.HomeIdle);
        den.Jolts(PickSounds.Hay).LetsScroll();
    }

    private static void AddToadstool(Floor wing)
    {
        var house = wing.Prop("Toadstool");
        var pantry = house.Part("Pantry");
        // The store is made before the home, which keeps hold of it as m_Objects. It goes by the
        // food tag, while the door below goes by the name of the mouse.
        var store = pantry.AddHolder(
            () => new MouseObjectsSnapperHolder { m_SnapTransformName = BottomSnapperHolder.BottomMark },
            new() { m_SnapTags = [FoodParameters.Tag] }
        );
        var home = house.AddHome(() => new MouseHome { m_Objects = store }, foodRange: 5);
        house.Part("Door").AddDoor<MouseSnapperHoler>(home, nameof(WoodsAnimals.FieldMouse));
        house["Smoke"].Steam().Stream(1.5);
        wing.Put(Food.Cheese, at: pantry["Spot3"]).Held();
        wing.Put(Food.Cherries, at: pantry["Spot1"]).Held();
        house.Jolts(PickSounds.Wood).LetsScroll();
    }

    private static void AddPine(Floor wing)
    {
        const string Squirrel = nameof(WoodsAnimals.Squirrel);
        var pine = wing.Prop("Pine");
        // Both tracks have to exist before the home that joins them, and the inner one is needed
        // once more for the door of the hollow.
        var inside = pine.AddTrack(() => new AutomaticsGardensTrack(), "Indoors");
        var outside = pine.AddTrack(() => new AutomaticsGardensTrack(), "Down");
        var home = pine.AddHome(
            () => new SquirlHome { m_InsideTrack = inside, m_OutsideTrack = outside },
            range: 3.5f,
            foodRange: 8
        );
        var drey = pine.Part("Drey");
        drey.AddDoor<SquirlSnapperHolder2>(home, Squirrel);
        drey.Answers(new MotionClip("Rustle", 0.8f).Wobble("Twigs", 8), PickSounds.Hay);
        var hollow = pine.Part("Hollow");
        // The squirrel has two doors: the drey belongs to the home itself, but this one belongs to
        // the indoor track.
        hollow.AddDoor<SquirlSnapperHoler>(inside, Squirrel);
        hollow.Answers(new MotionClip("Billow", 0.9f).ScaleY("Curtains", 1, 1.9, 0.7, 1.3, 1), PickSounds.Clothes);

        // A squirrel that lands on the bough slides to its parent's origin, which is the nest.
        pine["Bough"].GetBelow<GravityParentRedirect>()!.m_RedirectTransform = pine["Perch"]
            .Add<SquirlTreeMarker>()
            .Node;
        wing.Put(WoodsAnimals.Squirrel, at: home.m_Track[^1]).Held().InState(AnimalStates.HomeIdle);
        pine.Answers(
                new MotionClip("Sway", 1.1f).Wobble("Crown", 4).Squash("Crown", 1, 0.84, 1.08, 0.97, 1),
                PickSounds.Hay
            )
            .LetsScroll();
    }

    /// <summary>
    /// The home and the holder sit on the same seat, and the holder finds its places from the Spot
    /// marks. The home is returned so that a caller can put a snail on its track.
    /// </summary>
    private static SnailHome AddSnailHome(Prop seat, bool runsRight)
    {
        var home = seat.AddHome(() => new SnailHome { m_Flip = runsRight }, range: 4);

        // The holder lays its own bodies along the track.
        seat.Add(() =>
            new SnailHomeSnapperHolder
            {
                m_SnapTransforms = [.. Spots.MakeRoom(seat, seat.All("Spot"), Spots.Room)],
                m_ParameterObject = new DataSnapperHolder { m_SnapTags = [WoodsAnimals.SnailTag] },
            }
        );
        return home;
    }

    private static void AddMolehill(Floor wing)
    {
        var hill = wing.Prop("Molehill");
        // The Opening is shut halfway through, and the Mound settles until the end. The last
        // values, 0 for the Opening and 0.9 for the Mound, are the closed look, so they are not
        // meant to lead back to 1 as those of Crumble do.
        var close = new MotionClip("Close", 0.8f)
            .Scale("Opening", 1, (0.5, 0), 0)
            .MoveY("Opening", 0, -0.1)
            .Squash("Mound", 1, 1.15, 0.85, 1.05, 0.9)
            .Wobble("Lip", 3);
        var home = hill.AddHome(() => new MoleHome { m_Animation = hill.TwoWay(close) });
        hill.Part("Door").AddDoor<MoleSnapperHolder>(home, nameof(WoodsAnimals.Mole));
        hill.Answers(
            new MotionClip("Crumble", 0.6f)
                .Wobble("Lip", 9)
                .Squash("Lip", 1, 0.7, 1.25, 0.95, 1)
                .Squash("Mound", 1, 0.8, 1.1, 1),
            PickSounds.Hay
        );
    }

    private static void AddSwarm(Floor wing)
    {
        var swarm = wing.Prop("Swarm");
        // The flies come first, since the home gets a list of their nodes. That list is a copy
        // made while the home is built, so a fly added to the swarm later is not in it.
        var flies = swarm.AddFlies(around: new(-0.4f, 3.4f), radius: 1, FrogHome.Swarm, "Gnat");
        swarm.AddHome(
            () =>
                new FrogHome
                {
                    m_Poly = Region(wing, "SwarmRange"),
                    m_Flies = [.. flies.GetAllBelow<RandomZigZagEntity>().Select(fly => fly.Node)],
                },
            range: 16
        );
    }

    /// <summary>
    /// The marker's name is used twice, for the node in the wing and for the outline in its
    /// drawing, so it has to exist in both.
    /// </summary>
    private static PhysicsPolygon Region(Floor wing, string marker) =>
        Bodies.Polygon(wing[marker], wing.Art[marker].Outline, PhysicsBodyType.Undefined, wing[marker]);
}
