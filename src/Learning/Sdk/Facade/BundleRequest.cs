namespace Marrowvale.Learning.Sdk;

/// <summary>What has been loaded from a bundle on the device.</summary>
public sealed class BundleRequest(Bundle bundle)
{
    private const int ClipsPerFrame = 8;

    public string Name => bundle.Name;

    /// <summary>The bundle's sounds under their own names; damaged ones are left out.</summary>
    public List<SoundClip> Clips { get; } = [];

    /// <summary>PNG bytes by name.</summary>
    public IReadOnlyDictionary<string, byte[]> Pictures => bundle.Pictures;

    internal IEnumerator LoadClips()
    {
        foreach (var sounds in bundle.Sounds.Chunk(ClipsPerFrame))
        {
            yield return null;
            Clips.AddRange(sounds.Select(sound => SoundClip.FromOgg(sound.Key, sound.Value)).OfType<SoundClip>());
        }

        bundle.Sounds.Clear();
    }
}

/// <summary>Keeps downloaded videos and voice-over bundles on the device, and loads the bundles again.</summary>
public sealed class BrindleFileSystem : ComponentInterface<BrindleFileSystem>
{
    /// <summary>
    /// False, with warnings in the log, when the file could not be written; no half of it is left behind.
    /// </summary>
    public bool WriteDataInFile(byte[] data, string path)
    {
        try
        {
            if (!IsDirectoryExist(path))
            {
                CreateDirectory(path);
            }

            WriteAllData(path, data);
            return true;
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            EngineLog.Warning("Failed To Save Data to: " + path.Replace('/', '\\'));
            EngineLog.Warning("Error: " + failure.Message);
            return false;
        }
    }

    /// <summary>Whether the folder that would hold this file exists.</summary>
    public bool IsDirectoryExist(string directoryPath) => Directory.Exists(Path.GetDirectoryName(directoryPath));

    public bool IsFileExist(string directoryPath) => File.Exists(directoryPath);

    /// <summary>Creates the folder that would hold this file.</summary>
    public void CreateDirectory(string directoryPath)
    {
        EngineLog.Info("Directory Path With Name is  " + directoryPath);
        Directory.CreateDirectory(Path.GetDirectoryName(directoryPath) ?? "");
    }

    public void WriteAllData(string directoryPath, byte[] data)
    {
        EngineLog.Info("Write All Data into File " + directoryPath.Replace('/', '\\'));
        AtomicFile.Write(directoryPath, data);
    }

    public void DeleteFile(string filePath) => File.Delete(filePath);

    /// <summary>An unreadable bundle is deleted, so that the next start downloads it again.</summary>
    public void LoadBundle(
        string filePath,
        BrindleAssetBundleType bundleType,
        Action<BundleRequest> OnFinishedDownloadingSound,
        Action<string>? onUnreadable = null
    )
    {
        if (Bundle.Open(filePath) is { } bundle)
        {
            StartRoutine(Deliver(new BundleRequest(bundle), bundleType, OnFinishedDownloadingSound));
            return;
        }

        Discard(filePath);
        onUnreadable?.Invoke("The bundle cannot be read.");
    }

    internal static bool IsFileFailure(Exception failure) =>
        failure is IOException or UnauthorizedAccessException or ArgumentException;

    private static IEnumerator Deliver(
        BundleRequest request,
        BrindleAssetBundleType type,
        Action<BundleRequest> finished
    )
    {
        if (type == BrindleAssetBundleType.AUDIO_CLIP)
        {
            yield return request.LoadClips();
        }

        finished(request);
    }

    private void Discard(string filePath)
    {
        try
        {
            DeleteFile(filePath);
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            EngineLog.Warning("Error: " + failure.Message);
        }
    }
}
