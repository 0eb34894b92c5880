/*
 * Gathers the recipes of clips, soundscapes, learning effects and voices into one list of named
 * pairs. Offered finds by reflection what a class holds in static properties, and List joins that
 * with the asset's entries and the effects table, then drops repeated recipes.
 */
using System.Reflection;
using Marrowvale.Engine.Audio.Synthesis;

namespace Marrowvale.Playing;

/// <summary>Every recipe of the game, each once, under a name to ask for it by.</summary>
internal static class AllSounds
{
    public static List<(string Name, Recipe Recipe)> List()
    {
        IEnumerable<SoundClip> clips =
        [
            .. GameSounds.Asset().Entries.Select(entry => entry.m_AudioClip!),
            .. Offered<SoundClip>(typeof(GameSounds)).Select(offer => offer.Value),
        ];
        IEnumerable<(string Name, Recipe Recipe)> all =
        [
            .. clips.Select(clip => (clip.Name, clip.Recipe!)),
            .. Offered<Soundscape>(typeof(Soundscape)).SelectMany(place => place.Value.Sounds),
            .. LearningRecipes.Effects.Select(effect => ("Learning_" + effect.Key, effect.Value)),
            .. Offered<SoundClip>(typeof(LearningSounds)).Select(clip => ("Learning_" + clip.Name, clip.Value.Recipe!)),
            .. Offered<Voice>(typeof(Voice))
                .SelectMany(voice =>
                    voice
                        .Value.Clips()
                        .SelectMany(takes => takes)
                        .Select(take => ($"{voice.Name}_{take.Name}", take.Recipe!))
                ),
        ];
        // The first pair of each recipe stays, so the order of the sources above decides which
        // name wins. Only recipes are compared, so two different ones may still share a name.
        return [.. all.DistinctBy(sound => sound.Recipe)];
    }

    /// <summary>
    /// The declared type must be exactly T: a property of a derived type is passed over, and so are
    /// fields.
    /// </summary>
    private static IEnumerable<(string Name, T Value)> Offered<T>(Type owner) =>
        owner
            .GetProperties(BindingFlags.Public | BindingFlags.Static)
            .Where(property => property.PropertyType == typeof(T))
            .Select(property => (property.Name, (T)property.GetValue(null)!));
}
