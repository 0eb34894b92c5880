/*
 * Maps the castle's sound keys to recipes, in one dictionary for shared sounds and one for each of
 * three floors. Entries are put together from short sounds: + layers them, * scales only its own
 * term, Then chains and After delays. Steady and Cycle wrap the sounds that repeat. Static
 * initialisers fill the dictionaries, so an exception in a single entry makes the whole class
 * unusable. The index form of initialiser does not reject a repeated key: the later entry silently
 * replaces the earlier one.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.Foley;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

/// <summary>The sounds of the castle, and those that every island shares.</summary>
[ProcessWide]
internal static class CastleRecipes
{
    /// <summary>
    /// Opposite actions mirror each other, so change them in pairs: the curtains sweep from 700 to
    /// 1800 and back, MagicGrow climbs where MagicShrink falls, and both door sounds take 520. A
    /// negative gap in Then overlaps the two sounds: in Trash the bounce enters at 0.20, before the
    /// 0.25 second whoosh is over. DrawerClose thuds at 0.24 because its slide lasts 0.25, so those
    /// two numbers move together. DrinkSound gulps at 0, 0.4 and 0.8 in a cycle of 1.2 seconds,
    /// which keeps the beat even across the repeat.
    /// </summary>
    public static readonly Dictionary<string, Recipe> Common = new()
    {
        [CastleSounds.FireLoop] = Steady(4, t => Fire(t)),
        [CastleSounds.WaterLoop] = Steady(3, t => Water(t)),
        [CastleSounds.WaterSplash] = Splash(1),
        [CastleSounds.Snap] = Wood(620, 0.08) + Marimba(784, 0.25).After(0.045),
        [CastleSounds.MagicDust] = Sparkle("cegc'e'g'"),
        [CastleSounds.GateLoop] = Steady(2, t => Ratchet(t, 8, 300) + Links(t) * 0.4 + Rumble(t) * 0.4),
        [CastleSounds.GateClose] = Slam(110) + Links(0.3).Fading() * 0.5,
        [CastleSounds.DoorsOpen] = Opening(520),
        [CastleSounds.DoorsClose] = Closing(520),
        [CastleSounds.Trash] = Whoosh([1600, 400], 0.25).Then(Bouncing(Metal(300, 0.25)) + Thud(140), -0.05),
        [CastleSounds.CurtainsOpen] = Whoosh([700, 1800], 0.5) + Metal(1900, 0.05).Scattered(0.35, 25) * 0.25,
        [CastleSounds.CurtainsClose] = Whoosh([1800, 700], 0.5) + Metal(1700, 0.05).Scattered(0.35, 25) * 0.25,
        [CastleSounds.DrawerOpen] = Sliding([450, 750], 0.3),
        [CastleSounds.DrawerClose] = Sliding([750, 450], 0.25) + Thud(150).After(0.24),
        [CastleSounds.CandleOn] = Scrape(0.09, 2200).Then(Ignite(0.4, 1.6)),
        [CastleSounds.CandleOff] = Puff([1300, 700], 0.28),
        [CastleSounds.TorchOn] = Ignite(0.7),
        [CastleSounds.TorchOff] = Puff([900, 350], 0.35) + Spray(0.4).After(0.1) * 0.3,
        [CastleSounds.TorchBurn] = Steady(3, t => Fire(t, 1.3)),
        [CastleSounds.FireplaceBurn] = Steady(5, t => Fire(t, 0.8)),
        [CastleSounds.KeyLockSnap] = Metal(1400, 0.1)
            .Then(Click(900).Times(2, 0.06))
            .Then(Metal(520, 0.25) + Wood(330)),
        [CastleSounds.ElevatorLoop] = Steady(
            2,
            t => Ratchet(t, 6, 380) + Creak([28, 36, 28], t, 330) * 0.4 + Rumble(t) * 0.4
        ),
        [CastleSounds.ElevatorStop] = Slam(140) + Chime(1047).After(0.15) * 0.7,
        [CastleSounds.ElevatorStart] = Wood(240, 0.2) + Creak([18, 45], 0.5, 380) * 0.7,
        [CastleSounds.ClosetScroll] = Steady(1, t => Ratchet(t, 12, 640) + Hiss(600, t) * 0.3),
        [CastleSounds.FireSnapAdditive] = Ignite(0.9, 0.8),
        [CastleSounds.WaterSplashStronger] = Splash(1.6),
        [CastleSounds.DrinkSound] = Cycle(1.2, Gulp(1) + Gulp(1.12).After(0.4) + Gulp(0.94).After(0.8)),
        [CastleSounds.FishJump1] = FishJump(0.55),
        [CastleSounds.FishJump2] = FishJump(0.65),
        [CastleSounds.FishJump3] = FishJump(0.75),
        [CastleSounds.FishJump4] = FishJump(0.9),
        [CastleSounds.ChestOpen] = Click(700).Then(Creak([25, 60, 85], 0.5, 430)),
        [CastleSounds.ChestClose] = Creak([70, 30], 0.2, 430).Then(Slam(150) + Metal(800, 0.15) * 0.3, -0.03),
        [CastleSounds.MagicShrink] = Sparkle("g'e'c'gec") + Whistle([1100, 350], 0.5, 0.03, 12) * 0.5,
        [CastleSounds.MagicGrow] = Sparkle("CEGceg") + Whistle([300, 1000], 0.55, 0.03, 12) * 0.5,
    };

    /// <summary>
    /// Inside Steady, continuous layers take t as their length, so that none of them stops before
    /// the loop does. Their rates give whole counts per period, which lets the end meet the start:
    /// in the 2 second WellRoll, Flutter(1.5) makes 3 swells and the ratchet rate of 6 makes 12
    /// clicks. The parentheses in AnchorDown and AnchorUp make Then wait for chain and ratchet
    /// together; in AnchorDown the splash enters at 0.8 - 0.2 = 0.6 seconds. In ChainSnap the
    /// overlap of 0.1 leaves only 0.04 seconds of links before the metal sounds. The Kirtiklis
    /// variants differ only in the argument to Chisel.
    /// </summary>
    public static readonly Dictionary<string, Recipe> Floor1 = new()
    {
        [CastleSounds.Floor1.HenActivate] = Cluck(1).Times(3, 0.14).Then(Vowels([480, 760, 700], "oaa", 0.36, 0.65)),
        [CastleSounds.Floor1.Hen1] = Cluck(1).Times(2, 0.19),
        [CastleSounds.Floor1.Hen2] = Recipe.Series(0.15, Cluck(0.9), Cluck(0.95), Cluck(1.25)),
        [CastleSounds.Floor1.Hen3] = Cluck(1.1).Then(Vowels([420, 470, 400], "oao", 0.4, 0.65).Flutter(24, 0.6), 0.05),
        [CastleSounds.Floor1.HenEat] = Wood(1000, 0.05).Times(4, 0.12).Then(Cluck(1.1), 0.05),
        [CastleSounds.Floor1.EggHatch] = Crackle(1800, 0.25, 35).Then(Pop(500)).Then(Cheep().Times(2, 0.17)),
        [CastleSounds.Floor1.SpongeLoop] = Steady(2, t => Scrubbing(t, 900, 3) + Bubbles(700, t, 10) * 0.5),
        [CastleSounds.Floor1.SoapLoop] = Steady(2, t => Scrubbing(t, 1500, 2.5) * 0.6 + Bubbles(1200, t, 24)),
        [CastleSounds.Floor1.HorseComb] = Steady(2, t => Scrubbing(t, 1900, 2) + Crackle(2200, t, 40) * 0.2),
        [CastleSounds.Floor1.WellRoll] = Steady(2, t => Creak(48, t, 520).Flutter(1.5) + Ratchet(t, 6, 420) * 0.7),
        [CastleSounds.Floor1.WellEnd] = Wood(230, 0.2) + Links(0.2) * 0.4,
        [CastleSounds.Floor1.WellSplash] = Splash(1.3).Muffled(1800).InRoom(1.1, 0.6),
        [CastleSounds.Floor1.MattressSnap] = Puff(500, 0.2) + Boing(150, 0.35) * 0.6,
        [CastleSounds.Floor1.ChainSnap] = Links(0.14).Then(Metal(700, 0.25), -0.1),
        [CastleSounds.Floor1.FenceOpen] = Opening(760),
        [CastleSounds.Floor1.FenceClose] = Closing(760),
        [CastleSounds.Floor1.AnchorDown] = (Links(0.8) + Ratchet(0.8, 14, 330) * 0.6).Then(Splash(1.4), -0.2),
        [CastleSounds.Floor1.AnchorUp] =
            Splash(0.8) * 0.6 + (Links(0.9) + Ratchet(0.9, 9, 380) * 0.7).Then(Metal(300, 0.4), -0.15),
        [CastleSounds.Floor1.SailDown] = Whoosh([1400, 450], 0.6)
            .Flutter(13, 0.6)
            .Then(Thud(130) + Puff(500, 0.2), -0.15),
        [CastleSounds.Floor1.SailUp] = Whoosh([450, 1400], 0.65).Flutter(13, 0.6) + Creak([30, 70], 0.5, 700) * 0.35,
        [CastleSounds.Floor1.BatFlyOut] = Wings(1.1, 13).Fading() + Cheep(1.1).Times(3, 0.16) * 0.3,
        [CastleSounds.Floor1.BatBlink] = Bubble(1100, 0.05).Times(2, 0.11).Quieter(4),
        [CastleSounds.Floor1.SpiderRelease] = Boing(330, 0.5) + Whistle([500, 1200], 0.3) * 0.5,
        [CastleSounds.Floor1.PiemensDudele] = BandTunes.ShepherdsPipe,
        [CastleSounds.Floor1.Kirtiklis1] = Chisel(1),
        [CastleSounds.Floor1.Kirtiklis2] = Chisel(0.85),
        [CastleSounds.Floor1.Kirtiklis3] = Chisel(1.18),
    };

    /// <summary>
    /// The instruments come ready made from BandTunes, so their notes are changed there and not
    /// here. Layers under a voice are sized to it: SoupPotVocal3 repeats a 0.14 second vowel at 0,
    /// 0.2 and 0.4, ending at 0.54, under 0.6 seconds of boiling. Recipe.Series takes the spacing
    /// between starts, so BakeryAction munches at 0, 0.28, 0.56 and 0.84 and gulps at 1.12, all
    /// above a sizzle of 1.4. KettleWhistle puts Quieter outside Steady, where it lowers whistle
    /// and hiss together and leaves their balance alone.
    /// </summary>
    public static readonly Dictionary<string, Recipe> Floor2 = new()
    {
        [CastleSounds.Floor2.BakingLoop] = Steady(3, t => Sizzle(t)),
        [CastleSounds.Floor2.KettleWhistle] = Steady(2, t => Whistle(1320, t, 0.012, 7) + Hiss(1900, t, 2) * 0.6)
            .Quieter(3),
        [CastleSounds.Floor2.BoilingPot] = Steady(3, t => Boiling(t, 300)),
        [CastleSounds.Floor2.BakeryWhistle] = Toot(784, 0.2).Then(Toot(784, 0.5), 0.06),
        [CastleSounds.Floor2.BakeryOpen] = Creak([35, 80], 0.25, 800) + Vowels([150, 210], "maa", 0.45, 1.1),
        [CastleSounds.Floor2.BakeryClose] = Vowels([200, 140], "aom", 0.3, 1.1).Then(Clay(300) + Thud(150), -0.08),
        [CastleSounds.Floor2.BakeryAction] =
            Recipe.Series(0.28, Munch(0.7), Munch(0.8), Munch(0.7), Munch(0.85), Gulp(0.7)) + Sizzle(1.4) * 0.3,
        [CastleSounds.Floor2.SoupPotVocal1] = Vowels([150, 200, 140], "mmm", 0.7, 1.1) + Boiling(0.6, 300) * 0.3,
        [CastleSounds.Floor2.SoupPotVocal2] = Vowels([170, 250, 190], "uoo", 0.55, 1.1) + Boiling(0.5, 300) * 0.3,
        [CastleSounds.Floor2.SoupPotVocal3] =
            Vowels([200, 170], "oo", 0.14, 1.1).Times(3, 0.2) + Boiling(0.6, 300) * 0.3,
        [CastleSounds.Floor2.MousePeekOut] = Pop(620).Then(Cheep(0.85)),
        [CastleSounds.Floor2.SamovarasVocal1] = Vowels([190, 290, 270], "oaa", 0.6, 1) + Spray(0.6) * 0.2,
        [CastleSounds.Floor2.SamovarasVocal2] = Vowels([260, 170], "aum", 0.5, 1),
        [CastleSounds.Floor2.Dudmaisis] = BandTunes.Bagpipes,
        [CastleSounds.Floor2.Fleita] = BandTunes.Recorder,
        [CastleSounds.Floor2.Ksilofonas] = BandTunes.Xylophone,
        [CastleSounds.Floor2.Liutna1] = BandTunes.PickedLute,
        [CastleSounds.Floor2.Liutna2] = BandTunes.StrummedLute,
        [CastleSounds.Floor2.Skrabalas] = BandTunes.WoodenBells,
        [CastleSounds.Floor2.Tamburinas] = BandTunes.Tambourine,
        [CastleSounds.Floor2.Viola] = BandTunes.Viol,
        [CastleSounds.Floor2.CobraFlute] = BandTunes.CharmersFlute,
        [CastleSounds.Floor2.OpenFlames] = Ignite(0.6, 1.2),
        [CastleSounds.Floor2.BlowFlames] = Roar(1.5),
        [CastleSounds.Floor2.MouseVocals1] = Cheep(0.8).Times(2, 0.14),
        [CastleSounds.Floor2.MouseVocals2] = Recipe.Series(0.11, Cheep(0.7), Cheep(0.8), Cheep(0.95)),
        [CastleSounds.Floor2.MouseVocals3] = Squeak([1500, 2100, 1400], 0.3),
        [CastleSounds.Floor2.MouseVocals4] = Recipe.Series(0.1, Cheep(0.95), Cheep(0.85), Cheep(0.8), Cheep(0.7)),
    };

    /// <summary>
    /// CatapultFireOnly is the same Fling(130) that ends CatapultFire, so alter both or the two
    /// releases stop matching. ToiletFlush shapes water and hiss as one group, both 1.9 seconds
    /// long, and its two gulps start at 1.6 and 1.8, as the shape falls to 0. ClockTick has four
    /// clicks 0.5 apart in a cycle of 2 seconds, so the wait before the repeat is also 0.5. The
    /// lambda in ClockDingDong ignores its second argument, which gives every bell the same 1.4.
    /// The numbered rock and ground hits are variants that differ only in their arguments.
    /// </summary>
    public static readonly Dictionary<string, Recipe> Floor3 = new()
    {
        [CastleSounds.Floor3.FireGust] = Roar(0.7),
        [CastleSounds.Floor3.FireBlaze] = Roar(1.6),
        [CastleSounds.Floor3.RockFly1] = Flight(1300, 0.9),
        [CastleSounds.Floor3.RockFly2] = Flight(1100, 1.1),
        [CastleSounds.Floor3.RockFly3] = Flight(1500, 1),
        [CastleSounds.Floor3.RockFly4] = Flight(1200, 1.5),
        [CastleSounds.Floor3.HitGround1] = Crash(110),
        [CastleSounds.Floor3.HitGround2] = Crash(95),
        [CastleSounds.Floor3.HitGround3] = Crash(125),
        [CastleSounds.Floor3.HitGround4] = Crash(85),
        [CastleSounds.Floor3.CatapultFire] = Ratchet(0.6, 12, 420).Then(Fling(130)),
        [CastleSounds.Floor3.Dumples] = Whoosh([350, 900, 500], 0.6) + Creak([30, 20], 0.25, 350) * 0.3,
        [CastleSounds.Floor3.HammerHit] = Metal(990, 0.7) + Stone(300) * 0.6,
        [CastleSounds.Floor3.CannonBarrelUp] = Creak([22, 55], 0.5, 340).Then(Metal(330, 0.2), -0.05),
        [CastleSounds.Floor3.CannonBarrelDown] = Creak([55, 22], 0.45, 340).Then(Metal(250, 0.2), -0.05),
        [CastleSounds.Floor3.CannonWickBurn] = Sizzle(1.3),
        [CastleSounds.Floor3.CannonFire] = Boom(1),
        [CastleSounds.Floor3.CannonRoll] = (Rumble(0.7) + Ratchet(0.7, 10, 230)).Shaped([1, 1, 0.2]),
        [CastleSounds.Floor3.CannonSnap] = Whoosh([700, 250], 0.2, 5).Then(Metal(220, 0.35) + Thud(120), -0.05),
        [CastleSounds.Floor3.SharpeningGuns] = Steady(2, t => Hiss(500, t).Flutter(4, 0.5) + Ratchet(t, 4, 260) * 0.6),
        [CastleSounds.Floor3.GlobeSpin] = Steady(2, t => Hiss(750, t, 3).Flutter(5) + Ratchet(t, 10, 820) * 0.4),
        [CastleSounds.Floor3.PianoOpen] = Opening(620) + Phrase("CG", 0.1, Quill).After(0.2) * 0.3,
        [CastleSounds.Floor3.PianoClose] = Closing(620) + Phrase("GC", 0.03, Quill).After(0.2) * 0.3,
        [CastleSounds.Floor3.ShowerLoop] = Steady(3, t => Rain(t) + Water(t) * 0.4),
        [CastleSounds.Floor3.ToothBrushLoop] = Steady(1, t => Scrubbing(t, 2300, 6)),
        [CastleSounds.Floor3.Shampoo] = Squelch([700, 280], 0.3).Then(Bubble(600), -0.04),
        [CastleSounds.Floor3.ToiletFart] = Creak([75, 95, 60, 42], 0.5, 230).Then(Bubble(330), 0.04),
        [CastleSounds.Floor3.ClockTick] = Cycle(
            2,
            Recipe.Series(0.5, Click(1050), Click(780), Click(1050), Click(780))
        ),
        [CastleSounds.Floor3.ClockDingDong] = Phrase("g-c-g-c", 0.3, (hz, _) => Bell(hz, 1.4)),
        [CastleSounds.Floor3.PerfumeSpray] = Spray(0.35),
        [CastleSounds.Floor3.ToiletFlush] =
            Click(600)
            + (Water(1.9) + Hiss([1500, 900, 400], 1.9)).Shaped([0.3, 1, 1, 0.6, 0])
            + Gulp(0.7).Times(2, 0.2).After(1.6),
        [CastleSounds.Floor3.HandleSqueakOpen] = Creak([260, 420], 0.16, 1250).Times(2, 0.2),
        [CastleSounds.Floor3.HandleSqueakClose] = Creak([400, 240], 0.16, 1150).Times(2, 0.2),
        [CastleSounds.Floor3.KalveMetalHeating] =
            Sizzle(1.4).Shaped([0.3, 1, 0.6, 0]) + Whistle([500, 760], 1.2).Shaped([0, 1, 0]) * 0.2,
        [CastleSounds.Floor3.Klavesinas1] = ToyTunes.Minuet,
        [CastleSounds.Floor3.Klavesinas2] = ToyTunes.Gavotte,
        [CastleSounds.Floor3.TreasureChestSnap] = Coins(0.3) + Wood(260) + Sparkle("gc'e'").After(0.1) * 0.5,
        [CastleSounds.Floor3.SharpeningMetal] = Steady(
            2,
            t => Hiss(2300, t, 7).Flutter(4, 0.4) + Crackle(2600, t, 60) * 0.5
        ),
        [CastleSounds.Floor3.CatapultFireOnly] = Fling(130),
        [CastleSounds.Floor3.CatapultWindUp] = Ratchet(0.9, 11, 420) + Creak([20, 60], 0.9, 420) * 0.5,
    };
}
