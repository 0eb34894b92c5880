namespace Marrowvale.Engine.Storage;

/// <summary>
/// Files written without holding up the frame. A read sees the last write, even one that the disk has refused, and such
/// a write is tried again.
/// </summary>
public static class BackgroundFiles
{
    private const int MostTries = 10;
    private const int MillisecondsBetweenTries = 100;

    private static readonly Lock Gate = new();

    // No two sets share a file.
    private static readonly List<FileSet> Unwritten = [];
    private static readonly HashSet<string> Unread = [];
    private static Task _work = Task.CompletedTask;

    /// <summary>Whether the disk has refused a write that is still to be made.</summary>
    public static bool HasRefused
    {
        get
        {
            lock (Gate)
            {
                return Unwritten.Exists(set => set.HasFailed);
            }
        }
    }

    /// <summary>Replaces the file atomically, soon.</summary>
    public static void Write(string path, byte[] bytes) => WriteTogether([KeyValuePair.Create(path, bytes)]);

    /// <summary>Replaces some files of one folder, soon. After a crash or on a full disk it is all of them or none.</summary>
    public static void WriteTogether(IEnumerable<KeyValuePair<string, byte[]>> files)
    {
        var set = files.ToDictionary(file => Path.GetFullPath(file.Key), file => file.Value);
        if (set.Count == 0)
        {
            return;
        }
        lock (Gate)
        {
            // What an earlier set has not brought to disk belongs together with what replaces a part of it.
            foreach (var earlier in Unwritten.FindAll(other => other.Files.Keys.Any(set.ContainsKey)))
            {
                Unwritten.Remove(earlier);
                foreach (var (path, bytes) in earlier.Files)
                {
                    set.TryAdd(path, bytes);
                }
            }
            Unwritten.Add(new FileSet(set));
        }
        Settle();
    }

    /// <summary>Starts writing whatever a crash, a full disk or another program has kept from its place.</summary>
    public static void Settle() => Enqueue(WriteAll);

    /// <summary>The file's content, or null when there is no such file.</summary>
    public static byte[]? Read(string path)
    {
        path = Path.GetFullPath(path);
        for (var tries = 1; ; tries++)
        {
            try
            {
                return Pending(path) ?? (FileSet.Exists(path) ? File.ReadAllBytes(FileSet.Locate(path)) : null);
            }
            catch (Exception failure) when (IsFileFailure(failure))
            {
                // A backup or a virus scanner lets go of it soon.
                if (tries == MostTries)
                {
                    KeepOld(path);
                    throw;
                }
                Thread.Sleep(MillisecondsBetweenTries);
            }
        }
    }

    /// <summary>The same for a file that the game can do without: one that cannot be read is as good as missing.</summary>
    public static byte[]? TryRead(string path)
    {
        try
        {
            return Read(path);
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            EngineLog.Warning($"{path} cannot be read: {failure.Message}");
            return null;
        }
    }

    public static bool Exists(string path) =>
        Pending(Path.GetFullPath(path)) != null || FileSet.Exists(Path.GetFullPath(path));

    /// <summary>The next write sets the file aside, because nobody could make use of what is in it.</summary>
    public static void KeepOld(string path)
    {
        Finish();
        lock (Gate)
        {
            Unread.Add(Path.GetFullPath(path));
        }
    }

    public static void Delete(string path)
    {
        var deletion = new Task(() => DeleteNow(Path.GetFullPath(path)));
        Enqueue(deletion.RunSynchronously);
        deletion.GetAwaiter().GetResult();
    }

    /// <summary>Waits until everything asked for so far is on disk, or has been refused.</summary>
    public static void Finish() => _work.Wait();

    /// <summary>The same at the game's end, after which nobody would try a refused write again.</summary>
    public static void FinishForGood()
    {
        Finish();
        for (var tries = 1; HasRefused && tries < MostTries; tries++)
        {
            Thread.Sleep(MillisecondsBetweenTries);
            Settle();
            Finish();
        }
    }

    private static byte[]? Pending(string path)
    {
        lock (Gate)
        {
            return Unwritten.Find(set => set.Files.ContainsKey(path))?.Files[path];
        }
    }

    private static bool IsFileFailure(Exception failure) => failure is IOException or UnauthorizedAccessException;

    private static void Enqueue(Action work)
    {
        lock (Gate)
        {
            _work = _work.ContinueWith(_ => work(), TaskScheduler.Default);
        }
    }

    private static void DeleteNow(string path)
    {
        if (FileSet.Locate(path) != path)
        {
            FileSet.Settle(Path.GetDirectoryName(path)!);
        }
        lock (Gate)
        {
            foreach (var set in Unwritten.FindAll(set => set.Files.ContainsKey(path)))
            {
                Unwritten.Remove(set);
                if (set.Files.Count > 1)
                {
                    Unwritten.Add(set.Without(path));
                }
            }
        }
        if (File.Exists(path))
        {
            Disk.Current.Delete(path);
        }
    }

    private static void WriteAll()
    {
        try
        {
            FileSet.Settle(DataFolder.Root);
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            // Until the next round, reads find the files where they are.
        }

        FileSet[] sets;
        lock (Gate)
        {
            sets = [.. Unwritten];
        }
        foreach (var set in sets)
        {
            WriteNow(set);
        }
    }

    private static void WriteNow(FileSet set)
    {
        string[] kept;
        lock (Gate)
        {
            kept = [.. set.Files.Keys.Where(Unread.Contains)];
        }
        try
        {
            set.Write(kept);
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            if (!set.HasFailed)
            {
                EngineLog.Error($"Could not write {string.Join(", ", set.Files.Keys)}: {failure.Message}");
            }
            set.HasFailed = true;
            return;
        }
        lock (Gate)
        {
            Unwritten.Remove(set);
            Unread.ExceptWith(kept);
        }
    }
}
