/*
 * Builds the garden's tools and loose things, each from a factory method that makes a new Toy from
 * the shared drawing sheet. The factories are also passed around as delegates, so that
 * Toys.Template can turn them into templates. Pack, shears and shovels go through AddTool, which
 * ties a tool class to the kind of marker it seeks; GardenWords.SeedPlace puts those markers on
 * the seed places. The clips take their names from constants of the tool classes, so tool and clip
 * agree.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The tools that the child gardens with, and the things that lie about between the beds.</summary>
[ToyBox]
internal static class GardenTools
{
    private static ArtSheet Sheet => GardenIsland.Sheet("Beds/Tools");

    public static Toy SeedPack()
    {
        var toy = new Toy(Sheet["SeedPack"]).Sounds(PickSounds.Shaker, DropSounds.Book).Pocketable();

        // Bins take a pack only once it is empty.
        toy.Object.m_TrashType = TrashType.Material;
        var pack = toy.AddTool<SeedPack, SeedPackMarker>(offset: new(0.45f, 1));
        // Icons and templates are parallel lists, both read by kind: index 4 is the fifth child of
        // "Icons" and the tomato plant. A new kind needs its picture at the same position.
        pack.m_Icons = [.. toy["Icons"].Children];
        pack.m_Templates = [.. Plants.Kinds.Select(Toys.Template)];
        pack.m_PackImages = [toy["Closed"], toy["Open"], toy["Crumbled"]];
        pack.m_Destination = toy["Mouth"];
        // Tilting turns the group "Tilt", while sowing and crumpling play on "Shake". With
        // separate nodes, neither movement overwrites the other.
        pack.m_Rotation = toy.TwoWay(new MotionClip("Tilt", 0.3f).Turn("Tilt", 0, 105));
        pack.m_SeedsCounter = toy.Add<SeedPackCounter>();
        pack.m_PlantAnimation = toy["Shake"].CanPlay(Sowing(), Crumpling());
        // The helper sits on "Shake" because the crumpling clip plays there and its event calls
        // the helper by method name.
        toy["Shake"].Add(() => new SeedPackCrumbleHelper { m_SeedPack = pack });
        return toy;
    }

    /// <summary>
    /// The method's name is also the name of the drawing, so renaming one means renaming the other.
    /// </summary>
    public static Toy GardenSpade() => Shovel(nameof(GardenSpade));

    public static Toy GardenTrowel() => Shovel(nameof(GardenTrowel)).LiesDown(80);

    public static Toy GardenShears()
    {
        var toy = new Toy(Sheet["GardenShears"]).Sounds(PickSounds.Tool, DropSounds.Metal).InHand().FitsTray();
        // The blades mirror each other, and both start and end at 0, so the loop has no jump.
        var snip = new MotionClip(GardenScissors.SnipClip, 0.36f)
            .Looping()
            .Turn("LeftBlade", 0, -20, 8, 0)
            .Turn("RightBlade", 0, 20, -8, 0)
            .Heard(0.55, GardensSounds.ScissorsCut);
        toy.Audible();
        toy.AddTool<GardenScissors, GardensPlantMarker>(Vec2.Zero).m_Animation = toy.Root.CanPlay(
            new MotionClip(GardenScissors.IdleClip),
            snip
        );
        // This second body at "Tip" does the cutting and meets the ScissorCutTarget body that
        // Plants.Grow gives each plant. The one from AddTool only finds the places.
        return toy.Body(PhysicsBodyType.ScissorCutSource, "Tip");
    }

    public static Toy GardenSprinkler()
    {
        var toy = new Toy(
            Sheet["GardenSprinkler"],
            typeof(WaterSprinklerBehaviourModel),
            typeof(WaterSprinklerDynamicObject)
        );
        // The spray starts switched off, as Drops leaves it. The group "Wet" carries both the
        // watering body and the zone added below.
        toy.Add(() =>
            new WaterSprinkler
            {
                m_WaterFX = toy["Spray"].Drops(70).Upwards((3.6, 5.2), 70).Falling().Living(1.05),
                m_WateringPhysicsBody = toy.AddBodies(PhysicsBodyType.Undefined, "Wet")[0],
                m_ToggleSound = CastleSounds.Floor3.HandleSqueakOpen,
                m_SpeedMax = 60,
            }
        );
        toy["Wet"].Add<WaterSprinklerZone>();
        toy.Add<WaterSprinklerSelectificator>();
        toy.Add<GardenGroundCollisionComponent>();
        return toy.Body(PhysicsBodyType.DynamicInteraction, "Base")
            .Sounds(PickSounds.Plastic, DropSounds.Plastic)
            .With(it => it.Add(() => new ShiverOnTouch { Shiver = it.Root.CanPlay(Twirl()) }))
            .FitsTray()
            .OnPalm();
    }

    /// <summary>
    /// The hole and the worm are templates made from the two factories below, so a change there
    /// also changes what this stone uses.
    /// </summary>
    public static Toy GardenStone() =>
        new Toy(Sheet["GardenStone"])
            .Sounds(PickSounds.Stone, DropSounds.Stone)
            .With(it =>
                it.Add(() =>
                    new Stone { m_Template = Toys.Template(StoneHole), m_TemplateWorm = Toys.Template(StoneWorm) }
                )
            )
            .InBothArms()
            .With(it => it.Part("Top").HoldsAnything(widest: 0.9f));

    public static Toy StoneHole() => new Toy(Sheet["StoneHole"]).Untouchable().With(it => it.Add<StoneHoleTimer>());

    public static Toy StoneWorm() =>
        new Toy(Sheet["StoneWorm"])
            .Sounds(PickSounds.Gel, DropSounds.Gel)
            .Moves(new MotionClip("Wriggle", 0.9f).Looping().Squash("Body", 1, 0.86, 1.1, 1).Sway("Head", 12))
            .Edible(Hues.Pink, FoodType.Worm)
            .With(it => it.Add<Worm>())
            .OnPalm();

    /// <summary>
    /// The tag is what lets a tree's crown take the nest, since its holder accepts only nests and
    /// food.
    /// </summary>
    public static Toy TwigNest() =>
        new Toy(Sheet["TwigNest"]).Sounds(PickSounds.Hay, DropSounds.Hay).Tagged(GardenWords.NestTag).Pocketable();

    private static Toy Shovel(string name)
    {
        var toy = new Toy(Sheet[name]).Sounds(PickSounds.Tool, DropSounds.Metal).InHand(lean: 15).FitsTray();
        // The emitter is built switched off, and the digging clip sets its Emitting field. The
        // idle clip moves nothing.
        var dirt = toy["Dirt"].Emits(Bits.Crumb).Stream(16).Upwards((2, 3.4), 80).Falling().Living(0.55);
        dirt.Sized((0.12, 0.22)).Spinning().Coloured(Hues.Soil).Off();
        // The blade is lowest, at -0.05, a quarter into the clip, and the sound is heard at that
        // same moment: 0.15 of its 0.6 seconds.
        var dig = new MotionClip(GardensShovel.RunClip, 0.6f)
            .Looping()
            .MoveY("Dig", 0.25, (0.25, -0.05), (0.6, 0), 0.25)
            .Turn("Dig", 0, (0.25, -4), (0.6, -24), 0)
            .Field<ParticleEmitter>("Dirt", nameof(ParticleEmitter.Emitting), 1)
            .Heard(0.25, DropSounds.Hay);
        toy.Audible();
        toy.AddTool<GardensShovel, GardensShovelMarker>(Vec2.Zero).m_Animation = toy.Root.CanPlay(
            new MotionClip(GardensShovel.IdleClip),
            dig
        );
        return toy;
    }

    /// <summary>The tool's marker "Tip" finds the seed places, and its group "Lean" reaches for them.</summary>
    private static TTool AddTool<TTool, TMarker>(this Toy toy, Vec2 offset)
        where TTool : GardensDynamicTool<TMarker>, new()
        where TMarker : UniversalToolHitTarget =>
        toy.Body(PhysicsBodyType.DynamicInteraction, "Tip")
            .Add(() => new TTool { m_OffsetTransform = toy["Lean"], m_Offset = offset });

    /// <summary>
    /// The full name is needed because, within this class, plain SeedPack in an expression means
    /// the factory method. The turn ends at 0, so the pack can sow again from the same pose.
    /// </summary>
    private static MotionClip Sowing() =>
        new MotionClip(Game.Islands.BunnyGarden.SeedPack.PlantClip, 0.45f)
            .Turn("", 0, 22, 4, 18, 0)
            .Show("Seeds", from: 0.1, to: 0.95)
            .MoveY("Seeds", 0, 0.4)
            .MoveX("Seeds", 0, -0.1, -0.6);

    private static MotionClip Crumpling() =>
        new MotionClip(Game.Islands.BunnyGarden.SeedPack.CrumbleClip, 0.6f)
            .Squash("", 1, 1.15, 0.6, 1.1, 1)
            .Event(0.5, nameof(SeedPackCrumbleHelper.SeedPackCumble));

    /// <summary>
    /// The head ends a fifth of a turn on, not back at 0, so a replay starts with a jump that is
    /// hidden only if the head looks the same after 72 degrees.
    /// </summary>
    private static MotionClip Twirl() => new MotionClip("Twirl", 0.5f).Turn("Head", 0, -72);
}
