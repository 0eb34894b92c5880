using Marrowvale.Services.Players;

namespace Marrowvale.Services.Progress;

/// <summary>The letters or the digits that a pre-school player can trace.</summary>
internal sealed record TracingSet(string Name, string Characters)
{
    public static readonly TracingSet[] All = [new("ABC", "ABCDEFGHIJKLMNÑOPQRSTUVWXYZ"), new("123", "0123456789")];

    public bool Holds(string character) => character is [var single] && Characters.Contains(single);

    /// <summary>Without what the language has no word for, as English has none for "Ñ".</summary>
    public IEnumerable<char> CharactersIn(Language language) =>
        Characters.Where(character => language[$"Trace_{character}"].Length > 0);

    public object Progression(IEnumerable<Tracing> tracings, Language language)
    {
        var traced = tracings.Where(tracing => tracing.Set == Name).Select(tracing => tracing.Character).ToList();
        return new
        {
            Subject = Player.Preschool,
            SubSubject = Name,
            LastSubmitted = traced.LastOrDefault(""),
            Played = CharactersIn(language)
                .Select(char.ToString)
                .ToDictionary(key => key, key => Entry(key, traced.Count(done => done == key), language)),
        };
    }

    /// <summary>Nothing is locked: the letter a child wants first is the one their name begins with.</summary>
    private static object Entry(string character, int count, Language language)
    {
        var thing = language[$"Trace_{character}"].Split('=');
        return new
        {
            locked = false,
            count,
            mainAudioClip = Speech.ClipName($"Character_{character}", language),
            phoneticClip = "",
            letterObjClip = Speech.ClipName($"Trace_{character}", language),
            imageName = thing[1],
            objectName = thing[0],
        };
    }
}
