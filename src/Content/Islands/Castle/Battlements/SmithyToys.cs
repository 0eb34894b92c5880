/*
 * Builds the hammer, the coal, the ingots and the things they are forged into. An ingot is made
 * like a forged piece and then given a template of what it becomes, along with its own reaction to
 * a blow. The helpers find the drawing by the name of the public method that called them, so a
 * method and its drawing must be renamed together.
 */
using System.Runtime.CompilerServices;
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The hammer, the ingots, and what each ingot becomes: the thing that is stamped on it.</summary>
[ToyBox]
internal static class SmithyToys
{
    /// <summary>
    /// The hammer's head and the forged pieces, ingots among them, get a body of this same type.
    /// </summary>
    private const PhysicsBodyType Contact = PhysicsBodyType.DynamicInteraction;

    public static Toy ForgeHammer()
    {
        // A fraction of the 0.44 second swing, so the blow falls about 0.2 seconds in. The arm's
        // lowest point, the metal's reaction, the sparks and the sound share it and stay together.
        const double Blow = 0.45;
        var strike = new MotionClip("Strike", 0.44f)
            .Looping()
            .Turn("Swing", 0, (0.2, 14), (Blow, -90, Ease.InQuad), (0.55, -84), 0)
            .Event(Blow, nameof(Hammer.AnimateMetal))
            .Event(Blow, nameof(PlayParticle.PlayParticleEffect))
            .Heard(Blow, CastleSounds.Floor3.HammerHit);
        var toy = Drawn().Sounds(PickSounds.Tool, DropSounds.Metal).Body(Contact, "Head").Audible();
        toy.Add(() => new PlayParticle { m_Position = toy["Point"] });
        toy.Add(() =>
            new Hammer
            {
                m_OffsetTransform = toy["Aim"],
                m_Offset = new(-0.95f, 0.9f, 0),
                m_Animator = toy.Root.Follows(new StateGraph().State("Idle").While(Hammer.HitParameter, strike, 0.05f)),
                m_InitialScale = 0.4f,
            }
        );
        return toy.InHand(lean: 22).LiesDown(-68).FitsTray();
    }

    /// <summary>
    /// The argument is the method itself, not a finished sword; Ingot turns it into a template.
    /// </summary>
    public static Toy IronIngot() => Ingot(ForgedSword);

    public static Toy GoldIngot() => Ingot(ForgedCrown);

    public static Toy CopperIngot() => Ingot(ForgedBell);

    public static Toy SteelIngot() => Ingot(ForgedAxe);

    public static Toy SilverIngot() => Ingot(LuckyHorseshoe);

    public static Toy FlameIngot() => MagicIngot(MagicToys.FlameSword);

    public static Toy FrostIngot() => MagicIngot(MagicToys.FrostAxe);

    public static Toy ThunderIngot() => MagicIngot(MagicToys.ThunderHammer);

    public static Toy MoonIngot() => MagicIngot(MagicToys.MoonStaff);

    public static Toy ForgedSword() => Forged().Blade().InHand().LiesDown();

    public static Toy ForgedAxe() => Forged().Blade().InHand(lean: 20).LiesDown(78);

    public static Toy ForgedCrown() => Forged().Hat();

    public static Toy LuckyHorseshoe() => Forged().OnPalm();

    /// <summary>
    /// With gives the chain a hold on the toy it is building, which the shiver needs to put its
    /// clip on the toy's own root.
    /// </summary>
    public static Toy ForgedBell() =>
        Forged()
            .Sounds(RovidavSounds.BellRing, DropSounds.Metal)
            .With(it =>
                it.Add(() =>
                    new ShiverOnTouch { Shiver = it.Root.CanPlay(new MotionClip("Ring", 0.9f).Wobble("Swing", 24)) }
                )
            )
            .InHand(lean: 0);

    public static Toy CoalLump() =>
        Drawn().Sounds(PickSounds.Stone, DropSounds.Stone).Recycles(TrashType.Material).Snaps().OnPalm();

    /// <summary>
    /// The compiler fills in the caller's name, so CoalLump gets the drawing "CoalLump". A helper
    /// in between has to pass its own name argument on, or the sheet would be asked for "Forged".
    /// </summary>
    private static Toy Drawn([CallerMemberName] string name = "") => new(BattlementsWing.Sheet("Smithy")[name]);

    /// <summary>
    /// Adds the HammerHit that Ingot later fetches and fills.
    /// </summary>
    private static Toy Forged([CallerMemberName] string name = "") =>
        Drawn(name)
            .Sounds(PickSounds.Metal, DropSounds.Metal)
            .Recycles(TrashType.Metal)
            .FitsTray()
            .Body(Contact)
            .With(it => it.Add<HammerHit>());

    private static Toy Blade(this Toy toy) =>
        toy.Tagged(GrindWheel.BladeTag).Body(PhysicsBodyType.SharpeningEdge, "Blade");

    private static Toy Ingot(Func<Toy> becomes, [CallerMemberName] string name = "")
    {
        var ingot = Forged(name).Tagged(Metal.Tag).Body(PhysicsBodyType.Snapper);
        // Relies on Forged having added HammerHit. The template is what tells the ingot's outcome
        // apart from that of its fellows.
        ingot.Get<HammerHit>().m_Template = Toys.Template(becomes);
        // The bar is squashed to 0.72 at 0.15 of the clip, 0.045 seconds in, then springs past its
        // height to 1.06 and settles.
        var flinch = new MotionClip("Flinch", 0.3f).Squash("Bar", 1, (0.15, 0.72), 1.06, 1);
        ingot.Add(() =>
            new Metal
            {
                m_Animator = ingot.Root.Follows(new StateGraph().State("Idle").OnTrigger(Metal.HitTrigger, flinch, 0)),
                m_SteamParticle = ingot.Root.Then("Steam").Steam().At(0, 0.55).Stream(4).Sized((0.35, 0.55)).Off(),
                m_Renderer = ingot["Bar"].Get<SpriteView>()!,
            }
        );
        // An ingot is itself a holder for metal, so another can be laid on top of it.
        ingot.AddHolder<MetalSnapperHolder>(data: new() { m_SnapTags = [Metal.Tag], m_SnapSound = DropSounds.Metal });
        return ingot.Hints(Hammer.HintKey, goal: BattlementsWing.Sheet("Smithy")["Anvil"], low: true).OnPalm();
    }

    /// <summary>A magic ingot twinkles, since the thing that it becomes earns a sticker.</summary>
    private static Toy MagicIngot(Func<Toy> becomes, [CallerMemberName] string name = "") =>
        Ingot(becomes, name).With(it => it.Root.Then("Twinkle").Sparkles().At(0, 0.3).Stream(3));
}
