namespace Marrowvale.Engine.Storage;

/// <summary>Files written without holding up the frame. Writes keep their order, and a read sees the last one.</summary>
public static class BackgroundFiles
{
    private static readonly Lock Gate = new();
    private static readonly Dictionary<string, byte[]> Unwritten = [];
    private static Task? _lastWrite;

    /// <summary>Replaces the file atomically, soon. A failure is logged and leaves the old file.</summary>
    public static void Write(string path, byte[] bytes)
    {
        path = Path.GetFullPath(path);
        lock (Gate)
        {
            Unwritten[path] = bytes;
            _lastWrite = (_lastWrite ?? Task.CompletedTask).ContinueWith(
                _ => WriteNow(path, bytes),
                TaskScheduler.Default
            );
        }
    }

    /// <summary>The file's content, or null when there is no such file.</summary>
    public static byte[]? Read(string path) => Pending(path) ?? (File.Exists(path) ? File.ReadAllBytes(path) : null);

    public static bool Exists(string path) => Pending(path) != null || File.Exists(path);

    public static void Delete(string path)
    {
        if (Pending(path) != null)
        {
            Finish();
        }
        if (File.Exists(path))
        {
            File.Delete(path);
        }
    }

    /// <summary>Waits until everything asked for so far is on disk.</summary>
    public static void Finish() => _lastWrite?.Wait();

    private static byte[]? Pending(string path)
    {
        lock (Gate)
        {
            return Unwritten.GetValueOrDefault(Path.GetFullPath(path));
        }
    }

    private static void WriteNow(string path, byte[] bytes)
    {
        try
        {
            AtomicFile.Write(path, bytes);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"Could not write {path}: {failure.Message}");
        }
        lock (Gate)
        {
            if (Unwritten.GetValueOrDefault(path) == bytes)
            {
                Unwritten.Remove(path);
            }
        }
    }
}
