/*
 * Runs pocketsphinx_batch once over a set of clips and reads back the words it heard in each. Hear
 * converts the clips to raw sound in a temporary folder, lists their names in a control file, adds
 * a grammar if there are choices, and matches the result lines to clips by name. SoundAlike
 * compares two words by the pronouncing dictionary, which is read at first use.
 */
using System.Text.RegularExpressions;

namespace Marrowvale.Workbench.Media;

/// <summary>A speech recogniser for English. It writes lower-case words, and the letter B as "b.".</summary>
internal static partial class Recogniser
{
    private const string Dictionary = "/usr/share/pocketsphinx/model/en-us/cmudict-en-us.dict";

    // It needs a moment of near silence before the words.
    private const string ToItsFormat = "-v error -i - -af adelay=150,apad=pad_dur=0.15 -ar 16000 -ac 1 -f s16le -";

    /// <summary>
    /// Further pronunciations are listed as "read(2)"; cutting at the bracket gathers them under
    /// the plain word. An unknown word yields an empty sequence, not an error.
    /// </summary>
    private static readonly Lazy<ILookup<string, string>> Pronunciations = new(() =>
        File.ReadLines(Dictionary)
            .Select(line => line.Split(' ', 2))
            .ToLookup(entry => entry[0].Split('(')[0], entry => entry[1])
    );

    // As in "how many can you count (count_en -21234)".
    [GeneratedRegex(@"^(?<words>.*?) ?\((?<name>\S+) -?\d+\)$")]
    private static partial Regex HeardLine { get; }

    /// <summary>What it hears in each clip: anything, or only one of the given choices.</summary>
    public static Dictionary<string, string[]> Hear(
        IReadOnlyCollection<(string Name, byte[] Ogg)> clips,
        IReadOnlyCollection<string>? choices = null
    )
    {
        var folder = Directory.CreateTempSubdirectory("marrowvale-recogniser-");
        try
        {
            string InFolder(string file) => Path.Combine(folder.FullName, file);
            foreach (var (name, ogg) in clips)
            {
                byte[] wave = OutsideProgram.Run("ffmpeg", ToItsFormat.Split(' '), input => input.Write(ogg));
                File.WriteAllBytes(InFolder($"{name}.raw"), wave);
            }
            // The names serve as file names and as keys of the result, so they must be unique and
            // without spaces.
            File.WriteAllLines(InFolder("clips"), clips.Select(clip => clip.Name));
            // Split at spaces further down, so the paths must not contain any.
            string arguments =
                $"-adcin yes -cepdir {folder} -cepext .raw -ctl {InFolder("clips")} -hyp {InFolder("heard")} "
                + $"-remove_noise no -dither yes -logfn {InFolder("log")}";
            if (choices != null)
            {
                string grammar = $"public <line> = {string.Join(" | ", choices)};";
                File.WriteAllLines(InFolder("grammar"), ["#JSGF V1.0;", "grammar lines;", grammar]);
                arguments += $" -jsgf {InFolder("grammar")}";
            }
            OutsideProgram.Run("pocketsphinx_batch", arguments.Split(' '));
            // Silence gives an empty array, not one empty word. ToDictionary reads the whole file
            // before the folder is deleted.
            return File.ReadLines(InFolder("heard"))
                .Select(line => HeardLine.Match(line).Groups)
                .ToDictionary(
                    line => line["name"].Value,
                    line => line["words"].Value.Split(' ', StringSplitOptions.RemoveEmptyEntries)
                );
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>
    /// Words with a shared pronunciation count as equal, such as "two" and "too".
    /// </summary>
    public static bool SoundAlike(string word, string other) =>
        word == other || Pronunciations.Value[word].Intersect(Pronunciations.Value[other]).Any();
}
