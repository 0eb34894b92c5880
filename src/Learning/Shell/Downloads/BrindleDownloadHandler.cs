using System.Diagnostics;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Shell;

/// <summary>How far the picture at the head of the queue has come.</summary>
public enum BrindleDownloadState
{
    kStarted,
    kDownloading,
    kDownloaded,
    kDone,
}

/// <summary>Fetches the screens' pictures one at a time and keeps them on disk; also checks for a network.</summary>
public sealed partial class BrindleDownloadHandler : Component
{
    public static BrindleDownloadHandler instance = null!;

    public BrindleDownloadState curState = BrindleDownloadState.kDone;
    public string gameId = "";
    public string fileNameOnBoarding = "";

    private readonly Queue<DownloadManager> downloadQueue = [];
    private readonly List<BrindleImageCache> imageCacheList = [];
    private DownloadManager? dm;

    public bool IsIdle => curState == BrindleDownloadState.kDone && downloadQueue.Count == 0;

    public static void ReportNoInternet()
    {
        BrindleAudioManager.Instance.Play("generalError");
        BrindleError.ThrowBrindleError(
            "Please check your internet connection.",
            "No internet connection found",
            new StackTrace(),
            isError: false
        );
    }

    public override void OnCreate() => instance = instance.OrNull() ?? this;

    public override void OnFirstFrame() => gameId = Controller.GetBrindleSettings().BrindleGameName;

    public override void OnFrame()
    {
        if (curState == BrindleDownloadState.kDone && downloadQueue.TryDequeue(out dm))
        {
            curState = BrindleDownloadState.kStarted;
            imageCacheList.Add(dm.imageCache);
            Fetch(dm);
        }
    }

    /// <summary>Answers at once. Without a network it also tells the family so.</summary>
    public void IsInternetAvailable(Action<bool> callback)
    {
        var reachable = Network.IsReachable;
        if (reachable)
        {
            EngineLog.Info("Brindledownloadhandler:: IsInternetAvailable:: ");
        }
        else
        {
            ReportNoInternet();
            Overlay.ToggleWorkingScreen(false);
        }

        callback(reachable);
    }

    /// <summary>Queues a picture. If it cannot be had, <paramref name="failed"/> is called in place of the callback.</summary>
    public void LoadImage(string url, int version, Action<Texture> callback, Action? failed = null) =>
        Enqueue(DataFolder.PathOf(DownloadedFiles.PictureName(url)), url, version, callback, failed);

    /// <summary>The same, kept in a folder that is named after a key of the server's texts.</summary>
    public void LoadImage(string dynamicJsonKey, string url, int version, Action<Texture> callback)
    {
        var path = $"{DataFolder.Root}/{dynamicJsonKey}/{version.AsText()}";
        EngineLog.Error("File PATH:: " + path);
        Enqueue(path, url, version, callback, failed: null);
    }

    public void DisposeAllCache()
    {
        imageCacheList.ForEach(fetcher => fetcher.Dispose());
        imageCacheList.Clear();
        dm = null;
        curState = BrindleDownloadState.kDone;
    }

    // A new picture's version is recorded only at its second fetch.
    private static void Keep(DownloadManager item, PixelTexture texture, bool cameFromDisk)
    {
        var isNew = !File.Exists(item.path);
        if (!cameFromDisk && DownloadedFiles.TryWrite(item.path, texture.ToPng()) && !isNew)
        {
            BrindlePlayerPrefs.SavePrefs(item.key, item.version);
        }
    }

    private void Enqueue(string path, string url, int version, Action<Texture> callback, Action? failed)
    {
        var fetcher = new Node("Imagecache", Node.Root).Add<BrindleImageCache>();
        downloadQueue.Enqueue(
            new(path, DownloadedFiles.PictureName(url), version, url, fetcher, callback) { Failed = failed }
        );
    }

    private void Fetch(DownloadManager item)
    {
        var file = DataFolder.PathOf(item.key);
        if (!File.Exists(file))
        {
            BrindlePlayerPrefs.DeleteKey(item.key);
        }

        var isCurrent = BrindlePlayerPrefs.HasKey(item.key) && BrindlePlayerPrefs.GetIntPrefs(item.key) == item.version;
        if (isCurrent)
        {
            item.url = file;
        }

        item.imageCache.LoadImage(item.url, texture => Complete(item, texture, isCurrent));
    }

    private void Complete(DownloadManager item, PixelTexture? texture, bool cameFromDisk)
    {
        if (texture != null)
        {
            Keep(item, texture, cameFromDisk);
            Guard.Run<Texture>(texture, item.texture2D);
        }
        else
        {
            // A damaged copy must not be trusted again.
            BrindlePlayerPrefs.DeleteKey(item.key);
            Guard.Run(item.Failed);
        }

        DisposeAllCache();
    }
}

/// <summary>One picture in the download queue.</summary>
public sealed class DownloadManager(
    string path,
    string key,
    int version,
    string url,
    BrindleImageCache imageCache,
    Action<Texture> texture2D
)
{
    public readonly string path = path;

    /// <summary>The file's name, which is also the stored setting that holds its version.</summary>
    public readonly string key = key;
    public readonly int version = version;
    public readonly BrindleImageCache imageCache = imageCache;
    public readonly Action<Texture> texture2D = texture2D;

    /// <summary>The address, or the file's path once the copy on disk is known to be current.</summary>
    public string url = url;

    public Action? Failed { get; init; }
}

/// <summary>Fetches one picture, from the web or from the data folder, and always answers: with none if it fails.</summary>
public sealed class BrindleImageCache : Component
{
    public string imageurl = "";
    public PixelTexture? texture;
    public float timeout = 30;

    private Action<PixelTexture?>? getTexture;
    private WebCall? request;

    private static BrindleDownloadState QueueState
    {
        set => BrindleDownloadHandler.instance.curState = value;
    }

    public void LoadImage(string url, Action<PixelTexture?> callback)
    {
        imageurl = url;
        getTexture = callback;
        StartRoutine(Fetch());
    }

    public void Dispose()
    {
        request = null;
        StopAllRoutines();
        Node.Destroy();
    }

    private IEnumerator Fetch()
    {
        EngineLog.Info(imageurl);
        byte[]? file;
        if (imageurl.StartsWith("http", StringComparison.Ordinal))
        {
            request = new WebCall("GET", imageurl) { Timeout = TimeSpan.FromSeconds(timeout) };
            QueueState = BrindleDownloadState.kDownloading;
            yield return request.Send();
            file = request.Error == "" ? request.Bytes : null;
        }
        else
        {
            file = DownloadedFiles.Read(imageurl);
        }

        texture = file is null ? null : PixelTexture.Decode(file);
        if (texture == null)
        {
            EngineLog.Info(request is { Error.Length: > 0 } ? request.Error : "There is no picture at " + imageurl);
        }

        QueueState = BrindleDownloadState.kDownloaded;
        getTexture?.Invoke(texture);
    }
}
