/*
 * Maps the garden's sound keys to recipes in a single dictionary, filled when the class is first
 * initialised. Steady and Cycle wrap the sounds that repeat; the others are layered or chained
 * from short noises.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.Foley;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

/// <summary>The sounds of the bunny garden.</summary>
[ProcessWide]
internal static class GardensRecipes
{
    /// <summary>
    /// Run pairs two knocks 0.125 apart and repeats the pair every 0.25, giving eight even steps
    /// that fill its 1 second cycle exactly. In CameraFlash the delay of 0.04 counts from the puff,
    /// being inside Then, while the whistle's 0.15 counts from the start of the whole sound. BeeFly
    /// wavers 3.5 times a second, which is 7 whole times in its 2 seconds.
    /// </summary>
    public static readonly Dictionary<string, Recipe> All = new()
    {
        [GardensSounds.Blob0] = Blob(260),
        [GardensSounds.Blob1] = Blob(310),
        [GardensSounds.Blob2] = Blob(370),
        [GardensSounds.Blob3] = Blob(440),
        [GardensSounds.WaterSprinkler] = Steady(2, t => Rain(t).Flutter(7, 0.5) + Bubbles(1100, t, 14) * 0.3),
        [GardensSounds.CameraFlash] =
            Click(1300).Then(Puff(2400, 0.16) + Click(950).After(0.04)) + Whistle([1200, 2200], 0.3).After(0.15) * 0.12,
        [GardensSounds.BeeFly] = Steady(2, t => Buzz(196, t, 0.025, 3.5).Muffled(1800)).Quieter(2),
        [GardensSounds.BeeSlurp] = Steady(2, t => Hiss(1300, t, 6).Flutter(3) * 0.6 + Bubbles(850, t, 22)),
        [GardensSounds.MoleDig] = (Scrape(0.12, 700) + Gravel(0.12) * 0.5).Times(4, 0.15),
        [GardensSounds.ShovelDig] =
            Scrape(0.2, 1200) + Metal(700, 0.1) * 0.3 + (Thud(140) + Gravel(0.2).Fading()).After(0.24) * 0.7,
        [GardensSounds.ScissorsCut] = (Scrape(0.08, 2500) + Metal(1700, 0.07).After(0.07)).Times(2, 0.2),
        [GardensSounds.SprayEnd] = Recipe.Series(
            0.13,
            Spray(0.25),
            Spray(0.12) * 0.7,
            Spray(0.08) * 0.5,
            Bubble(600) * 0.6
        ),
        [GardensSounds.Run] = Cycle(1, (Wood(540, 0.07) + Wood(430, 0.07).After(0.125)).Times(4, 0.25)),
        [GardensSounds.LoudPop] = Pop(270) + Thud(170) * 0.7,
        [GardensSounds.HoneyRun] = Squelch([330, 200, 260, 170], 0.9).Then(Blob(240), -0.15),
        [GardensSounds.BalloonPop] = Puff(1500, 0.1, 0.6) + Pop(360) * 0.7,
    };
}
