/*
 * Makes the services' asset folders anew, replacing each one whole. Pictures are made on every
 * run; without --pictures, FilmsAndVoices also speaks the lines, has HearingTest report on them
 * and encodes the films. Both results go through Replace, which finishes the making before it
 * touches the old folder.
 */
using Marrowvale.Services.Catalogue;
using Marrowvale.Services.Wording;

namespace Marrowvale.Workbench.Media;

/// <summary>"media": makes the pictures, films and voices that the local services serve. The results are committed.</summary>
internal sealed class MediaCommand : IWorkbenchCommand
{
    public Command Describe()
    {
        var onlyPictures = new Option<bool>("--pictures") { Description = "Only the pictures, which is quick." };
        var command = new Command(
            "media",
            "Make the services' pictures, films and voices again, and tell which words are hard to understand."
        )
        {
            onlyPictures,
        };
        command.SetAction(line =>
        {
            Replace("Rendered", Pictures.Names.Select(name => ($"{name}.png", ServedPictures.Png(name))));
            if (!line.GetValue(onlyPictures))
            {
                Replace("Media", FilmsAndVoices());
            }
        });
        return command;
    }

    private static IEnumerable<(string Name, byte[] Bytes)> FilmsAndVoices()
    {
        var clips = Spoken(Speech.Clips);
        var voiceOvers = Spoken(Speech.VoiceOvers);
        // Spoken for the hearing test alone and not among the files returned; FilmMaker speaks
        // title and cheer itself when it mixes a film.
        var narration = Spoken(
            Film.All.Select(film => new SpokenLine(
                $"film_{film.Name}",
                "en",
                $"{film.Title("en")}. {film.Cheer("en")}"
            ))
        );
        // Misheard clips are only printed; the files are written all the same.
        HearingTest.Report([.. clips, .. voiceOvers, .. narration]);
        var bundle = new Bundle("sounds");
        foreach (var (line, ogg) in voiceOvers)
        {
            bundle.Sounds[line.Name] = ogg;
        }
        return
        [
            .. clips.Select(clip => ($"Voices/{clip.Line.Name}.ogg", clip.Ogg)),
            (Speech.VoiceOverBundle, bundle.ToBytes()),
            .. Film.All.SelectMany(FilmMaker.Chunks).Select(chunk => ($"Films/{chunk.Name}", chunk.Bytes)),
        ];
    }

    /// <summary>
    /// Lines can be spoken in parallel because Soundtrack.Spoken gives each call its own temporary
    /// file. AsOrdered keeps the results in the order of the lines, so the bundle is filled alike
    /// on each run.
    /// </summary>
    private static List<(SpokenLine Line, byte[] Ogg)> Spoken(IEnumerable<SpokenLine> lines) =>
        [
            .. lines
                .AsParallel()
                .AsOrdered()
                .Select(line => (line, Soundtrack.Spoken(line.Words, line.Language).ToOgg())),
        ];

    private static void Replace(string assets, IEnumerable<(string Name, byte[] Bytes)> making)
    {
        var folder = Path.Combine(Repository.Root, "src", "Services", "Assets", assets);
        // Made aside first, so that a failure leaves the committed files as they are.
        var files = making.ToList();
        if (Directory.Exists(folder))
        {
            // Overwriting alone would leave behind files whose names are no longer made.
            Directory.Delete(folder, recursive: true);
        }
        foreach (var (name, bytes) in files)
        {
            var path = Path.Combine(folder, name);
            // A name may hold a subfolder, as in "Voices/x.ogg", and the folder itself may have
            // just been deleted.
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, bytes);
        }
        Console.WriteLine($"{files.Count} files, {files.Sum(file => file.Bytes.Length) / 1024} KB, in {folder}");
    }
}
