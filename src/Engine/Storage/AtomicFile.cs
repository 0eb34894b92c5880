namespace Marrowvale.Engine.Storage;

/// <summary>Replaces a file so that a crash at any moment leaves the whole old or the whole new content.</summary>
public static class AtomicFile
{
    private const string UnfinishedSuffix = ".writing";

    /// <summary>Writes at once, for the owner's eyes only. The file's folder must exist.</summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        var unfinished = path + UnfinishedSuffix;
        try
        {
            Disk.Current.Write(unfinished, bytes);
            Disk.Current.Move(unfinished, path);
        }
        catch when (File.Exists(unfinished))
        {
            Disk.Current.Delete(unfinished);
            throw;
        }
    }
}
