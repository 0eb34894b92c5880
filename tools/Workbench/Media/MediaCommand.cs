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
            "Make the services' pictures, films and voices again. Needs ffmpeg and espeak-ng."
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

    private static IEnumerable<(string Name, byte[] Bytes)> FilmsAndVoices() =>
        Speech
            .Clips.AsParallel()
            .Select(line =>
                (Name: $"Voices/{line.Name}.ogg", Bytes: Soundtrack.Spoken(line.Words, line.Language).ToOgg())
            )
            .AsEnumerable()
            .Append((Name: Speech.VoiceOverBundle, Bytes: VoiceOverBundle()))
            .Concat(Film.All.SelectMany(FilmMaker.Chunks).Select(chunk => (Name: $"Films/{chunk.Name}", chunk.Bytes)));

    private static void Replace(string assets, IEnumerable<(string Name, byte[] Bytes)> making)
    {
        var folder = Path.Combine(Repository.Root, "src", "Services", "Assets", assets);
        // Made aside first, so that a failure leaves the committed files as they are.
        var files = making.ToList();
        if (Directory.Exists(folder))
        {
            Directory.Delete(folder, recursive: true);
        }
        foreach (var (name, bytes) in files)
        {
            var path = Path.Combine(folder, name);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, bytes);
        }
        Console.WriteLine($"{files.Count} files, {files.Sum(file => file.Bytes.Length) / 1024} KB, in {folder}");
    }

    private static byte[] VoiceOverBundle()
    {
        var bundle = new Bundle("sounds");
        foreach (var line in Speech.VoiceOvers)
        {
            bundle.Sounds[line.Name] = Soundtrack.Spoken(line.Words, line.Language).ToOgg();
        }
        return bundle.ToBytes();
    }
}
