/*
 * Builds the toys of the bedroom and the bathroom, a new one for each call. Most go through Small,
 * which sets the sounds, the snapping and the tray fit, and then add their own behaviour; the pail
 * and the cot start from a bare Toy instead. Other classes pass these methods around uncalled, to
 * place a toy or to name it as the one a lock accepts.
 */
using Marrowvale.Content.Bathing;
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The toys that lie about in the royal bedroom and the bathroom.</summary>
[ToyBox]
internal static class ChamberToys
{
    /// <summary>The ring at the pail's foot, by which it hangs nearly upside down.</summary>
    public const string TippedMark = "HungTipped";

    private static ArtSheet Sheet => RoyalChambers.Sheet("Toys");

    public static Toy SunKey() => Key("SunKey", "SunLock");

    public static Toy MoonKey() => Key("MoonKey", "MoonLock");

    public static Toy StarJewel() =>
        Small("StarJewel", PickSounds.Diamond, DropSounds.Diamond)
            .Recycles(TrashType.Glass)
            .Hints("RoyalRecess", Hideaways.Sheet["Secret/Recess"])
            .OnPalm();

    public static Toy PaperRoll() =>
        Small("PaperRoll", PickSounds.Book, DropSounds.Clothes).Recycles(TrashType.Material).OnPalm();

    public static Toy Toothbrush()
    {
        // The bristles get a body of their own for interaction, apart from the rest of the brush.
        var toy = Small("Toothbrush", PickSounds.Plastic, DropSounds.Plastic)
            .HeldAt(80)
            .Body(PhysicsBodyType.DynamicInteraction, "Bristles");
        // The foam is set up switched off and then handed to ToothBrush, so it does not run merely
        // because the toy was built.
        var foam = toy["Bristles"].Then("Foam").Bubbles().Stream(16).Within(0.25).Off();
        toy.Add(() =>
            new ToothBrush
            {
                m_Sound = CastleSounds.Floor3.ToothBrushLoop,
                m_Particle = foam,
                m_PastaObject = toy["Paste"],
            }
        );
        return toy.OnPalm();
    }

    /// <summary>
    /// With keeps the chain on the toy, because Add would return the new component and the hint
    /// could not follow it.
    /// </summary>
    public static Toy ToothpasteTube() =>
        Small("ToothpasteTube", PickSounds.Gel, DropSounds.Plastic)
            .HeldAt(105)
            .Body(PhysicsBodyType.DynamicInteraction, "Nozzle")
            .With(it => it.Add<ToothPaste>())
            .Hints("Toothpaste", Sheet["Toothbrush"], low: true)
            .OnPalm();

    public static Toy PerfumeBottle()
    {
        var toy = Small("PerfumeBottle", PickSounds.Glass, DropSounds.Glass)
            .SoundsWhileHeld(CastleSounds.Floor3.PerfumeSpray);
        var mist = toy["Mist"]
            .Emits(Bits.Heart, Bits.Dot, Bits.Sparkle, Bits.Dot)
            .Stream(30)
            .Towards(180, (1.6, 3), 40)
            .Slowing(2)
            .Living((0.6, 0.9))
            .Sized((0.1, 0.24))
            .Coloured(Hues.Pink, Hues.Violet, Hues.Cream)
            .Off();
        // The art's Scent part must yield a circle as its first body; another shape fails at the
        // cast and an empty result at the index, both while the toy is being built.
        var scent = (PhysicsSingleCircle)toy.AddBodies(PhysicsBodyType.Others, "Scent")[0];
        toy.Add(() => new Parfume { m_Particles = mist, m_ParfumeCircle = scent });
        return toy.Smears(PutosSpriteType.Hearts).OnPalm();
    }

    public static Toy BathPail()
    {
        var toy = new Toy(Sheet["BathPail"])
            .Sounds(PickSounds.Wood, DropSounds.Wood)
            .Pours(capacity: 3)
            .FullOf(Drinks.Water);
        // The snapper fetches the toy's liquid visual, so the pail is given its capacity and its
        // water beforehand. It snaps by the ring at the foot, while the spill effect sits at the
        // rim.
        toy.Body(PhysicsBodyType.Snapper)
            .Add(() =>
                new SpillOutWaterSnapper
                {
                    m_Liquid = toy.Get<LiquidContainerVisual>(),
                    m_EffectPositionTransform = toy["Rim"],
                    m_SnapName = TippedMark,
                }
            );
        return toy.FitsTray().InBothArms();
    }

    public static Toy Cot() =>
        new Toy(Sheet["Cot"])
            .Sounds(PickSounds.Wood, DropSounds.BabyBed)
            .Beds()
            .With(cot => cot.Part("FootEnd").HoldsAnything(widest: 1));

    /// <summary>
    /// The keyhole name picks the picture in the hint: SunLock becomes Treasury/SunLock on the
    /// bedroom sheet. Hideaways builds its lock on the treasury part of the same name, so a rename
    /// has to reach both places.
    /// </summary>
    private static Toy Key(string name, string keyhole) =>
        Small(name, PickSounds.Metal, DropSounds.Metal)
            .Recycles(TrashType.Metal)
            .Hints(Hideaways.LockLesson, Hideaways.Sheet[$"Treasury/{keyhole}"])
            .OnPalm();

    /// <summary>
    /// The name must match an entry in the Toys sheet, as the art is looked up by it.
    /// </summary>
    private static Toy Small(string name, SoundType pick, SoundType drop) =>
        new Toy(Sheet[name]).Sounds(pick, drop).Snaps().FitsTray();
}
