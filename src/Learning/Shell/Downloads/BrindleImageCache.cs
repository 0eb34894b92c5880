/*
 * Loads one picture per instance: LoadImage stores the address and callback, then starts Fetch,
 * which reads, decodes and answers. Progress goes to the download handler's shared curState, so
 * that instance must exist first. The handler disposes of this component after the answer.
 */
namespace Marrowvale.Learning.Shell;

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
        // The handler swaps in a file path when the stored copy is current; that path skips
        // kDownloading.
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

        // Must come before the callback, which ends by setting kDone. In the other order
        // kDownloaded would overwrite it and the queue would stall.
        QueueState = BrindleDownloadState.kDownloaded;
        getTexture?.Invoke(texture);
    }
}
