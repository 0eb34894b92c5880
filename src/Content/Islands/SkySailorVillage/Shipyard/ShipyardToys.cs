/*
 * Makes the shipyard's people and the tools and trinkets to hold. Toys start from Small, or from
 * Tool, which adds a body at the node Bite where the work is done. Behaviours get their player
 * ready made, and the clips for hammer, saw and drill are named by constants of the behaviours
 * that use them, so those names must not be replaced by free text.
 */
using Marrowvale.Game.Islands.DwarfMountain;
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The people of the shipyard, and their tools.</summary>
[ToyBox]
internal static class ShipyardToys
{
    private static ArtSheet Sheet => VillageIsland.Sheet("Shipyard/Toys");

    public static Figure Shipwright() =>
        Figure.Of(new("Shipwright", Voice.Man with { Pitch = 135 }, 1.04f) { Outfit = Outfit.SmithsApron });

    /// <summary>
    /// ShipWash seats this figure in the bow of the moored ship by the name of this method.
    /// </summary>
    public static Figure Skipper() =>
        Figure.Of(new("Skipper", Voice.Girl with { Pitch = 350 }, 0.88f) { Outfit = Outfit.TealKnitDress });

    public static Toy ShipwrightsHammer()
    {
        var toy = Tool(nameof(ShipwrightsHammer)).InHand(() => new ArmsUpMount(), lean: 40);
        // The hammer swings back to 30 degrees, strikes at -38 and returns to 0. The event is at
        // 0.7 too, about 0.32 seconds in, so that stars and sound come with the blow.
        var blow = new MotionClip(HammerOnShip.Clip, 0.45f)
            .Looping()
            .Turn("Body", 0, (0.5, 30), (0.7, -38, Ease.InQuad), (1, 0))
            .Event(0.7, nameof(PlayAction.PlayEvent));
        toy.Add(() => new HammerOnShip { m_Animation = toy.Root.CanPlay(blow) });

        var head = toy.Root;
        var struck = toy.Add<PlayAction>().m_Event;
        // The stars wait until the clip's event plays them. Both bindings hang on the same event,
        // so moving it in the clip shifts the two together.
        struck.Bind(toy["Bite"].Stars(4, 0.5, Hues.Gold).Waiting().Play);
        struck.Bind(() => head.PlaySound(VikingSounds.AxeChop));
        return toy;
    }

    public static Toy ShipwrightsSaw()
    {
        var toy = Tool(nameof(ShipwrightsSaw)).InHand(() => new ArmsUpMount());
        var stroke = new MotionClip(SawOnShip.Clip, 0.6f).Looping().MoveX("Body", 0, 0.25, 0, -0.25, 0);
        toy.Add(() => new SawOnShip { m_Animation = toy.Root.CanPlay(stroke), m_Particle = Sawdust(toy) });
        return toy;
    }

    public static Toy RotarySaw()
    {
        // Unlike the hand saw it hums as long as it is held, and its behaviour takes the node of
        // the sawdust, not the emitter.
        var toy = Tool(nameof(RotarySaw)).InHand(() => new ArmsUpMount()).SoundsWhileHeld(VikingSounds.SawIdle);
        var spin = new MotionClip("Spin", 0.5f).Looping().Spin("Blade", -1);
        toy.Add(() =>
            new VikingsRotSaw { m_Animation = toy.Root.CanPlay(spin), m_ParticlesTransform = Sawdust(toy).Node }
        );
        return toy;
    }

    public static Toy ShipwrightsDrill()
    {
        var toy = Tool(nameof(ShipwrightsDrill));
        var running = new MotionClip(Drill.m_ProcesseAnimation, 0.16f)
            .Looping()
            .ScaleY("Bit", 1, 0.7, 1)
            .Bob("Body", 0.01);
        var clips = toy.Root.CanPlay(new MotionClip(Drill.m_IdleAnimation), running);
        // Here the Drill is itself what holds the tool in the hand, in place of an ArmsUpMount. It
        // must be added before DrillOnShip, which fetches it in the next line.
        toy.InHand(() => new Drill { m_Animation = clips }, lean: 28);
        toy.Add(() => new DrillOnShip { m_Drill = toy.Get<Drill>(), m_Particle = Sawdust(toy) });
        return toy;
    }

    public static Toy StarRay()
    {
        var toy = Small(nameof(StarRay)).SoundsWhileHeld(VikingSounds.LazerPhaser);
        var shining = new MotionClip("Shining", 0.7f)
            .Looping()
            .Show("Rays", from: 0)
            .Scale("Waves", 0.8, 1.1, 0.8)
            .Spin("Star", -1);
        // The ray stays in the Dark state and shines only while the toggler's Active parameter is
        // on.
        var animator = toy.Root.Follows(
            new StateGraph().State(new MotionClip("Dark")).While(LazerGunsToggler.Active, shining)
        );
        animator.KeepsState = true;
        return toy.InHand(() => new LazerGunsToggler { m_Anim = animator }, lean: 28);
    }

    public static Toy Spyglass() => Small(nameof(Spyglass)).OnPalm();

    public static Toy BottledShip() =>
        Small(nameof(BottledShip)).OnPalm().Answers(EverydayWords.Hop(), PickSounds.Glass);

    private static Toy Small(string name) =>
        new Toy(Sheet[name]).Sounds(PickSounds.Tool, DropSounds.Metal).Snaps().FitsTray();

    private static Toy Tool(string name) => Small(name).Body(PhysicsBodyType.DynamicInteraction, "Bite");

    /// <summary>
    /// The emitter is made switched off, and the tool's behaviour gets it, or its node, to work
    /// with.
    /// </summary>
    private static ParticleEmitter Sawdust(Toy tool) =>
        tool["Bite"]
            .Debris(0, [Bits.Chip, Bits.Swirl], Hues.Lemon, Hues.Dust, Hues.Clay)
            .Stream(32)
            .Sized((0.12, 0.24))
            .Off();
}
