using Marrowvale.Services.Progress;

namespace Marrowvale.Services.Wording;

/// <summary>One spoken clip: its name without extension, the language code of its voice, and its words.</summary>
public sealed record SpokenLine(string Name, string Language, string Words);

/// <summary>What the services can say aloud, for children who cannot read yet, and where each clip is served.</summary>
public static class Speech
{
    public const string VoiceOverBundle = "voice-overs.bundle";

    private const string PromptSection = "Prompts";
    private const string SpokenSuffix = "_Spoken";

    /// <summary>The clips that are served one by one: prompts, the solution, and the tracing page's words.</summary>
    public static IEnumerable<SpokenLine> Clips =>
        Language.All.SelectMany(language =>
            Prompts(language).Concat(Characters(language)).Select(clip => Line(clip.Key, clip.Words, language))
        );

    /// <summary>The clips that travel in the voice-over bundle.</summary>
    public static IEnumerable<SpokenLine> VoiceOvers =>
        Language.All.Select(language => Line("get_a_grownup", language["Voice_GetAGrownUp"], language));

    internal static string ClipName(string key, Language language) => $"{key.ToLowerInvariant()}_{language.Code}";

    /// <summary>Empty when the clip has not been recorded.</summary>
    internal static string Address(string root, string key, Language language) =>
        ClipName(key, language) + ".ogg" is var file && Assets.Has(file) ? $"{root}/media/{file}" : "";

    private static SpokenLine Line(string key, string words, Language language) =>
        new(ClipName(key, language), language.Code, words);

    /// <summary>A prompt that holds numbers has a second wording without them, so one clip serves every question.</summary>
    private static IEnumerable<(string Key, string Words)> Prompts(Language language) =>
        TextFile
            .Questions.Where(line =>
                line.Section == PromptSection && !line.Key.EndsWith(SpokenSuffix, StringComparison.Ordinal)
            )
            .Select(line =>
                (
                    line.Key,
                    language[TextFile.Has(line.Key + SpokenSuffix) ? line.Key + SpokenSuffix : line.Key].Split('<')[0]
                )
            );

    private static IEnumerable<(string Key, string Words)> Characters(Language language)
    {
        foreach (var character in TracingSet.All.SelectMany(set => set.CharactersIn(language)))
        {
            // By itself a letter is over before a child has listened, and "B" sounds like "P".
            var naming = char.IsDigit(character) ? "Voice_Number" : "Voice_Letter";
            yield return ($"Character_{character}", language.Format(naming, character));
            yield return ($"Trace_{character}", language[$"Trace_{character}"].Split('=')[0]);
        }
    }
}
