/*
 * Works out where the splash video and the voice-over bundle lie, and checks, moves, deletes,
 * downloads and loads them. File names are built from the cached server records each time they are
 * needed, so a new record, or for the bundle another player, changes the path. The bundle may lie
 * in the data root or in the voice-over folder, so ask GetSoundAssetPersistandPath for its place
 * instead of building a path.
 */
namespace Marrowvale.Learning.Sdk;

// The splash video and the voice-over bundle on the device. Their names come from the server, so a path is empty
// when the name could lead anywhere but into its own folder.
public sealed partial class BrindleDLLManager
{
    private const int FirstGradeWithoutVoiceOvers = 3;

    private static string SplashFolder => DataFolder.Root + "/Splash";

    private bool IsPreschoolPlayer => GetCurrentPlayerSubject() == PreschoolIdentifier;

    /// <summary>
    /// The parts are joined without separators: language "en", event type "Quiz" and a version with
    /// the text "4" give "enQuiz4". Pre-school players have the subject after the language, so a
    /// change of player can change which file is looked for.
    /// </summary>
    private string BundleName =>
        assetBundleObject is { } bundle
            ? bundle.Language + (IsPreschoolPlayer ? bundle.Subject : "") + bundle.EventType + bundle.Version.AsText()
            : "";

    private string OldBundleFile => FileIn(DataFolder.Root, BundleName);

    private string NewBundleFile => FileIn(NewVoiceOverAssetsBundlePath(), BundleName);

    public string SplashVideoUrl() => splashVideoObject?.VideoURL ?? "";

    public int SplashVideoUrlVersion() => splashVideoObject?.Version ?? 0;

    public string SplashVideoLanguage() => splashVideoObject?.Language ?? "";

    /// <summary>
    /// Language and version are part of the name, so a new version is looked up as a different file
    /// and an older video is not mistaken for it.
    /// </summary>
    public string SplashVideoLocalStoragePath() =>
        FileIn(SplashFolder, SplashVideoLanguage() + SplashVideoUrlVersion().AsText() + ".mp4");

    public bool CheckSplashVideoAvailable()
    {
        var path = SplashVideoLocalStoragePath();
        EngineLog.Info(path);
        return FileSystem.IsFileExist(path);
    }

    /// <summary>
    /// Removes the whole folder, so the current video goes together with the earlier ones.
    /// </summary>
    public void DeletePreviousVideoFile() => DeleteFolder(SplashFolder);

    public string AssetbundleURL() => assetBundleObject?.FileURL ?? "";

    public string NewVoiceOverAssetsBundlePath() => DataFolder.Root + "/BrindelAssetsBundle/VoiceOver";

    public bool UpdatedVoiceOverPathExist() => Directory.Exists(NewVoiceOverAssetsBundlePath());

    /// <summary>
    /// Whether the bundle is on the device. One that an older version left is moved to the voice-over folder.
    /// </summary>
    public bool CheckSoundAssetsAvailable()
    {
        EngineLog.Info(OldBundleFile);
        if (!FileSystem.IsFileExist(OldBundleFile))
        {
            return FileSystem.IsFileExist(NewBundleFile);
        }

        // The answer stays true even if the move fails, because the file is then still in the
        // root, where GetSoundAssetPersistandPath looks first.
        SoundsAssetsMoveToNewFolder();
        return true;
    }

    /// <summary>A bundle that cannot be moved, like a pre-school one, is used from where it lies.</summary>
    public void SoundsAssetsMoveToNewFolder()
    {
        if (IsPreschoolPlayer)
        {
            return;
        }

        try
        {
            // Does not overwrite: an existing target or a missing voice-over folder raises an
            // exception. Those that IsFileFailure accepts are logged and the bundle stays where it
            // is; others go on to the caller.
            File.Move(OldBundleFile, NewBundleFile);
        }
        catch (Exception failure) when (BrindleFileSystem.IsFileFailure(failure))
        {
            EngineLog.Info(failure.Message);
        }
    }

    /// <summary>
    /// The copy in the root wins when both exist. When neither exists, the new place is returned,
    /// so a result does not prove that the file is there.
    /// </summary>
    public string GetSoundAssetPersistandPath() =>
        FileSystem.IsFileExist(OldBundleFile) ? OldBundleFile : NewBundleFile;

    /// <summary>
    /// Bundles in the data root are left alone.
    /// </summary>
    public void DeletePreviousSoundAssets() => DeleteFolder(NewVoiceOverAssetsBundlePath());

    /// <summary>
    /// Grade 2 gives true and grade 3 false.
    /// </summary>
    public bool IsSoundAssetAvailable(int forGrade) => forGrade < FirstGradeWithoutVoiceOvers;

    /// <summary>
    /// Looks at files directly in the root, not in its folders, so a bundle already moved is not
    /// found. Throws when the root does not exist.
    /// </summary>
    public bool CheckForPreviousVersion(string assetNameWithoutVersionSuffix) =>
        Directory.EnumerateFiles(DataFolder.Root).Any(path => path.Contains(assetNameWithoutVersionSuffix));

    /// <summary>
    /// With <paramref name="onFinished" />, downloads the voice-over bundle to its own place and loads it; without,
    /// writes the download to <paramref name="fileName" />.
    /// </summary>
    public void DownloadMediaViaUrl(
        string url,
        string? fileName,
        Action<BundleRequest>? onFinished,
        Action<string> onError
    )
    {
        EngineLog.Info("DownloadMediaViaUrl");
        StartRoutine(DownloadMediaRoutine(url, fileName, onFinished, onError));
    }

    public void LoadBundleLocally(string path, BrindleAssetBundleType type, Action<BundleRequest> onFinished) =>
        FileSystem.LoadBundle(path, type, onFinished);

    private static string FileIn(string folder, string name) => DataFolder.IsPlainName(name) ? $"{folder}/{name}" : "";

    private static void DeleteFolder(string path)
    {
        EngineLog.Error("path  " + path);
        if (Directory.Exists(path))
        {
            EngineLog.Error("exist:: ");
            Directory.Delete(path, recursive: true);
        }
    }

    /// <summary>
    /// Runs as a routine that pauses until the request has ended. The checks go from transfer to
    /// name to writing, and the first to fail reports through onError. A successful download to
    /// fileName calls neither callback.
    /// </summary>
    private IEnumerator DownloadMediaRoutine(
        string url,
        string? fileName,
        Action<BundleRequest>? onFinished,
        Action<string> onError
    )
    {
        EngineLog.Info(nameof(DownloadMediaRoutine));
        var request = WebCall.Get(url);
        yield return request.Send();
        // Worked out after the download, so the bundle record and player of that moment name the
        // file. FileIn may give an empty path, which is why it is tested before writing.
        var path = onFinished is null ? fileName : NewBundleFile;
        if (!request.Succeeded())
        {
            onError(request.Error);
        }
        else if (string.IsNullOrEmpty(path))
        {
            onError("The download has no usable file name.");
        }
        else if (!FileSystem.WriteDataInFile(request.Bytes, path))
        {
            onError("The download cannot be saved.");
        }
        else if (onFinished != null)
        {
            FileSystem.LoadBundle(
                GetSoundAssetPersistandPath(),
                BrindleAssetBundleType.AUDIO_CLIP,
                onFinished,
                onError
            );
        }
    }
}
