namespace Marrowvale.Engine.Storage;

/// <summary>Files of one folder that are replaced as one: a crash at any moment leaves all of them old or all new.</summary>
internal sealed class FileSet(Dictionary<string, byte[]> files)
{
    // The first is renamed to the second once it holds the whole set. From then on the set counts as written.
    private const string UnfinishedFolder = "writing";
    private const string FinishedFolder = "written";
    private const string KeptSuffix = ".damaged";

    private readonly string _folder = Path.GetDirectoryName(files.Keys.First())!;

    public IReadOnlyDictionary<string, byte[]> Files => files;

    public bool HasFailed { get; set; }

    /// <summary>Where a file's present content is: a finished set may not have been moved into place yet.</summary>
    public static string Locate(string path) => File.Exists(Finished(path)) ? Finished(path) : path;

    /// <summary>Looks in the order in which files move, so that one on its way is not missed.</summary>
    public static bool Exists(string path) => File.Exists(Finished(path)) || File.Exists(path);

    /// <summary>Puts a finished set into place and clears an unfinished one away.</summary>
    public static void Settle(string folder)
    {
        var unfinished = Path.Combine(folder, UnfinishedFolder);
        if (Directory.Exists(unfinished))
        {
            Disk.Current.Delete(unfinished);
        }
        var finished = Path.Combine(folder, FinishedFolder);
        if (Directory.Exists(finished))
        {
            foreach (var file in Directory.GetFiles(finished))
            {
                Disk.Current.Move(file, Path.Combine(folder, Path.GetFileName(file)));
            }
            Disk.Current.Delete(finished);
        }
    }

    /// <param name="kept">Those of the old files that are set aside instead of being replaced.</param>
    public void Write(IReadOnlyCollection<string> kept)
    {
        // A set that another program keeps from its place must not hold up the settings.
        if (files.Count == 1 && kept.Count == 0 && Locate(files.Keys.First()) == files.Keys.First())
        {
            AtomicFile.Write(files.Keys.First(), files.Values.First());
            return;
        }
        Settle(_folder);
        WriteAside();
        foreach (var path in kept.Where(File.Exists))
        {
            Disk.Current.Move(path, FreeNameFor(path));
        }
        Disk.Current.Move(Path.Combine(_folder, UnfinishedFolder), Path.Combine(_folder, FinishedFolder));
        Settle(_folder);
    }

    public FileSet Without(string path) =>
        new(files.Where(file => file.Key != path).ToDictionary(file => file.Key, file => file.Value));

    private static string Finished(string path) =>
        Path.Combine(Path.GetDirectoryName(path)!, FinishedFolder, Path.GetFileName(path));

    private void WriteAside()
    {
        var folder = Path.Combine(_folder, UnfinishedFolder);
        try
        {
            Directory.CreateDirectory(folder);
            foreach (var (path, bytes) in files)
            {
                Disk.Current.Write(Path.Combine(folder, Path.GetFileName(path)), bytes);
            }
        }
        catch when (Directory.Exists(folder))
        {
            // Half a set on a full disk would keep smaller ones out.
            Disk.Current.Delete(folder);
            throw;
        }
    }

    private static string FreeNameFor(string path)
    {
        var name = path + KeptSuffix;
        for (var i = 2; File.Exists(name); i++)
        {
            name = $"{path}{KeptSuffix}-{i}";
        }
        return name;
    }
}
