using System.IO.Compression;

namespace Marrowvale.Engine.Storage;

/// <summary>
/// A downloaded archive of named sounds and pictures: a zip file of <c>sounds/NAME.ogg</c> and
/// <c>pictures/NAME.png</c>, with the bundle's name as its comment. Nothing in it is unpacked to disk or run.
/// </summary>
public sealed class Bundle(string name)
{
    private const int MostUnpackedBytes = 128 << 20;
    private const string SoundFolder = "sounds/";
    private const string PictureFolder = "pictures/";

    /// <summary>As its maker wrote it: check it before it goes into a path.</summary>
    public string Name => name;

    /// <summary>Ogg Vorbis bytes by name.</summary>
    public OrderedDictionary<string, byte[]> Sounds { get; } = [];

    /// <summary>PNG bytes by name.</summary>
    public OrderedDictionary<string, byte[]> Pictures { get; } = [];

    /// <summary>The bundle in a file, or null when the file is missing or damaged.</summary>
    public static Bundle? Open(string path)
    {
        try
        {
            return BackgroundFiles.Read(path) is { } bytes ? FromBytes(bytes) : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>The bundle in downloaded bytes, or null when they are damaged.</summary>
    public static Bundle? FromBytes(byte[] bytes)
    {
        try
        {
            using var archive = new ZipArchive(new MemoryStream(bytes));
            return archive.Entries.Sum(entry => (double)entry.Length) <= MostUnpackedBytes ? Unpack(archive) : null;
        }
        catch (Exception failure)
            when (failure
                    is InvalidDataException
                        or IOException
                        or ArgumentException
                        or NotSupportedException
                        or OverflowException
            )
        {
            return null;
        }
    }

    public byte[] ToBytes()
    {
        var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create) { Comment = name })
        {
            Pack(archive, Sounds, SoundFolder, ".ogg");
            Pack(archive, Pictures, PictureFolder, ".png");
        }
        return bytes.ToArray();
    }

    private static Bundle Unpack(ZipArchive archive)
    {
        var bundle = new Bundle(archive.Comment);
        foreach (var entry in archive.Entries.Where(entry => entry.Name.Length > 0))
        {
            var shelf =
                entry.FullName.StartsWith(SoundFolder, StringComparison.Ordinal) ? bundle.Sounds
                : entry.FullName.StartsWith(PictureFolder, StringComparison.Ordinal) ? bundle.Pictures
                : null;
            shelf?[Path.GetFileNameWithoutExtension(entry.Name)] = ContentOf(entry);
        }
        return bundle;
    }

    private static byte[] ContentOf(ZipArchiveEntry entry)
    {
        var content = new byte[entry.Length];
        using var stream = entry.Open();
        stream.ReadExactly(content);
        return content;
    }

    private static void Pack(
        ZipArchive archive,
        OrderedDictionary<string, byte[]> shelf,
        string folder,
        string extension
    )
    {
        foreach (var (entryName, content) in shelf)
        {
            var entry = archive.CreateEntry(folder + entryName + extension);
            // A fixed date makes the same content give the same file.
            entry.LastWriteTime = new DateTime(2000, 1, 1);
            using var stream = entry.Open();
            stream.Write(content);
        }
    }
}
