using System.Globalization;
using Marrowvale.Content;
using Marrowvale.Learning.Shell.Startup;
using Marrowvale.Services;

namespace Marrowvale.Desktop;

/// <summary>One run of the game on a desktop, from opening the data folder to the last write.</summary>
[ProcessWide]
internal static class GameHost
{
    public const string FirstPictureNote = "The first picture is up.";

    private const string Title = "Tumbo Marrowvale";
    private const int FirstWidth = 1280;
    private const int FirstHeight = 720;
    private const int MinimisedRate = 10;

    /// <summary>The services that run inside this process, unless others were named.</summary>
    public static LocalServices? Services { get; private set; }

    /// <exception cref="StartFailure">The game could not start, or broke down.</exception>
    public static void Play(PlayOptions options)
    {
        using var signals = new QuitSignals();
        using var folder = new DataFolderLock(options.DataFolder);
        using var log = new LogFile(DataFolder.PathOf(LogFile.Name));
        EngineLog.Written += entry => Keep(entry, log);
        try
        {
            DescribeRun(options);
            PlayInWindow(options, signals);
        }
        catch (Exception failure) when (failure is not StartFailure)
        {
            EngineLog.Exception(failure);
            throw new StartFailure($"The game had to stop: {failure.Message} See {DataFolder.PathOf(LogFile.Name)}.");
        }
    }

    /// <summary>Whoever starts the game from a terminal also sees what went wrong in it.</summary>
    private static void Keep(LogEntry entry, LogFile log)
    {
        if (log.Write(entry.ToString()) && entry.Exception is not null)
        {
            Console.Error.WriteLine(entry);
        }
    }

    private static void DescribeRun(PlayOptions options)
    {
        if (CultureInfo.CurrentUICulture.Name is { Length: > 0 } locale)
        {
            Device.Locale = locale;
        }
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Launch.Link = options.Link;
        LocalConfig.Load();
        EngineLog.Info($"{Title} {Launch.Version} on {Device.SystemDescription}, {Device.Locale}");
    }

    private static void PlayInWindow(PlayOptions options, QuitSignals signals)
    {
        var starting = options.ServicesUrl == null ? Task.Run(StartServices) : null;

        // Opening the window is mostly waiting for the system, and touches nothing that the content registers.
        var installing = Task.Run(GameContent.Install);
        using var window = new GameWindow(Title, FirstWidth, FirstHeight) { IsFullscreen = options.Fullscreen };
        using var services = Services = starting?.GetAwaiter().GetResult();
        installing.GetAwaiter().GetResult();
        Launch.ServicesRoot = options.ServicesUrl ?? services!.Root;
        using var sound = SdlSoundDevice.Open();
        using var media = new MediaPrograms();
        Opener.Host = new SystemOpener();
        Clipboard.Host = new SystemClipboard();
        GameLoop.Draw = () => window.Draw(FrameDrawer.Draw);
        try
        {
            Stage.Load(BrindleSetupController.FirstScene);
            ShowFirstPicture();
            RunFrames(new WindowEvents(window), signals);
        }
        finally
        {
            GameLoop.Quit();
        }
    }

    private static LocalServices StartServices() =>
        LocalServices.Start(DataFolder.Root, new ServicesOptions { Log = line => EngineLog.Info(line) });

    private static void ShowFirstPicture()
    {
        // A scene is loaded at the end of one frame and drawn in the next.
        GameLoop.Step(0);
        GameLoop.Step(0);
        EngineLog.Info(FirstPictureNote);
    }

    private static void RunFrames(WindowEvents events, QuitSignals signals)
    {
        var pacer = new FramePacer();
        while (!GameLoop.IsQuitRequested && !signals.Received)
        {
            var seconds = pacer.WaitForFrame(GameLoop.IsPaused ? MinimisedRate : GameLoop.Rate);
            events.Deliver();
            if (!GameLoop.IsPaused)
            {
                GameLoop.Step(seconds);
            }
        }
    }
}
