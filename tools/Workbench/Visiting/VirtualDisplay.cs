using System.Diagnostics;

namespace Marrowvale.Workbench.Visiting;

/// <summary>An X server of its own on a free display, with a window manager.</summary>
public sealed class VirtualDisplay : IDisposable
{
    public const int Width = 1400;
    public const int Height = 900;

    // No mouse bindings: a manager that holds clicks back and replays them would make their timing a matter of luck.
    private const string ManagerSettings = """
        <openbox_config xmlns="http://openbox.org/3.4/rc">
          <keyboard><keybind key="A-F4"><action name="Close" /></keybind></keyboard>
          <mouse />
        </openbox_config>
        """;

    private readonly string _managerSettings = Path.GetTempFileName();
    private readonly Process _server;
    private readonly Process _manager;

    public VirtualDisplay()
    {
        _server = Start(
            "Xvfb",
            "-displayfd",
            "1",
            "-screen",
            "0",
            $"{Width}x{Height}x24",
            "-nolisten",
            "tcp",
            "-noreset"
        );
        Name = ":" + _server.StandardOutput.ReadLine();
        File.WriteAllText(_managerSettings, ManagerSettings);
        _manager = Start("openbox", "--sm-disable", "--config-file", _managerSettings);
        RealTime.Until(() => Run("xdotool", "get_num_desktops").Length > 0);
    }

    public string Name { get; } = "";

    public ProcessStartInfo Describe(string program, IEnumerable<string> arguments) =>
        new(program, arguments)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment =
            {
                ["DISPLAY"] = Name,
                ["WAYLAND_DISPLAY"] = null,
                ["LC_ALL"] = "C.UTF-8",
            },
        };

    public Process Start(string program, params string[] arguments) => Process.Start(Describe(program, arguments))!;

    /// <summary>Runs a program on this display to its end, and gives what it printed.</summary>
    public string Run(string program, params string[] arguments)
    {
        using var process = Start(program, arguments);
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return output.Trim();
    }

    /// <summary>Puts a text on the clipboard, as another program would. The holder ends with the display.</summary>
    public void Copy(string text)
    {
        using var holder = Start("xclip", "-selection", "clipboard");
        holder.StandardInput.Write(text);
        holder.StandardInput.Close();
        RealTime.Until(() => Run("xclip", "-selection", "clipboard", "-out") == text);
    }

    public void Dispose()
    {
        _manager.Kill();
        File.Delete(_managerSettings);
        // Asked politely, the server takes its lock file and socket with it.
        Run("kill", $"{_server.Id}");
        _server.WaitForExit();
    }
}
