/*
 * Makes furnished props that a floor places at a named spot. Each of these methods finds its
 * drawing in the Wonders sheet by its own name, so a method and its drawing must be renamed
 * together. The sticker sources share Source for their shiver, sound and glitter; three list their
 * toys through Gives, while DressTrunk works its list out. TipMirror joins AddTips to TipsOnTouch,
 * and TurtleNest sends out runners built by Turtle.
 */
using static Marrowvale.Content.Features.MagicToys;

namespace Marrowvale.Content.Features;

/// <summary>Props for any floor: the four that stickers come from, a magic mirror and a nest of turtles.</summary>
internal static class Wonders
{
    public static ArtSheet Sheet => FeatureContent.Sheet("Wonders");

    public static Prop MagicAnvil(this Floor floor, string at) =>
        Source(floor, nameof(MagicAnvil), at).Gives(FlameSword, FrostAxe, ThunderHammer, MoonStaff);

    public static Prop DragonNest(this Floor floor, string at) =>
        Source(floor, nameof(DragonNest), at).Gives(EmberDragon, PuddleDragon, CloverDragon, BerryDragon);

    public static Prop FlowerBarrow(this Floor floor, string at) =>
        Source(floor, nameof(FlowerBarrow), at).Gives(SunBloom, HeartBloom, StarBloom, FireBloom);

    /// <summary>
    /// The trunk offers the prizes whose names are also outfit names, so a value added to both
    /// enums joins by itself. The names stand for the toys' own templates, not for those of the
    /// stickers.
    /// </summary>
    public static Prop DressTrunk(this Floor floor, string at) =>
        Source(floor, nameof(DressTrunk), at)
            .With(trunk =>
                trunk.Add(() =>
                    new ObjectsListInstanceCreator
                    {
                        m_PossibleObjectsToCreate =
                        [
                            .. Enum.GetNames<Prize>().Intersect(Enum.GetNames<Outfit>()).Select(Toys.Template),
                        ],
                    }
                )
            );

    public static Prop TipMirror(this Floor floor, string at)
    {
        var mirror = floor.Prop(Sheet[nameof(TipMirror)], at).Touchable();
        var tips = mirror.AddTips(screen: "Glass");
        // The node that carries the film's mesh is also the one that gets scaled, so the picture
        // opens and closes with it.
        mirror.Add(() => new TipsOnTouch { Tips = tips, Screen = mirror["Glass"] });

        // The mirror also answers while it shows a tip.
        return mirror.BurstsOnTouch(ParticleType.MagicDust, CastleSounds.MagicDust);
    }

    /// <summary>The hatchlings run nine units to the left, where there should be sea.</summary>
    public static Prop TurtleNest(this Floor floor, string at) =>
        floor
            .Prop(Sheet[nameof(TurtleNest)], at)
            .Jiggles()
            .SendsRunners(new Template(Turtle), count: 6, GardensSounds.Run, GardensSounds.Blob0, GardensSounds.Blob1)
            .SoundsOnTouch(PickSounds.Hay);

    /// <summary>
    /// The drawing needs a part "Glitter" for the sparkles and, through Jiggles, a part "Body" to
    /// squash.
    /// </summary>
    private static Prop Source(Floor floor, string name, string at) =>
        floor
            .Prop(Sheet[name], at)
            .Jiggles()
            .SoundsOnTouch(CastleSounds.MagicDust)
            .With(it => it["Glitter"].Sparkles().Stream(2.5).Within(0.7));

    private static Prop Jiggles(this Prop prop) =>
        prop.With(it =>
            it.Add(() =>
                new ShiverOnTouch
                {
                    Shiver = it.Root.CanPlay(new MotionClip("Jiggle", 0.5f).Squash("Body", 1, 0.88, 1.08, 1)),
                }
            )
        );

    /// <summary>
    /// Uses two nodes: the outer one carries TrackRunner, and the drawing inside carries the random
    /// scale, the views and the paddling. The outer one is returned, since it is the whole runner.
    /// </summary>
    private static Node Turtle()
    {
        var runner = new Node("Runner").Add<TrackRunner>().Node;
        var turtle = Sheet["Turtle"].Build(runner);
        turtle.Add(() => new RandomRunnerScale { m_SizeRange = new(0.85f, 1.2f) });
        turtle.Add(() => new TrackRunnerView { m_Views = [turtle["Walking"], turtle["Swimming"]] });
        turtle.Plays(
            new MotionClip("Paddle", 1.2f)
                .Looping()
                .Sway("Flippers", 16)
                .Turn("Back", 0, -5, 0, 5, 0)
                .Scale("Swimming", 1, 1.08, 1)
        );
        return runner;
    }
}
