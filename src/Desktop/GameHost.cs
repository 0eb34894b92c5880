using System.Globalization;
using Marrowvale.Content;
using Marrowvale.Learning.Shell;
using Marrowvale.Services;
using SkiaSharp;

namespace Marrowvale.Desktop;

/// <summary>One run of the game on a desktop, from opening the data folder to the last write.</summary>
[ProcessWide]
internal static class GameHost
{
    public const string Title = "Tumbo Marrowvale";
    public const string FirstPictureNote = "The first picture is up.";

    private const int BackgroundRate = 10;

    // The game's own wish stays what it is, and holds again as soon as the window has the focus.
    private static int Rate =>
        GameLoop.IsFocused && !GameLoop.IsPaused ? GameLoop.Rate : Math.Min(GameLoop.Rate, BackgroundRate);

    /// <summary>The services that run inside this process, unless others were named.</summary>
    public static LocalServices? Services { get; private set; }

    /// <exception cref="StartFailure">The game could not start or save, or broke down.</exception>
    public static void Play(PlayOptions options)
    {
        using var signals = new QuitSignals();
        using var folder = new DataFolderLock(options.DataFolder);
        using var log = new LogFile(DataFolder.PathOf(LogFile.Name));
        EngineLog.Written += entry => Keep(entry, log);
        var installing = Task.CompletedTask;
        try
        {
            if (options.KeepsToItself)
            {
                DataFolder.KeepToOwner();
            }
            DescribeRun(options);

            // Opening the window is mostly waiting for the system, and touches nothing that the content registers.
            installing = Task.Run(InstallContent);
            PlayInWindow(options, signals, installing);
        }
        catch (UnauthorizedAccessException denied)
        {
            throw new StartFailure($"Cannot write to the data folder {DataFolder.Root}: {denied.Message}");
        }
        catch (Exception failure) when (failure is not StartFailure)
        {
            EngineLog.Exception(failure);
            throw new StartFailure($"The game had to stop: {failure.Message} See {DataFolder.PathOf(LogFile.Name)}.");
        }
        finally
        {
            // A program that ends while Skia looks for fonts crashes.
            Task.WaitAny(installing);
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

    private static void PlayInWindow(PlayOptions options, QuitSignals signals, Task installing)
    {
        var starting = options.ServicesUrl == null ? Task.Run(StartServices) : null;
        using var window = new GameWindow(Title)
        {
            IsFullscreen = options.Fullscreen || StoredSettings.Game.GetInt(WindowEvents.FullscreenKey) == 1,
        };
        using var services = Services = starting?.GetAwaiter().GetResult();
        installing.GetAwaiter().GetResult();
        Launch.ServicesRoot = options.ServicesUrl ?? services!.Root;
        using var sound = SdlSoundDevice.Open();
        using var media = new MediaPrograms();
        Opener.Host = new SystemOpener();
        Clipboard.Host = new SystemClipboard();
        SpareMemory.Return = NativeHeap.ReturnSpare;
        GameLoop.Draw = () => window.Draw(FrameDrawer.Draw);
        try
        {
            Stage.Load(BrindleSetupController.FirstScene);
            ShowFirstPicture();
            window.SetIcon(Art.Sheet("Title/Icon")["Icon"]);
            RunFrames(new WindowEvents(window), signals);
        }
        finally
        {
            GameLoop.Quit();
        }
        if (BackgroundFiles.HasRefused)
        {
            throw new StartFailure($"Not everything could be saved. The disk of {DataFolder.Root} may be full.");
        }
    }

    private static void InstallContent()
    {
        GameContent.Install();
        if (SKFontManager.Default.FontFamilyCount == 0)
        {
            throw new StartFailure("The game needs a font, and none is installed. Any will do; Andika suits it best.");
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
            var seconds = pacer.WaitForFrame(Rate);
            events.Deliver();
            if (!GameLoop.IsPaused)
            {
                GameLoop.Step(seconds);
            }
        }
    }
}
