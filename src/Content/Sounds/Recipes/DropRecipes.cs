/*
 * Maps each kind of dropped object to a recipe, held in a single dictionary that is filled when
 * the class is first initialised. Most entries layer the ring of the material with a low Thud for
 * its weight, and scale one of them down so the other leads. A key entered twice would not fail;
 * the later recipe would replace the earlier.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.Foley;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

/// <summary>The sounds of putting things down: lower than picking them up, with a little bounce.</summary>
[ProcessWide]
internal static class DropRecipes
{
    /// <summary>
    /// Where Bouncing wraps only the material, the Thud added outside it sounds once, on the first
    /// landing, while the material repeats. Moving the Thud inside would make every bounce as heavy
    /// as the first contact. Ball passes Bouncing its own 0.2 where the other entries leave that
    /// argument out.
    /// </summary>
    public static readonly Dictionary<string, Recipe> All = new()
    {
        [DropSounds.Drop] = Thud(170) + Wood(360) * 0.5,
        [DropSounds.Metal] = Bouncing(Metal(560, 0.4)) + Thud(150) * 0.5,
        [DropSounds.Clothes] = Puff([800, 350], 0.2) + Thud(130) * 0.3,
        [DropSounds.Tesla] = Thud(130) + Squelch([330, 140], 0.2) * 0.7, // dough and mud
        [DropSounds.Wood] = Bouncing(Wood(340)),
        [DropSounds.Clay] = Bouncing(Clay(430)) + Thud(160) * 0.4,
        [DropSounds.Glass] = Bouncing(Glass(1100, 0.35)) + Wood(420, 0.06) * 0.4,
        [DropSounds.Plastic] = Bouncing(Wood(620, 0.07)),
        [DropSounds.Hay] = Rustle(0.3, 1700).Fading() + Thud(130) * 0.3,
        [DropSounds.Book] = Thud(150) + Puff(900, 0.1) * 0.8,
        [DropSounds.Chain] = Links(0.34).Fading() + Thud(160) * 0.4,
        [DropSounds.Keptuve] = Bouncing(Metal(370, 0.7)),
        [DropSounds.Stone] = Bouncing(Stone(320)) + Thud(140) * 0.6,
        [DropSounds.Treasure] = Coins(0.35) + Thud(160) * 0.6,
        [DropSounds.Projectile] = Thud(120) + Metal(260, 0.3) * 0.5,
        [DropSounds.Shaker] = Bouncing(Shake()) + Wood(480) * 0.5,
        [DropSounds.Toy] = Squeak([1200, 1250, 750], 0.18) + Thud(190) * 0.6,
        [DropSounds.Ball] = Bouncing(Drum(210, 0.16), 0.2),
        [DropSounds.BabyBed] = Thud(160) + Creak([40, 70, 35], 0.35, 620).After(0.05) * 0.6,
        [DropSounds.Diamond] = Phrase("g'c'", 0.06, Glassy) + Wood(600, 0.05) * 0.3,
        [DropSounds.Ice] = Bouncing(Glass(1500, 0.12)) + Crackle(2200, 0.14, 60) * 0.5,
        [DropSounds.IceBox] = Wood(240, 0.18) + Glass(1700, 0.1).Scattered(0.25, 28) * 0.5,
        [DropSounds.HeavyRock] = Thud(95) + Stone(150, 0.25) * 0.8 + Gravel(0.3).Fading() * 0.4,
        [DropSounds.Gel] = Squelch([520, 200], 0.26) + Thud(150) * 0.5,
    };
}
