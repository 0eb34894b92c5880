/*
 * Maps the playground's sound names to recipes, some heard once and some built to run on. One-shot
 * sounds mix layers with + and string parts together with Then, whose last number is a gap, or an
 * overlap when negative. Running sounds go through Steady, which hands its lambda a length t to
 * fill, or through Cycle, which takes a length and a recipe that has a rhythm of its own.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.Foley;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

/// <summary>The sounds of the dragon playground.</summary>
[ProcessWide]
internal static class RovidavRecipes
{
    /// <summary>
    /// Some timings depend on each other. GlugFuel starts four gulps 0.25 apart, and 4 * 0.25 = 1
    /// is the length of its Cycle, so the next round falls on the beat. TimeBomb's first six clicks
    /// start 0.5 apart, the last at 2.5; the gap of 0.45 puts the faster eight at about 3, the last
    /// near 4.75, just inside the Sizzle of 5. Change a count or a step and the length beside it
    /// has to follow.
    /// </summary>
    public static readonly Dictionary<string, Recipe> All = new()
    {
        [RovidavSounds.FireSpit] = Pop(220) * 0.7 + Roar(0.6),
        [RovidavSounds.EnigmaKeyNote] = Chime(523.25, 0.9) + Marimba(523.25) * 0.6,
        [RovidavSounds.HoleOpen] = Scrape(0.45, 520).Then(Pop(260), -0.06),
        [RovidavSounds.HoleClose] = Scrape(0.4, 420).Then(Stone(200, 0.16) + Thud(120), -0.05),
        [RovidavSounds.Horn] = Phrase("G,-C---", 0.17, Brass).InRoom(0.9),
        [RovidavSounds.WaterRun] = Steady(3, t => Water(t, 0.75)),
        [RovidavSounds.BushOpen] = Leaves([1400, 2400]),
        [RovidavSounds.BushClose] = Leaves([2400, 1300]),
        [RovidavSounds.HeadPick] = Pop(300) + Vowels([170, 260], "uo", 0.25, 1.15) * 0.7,
        [RovidavSounds.HeadDrop] = Thud(130) + Vowels([220, 140], "ou", 0.25, 1.15) * 0.7,
        [RovidavSounds.CloudImpact] = Puff([900, 300], 0.55) + Thud(140) * 0.4,
        [RovidavSounds.GlugFuel] = Cycle(1, Recipe.Series(0.25, Gulp(0.7), Gulp(0.8), Gulp(0.72), Gulp(0.86))),
        [RovidavSounds.Breathe_Ice] = Steady(3, t => Hiss(1900, t, 1.5) + Glass(2100, 0.2).Scattered(t, 14) * 0.5),
        [RovidavSounds.Breathe_Lightning] = Steady(2, t => Zap(120, t) + Rumble(t) * 0.5),
        [RovidavSounds.FunnyHorn] = Reed([300, 370, 350], 0.17).Then(Reed([290, 280, 220], 0.3), 0.04),
        [RovidavSounds.Gong] = Metal(147, 3) + Metal(221, 2.4).Shaped([0.2, 1, 1, 1]) * 0.6 + Thud(100) * 0.4,
        [RovidavSounds.NumberTable] = Click(900).Times(3, 0.05).Then(Wood(520)),
        [RovidavSounds.BallBounce] = Drum(190, 0.2) + Glass(620, 0.1) * 0.2,
        [RovidavSounds.Goal] = Phrase("Gceg-", 0.09, Brass) + Applause(1.3).After(0.2) * 0.6,
        [RovidavSounds.BellRing] = Bell(880, 1.3).Times(3, 0.2),
        [RovidavSounds.GlassDoors] = Sliding([1100, 1700], 0.4) * 0.7 + Glass(1320).After(0.38),
        [RovidavSounds.CoinInsert] = Bouncing(Metal(1700, 0.2)).Then(Click(600) + Chime(1319, 0.5), -0.15),
        [RovidavSounds.Fanfaras] = Fanfare(),
        [RovidavSounds.MagicDrawing] = Steady(3, t => Scrubbing(t, 2000, 5) * 0.3 + Twinkling(t, 9)),
        [RovidavSounds.ElectricPhaser] = Steady(2, t => Buzz(150, t, 0.25, 2) + Whistle(600, t, 0.3, 6) * 0.4),
        [RovidavSounds.LightMchine] =
            Click(800) + Whistle([520, 1040], 0.14).After(0.02) * 0.6 + Chime(1047, 0.4).After(0.12),
        [RovidavSounds.TimeBomb] = Sizzle(5) * 0.25 + Click(900).Times(6, 0.5).Then(Click(1100).Times(8, 0.25), 0.45),
    };
}
