/*
 * Maps the names of pick-up sounds to recipes that describe how to synthesise them. A recipe
 * starts from a Foley or instrument call, may be delayed or repeated by chained calls, and is
 * joined to further layers with +. The table is built once, when the class is initialised, and
 * then shared, so callers should only read it: readonly protects the reference, not the entries.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.Foley;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

/// <summary>The sounds of picking things up: short, and mostly rising.</summary>
[ProcessWide]
internal static class PickRecipes
{
    /// <summary>
    /// Chained calls bind first, then *, then +, so a factor weighs only its own layer: in Wood,
    /// the 520 knock keeps its full level and the 690 one follows 0.05 later at 0.6. A key repeated
    /// in this index form replaces the earlier entry without an exception.
    /// </summary>
    public static readonly Dictionary<string, Recipe> All = new()
    {
        [PickSounds.Pick] = Bubble(420, 0.11) + Wood(700) * 0.4,
        [PickSounds.Metal] = Metal(880, 0.4) + Whoosh([1500, 2600], 0.16) * 0.2,
        [PickSounds.Clothes] = Whoosh([700, 1500], 0.22) + Rustle(0.16, 1500) * 0.3,
        [PickSounds.Tesla] = Squelch([150, 330], 0.24) + Bubble(240, 0.12).After(0.1) * 0.5, // dough and mud
        [PickSounds.Wood] = Wood(520) + Wood(690).After(0.05) * 0.6,
        [PickSounds.Clay] = Clay(640) + Clay(760, 0.1).After(0.05) * 0.4,
        [PickSounds.Glass] = Glass(1480, 0.4),
        [PickSounds.Plastic] = Wood(880, 0.07) + Bubble(560, 0.07) * 0.7,
        [PickSounds.Hay] = Rustle(0.26),
        [PickSounds.Book] = Whoosh([900, 2200], 0.16) + Wood(300, 0.08) * 0.6,
        [PickSounds.Chain] = Links(0.22),
        [PickSounds.Spray] = Metal(1250, 0.08).Times(2, 0.07) + Spray(0.3).After(0.08),
        [PickSounds.Tool] = Metal(620, 0.22) + Wood(420) * 0.8,
        [PickSounds.Stone] = Stone(480) + Scrape(0.14, 900) * 0.4,
        [PickSounds.Treasure] = Coins(0.22),
        [PickSounds.Projectile] = Stone(330, 0.12) + Metal(410, 0.25) * 0.4,
        [PickSounds.Car] = Reed(440, 0.09).Times(2, 0.13),
        [PickSounds.Shaker] = Shake().Times(3, 0.09),
        [PickSounds.Toy] = Squeak([850, 1350, 1200], 0.17),
        [PickSounds.DiamondBig1] = Phrase("cg", 0.06, Glassy),
        [PickSounds.DiamondBig2] = Phrase("da", 0.06, Glassy),
        [PickSounds.DiamondBig3] = Phrase("ec'", 0.06, Glassy),
        [PickSounds.Diamond] = Phrase("c'g'", 0.05, Glassy),
        [PickSounds.Ice] = Glass(1900, 0.16) + Crackle(2600, 0.1, 60) * 0.6,
        [PickSounds.HeavyRock] = Stone(190, 0.18) + Scrape(0.3, 450) * 0.7,
        [PickSounds.Gel] = Squelch([260, 620], 0.22),
    };
}
