/*
 * Maps the sky village's sound names to recipes, from single thuds to machines that run on. The
 * Steady entries pass the length t to each of their layers, so that no layer stops short of the
 * others; a fixed number there would break that. Related sounds share a helper and differ only in
 * its arguments, as the snores do with 1 and 0.82. Where Then follows a mix, parentheses make the
 * next part wait for the whole mix and not just for its last layer.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.Foley;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

/// <summary>The sounds of the sky village.</summary>
[ProcessWide]
internal static class VikingRecipes
{
    /// <summary>
    /// Layers that must beat together repeat the same rate, so change both: 6 in FlyCar_Flapper, 27
    /// in FlyCar_Propeler, 3 in ShipWings2, 9 in LazerPhaser. Portalin and PortalOut mirror each
    /// other's sweep, flutter and notes, but only Portalin delays its sparkle. SawSwing places its
    /// second scrape at 0.3 and repeats the pair after 0.6, so strokes start at 0, 0.3, 0.6 and
    /// 0.9, evenly within the Cycle of 1.2. The BabyYes glides end above their start (420 to 620 in
    /// the first), the BabyNo ones below (520 to 360).
    /// </summary>
    public static readonly Dictionary<string, Recipe> All = new()
    {
        [VikingSounds.LiftUp1] = Wood(220, 0.2) + Ratchet(0.9, 11, 400) * 0.7 + Creak([25, 60], 0.9, 420) * 0.6,
        [VikingSounds.LiftUp2] = (Ratchet(0.7, 9, 340) * 0.7 + Creak([60, 25], 0.7, 400) * 0.6).Then(Slam(130), -0.05),
        [VikingSounds.WoodSlide] = Sliding([380, 620], 0.55),
        [VikingSounds.Portalin] =
            Whoosh([250, 2000], 0.9, 5).Flutter([6, 18], 0.5) + Sparkle("Gcegc'", 0.1).After(0.3) * 0.7,
        [VikingSounds.PortalOut] = Whoosh([2000, 250], 0.9, 5).Flutter([18, 6], 0.5) + Sparkle("c'gecG", 0.1) * 0.7,
        [VikingSounds.ConstructorMusic] = ToyTunes.Workshop,
        [VikingSounds.CowMilk] =
            (Puff([2000, 1200], 0.2, 4) + Metal(900, 0.15) * 0.3).Times(4, 0.28) * 0.7 + Moo().After(0.3),
        [VikingSounds.GroundThud] = Slam(95),
        [VikingSounds.WeaverSpin_Long] = Spinning(2.8),
        [VikingSounds.WeaverSpin_Short] = Spinning(1),
        [VikingSounds.FishingNetRattle] =
            Wood(760, 0.06).Scattered(0.5, 26) + Rustle(0.5, 1400) * 0.5 + Bubbles(700, 0.5, 8) * 0.4,
        [VikingSounds.WoodSpin] = Steady(2, t => Ratchet(t, 14, 480) + Hiss(500, t, 2).Flutter(3.5, 0.6) * 0.5),
        [VikingSounds.SnoreIn1] = SnoreIn(1),
        [VikingSounds.SnoreIn2] = SnoreIn(0.82),
        [VikingSounds.SnoreOut1] = SnoreOut(1),
        [VikingSounds.SnoreOut2] = SnoreOut(0.82),
        [VikingSounds.ChainsRattle] = Steady(2, t => Links(t)),
        [VikingSounds.WaterDragonChew] = Recipe.Series(0.3, Munch(0.6), Munch(0.7), Munch(0.6), Munch(0.72), Gulp(0.6)),
        [VikingSounds.WaterDragonSpit] = Vowels([130, 190], "mmu", 0.38, 1.2).Then(Pop(230) * 1.3 + Splash(0.7)),
        [VikingSounds.Welding] = Steady(2, t => Sizzle(t) + Zap(100, t) * 0.4),
        [VikingSounds.SawIdle] = Steady(2, t => Motor(75, t, 13)),
        [VikingSounds.SawRun] = Steady(2, t => Motor(190, t, 30) + Hiss(1800, t, 3) * 0.5),
        [VikingSounds.LazerSingleShot] = Whistle([1900, 800, 420, 260], 0.25).Fading(),
        [VikingSounds.LazerChargeUp] = Whistle([200, 420, 1200], 0.9, 0.04, 18).Swelling(),
        [VikingSounds.LazerPhaser] = Steady(1, t => Whistle(760, t, 0.25, 9) + Buzz(190, t, 0.1, 9) * 0.4),
        [VikingSounds.FlyCar_Flapper] = Steady(2, t => Wings(t, 6) + Ratchet(t, 6, 450) * 0.4),
        [VikingSounds.FlyCar_Propeler] = Steady(2, t => Motor(110, t, 27) + Wings(t, 27) * 0.5),
        [VikingSounds.JetPack] = Steady(3, t => Jet(t, 950)),
        [VikingSounds.ShipWings1] = Steady(2, t => Wings(t, 1.5) + Creak(35, t, 400).Flutter(1.5, 1) * 0.3),
        [VikingSounds.ShipWings2] = Steady(2, t => Wings(t, 3) + Ratchet(t, 3, 300) * 0.4),
        [VikingSounds.SawSwing] = Cycle(1.2, (Scrape(0.26, 1100) + Scrape(0.24, 1500).After(0.3)).Times(2, 0.6)),
        [VikingSounds.PaintBrush] = Steady(2, t => Scrubbing(t, 1200, 2) + Bubbles(500, t, 4) * 0.25),
        [VikingSounds.AxeChop] = Whoosh([900, 1800], 0.12).Then(Wood(250, 0.18) * 1.5 + Crackle(1500, 0.1, 60), -0.03),
        [VikingSounds.BabyYes1] = BabyTalk([420, 400], "aa", [470, 620], "aa"),
        [VikingSounds.BabyYes2] = BabyTalk([440, 450], "mm", [500, 660], "mm"),
        [VikingSounds.BabyYes3] = BabyTalk([480, 560], "ia", [620, 740, 660], "iei"),
        [VikingSounds.BabyNo1] = BabyTalk([520, 500], "aa", [420, 360], "aa"),
        [VikingSounds.BabyNo2] = BabyTalk([500, 480], "mm", [400, 340], "mm"),
        [VikingSounds.BabyNo3] = BabyTalk([540, 500], "uo", [430, 380, 340], "oou"),
        [VikingSounds.Error] = Reed(233, 0.14).Then(Reed([196, 185], 0.28), 0.04).Muffled(1300),
    };
}
