/*
 * Maps the keys of the map and sticker book to recipes in a single dictionary, filled when the
 * class is first initialised.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.Foley;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

/// <summary>The sounds of the map and the sticker book.</summary>
[ProcessWide]
internal static class MapRecipes
{
    /// <summary>
    /// The two island entries mirror each other in sweep and notes, so change them together.
    /// Map_StickerFanfare delays its sparkle by 0.5 to meet the held g, the sixth place at a step
    /// of 0.1. Map_ShipGoes sways 0.5 times a second, 2 whole times in 4 seconds.
    /// </summary>
    public static readonly Dictionary<string, Recipe> All = new()
    {
        [MapSounds.Map_IslandIn] = Whoosh([400, 1600], 0.8) * 0.6 + Phrase("CGceg", 0.09, Harp).InRoom(),
        [MapSounds.Map_IslandOut] = Whoosh([1600, 400], 0.8) * 0.6 + Phrase("gecGC", 0.09, Harp).InRoom(),
        [MapSounds.Map_ShipSignal] = Bell(784, 1.2).Times(2, 0.26),
        [MapSounds.Map_ShipGoes] = Steady(
            4,
            t => Lapping(t) + Water(t, 0.6) * 0.5 + Creak(26, t, 360).Flutter(0.5, 1) * 0.2
        ),
        [MapSounds.Map_StickerWrong] = Boing(200, 0.3) * 0.5 + Phrase("G.E", 0.08, Mallet),
        [MapSounds.Map_StickerPageTurn] =
            Whoosh([900, 2300, 1300], 0.36) + Crackle(2200, 0.25, 35) * 0.3 + Puff(600, 0.08).After(0.3) * 0.6,
        [MapSounds.Map_StickerFanfare] = Phrase("Gce.cg---", 0.1, Brass) + Sparkle("gc'e'g'").After(0.5) * 0.6,
    };
}
