using System.Text.RegularExpressions;
using Marrowvale.Services.Wording;

namespace Marrowvale.Workbench.Media;

/// <summary>Tells which English clips a recogniser mishears: a child may have trouble with those, too.</summary>
internal static partial class HearingTest
{
    /// <summary>The share of its words that must come through in a clear sentence.</summary>
    private const double Clear = 0.8;

    private static readonly string[] Digits = "zero one two three four five six seven eight nine".Split(' ');

    [GeneratedRegex(@"\b[a-z]\.|[a-z']+")]
    private static partial Regex Word { get; }

    public static void Report(IEnumerable<(SpokenLine Line, byte[] Ogg)> clips)
    {
        var english = clips.Where(clip => clip.Line.Language == "en").ToLookup(clip => clip.Line.Name.Split('_')[0]);
        ReportChoices("letters and numbers", [.. english["character"]]);
        ReportChoices("things to trace", [.. english["trace"]]);
        ReportSentences([.. english.Where(kind => kind.Key is not ("character" or "trace")).SelectMany(kind => kind)]);
    }

    /// <summary>A single word is too little to go by, so it is told from the others of its kind.</summary>
    private static void ReportChoices(string kind, List<(SpokenLine Line, byte[] Ogg)> clips)
    {
        var choices = clips.ConvertAll(clip => string.Join(' ', WordsOf(clip.Line)));
        var heard = Recogniser.Hear(clips.ConvertAll(clip => (clip.Line.Name, clip.Ogg)), choices);
        var wrong = clips.FindAll(clip => !heard[clip.Line.Name].SequenceEqual(WordsOf(clip.Line)));
        Console.WriteLine($"Heard {clips.Count - wrong.Count} of {clips.Count} {kind} right.");
        wrong.ForEach(clip => Complain(clip.Line, heard));
    }

    private static void ReportSentences(List<(SpokenLine Line, byte[] Ogg)> clips)
    {
        var heard = Recogniser.Hear(clips.ConvertAll(clip => (clip.Line.Name, clip.Ogg)));
        var counts = clips.ConvertAll(clip =>
            (clip.Line, All: WordsOf(clip.Line).Length, Right: CountRight(WordsOf(clip.Line), heard[clip.Line.Name]))
        );
        int share = 100 * counts.Sum(count => count.Right) / counts.Sum(count => count.All);
        Console.WriteLine($"Heard {share}% of the words in {clips.Count} sentences right.");
        counts.FindAll(count => count.Right < Clear * count.All).ForEach(count => Complain(count.Line, heard));
    }

    private static void Complain(SpokenLine line, Dictionary<string, string[]> heard) =>
        Console.WriteLine($"  {line.Name}: \"{line.Words}\" as \"{string.Join(' ', heard[line.Name])}\"");

    /// <summary>Spelled as the recogniser does.</summary>
    private static string[] WordsOf(SpokenLine line)
    {
        string spelled = Regex.Replace(line.Words.ToLowerInvariant(), @"\d", digit => Digits[digit.Value[0] - '0']);
        return [.. Word.Matches(spelled).Select(word => word.Value)];
    }

    /// <summary>The length of the longest row of words that occurs in both, in order.</summary>
    private static int CountRight(string[] said, string[] heard)
    {
        var right = new int[said.Length + 1, heard.Length + 1];
        for (int i = 0; i < said.Length; i++)
        {
            for (int j = 0; j < heard.Length; j++)
            {
                right[i + 1, j + 1] = Recogniser.SoundAlike(said[i], heard[j])
                    ? right[i, j] + 1
                    : Math.Max(right[i, j + 1], right[i + 1, j]);
            }
        }
        return right[said.Length, heard.Length];
    }
}
