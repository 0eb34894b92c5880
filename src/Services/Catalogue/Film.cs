namespace Marrowvale.Services.Catalogue;

/// <summary>A short counting film, served in each language as a row of whole little video files.</summary>
/// <param name="Thing">What is counted: a drawing among the shared things.</param>
public sealed record Film(int Id, string Name, string Thing, int Count)
{
    public const int SecondsPerThing = 2;
    public const int ChunkSeconds = 6;

    /// <summary>A moment to look at the empty scene, and a cheer at the end.</summary>
    public const int OpeningSeconds = 2;
    private const int ClosingSeconds = 4;

    public static readonly IReadOnlyList<Film> All =
    [
        new(1, "boats", "boat", 3),
        new(2, "apples", "apple", 6),
        new(3, "stars", "star", 9),
    ];

    public static IEnumerable<string> Languages => Language.All.Select(language => language.Code);

    public int Seconds => OpeningSeconds + Count * SecondsPerThing + ClosingSeconds;

    public int Chunks => (Seconds + ChunkSeconds - 1) / ChunkSeconds;

    public string Title(string language) => Language.Of(language)[$"Film_{Name}"];

    public string Cheer(string language) => Language.Of(language)[$"Film_{Name}_Cheer"];

    public string ChunkFile(string language, int chunk) => Invariant($"film-{Name}-{language}_{chunk}.mp4");
}
