/*
 * Maps the names of two bath sounds to layered recipes.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.Foley;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

/// <summary>The sounds of the winter workshop.</summary>
[ProcessWide]
internal static class XmasMarketRecipes
{
    /// <summary>
    /// Both layers of an entry take their length from t, so they cover the same span.
    /// </summary>
    public static readonly Dictionary<string, Recipe> All = new()
    {
        [XmasMarketSounds.JacuzziBoil] = Steady(3, t => Boiling(t, 380) + Water(t, 0.7) * 0.5),
        [XmasMarketSounds.JacuzziMeltingLoop] = Steady(3, t => Sizzle(t) * 0.7 + Bubbles(1000, t, 6)),
    };
}
