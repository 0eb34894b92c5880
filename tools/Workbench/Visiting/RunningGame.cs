using System.Buffers.Binary;
using System.Diagnostics;
using SkiaSharp;

namespace Marrowvale.Workbench.Visiting;

/// <summary>The real executable in a real window, played with real mouse and key events. Places are window pixels.</summary>
public sealed class RunningGame : IDisposable
{
    private readonly VirtualDisplay _display;
    private readonly Process _process;
    private readonly Task<string> _output;
    private readonly Task<string> _errors;
    private readonly bool _ownsFolder;

    /// <param name="dataFolder">By default a fresh one, which is deleted afterwards.</param>
    /// <param name="adjust">Adds arguments or environment variables.</param>
    public RunningGame(VirtualDisplay display, string? dataFolder = null, Action<ProcessStartInfo>? adjust = null)
    {
        _display = display;
        _ownsFolder = dataFolder == null;
        DataFolder = dataFolder ?? Directory.CreateTempSubdirectory("marrowvale-").FullName;
        var executable = Path.Combine(AppContext.BaseDirectory, "Marrowvale.Desktop.dll");
        // What a script starts in the background would ignore Ctrl-C.
        var start = display.Describe("env", ["--default-signal=INT", "dotnet", executable, "--data", DataFolder]);
        start.Environment["SDL_AUDIO_DRIVER"] = "dummy";
        adjust?.Invoke(start);
        _process = Process.Start(start)!;
        _output = _process.StandardOutput.ReadToEndAsync();
        _errors = _process.StandardError.ReadToEndAsync();
    }

    public string DataFolder { get; }

    public string Log
    {
        get
        {
            var path = Path.Combine(DataFolder, "game.log");
            using var reader = File.Exists(path)
                ? new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite))
                : StreamReader.Null;
            return reader.ReadToEnd();
        }
    }

    /// <summary>The most resident memory that the game and each program that it still runs have had, in bytes.</summary>
    public long PeakMemory => ProcessesUsing(DataFolder).Sum(id => Process.GetProcessById(id).PeakWorkingSet64);

    private string WindowId => field ??= FindWindow();

    /// <summary>The ids of the live processes that were given a path in the folder.</summary>
    public static List<int> ProcessesUsing(string folder) =>
        [
            .. Directory
                .GetDirectories("/proc")
                .Where(process => int.TryParse(Path.GetFileName(process), out _) && CommandOf(process).Contains(folder))
                .Select(process => int.Parse(Path.GetFileName(process))),
        ];

    /// <summary>Starts the executable with a test's own scene in place of the game's first.</summary>
    public static RunningGame Showing<TProbe>(
        VirtualDisplay display,
        Action<ProcessStartInfo>? adjust = null,
        string? dataFolder = null
    )
        where TProbe : Component, new() =>
        new(
            display,
            dataFolder,
            start =>
            {
                start.Environment["DOTNET_STARTUP_HOOKS"] = typeof(StartupHook).Assembly.Location;
                start.Environment[StartupHook.ProbeVariable] = typeof(TProbe).AssemblyQualifiedName;
                adjust?.Invoke(start);
            }
        );

    public void WaitForLog(string text) =>
        RealTime.Until(() => Log.Contains(text), () => $"\"{text}\" is not in:\n{Log}");

    public void MoveMouse(int x, int y) => Do("mousemove", "--window", WindowId, $"{x}", $"{y}");

    public void Click(int x, int y)
    {
        MoveMouse(x, y);
        Do("click", "1");
    }

    public void Type(string text) => Do("type", text);

    /// <summary>Keys by their X names, such as "Escape" or "ctrl+v".</summary>
    public void Press(params string[] keys) => Do(["key", .. keys]);

    /// <summary>Any xdotool command, once the window is there.</summary>
    public void Do(params string[] command)
    {
        _ = WindowId;
        _display.Run("xdotool", command);
    }

    /// <summary>An xdotool command about the window, such as "windowminimize".</summary>
    public void DoToWindow(string command, params string[] arguments) => Do([command, WindowId, .. arguments]);

    /// <summary>What the X server shows in the window now.</summary>
    public SKBitmap Screenshot()
    {
        using var dump = _display.Start("xwd", "-silent", "-nobdrs", "-id", WindowId);
        var bytes = new MemoryStream();
        dump.StandardOutput.BaseStream.CopyTo(bytes);
        return bytes.Length == 0 ? new SKBitmap(1, 1) : DecodeDump(bytes.ToArray());
    }

    public void WaitForPicture(Func<SKBitmap, bool> looksRight) =>
        RealTime.Until(
            () =>
            {
                using var picture = Screenshot();
                return looksRight(picture);
            },
            () => $"The window never looked right.\n{Log}"
        );

    /// <summary>Closes the window as its close button would.</summary>
    public Ending Close()
    {
        Press("alt+F4");
        return WaitForEnd();
    }

    public void SendSignal(string name) => _display.Run("kill", $"-{name}", $"{_process.Id}");

    public Ending Signal(string name)
    {
        SendSignal(name);
        return WaitForEnd();
    }

    public Ending WaitForEnd()
    {
        RealTime.Until(
            () => _process.HasExited && _output.IsCompleted && _errors.IsCompleted,
            () => $"The game runs on.\n{Log}"
        );
        return new Ending(_process.ExitCode, _output.Result, _errors.Result);
    }

    public void Dispose()
    {
        _process.Kill(entireProcessTree: true);
        _process.WaitForExit();
        if (_ownsFolder)
        {
            Directory.Delete(DataFolder, recursive: true);
        }
    }

    private static string CommandOf(string process)
    {
        try
        {
            return File.ReadAllText(Path.Combine(process, "cmdline"));
        }
        catch (IOException)
        {
            return "";
        }
    }

    /// <summary>A window dump is a header of big-endian numbers and, at the end, rows of blue, green, red and a spare byte.</summary>
    private static SKBitmap DecodeDump(byte[] dump)
    {
        int Header(int index) => BinaryPrimitives.ReadInt32BigEndian(dump.AsSpan(index * 4));
        var width = Header(4);
        var height = Header(5);
        var rowBytes = Header(12);
        var info = new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque);
        var rows = dump.AsSpan(dump.Length - height * rowBytes);
        for (var i = 3; i < rows.Length; i += 4)
        {
            rows[i] = byte.MaxValue;
        }
        using var image = SKImage.FromPixelCopy(info, rows, rowBytes);
        return SKBitmap.FromImage(image);
    }

    private string FindWindow()
    {
        var id = "";
        RealTime.Until(() =>
        {
            if (_process.HasExited)
            {
                throw new WorkbenchException($"The game has ended. {_errors.Result}");
            }
            id = _display.Run("xdotool", "getactivewindow");
            return id.Length > 0 && _display.Run("xdotool", "getwindowpid", id) == $"{_process.Id}";
        });
        return id;
    }

    /// <summary>How the process ended, and all that it printed.</summary>
    public sealed record Ending(int ExitCode, string Output = "", string Errors = "");
}
