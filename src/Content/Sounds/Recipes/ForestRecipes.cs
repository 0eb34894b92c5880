/*
 * Maps the sound keys of the witch house and forest to recipes, split into shared sounds and two
 * floors. Shared sounds include the brooms, which have a start recipe and a loop recipe meant to
 * follow on from each other. Steady and Cycle wrap what repeats, and the other entries are single
 * events layered with + or chained with Then. All three dictionaries are filled together when the
 * class is first initialised, so one failing entry takes the whole class with it.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.Foley;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

/// <summary>The sounds of the witch house and its forest.</summary>
[ProcessWide]
internal static class ForestRecipes
{
    /// <summary>
    /// Some broom starts end where their loops begin, so retune them together: the Harley start
    /// slides to 62 at rate 11, the very values of its loop, and the Heli start brings its wings up
    /// to 14, the rate the loop keeps. Brom_XMas_Loop rings at 0, 0.25, 0.5 and 0.75 in a cycle of
    /// 1 second, every second ring at half strength, so the repeat falls on the beat. In
    /// GhoustCrowd each voice is shaped from 0 up and back to 0 before it is scattered, so voices
    /// swell in and out one by one, while the room covers the whole crowd.
    /// </summary>
    public static readonly Dictionary<string, Recipe> Common = new()
    {
        [ForestSounds.BottleOff] = Creak([300, 450], 0.1, 1200).Then(Pop(380) * 1.5),
        [ForestSounds.BottleOn] = Creak([420, 260], 0.12, 1100).Then(Glass(620, 0.2) + Thud(240), -0.02),
        [ForestSounds.Putos] = Bubbles(1300, 0.4, 45).Fading() + Puff(2000, 0.35) * 0.4,
        [ForestSounds.Bats] = (Wings(2, 14) + Cheep(1.1).Scattered(1.8, 7, 0.2) * 0.5).Shaped([0.6, 1, 0.7, 0]),
        [ForestSounds.BugsCrowd] = Steady(3, t => Click(1500).Scattered(t, 34) + Buzz(230, t, 0.05, 3) * 0.25),
        [ForestSounds.Broom_Harley_Start] = Motor([40, 110, 62], 0.9, [7, 20, 11]),
        [ForestSounds.Broom_Harley_Loop] = Steady(2, t => Motor(62, t, 11)),
        [ForestSounds.Brom_Rocket_Start] = Boom(0.6) * 0.7 + Whoosh([250, 1300], 0.9),
        [ForestSounds.Brom_Rocket_Loop] = Steady(3, t => Jet(t, 650)),
        [ForestSounds.GhoustCrowd] = Steady(
            4,
            t => Vowels([290, 420, 270], "uou", 1.1, 0.8, 0.15).Shaped([0, 1, 0]).Scattered(t, 1.8, 0.3).InRoom(1, 0.5)
        ),
        [ForestSounds.Brom_Heli_Start] = Wings(1, [4, 14]).Swelling() + Whistle([150, 420], 1) * 0.15,
        [ForestSounds.Brom_Heli_Loop] = Steady(2, t => Wings(t, 14) + Motor(84, t, 14) * 0.4),
        [ForestSounds.Brom_Magic_Start] = Sparkle("Gcegc'e'") + Whoosh([500, 1800], 0.6) * 0.5,
        [ForestSounds.Brom_Magic_Loop] = Steady(4, t => Shimmer(t) + Wind(t) * 0.4),
        [ForestSounds.Brom_Feder_Start] = Wings(0.7, [9, 5]) + Whoosh([600, 1500], 0.6) * 0.5,
        [ForestSounds.Brom_Feder_Loop] = Steady(2, t => Wings(t, 4)),
        [ForestSounds.Brom_Simple_Start] = Whoosh([350, 1500], 0.6) + Rustle(0.3) * 0.4,
        [ForestSounds.Brom_Simple_Loop] = Steady(4, t => Wind(t) + Rustle(t) * 0.15),
        [ForestSounds.Brom_XMas_Start] = SleighBells().Times(4, 0.12) + Sparkle("cegc'") * 0.7,
        [ForestSounds.Brom_XMas_Loop] = Cycle(1, (SleighBells() + SleighBells().After(0.25) * 0.5).Times(2, 0.5)),
        [ForestSounds.XMas_Gift_Unpack] = Rustle(0.6, 2000).Flutter(7).Then(Pop(420) + Sparkle("cegc'"), -0.05),
        [ForestSounds.XMas_Gift_Unpack2] = Scrape(0.3, 1900).Times(2, 0.32).Then(Pop(520) + Sparkle("dgbd'")),
        [ForestSounds.Bug1] = Buzz([260, 340, 280], 0.4, 0.04, 18),
        [ForestSounds.Bug2] = Whistle(2300, 0.12).Flutter(45).Times(3, 0.17),
        [ForestSounds.Bug3] = Click(1400).Times(6, 0.055),
        [ForestSounds.Bug4] = Vowels([700, 950], "ii", 0.12, 0.55).Times(2, 0.16),
        [ForestSounds.Bug5] = Buzz([420, 300], 0.14).Times(3, 0.17),
        [ForestSounds.Bug6] = Creak([35, 80], 0.35, 1500),
        [ForestSounds.Bug7] = Squeak([900, 1500, 1000, 1600], 0.35),
        [ForestSounds.Bug8] = Buzz([170, 150, 240], 0.5).Flutter(26, 0.6),
    };

    /// <summary>
    /// The rates in Flies are fractions chosen for its 3 second period: 2/3 gives 2 swells, 1 gives
    /// 3, and 5/3 gives 5, all whole, so the loop closes. Keep the 3.0 divisors, since 2 / 3 in
    /// integers is 0. Opening and closing bushes run their lists in opposite directions. LillyClose
    /// plays four notes 0.07 apart, the last at 0.21, and its bubble at 0.26 follows that note; a
    /// longer phrase needs a later bubble. WaterFallButton fades the water before delaying it, so
    /// the fade is spread over the water alone and not over the silence in front.
    /// </summary>
    public static readonly Dictionary<string, Recipe> Floor1 = new()
    {
        [ForestSounds.Floor1.BushOpen] = Leaves([1000, 1900]) + Creak([25, 50], 0.3, 500) * 0.3,
        [ForestSounds.Floor1.BushClose] = Leaves([1900, 900]) + Creak([50, 25], 0.3, 500) * 0.3,
        [ForestSounds.Floor1.BushLoop] = Steady(2, t => Rustle(t, 1800).Flutter(4, 0.6)),
        [ForestSounds.Floor1.BushStop] = Rustle(0.35, 1700).Fading() + Wood(330) * 0.5,
        [ForestSounds.Floor1.HairDryerPickDrop] = Click(760) + Servo([200, 330, 220], 0.22) * 0.6,
        [ForestSounds.Floor1.HairDryerLoop] = Steady(2, t => Hiss(1200, t, 0.7) + Buzz(240, t) * 0.3),
        [ForestSounds.Floor1.Boat] = Steady(4, t => Lapping(t) + Creak(30, t, 380).Flutter(0.5, 1) * 0.3),
        [ForestSounds.Floor1.BushActionUp] = Leaves([1200, 2000]) * 0.6 + Whistle([420, 880], 0.35),
        [ForestSounds.Floor1.BushActionDown] = Leaves([2000, 1200]) * 0.6 + Whistle([880, 420], 0.35),
        [ForestSounds.Floor1.WaterFallButton] = Stone(300, 0.12) + Water(0.7).Fading().After(0.08) * 0.8,
        [ForestSounds.Floor1.SkullDown] = Scrape(0.35, 480).Then(Bouncing(Clay(260)), -0.04),
        [ForestSounds.Floor1.SkullUp] = Clay(300) + Scrape(0.45, 640).Swelling(),
        [ForestSounds.Floor1.LillyOpen] = Bubble(480) + Phrase("Gceg", 0.07, Harp),
        [ForestSounds.Floor1.LillyClose] = Phrase("gecG", 0.07, Harp) + Bubble(380).After(0.26),
        [ForestSounds.Floor1.RockFX_Bats] = Wings(1.3, 12).Shaped([1, 1, 0]) + Cheep().Scattered(1, 6, 0.2) * 0.4,
        [ForestSounds.Floor1.RockFX_Smoke] = Puff([600, 1300, 700], 1.2) + Pop(200) * 0.6,
        [ForestSounds.Floor1.RockFX_Flames] = Roar(1.2),
        [ForestSounds.Floor1.RockFX_Lights] = Sparkle("egc'ge'c'g'", 0.11),
        [ForestSounds.Floor1.Flies] = Steady(
                3,
                t => Buzz(205, t, 0.07, 1).Flutter(2 / 3.0, 0.6) + Buzz(262, t, 0.06, 5 / 3.0).Flutter(1, 0.8)
            )
            .Quieter(3),
    };

    /// <summary>
    /// Magic_Mirror_In turns the glass round before Then is applied, so the ring swells towards its
    /// strike and the sparkle comes in 0.05 seconds before the end of it. Vulcano is staged by
    /// delays counted from its start: boiling at 0, boom at 0.25, bubbles at 0.4. Sprayer repeats a
    /// 0.25 second spray every 0.24, so the two puffs just touch. The four SproutAp entries share
    /// one recipe at rising pitches, 392, 440, 523 and 587, and keep that order. FatDrag swells 3
    /// times a second, 6 times in its 2 second period, so that the seam falls between swells.
    /// </summary>
    public static readonly Dictionary<string, Recipe> Floor2 = new()
    {
        [ForestSounds.Floor2.WormStart] = Squelch([220, 420, 300], 0.4),
        [ForestSounds.Floor2.WormOut] = Squelch([260, 700], 0.22).Then(Pop(440), -0.04),
        [ForestSounds.Floor2.FatSelect] = Squelch([200, 380], 0.2) + Boing(190, 0.25) * 0.5,
        [ForestSounds.Floor2.FatDrag] = Steady(2, t => Creak(60, t, 340).Flutter(3, 0.7) + Bubbles(280, t, 8) * 0.6),
        [ForestSounds.Floor2.FatRelease] = Boing(130, 0.55) + Squelch([420, 190], 0.25) * 0.7,
        [ForestSounds.Floor2.BedSelect] = Creak([45, 90], 0.3, 540) + Puff(600, 0.15) * 0.5,
        [ForestSounds.Floor2.BedRelease] = Boing(150, 0.4) * 0.7 + Creak([80, 35], 0.3, 540) + Thud(130) * 0.6,
        [ForestSounds.Floor2.SproutRelease] = Creak([120, 260], 0.1, 800).Then(Pop(460) * 1.4, -0.02),
        [ForestSounds.Floor2.CatToyCarPick] = Ratchet(0.3, 26, 1000) + Meow(1.15).After(0.1) * 0.8,
        [ForestSounds.Floor2.ClothesHang] = Metal(1300, 0.15) * 0.7 + Whoosh([1300, 700], 0.25),
        [ForestSounds.Floor2.Vulcano] =
            Boiling(0.5, 220) + Boom(0.9).After(0.25) + Bubbles(320, 0.9).Fading().After(0.4) * 0.6,
        [ForestSounds.Floor2.CatToyCarDrop] = Bouncing(Wood(560, 0.08)) + Meow(0.95).After(0.12) * 0.7,
        [ForestSounds.Floor2.SproutAp1] = Sprout(392),
        [ForestSounds.Floor2.SproutAp2] = Sprout(440),
        [ForestSounds.Floor2.SproutAp3] = Sprout(523),
        [ForestSounds.Floor2.SproutAp4] = Sprout(587),
        [ForestSounds.Floor2.GlassHandle] = Creak([180, 300], 0.2, 1100).Then(Glass(1250, 0.3), -0.03),
        [ForestSounds.Floor2.ConvertionIntro] = Steady(4, t => Shimmer(t) + Bubbles(520, t, 9) * 0.6),
        [ForestSounds.Floor2.ConvertionOutro] = Puff([1200, 400], 0.4) + Pop(300) + Sparkle("cegc'-g'").After(0.05),
        [ForestSounds.Floor2.Magic_Mirror_In] = Glass(784, 0.6).Backwards().Then(Sparkle("gc'e'"), -0.05),
        [ForestSounds.Floor2.Magic_Mirror_Out] = Sparkle("e'c'gec") + Whoosh([1900, 500], 0.6, 4) * 0.5,
        [ForestSounds.Floor2.Magic_Mirror_Loop] = Steady(4, t => Shimmer(t, 1.5)),
        [ForestSounds.Floor2.GlassMagic] = Bubbles(900, 0.5, 30) * 0.6 + Sparkle("egac'e'") + Spray(0.5) * 0.3,
        [ForestSounds.Floor2.Sprayer] = Click(900) * 0.5 + Spray(0.25).Times(2, 0.24),
        [ForestSounds.Floor2.ShroomExplode] = Pop(210) + Puff([1100, 400], 0.5) + Twinkling(0.3, 14).After(0.1) * 0.3,
        [ForestSounds.Floor2.ShroomBloon] = Whistle([220, 640], 0.7, 0.02, 14) + Hiss([600, 1500], 0.7, 3) * 0.5,
        [ForestSounds.Floor2.ShroomShake] = Whistle(300, 0.55, 0.22, 11).Fading() + Shake().Times(4, 0.1) * 0.4,
        [ForestSounds.Floor2.SlimySlush] = Recipe.Series(
            0.16,
            Squelch([480, 220], 0.25),
            Squelch([240, 560], 0.25),
            Squelch([420, 180], 0.3)
        ),
    };
}
