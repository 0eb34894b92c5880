/*
 * Makes the nest boxes and the small things that go with the orchard's animals. NestingBox and
 * Titbit do the shared work, and the public methods choose the colours, the bird or the food.
 * OrchardWing places the boxes and the jar, and lets a tin and a pail give the food.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The orchard's nest boxes, honey jar and bird food. Birds know boxes and food by these names.</summary>
[ToyBox]
internal static class OrchardToys
{
    public static ArtSheet Sheet => GardenIsland.Sheet("Orchard/OrchardToys");

    public static Toy NestingBox1() => NestingBox(Sheet, OrchardFliers.Bluetit);

    /// <summary>
    /// The same NestingBox drawing serves again with five colours swapped, each pair giving the old
    /// one and then the new.
    /// </summary>
    public static Toy NestingBox2() =>
        NestingBox(
            Sheet.Recoloured(
                ("#45b8b5", "#ffd45e"),
                ("#37a0a0", "#f2b63e"),
                ("#267a7c", "#b9821e"),
                ("#ea5a4f", "#8f7bd1"),
                ("#a8353a", "#5d4c9c")
            ),
            OrchardFliers.Robin
        );

    public static Toy HoneyJar() =>
        new Toy(Sheet["HoneyJar"]).Pours(1).Sounds(PickSounds.Glass, DropSounds.Glass).Pocketable();

    public static Toy Garden_Fish() => Titbit(nameof(Garden_Fish), Hues.Water, FoodType.RawFish);

    public static Toy StoneWorm2() => Titbit(nameof(StoneWorm2), Rgba.Hex("#ffc98a"), FoodType.Worm);

    private static Toy Titbit(string name, Rgba crumbs, FoodType kind) =>
        new Toy(Sheet[name])
            .Sounds(PickSounds.Gel, DropSounds.Gel)
            .Moves(new MotionClip("Wriggle", 1.1f).Looping().Squash("Body", 1, 0.9, 1.08, 1))
            .Edible(crumbs, kind)
            .OnPalm()
            .FitsTray();

    private static Toy NestingBox(ArtSheet sheet, Func<Toy> bird)
    {
        var box = new Toy(sheet["NestingBox"]).Sounds(PickSounds.Wood, DropSounds.Wood).Tagged(GardenWords.NestTag);
        // The box can also hang by its loop, below the leaves and in front of the trunk.
        Bodies.Capsule(box, new(0, 0.6f), new(0, 1.8f), 0.6f, PhysicsBodyType.Snapper, box);
        box.Add<NesterBoxSnapper>();
        // The template is made from the factory passed in, so box 1 is tied to the bluetit and box
        // 2 to the robin.
        box.Add(() =>
            new NesterMaster
            {
                m_Template = Toys.Template(bird),
                m_Bird = NesterMaster.TakesBird,
                m_HomeOutsideTransform = box["Outside"],
                m_HomeInsideTransform = box["Inside"],
            }
        );
        // The seat accepts both songbirds by name, so either may sit in either box, whichever bird
        // the box was made for.
        box.Part("Seat")
            .AddHolder<NesterSlaveSnapperHolder>(
                data: new()
                {
                    m_SnapNames = [nameof(OrchardFliers.Bluetit), nameof(OrchardFliers.Robin)],
                    m_SnapSound = DropSounds.Hay,
                }
            );
        return box;
    }
}
