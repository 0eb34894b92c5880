/*
 * Draws the chosen sounds on one contact sheet and writes them to a WAV file of the same name. Run
 * checks the file name, finds the sounds, draws them in parallel and then makes them once more for
 * the WAV file. Sheet and file keep the same order, so the pictures can be followed while
 * listening.
 */
using System.IO.Enumeration;
using Marrowvale.Engine.Audio.Synthesis;
using Marrowvale.Workbench.Shots;

namespace Marrowvale.Workbench.Sounds;

/// <summary>"sound NAME... OUT.png": waveforms and spectrograms, and a WAV file of the sounds one after another.</summary>
internal sealed class SoundCommand : IWorkbenchCommand
{
    private const int SheetWidth = 1920;
    private const int MostColumns = 8;
    private const double GapSeconds = 0.4;

    public Command Describe()
    {
        var words = new Argument<string[]>("names and file")
        {
            Description = "Sound names, in which * matches anything, and last the PNG file to write.",
            Arity = new ArgumentArity(2, 10_000),
        };
        var command = new Command("sound", "Draw sounds, and write them as a WAV file beside the picture.") { words };
        command.SetAction(line => Run(line.GetRequiredValue(words)));
        return command;
    }

    private static void Run(string[] words)
    {
        if (!words[^1].EndsWith(".png", StringComparison.OrdinalIgnoreCase))
        {
            throw new WorkbenchException("The last word must be the .png file to write.");
        }
        var all = AllSounds.List();
        var sounds = words[..^1].SelectMany(pattern => Matching(all, pattern)).ToList();
        // Adding 5 before the division rounds up, for six sounds to a column: 13 sounds give 3
        // columns, and 60 would give 10 but are held to 8.
        int columns = Math.Min(MostColumns, (sounds.Count + 5) / 6);
        // Leaves a gap on both sides of every column: columns * (width + gap) + gap fills the
        // sheet, less what the division rounds off.
        int width = (SheetWidth - ContactSheet.Gap) / columns - ContactSheet.Gap;
        var shots = sounds
            .AsParallel()
            .AsOrdered()
            .Select(sound => new Shot(Label(sound.Name, sound.Recipe), SoundPicture.Draw(sound.Recipe.Make(), width)));
        File.WriteAllBytes(words[^1], ContactSheet.Compose([.. shots], SheetWidth));
        // Silence that follows each sound, the last one too.
        var gap = new float[Wave.Count(GapSeconds)];
        WriteWav(
            Path.ChangeExtension(words[^1], "wav"),
            [.. sounds.SelectMany(sound => sound.Recipe.Make().Concat(gap))]
        );
    }

    /// <summary>
    /// A pattern without a match stops the command before anything is written, and a sound matched
    /// by two patterns is drawn and played twice.
    /// </summary>
    private static List<(string Name, Recipe Recipe)> Matching(
        List<(string Name, Recipe Recipe)> all,
        string pattern
    ) =>
        all.FindAll(sound => FileSystemName.MatchesSimpleExpression(pattern, sound.Name)) is { Count: > 0 } found
            ? found
            : throw new WorkbenchException($"There is no sound {pattern}.");

    /// <summary>
    /// Shows one or two decimals, always with a point: 1.5 gives "1.5 s".
    /// </summary>
    private static string Label(string name, Recipe recipe) =>
        FormattableString.Invariant($"{name} {recipe.Length:0.0#} s{(recipe.Loops ? " loop" : "")}");

    private static void WriteWav(string path, float[] samples)
    {
        const int FormatSize = 16;
        // The bytes between the RIFF size field and the samples: 4 for "WAVE", 24 for the format
        // chunk and 8 for the head of the data chunk.
        const int HeaderSize = 36;
        // The types matter here, as BinaryWriter writes four bytes for an int and two for a short,
        // and the header's fields have fixed widths.
        const short Uncompressed = 1;
        const short Mono = 1;
        const short SampleSize = sizeof(short);
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        file.Write(HeaderSize + samples.Length * SampleSize);
        file.Write("WAVEfmt "u8);
        file.Write(FormatSize);
        file.Write(Uncompressed);
        file.Write(Mono);
        file.Write(Wave.Rate);
        file.Write(Wave.Rate * SampleSize);
        file.Write(SampleSize);
        file.Write((short)(SampleSize * 8));
        file.Write("data"u8);
        file.Write(samples.Length * SampleSize);
        // Scales samples from -1 to 1 to 16 bits and drops the fraction: 0.5 becomes 16383.
        Array.ForEach(samples, sample => file.Write((short)(sample * short.MaxValue)));
    }
}
