/*
 * Makes the fish, the litter and the special toys of the lagoon. Fish and Litter hold what each
 * group shares, and the public methods add a name, a colour or sounds. Angling draws its catch
 * from the lists Fishes and Trash, while Beach uses the flower and puts some toys in the store.
 * The flower and the chest join several components that refer to each other, so the order in which
 * they are made matters.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.DwarfMountain;
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>What comes out of the lagoon, and what lies on its beach.</summary>
[ToyBox]
internal static class LagoonToys
{
    /// <summary>
    /// The lists hold methods and not toys, so nothing is built until one is called. Angling makes
    /// templates of them for both the rod and the net.
    /// </summary>
    public static readonly Func<Toy>[] Fishes = [Clownfish, Angelfish, Mackerel, Pufferfish, LittleOctopus, Seahorse];
    /// <summary>
    /// Also the list of litter that the net's bag accepts by name.
    /// </summary>
    public static readonly Func<Toy>[] Trash = [AppleCore, FishBones, SodaTin, StrawCup, EmptyFlask, OldBoot];

    private static ArtSheet Sheet => VillageIsland.Sheet("Lagoon/Toys");

    public static Toy Clownfish() => Fish(nameof(Clownfish), "#f78a2e");

    public static Toy Angelfish() => Fish(nameof(Angelfish), "#a58be0");

    public static Toy Mackerel() => Fish(nameof(Mackerel), "#6cc0e8");

    public static Toy Pufferfish() => Fish(nameof(Pufferfish), "#ffdc5c");

    public static Toy LittleOctopus() => Fish(nameof(LittleOctopus), "#f590bc");

    public static Toy Seahorse() => Fish(nameof(Seahorse), "#6fd8a0");

    /// <summary>
    /// Litter sets no sounds, so each kind of litter adds its own here.
    /// </summary>
    public static Toy AppleCore() => Litter(nameof(AppleCore), TrashType.Food).Sounds(PickSounds.Gel, DropSounds.Gel);

    public static Toy FishBones() =>
        Litter(nameof(FishBones), TrashType.Food).Sounds(PickSounds.Shaker, DropSounds.Wood);

    public static Toy SodaTin() => Litter(nameof(SodaTin), TrashType.Metal).Sounds(PickSounds.Metal, DropSounds.Metal);

    public static Toy StrawCup() =>
        Litter(nameof(StrawCup), TrashType.Plastic).Sounds(PickSounds.Toy, DropSounds.Plastic);

    public static Toy EmptyFlask() =>
        Litter(nameof(EmptyFlask), TrashType.Glass).Sounds(PickSounds.Ice, DropSounds.Clay);

    public static Toy OldBoot() =>
        Litter(nameof(OldBoot), TrashType.Material).Sounds(PickSounds.Clothes, DropSounds.Clothes);

    /// <summary>
    /// The seed is food as well as what the seed flower bears, since SeedFlower uses it as a
    /// template.
    /// </summary>
    public static Toy StripedSeed() =>
        new Toy(Sheet[nameof(StripedSeed)])
            .Sounds(PickSounds.Hay, DropSounds.Hay)
            .Edible(Rgba.Hex("#fff0c8"), FoodType.Grain)
            .OnPalm()
            .FitsTray();

    /// <summary>
    /// The gloss sparkles are made switched off, and the rubbing is then given the same node so
    /// that it can control them. Both need the Gloss node in the drawing.
    /// </summary>
    public static Toy LacquerBrush()
    {
        var brush = new Toy(Sheet[nameof(LacquerBrush)]).Sounds(PickSounds.Wood, DropSounds.Wood);
        brush["Gloss"].Sparkles().Stream(24).Off();
        brush.AddRubbing<Game.Islands.SkySailorVillage.LakBrush>(VikingSounds.PaintBrush).m_ParticlesTransform = brush[
            "Gloss"
        ];
        return brush.Snaps().FitsTray().OnPalm();
    }

    /// <summary>
    /// The holder and the flower need each other: the holder is made first, the flower takes it as
    /// m_Holder, and the result is then set on the holder. Nod names both the looping clip and the
    /// idle animation, so one constant keeps them the same.
    /// </summary>
    public static Toy SeedFlower()
    {
        const string Nod = "Nod";
        var flower = Toy.Of<PassiveGardenFlowerBehaviourModel>(Sheet[nameof(SeedFlower)]).Snaps().Untouchable();
        var head = flower.AddHolder<PassiveGardenSnapperHolder>();
        head.m_Flower = flower.Add(() =>
            new PassiveGardenFlower
            {
                m_FlowerAnim = flower.Root.Plays(
                    new MotionClip(Nod, 3.2f).Looping().Sway("Plant", 2),
                    new MotionClip(GardenFlower.GrowClip, 1.2f)
                        .Scale("Plant", 0.15, (0.5, 1.1), 1)
                        .Turn("Bloom", -120, 0)
                ),
                m_Holder = head,
                m_FlowerSeed = Toys.Template(StripedSeed),
                m_IdleAnimationName = Nod,
                m_GrowSound = CastleSounds.MagicDust,
                m_GrowParticles = flower.Root.Then("Stars").Stars(14, 0.8, Hues.Gold).At(0, 1.2).Waiting(),
            }
        );
        return flower;
    }

    /// <summary>
    /// The chest is a lid, a gathering of contents and a state that joins them. Of the contents,
    /// three are shown at a time.
    /// </summary>
    public static Toy SunkenChest()
    {
        var chest = new Toy(Sheet[nameof(SunkenChest)]).Sounds(PickSounds.Treasure, DropSounds.Wood);
        Spots.MakeRoom(chest, [chest["Contents"]], Spots.Room);
        var box = chest.Part("Box");
        var contents = chest.Part("Contents");
        var holder = contents.AddGathering<SkryniosUnlimitedSH>(shown: 3, width: 0.9f, widest: 1.1f);
        // The lids trade places halfway: in the first half the open one shrinks to nothing, then
        // the shut one appears, grows to 1.1 at 0.85 of the clip and settles at 1.
        var lid = box.TwoWay(
            new MotionClip("Shut", 0.45f)
                .ScaleY("OpenLid", 1, (0.5, 0), 0)
                .Show("ShutLid", from: 0.5)
                .ScaleY("ShutLid", 0, (0.5, 0), (0.85, 1.1), 1)
        );
        var state = box.Add(() =>
            new BathroomChestState
            {
                m_ObjectsSH = contents,
                m_Animator = lid,
                m_Holder = holder,
            }
        );
        // Closes the circle: the state was made with the holder, so the holder can learn of the
        // state only now.
        holder.m_ChestState = state;
        // The lid's own zone for clicks, handed to the snapper below along with the state, so the
        // box must have its LidZone before that.
        var lidZone = box.AddBodies(PhysicsBodyType.Click, "LidZone")[0];
        chest
            .Body(PhysicsBodyType.Snapper)
            .Add(() => new LeftChainsSnapper { m_Chest = state, m_ClickZonePhysics = lidZone });
        return chest;
    }

    /// <summary>
    /// All fish are raw fish to eat and differ only in drawing and crumb colour. Each drawing needs
    /// a Tail for the wriggle.
    /// </summary>
    private static Toy Fish(string name, string crumbs) =>
        Toy.Of<FishBehaviourModel>(Sheet[name])
            .Sounds(PickSounds.Gel, DropSounds.Gel)
            .Edible(Rgba.Hex(crumbs), FoodType.RawFish)
            .Moves(new MotionClip("Wriggle", 0.9f).Looping().Sway("Tail", 12))
            .OnPalm()
            .FitsTray();

    /// <summary>
    /// The hint's picture is found by the kind's name: TrashType.Metal leads to "Raft/MetalCan". A
    /// new kind therefore needs a can of that name among the lagoon's props.
    /// </summary>
    private static Toy Litter(string name, TrashType kind) =>
        new Toy(Sheet[name])
            .Recycles(kind)
            .Snaps()
            .OnPalm()
            .FitsTray()
            .Hints(RaftTrashCan.Hint, goal: VillageIsland.Sheet("Lagoon/Props")[$"Raft/{kind}Can"]);
}
