namespace Marrowvale.Desktop.Media;

/// <summary>The real video decoder and browser. It keeps track of what they start, so that nothing outlives the game.</summary>
internal sealed class MediaPrograms : IVideoDecoder, IWebBrowser, IDisposable
{
    private readonly string _scratch = Programs.Scratch;
    private readonly List<(IDisposable Job, Task Over)> _jobs = [];

    /// <summary>Takes over video and web pages. No program is started until one is needed.</summary>
    public MediaPrograms()
    {
        DeleteFolder(_scratch);
        MediaHost.VideoDecoder = this;
        MediaHost.Browser = this;
    }

    /// <summary>How long a program may stay silent before it counts as hung.</summary>
    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(30);

    public IVideoStream Open(Stream mp4)
    {
        var video = new FfmpegVideo(mp4, Patience);
        Start(video, video.DecodeAsync);
        return video;
    }

    public IWebPage Open(Uri origin, int width, int height)
    {
        var page = new ChromiumPage(new BrowserLaunch(Programs.Browser, origin, width, height, Patience));
        Start(page, page.RunAsync);
        return page;
    }

    public void Dispose()
    {
        _jobs.ForEach(running => running.Job.Dispose());
        Task.WhenAll(_jobs.Select(running => running.Over)).Wait(Patience);
        _jobs.Clear();
    }

    private static void DeleteFolder(string folder)
    {
        try
        {
            Directory.Delete(folder, recursive: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Either it is gone already, or the next start clears it.
        }
    }

    /// <summary>Runs the work off the main thread, with a folder of its own that is thrown away afterwards.</summary>
    private void Start(IDisposable job, Func<string, Task> work)
    {
        var folder = Path.Combine(_scratch, Path.GetRandomFileName());
        _jobs.RemoveAll(running => running.Over.IsCompleted);
        _jobs.Add((job, Task.Run(() => work(folder)).ContinueWith(_ => DeleteFolder(folder), TaskScheduler.Default)));
    }
}
